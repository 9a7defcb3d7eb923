import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { withExtendSessionOnTap } from '@/hooks/session/ExtendSessionOnTap';
import { WindowLayer } from '@/ui/layers/WindowLayer';
import { usePageLoaderContext } from '@/ui/loaders/PageLoaderContext';
import { recordTap } from '@/ui/taps/doubleTap';
import { AnimatedToast } from './AnimatedToast';
import { useClearToastsOnNavigate } from './useClearToastsOnNavigate';
import { useToastPositions } from './useToastPositions';
import { useToastsContainer } from './useToastsContainer';

/** Shows the toasts above all screens. Touches outside a toast reach the screen below. */
export const ToastsContainer = withExtendSessionOnTap(function ToastsContainer() {
  useClearToastsOnNavigate();
  const { toasts, onLink, onNavigate } = useToastsContainer();
  const { globalLoading } = usePageLoaderContext();
  const { height } = useWindowDimensions();
  const [textHeights, setTextHeights] = useState<Record<string, number>>({});
  const { findPlace, justLeft } = useToastPositions(
    toasts.map(({ id }) => FRAME_HEIGHT + (textHeights[id] ?? 0)),
    // True if the toast has buttons. Success toasts have no close button, because they close automatically.
    toasts.map(({ kind, link, navigationAction }) => kind !== 'success' || Boolean(link ?? navigationAction)),
  );
  return (
    // On iOS, the last mounted layer is on top. This layer mounts together with the page loader, so that later toasts
    // don't cover the loader.
    <WindowLayer isInUse={toasts.length + justLeft.length > 0 || globalLoading}>
      {/* The height is fixed, because some keyboards shrink the layer. `recordTap` is for ignoring double taps. */}
      <View style={[styles.window, { height }]} onTouchStart={recordTap} onPointerDown={recordTap}>
        {justLeft.map(({ top, bottom }, position) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the views are identical and have no state
          <View key={position} style={[styles.justLeft, { top, height: bottom - top }]} />
        ))}
        {toasts.map((toast, position) => (
          <AnimatedToast
            key={toast.id}
            toast={toast}
            place={findPlace(position)}
            onTextHeight={(textHeight) => setTextHeights((known) => ({ ...known, [toast.id]: textHeight }))}
            onLink={onLink}
            onNavigate={onNavigate}
          />
        ))}
      </View>
    </WindowLayer>
  );
});

/** Height of a toast without its text. */
const FRAME_HEIGHT = 26;

const styles = StyleSheet.create({
  window: { pointerEvents: 'box-none' },
  // Blocks taps where a toast has just closed or moved.
  justLeft: { position: 'absolute', right: 8, left: 8 },
});
