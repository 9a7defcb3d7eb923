import { StyleSheet } from 'react-native';
import { SwitchPicture } from '@/ui/inputs/choices/SwitchPicture';

interface BiometricSwitchProps {
  value: boolean;
  disabled?: boolean;
}

/** Displays the state of the setting. The surrounding row handles the presses. */
export function BiometricSwitch({ value, disabled = false }: BiometricSwitchProps) {
  return <SwitchPicture isOn={value} disabled={disabled} style={styles.switch} testID="toggle-biometrics" />;
}

const styles = StyleSheet.create({ switch: { marginLeft: 'auto', marginRight: 15 } });
