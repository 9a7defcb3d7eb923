/*
 * Lays an absolutely positioned band over the top of its parent, with a drag area that takes all
 * the width the close button leaves. Content passed as children is rendered inside the drag area.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useTextScale } from '@/ui/inputs/textScale';
import { HideButton } from '../host/buttons';
import type { DrawerScreenProps } from '../protocol';

type GroupedAccountsDrawerHandleProps = PropsWithChildren<Pick<DrawerScreenProps, 'close' | 'dragToClose'>>;

/** Drag handle and close button over the first group title, because this drawer has no header. */
export function GroupedAccountsDrawerHandle({ close, dragToClose, children }: GroupedAccountsDrawerHandleProps) {
  // Only the text line grows with the scale, not the padding: at scale 1.5 the band is 2 * 12 + 20
  // * 1.5 = 54 high. The constants are declared further down, which works because they are read at
  // render time, after the module has loaded.
  const height = 2 * HEADING_PADDING + HEADING_LINE * useTextScale();
  return (
    <View style={[styles.band, { height }]}>
      <GestureDetector gesture={dragToClose}>
        <View style={styles.handle}>{children}</View>
      </GestureDetector>
      <HideButton onPress={() => close()} style={styles.cross} />
    </View>
  );
}

const HEADING_PADDING = 12;
const HEADING_LINE = 20;

const styles = StyleSheet.create({
  band: { position: 'absolute', top: 0, left: 0, right: 0, flexDirection: 'row', alignItems: 'center' },
  handle: { flex: 1, height: '100%' },
  cross: { paddingVertical: 12, paddingRight: 20 },
});
