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

/** Draws the toasts above all screens. Touches beside them reach the screen below. */
export const ToastsContainer = withExtendSessionOnTap(function ToastsContainer() {
  useClearToastsOnNavigate();
  const { toasts, onLink, onNavigate } = useToastsContainer();
  const { globalLoading } = usePageLoaderContext();
  const { height } = useWindowDimensions();
  const [textHeights, setTextHeights] = useState<Record<string, number>>({});
  const { findPlace, justLeft } = useToastPositions(
    toasts.map(({ id }) => FRAME_HEIGHT + (textHeights[id] ?? 0)),
    // A success closes by itself.
    toasts.map(({ kind, link, navigationAction }) => kind !== 'success' || Boolean(link ?? navigationAction)),
  );
  return (
    // The page loader lies above the toasts, so their layer must not be the later of the two.
    <WindowLayer isInUse={toasts.length + justLeft.length > 0 || globalLoading}>
      {/* Some keyboards make the layer smaller. What a notice opens comes under the same finger as a screen's. */}
      <View style={[styles.window, { height }]} onTouchStart={recordTap} onPointerDown={recordTap}>
        {justLeft.map(({ top, bottom }, position) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: one is like another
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

/** Of a toast without its text. */
const FRAME_HEIGHT = 26;

const styles = StyleSheet.create({
  window: { pointerEvents: 'box-none' },
  // Takes the taps.
  justLeft: { position: 'absolute', right: 8, left: 8 },
});
