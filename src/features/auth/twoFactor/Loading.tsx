import { StyleSheet, View } from 'react-native';
import { BouncingDots } from '@/ui/motion/BouncingDots';
import { Transition } from '@/ui/motion/Transition';
import { Colors } from '@/ui/theme/Colors';

/** Lies over the steps while the bank is being asked, and takes their touches. */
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
