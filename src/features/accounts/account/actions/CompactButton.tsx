import { StyleSheet } from 'react-native';
import { Button, type ButtonProps } from '@/ui/buttons/Button';

/** `Button` with a reduced height, for two buttons side by side. */
export function CompactButton({ style, ...props }: ButtonProps) {
  return <Button hitSlop={HIT_SLOP} {...props} style={[style, styles.button]} />;
}

/** Extends the touch area to a height of at least 44 points. */
const HIT_SLOP = { top: 6, bottom: 6 };

// `minHeight` instead of `height`, because a large font size needs more space.
const styles = StyleSheet.create({ button: { minHeight: 36 } });
