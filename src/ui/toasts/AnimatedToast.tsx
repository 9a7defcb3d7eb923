/*
 * Places one toast in the window and wraps it in layers for entering and leaving, guarding against
 * early taps, shaking and swiping. The parent decides the position and passes it as `place`. In
 * return, the toast reports the height of its text, from which the parent works out the positions
 * again. Links and navigation go to the parent's handlers, while closing goes through `useToasts`
 * with the toast's id.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated, { FadeInDown, FadeOut } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useToasts } from '@/hooks/useToasts';
import type { ToastRecord } from '@/store/slices/toasts';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { DOUBLE_TAP_MS } from '@/ui/taps/doubleTap';
import { EarlyTapGuard } from '@/ui/taps/EarlyTapGuard';
import type { Span } from './findFreeSpan';
import { SwipeableToast } from './SwipeableToast';
import { useShakeAnimation } from './useShakeAnimation';
import type { useToastsContainer } from './useToastsContainer';

interface AnimatedToastProps extends Pick<ReturnType<typeof useToastsContainer>, 'onLink' | 'onNavigate'> {
  toast: ToastRecord;
  /**
   * Vertical span measured from the top of the window. The style `bottom` counts from the lower
   * edge instead, hence the subtraction below: in a window 800 high, a span that ends at 760 gives
   * an offset of 40.
   */
  place: Span;
  /**
   * Receives the height of the text alone. The container adds the height of the frame around it.
   */
  onTextHeight: (height: number) => void;
}

/** Toast with its animations. An open toast shakes if the same message is reported again. */
export function AnimatedToast({ toast, place, onTextHeight, onLink, onNavigate }: AnimatedToastProps) {
  const { id, kind, message, link, navigationAction, timestamp } = toast;
  const { closeToast } = useToasts();
  const shakeStyle = useShakeAnimation(timestamp);
  // A new toast lets taps through at first, because they were aimed at the screen below.
  const [hasCome, setHasCome] = useState(false);
  // The empty dependency list starts the delay once per mount, so new props for an open toast
  // don't make it let taps through again. The cleanup stops the timer if the toast closes sooner.
  useEffect(() => {
    const timer = setTimeout(() => setHasCome(true), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, []);
  const window = useWindowDimensions();
  const { left, right } = useSafeAreaInsets();
  // With a large font size, smaller margins leave more width for the text.
  const margin = useIsLargeText() ? 8 : 32;
  // These are limits, not fixed sizes, so a short toast stays small. In a window 390 wide without
  // side insets, the margin of 32 allows 390 - 64 = 326, and the margin of 8 allows 374.
  const sizes = { maxWidth: window.width - left - right - 2 * margin, maxHeight: place.bottom - place.top };
  return (
    <Animated.View
      entering={FadeInDown}
      exiting={FadeOut}
      style={[styles.place, !hasCome && styles.passable, sizes, { bottom: window.height - place.bottom }]}
    >
      <EarlyTapGuard place={place.bottom} style={[styles.shrinking, shakeStyle]}>
        <SwipeableToast
          kind={kind}
          message={message}
          link={link && { label: link.label, onLink: () => onLink(link.action) }}
          navigation={
            navigationAction && {
              label: navigationAction.label,
              onNavigate: () => onNavigate(navigationAction.routeName),
            }
          }
          onClose={() => closeToast(id)}
          onTextHeight={onTextHeight}
          style={styles.toast}
        />
      </EarlyTapGuard>
    </Animated.View>
  );
}

/**
 * `flexShrink` is 0 by default in React Native. Without `shrinking`, a long toast would keep its
 * full height and extend past `maxHeight`.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', alignSelf: 'center' },
  passable: { pointerEvents: 'none' },
  shrinking: { flexShrink: 1 },
  toast: { alignSelf: 'center' },
});
