/*
 * Shows a centred animation on a tinted layer that fills the parent. `absoluteFill` takes the
 * layer out of the layout, so the content beneath doesn't move when it comes and goes.
 */
import { StyleSheet, View } from 'react-native';
import { BouncingDots } from '@/ui/motion/BouncingDots';
import { Transition } from '@/ui/motion/Transition';
import { Colors } from '@/ui/theme/Colors';

/** Covers the steps and blocks touches while a request is in flight. */
export function Loading({ visible }: { visible: boolean }) {
  return (
    <Transition visible={visible} duration={250} style={StyleSheet.absoluteFill}>
      <View style={styles.scrim}>
        <BouncingDots size={48} color={Colors.PRIMARY} />
      </View>
    </Transition>
  );
}

const styles = StyleSheet.create({
  scrim: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.SCRIM_30 },
});
