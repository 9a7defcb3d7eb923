import { Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { withExtendSessionOnTap } from '@/hooks/session/ExtendSessionOnTap';
import { useIsLargeText } from '@/ui/inputs/textScale';
import { WindowLayer } from '@/ui/layers/WindowLayer';
import { usePageLoaderContext } from '@/ui/loaders/PageLoaderContext';
import { AnimatedToast } from './AnimatedToast';
import { useClearToastsOnNavigate } from './useClearToastsOnNavigate';
import { useToastsContainer } from './useToastsContainer';

/** Draws the toasts above all screens, the oldest at the top. Touches beside them reach the screen below. */
export const ToastsContainer = withExtendSessionOnTap(function ToastsContainer() {
  useClearToastsOnNavigate();
  const { toasts, onLink, onNavigate } = useToastsContainer();
  const { globalLoading } = usePageLoaderContext();
  const isLarge = useIsLargeText();
  const { top, right, bottom, left } = useSafeAreaInsets();
  return (
    // The page loader lies above the toasts, so their layer must not be the later of the two.
    <WindowLayer isInUse={toasts.length > 0 || globalLoading}>
      <View
        style={[
          styles.column,
          isLarge && styles.wide,
          { marginTop: top, marginRight: right, marginBottom: bottom, marginLeft: left },
        ]}
      >
        {toasts.map((toast) => (
          <AnimatedToast key={toast.id} toast={toast} onLink={onLink} onNavigate={onNavigate} />
        ))}
      </View>
    </WindowLayer>
  );
});

const styles = StyleSheet.create({
  column: {
    alignItems: 'center',
    paddingHorizontal: 32,
    paddingBottom: 32,
    paddingTop: Platform.OS === 'android' ? 20 : 12,
    pointerEvents: 'box-none',
  },
  // Large texts need the width.
  wide: { paddingHorizontal: 8 },
});
