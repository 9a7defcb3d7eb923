import type { PropsWithChildren } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

interface WindowLayerProps extends PropsWithChildren {
  /** True if the layer has content to display. */
  isInUse: boolean;
  /** Hides everything below the layer from screen readers. */
  isModal?: boolean;
}

/** Layer above all screens and drawers. Touches outside its content reach the screen below. */
export function WindowLayer({ isInUse, isModal = false, children }: WindowLayerProps) {
  const layer = <View style={styles.layer}>{children}</View>;
  if (Platform.OS !== 'ios') {
    return layer;
  }
  // iOS presents drawers and modal screens above the root view, with the latest on top. The overlay is mounted only
  // while in use, because later screens would cover it.
  return isInUse && <FullWindowOverlay unstable_accessibilityContainerViewIsModal={isModal}>{layer}</FullWindowOverlay>;
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, pointerEvents: 'box-none' },
});
