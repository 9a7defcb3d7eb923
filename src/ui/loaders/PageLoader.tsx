/*
 * Shows the overlay while the flag in `PageLoaderContext` is true. This component only reads the
 * flag, which screens set through `usePageLoader`. It has to be rendered inside
 * `PageLoaderProvider`, because the default context value is false and its setter does nothing.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { WindowLayer } from '@/ui/layers/WindowLayer';
import { BouncingDots } from '@/ui/motion/BouncingDots';
import { Transition } from '@/ui/motion/Transition';
import { Colors } from '@/ui/theme/Colors';
import { usePageLoaderContext } from './PageLoaderContext';

/** Full-screen overlay with a spinner, which blocks all touches. */
export const PageLoader = memo(function PageLoader() {
  const { t } = useL10n();
  const { globalLoading } = usePageLoaderContext();
  return (
    <WindowLayer isInUse={globalLoading} isModal>
      <Transition visible={globalLoading} style={styles.window}>
        <View
          accessible
          accessibilityRole="progressbar"
          accessibilityLabel={t('loader-label', 'Loading')}
          style={styles.scrim}
        >
          <BouncingDots size={60} color={Colors.WHITE} />
        </View>
      </Transition>
    </WindowLayer>
  );
});

/**
 * Both styles fill their parent, so that the scrim extends over the whole layer and the dots are
 * in its centre.
 */
const styles = StyleSheet.create({
  window: { flex: 1 },
  scrim: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.BACKGROUND.SCRIM_30 },
});
