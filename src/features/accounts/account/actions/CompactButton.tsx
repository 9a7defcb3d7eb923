import { StyleSheet } from 'react-native';
import { Button, type ButtonProps } from '@/ui/buttons/Button';

/** Lower than others, for two beside each other. */
export function CompactButton({ style, ...props }: ButtonProps) {
  return <Button hitSlop={HIT_SLOP} {...props} style={[style, styles.button]} />;
}

/** Brings it to the 44 points that a finger needs. */
const HIT_SLOP = { top: 4, bottom: 4 };

// A minimum, for larger texts need more.
const styles = StyleSheet.create({ button: { minHeight: 36 } });
