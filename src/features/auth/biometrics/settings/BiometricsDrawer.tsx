import { StyleSheet, View } from 'react-native';
import type { DrawerScreenProps } from '@/ui/drawers';
import { BiometricSettings } from './BiometricSettings';

/** The setting alone, opened from somewhere else. It closes when the member is done. */
export function BiometricsDrawer({ close }: DrawerScreenProps) {
  return (
    <View style={styles.page}>
      <BiometricSettings standalone callback={close} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { paddingHorizontal: 5, paddingVertical: 12 } });
