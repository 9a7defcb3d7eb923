/*
 * Draws a decorative bank icon, hidden from screen readers, in the middle of a circle, whose
 * radius of 10 must stay half of its size of 20.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/icon/Icon';
import { Colors } from '@/ui/theme/Colors';

/** Icon before the name of the recipient's bank. */
export function BankBadge() {
  return (
    <View style={styles.badge}>
      <Icon aria-hidden icon="bank" size={12} color={Colors.PRIMARY} />
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 20,
    height: 20,
    borderRadius: 10,
    backgroundColor: Colors.PRIMARY_10,
  },
});
