/*
 * Fills a drawer page with the partner's widget and shows dots over it while the connected
 * accounts are being verified. `useAddAccountInstant` gets the drawer's props, because it changes
 * the title, emits the selection and closes the drawer.
 */
import { StyleSheet, View } from 'react-native';
import { MxWidget } from '@/features/partners';
import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import type { DrawerScreenProps } from '@/ui/drawers';
import { BouncingDots } from '@/ui/motion/BouncingDots';
import { Transition } from '@/ui/motion/Transition';
import { Colors } from '@/ui/theme/Colors';
import { useAddAccountInstant } from './useAddAccountInstant';

/** Drawer page that links an external account by a sign-in at the other bank, and then selects the account. */
export function AddAccountInstant(props: DrawerScreenProps) {
  const { onMxEvent, loading } = useAddAccountInstant(props);
  const bottomPadding = useDefaultBottomPadding();
  return (
    <View testID="add-account-instant" style={styles.page}>
      <MxWidget widget="connect_widget" onEvent={onMxEvent} />
      <Transition visible={loading} duration={250} style={[styles.layer, bottomPadding]}>
        <BouncingDots size={40} color={Colors.DARK_GREY} />
      </Transition>
    </View>
  );
}

/**
 * The layer is positioned absolutely, so the widget below keeps its size and stays mounted when
 * the dots appear. They stand at the bottom, raised by the default padding.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  layer: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'flex-end' },
});
