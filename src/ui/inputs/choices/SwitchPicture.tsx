import { type StyleProp, StyleSheet, Switch, View, type ViewStyle } from 'react-native';
import { setInert } from '@/ui/setInert';
import { SWITCH_COLORS } from './switchColors';

interface SwitchPictureProps {
  isOn: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/**
 * A switch that only displays `isOn`. The button around the switch handles presses, because a native switch would flip
 * before the member has confirmed the change.
 */
export function SwitchPicture({ isOn, disabled, style, testID }: SwitchPictureProps) {
  return (
    <View
      // HTML allows no interactive element inside a button, so the switch is inert.
      ref={(view) => setInert(view, true)}
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={[styles.untouched, style]}
    >
      <Switch value={isOn} disabled={disabled} {...SWITCH_COLORS} testID={testID} />
    </View>
  );
}

const styles = StyleSheet.create({ untouched: { pointerEvents: 'none' } });
