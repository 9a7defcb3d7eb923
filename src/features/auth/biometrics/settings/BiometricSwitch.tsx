import { StyleSheet, Switch } from 'react-native';
import { SWITCH_COLORS } from '@/ui/inputs/choices/switchColors';
import { setInert } from '@/ui/setInert';
import { testProperties } from '@/ui/testProperties';

interface BiometricSwitchProps {
  value: boolean;
  onValueChange(): void;
  disabled?: boolean;
}

/** Asks for the other position, and moves when its value does. The row around it tells a screen reader the same. */
export function BiometricSwitch({ value, onValueChange, disabled = false }: BiometricSwitchProps) {
  return (
    <Switch
      // The row is a button, and a browser's button may hold no other.
      ref={(view) => setInert(view, true)}
      aria-hidden
      importantForAccessibility="no"
      value={value}
      onValueChange={onValueChange}
      disabled={disabled}
      {...SWITCH_COLORS}
      {...testProperties('toggle-biometrics')}
      style={styles.switch}
    />
  );
}

const styles = StyleSheet.create({ switch: { marginLeft: 'auto', marginRight: 15 } });
