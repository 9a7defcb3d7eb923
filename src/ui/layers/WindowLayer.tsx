import type { PropsWithChildren } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

interface WindowLayerProps extends PropsWithChildren {
  /** Whether the layer has anything to show. */
  isInUse: boolean;
  /** Nothing below may be reached by a screen reader meanwhile. */
  isModal?: boolean;
}

/** Lies above all screens and drawers. Touches beside its content reach what is below. */
export function WindowLayer({ isInUse, isModal = false, children }: WindowLayerProps) {
  const layer = <View style={styles.layer}>{children}</View>;
  if (Platform.OS !== 'ios') {
    return layer;
  }
  // On iOS drawers and modal screens cover the whole root view, and of all that covers it the latest lies on top. An
  // unused layer would wait below the screens that open after it.
  return isInUse && <FullWindowOverlay unstable_accessibilityContainerViewIsModal={isModal}>{layer}</FullWindowOverlay>;
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, pointerEvents: 'box-none' },
});
