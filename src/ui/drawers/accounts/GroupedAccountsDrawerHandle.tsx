import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { HideButton } from '../host/buttons';
import type { DrawerScreenProps } from '../protocol';

type GroupedAccountsDrawerHandleProps = PropsWithChildren<Pick<DrawerScreenProps, 'close' | 'dragToClose'>>;

/** Lies over the first heading, which stands in for the drawer's own header. */
export function GroupedAccountsDrawerHandle({ close, dragToClose, children }: GroupedAccountsDrawerHandleProps) {
  return (
    <View style={styles.band}>
      <GestureDetector gesture={dragToClose}>
        <View style={styles.handle}>{children}</View>
      </GestureDetector>
      <HideButton onPress={() => close()} style={styles.cross} />
    </View>
  );
}

const styles = StyleSheet.create({
  band: { position: 'absolute', top: 0, left: 0, right: 0, height: 44, flexDirection: 'row' },
  handle: { flex: 1 },
  cross: { paddingVertical: 12, paddingRight: 20 },
});
