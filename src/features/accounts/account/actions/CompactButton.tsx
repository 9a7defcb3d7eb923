import { StyleSheet } from 'react-native';
import { Button, type ButtonProps } from '@/ui/buttons/Button';

/** Lower than others, for two beside each other. */
export function CompactButton({ style, ...props }: ButtonProps) {
  return <Button hitSlop={HIT_SLOP} {...props} style={[style, styles.button]} />;
}

/** Brings it to the 44 points that a finger needs, in a browser from the label's box of 32. */
const HIT_SLOP = { top: 6, bottom: 6 };

// A minimum, for larger texts need more.
const styles = StyleSheet.create({ button: { minHeight: 36 } });
