/*
 * Passes every prop on to a safe-area view, whose insets by default add to the frame's own
 * padding, so the bottom gap is 12 points plus the inset.
 */
import { StyleSheet } from 'react-native';
import { SafeAreaView, type SafeAreaViewProps } from 'react-native-safe-area-context';
import { Colors } from '@/ui/theme/Colors';

/** White sheet with rounded top corners, which `style` can't override. */
export function DrawerFrame({ style, ...props }: SafeAreaViewProps) {
  return <SafeAreaView {...props} style={[style, styles.frame]} />;
}

const styles = StyleSheet.create({
  frame: {
    overflow: 'hidden',
    paddingBottom: 12,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: Colors.WHITE,
  },
});
