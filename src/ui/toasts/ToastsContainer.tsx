import { type PropsWithChildren, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { withExtendSessionOnTap } from '@/hooks/session/ExtendSessionOnTap';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { WindowLayer } from '@/ui/layers/WindowLayer';
import { usePageLoaderContext } from '@/ui/loaders/PageLoaderContext';
import { AnimatedToast } from './AnimatedToast';
import { useClearToastsOnNavigate } from './useClearToastsOnNavigate';
import { useRoom } from './useRoom';
import { useToastsContainer } from './useToastsContainer';

/** Draws the toasts above all screens, the oldest at the top. Touches beside them reach the screen below. */
export const ToastsContainer = withExtendSessionOnTap(function ToastsContainer() {
  useClearToastsOnNavigate();
  const { toasts, onLink, onNavigate } = useToastsContainer();
  const { globalLoading } = usePageLoaderContext();
  const [textHeights, setTextHeights] = useState<Record<string, number>>({});
  return (
    // The page loader lies above the toasts, so their layer must not be the later of the two.
    <WindowLayer isInUse={toasts.length > 0 || globalLoading}>
      <Column height={toasts.reduce((sum, { id }) => sum + FRAME_HEIGHT + (textHeights[id] ?? 0), 0)}>
        {toasts.map((toast) => (
          <AnimatedToast
            key={toast.id}
            toast={toast}
            onTextHeight={(textHeight) => setTextHeights((known) => ({ ...known, [toast.id]: textHeight }))}
            onLink={onLink}
            onNavigate={onNavigate}
          />
        ))}
      </Column>
    </WindowLayer>
  );
});

/** Finds its place by itself: toasts that were drawn again with it would slide there, over everything between. */
function Column({ height, children }: PropsWithChildren<{ height: number }>) {
  const isLarge = useIsLargeText();
  const { right, left } = useSafeAreaInsets();
  const { top, bottom } = useRoom(height);
  return (
    <View
      style={[
        styles.column,
        isLarge && styles.wide,
        { top, maxHeight: bottom - top, marginRight: right, marginLeft: left },
      ]}
    >
      {children}
    </View>
  );
}

/** Of a toast without its text, with the distance to the next. */
const FRAME_HEIGHT = 34;

const styles = StyleSheet.create({
  column: {
    alignItems: 'center',
    paddingHorizontal: 32,
    pointerEvents: 'box-none',
  },
  // Large texts need the width.
  wide: { paddingHorizontal: 8 },
});
