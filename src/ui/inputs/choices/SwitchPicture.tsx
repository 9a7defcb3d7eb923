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
 * Shows whether something is on. What is pressed is the button around it: a phone's own switch flips under a finger before
 * anybody is asked.
 */
export function SwitchPicture({ isOn, disabled, style, testID }: SwitchPictureProps) {
  return (
    <View
      // A browser's button may hold no other.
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
