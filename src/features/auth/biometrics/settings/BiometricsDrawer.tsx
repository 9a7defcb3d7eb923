/*
 * Shows the biometric setting as the content of a drawer and passes the drawer's close function as
 * callback, so that an attempt to enable biometrics closes the drawer.
 */
import { StyleSheet } from 'react-native';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import type { DrawerScreenProps } from '@/ui/drawers';
import { BiometricSettings } from './BiometricSettings';

export function BiometricsDrawer({ close }: DrawerScreenProps) {
  return (
    <ScrollViewWithScrollContext bounces={false} contentContainerStyle={styles.page}>
      <BiometricSettings standalone callback={close} />
    </ScrollViewWithScrollContext>
  );
}

const styles = StyleSheet.create({ page: { paddingHorizontal: 5, paddingVertical: 12 } });
