/*
 * Wraps content in a raised white card, which becomes a touchable button if it gets a press
 * handler. Both variants share the same props, so identifiers, accessibility and styles don't
 * depend on the choice.
 */
import { memo, type ReactNode } from 'react';
import {
  type AccessibilityProps,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { testProperties } from '@/ui/testProperties';
import { Colors } from '@/ui/theme/Colors';

interface FeedCardProps {
  children?: ReactNode;
  /** Makes the whole card a button. */
  onPress?: () => void;
  /** Extends the card's background behind the sticky header above it, without moving the content. */
  hasStickyHeader?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityProps?: AccessibilityProps;
}

export const FeedCard = memo(function FeedCard({
  children,
  onPress,
  hasStickyHeader = false,
  style,
  testID = 'feed-card',
  accessibilityProps,
}: FeedCardProps) {
  // Later entries win: `testProperties` over `accessibilityProps`, and the caller's `style` over
  // the card's.
  const props = {
    ...accessibilityProps,
    ...testProperties(testID),
    style: [styles.card, hasStickyHeader && styles.underHeader, style],
  };
  if (typeof onPress !== 'function') {
    return <View {...props}>{children}</View>;
  }
  // The role precedes the spread, so `accessibilityProps` can replace it. The wrapper function
  // keeps the press event from the handler.
  return (
    <TouchableOpacity accessibilityRole="button" {...props} activeOpacity={0.85} onPress={() => onPress()}>
      {children}
    </TouchableOpacity>
  );
});

export { FeedCard as Card };

const PADDING = 20;
/**
 * The card moves up by 60 and its top padding grows from 20 to 80, so the content stays where it
 * was.
 */
const HEADER_OVERLAP = 60;

const styles = StyleSheet.create({
  card: {
    padding: PADDING,
    borderRadius: 4,
    backgroundColor: Colors.WHITE,
    shadowColor: Colors.BLACK,
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.12,
    shadowRadius: 12,
    elevation: 4,
  },
  underHeader: { marginTop: -HEADER_OVERLAP, paddingTop: PADDING + HEADER_OVERLAP },
});
