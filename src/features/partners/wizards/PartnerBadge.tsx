import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/icon/Icon';
import { Colors } from '@/ui/theme/Colors';

/** Icon of a partner's service, shown at the top of its screens. */
export function PartnerBadge({ icon }: { icon: string }) {
  return (
    <View aria-hidden style={styles.badge}>
      <Icon icon={icon} size={44} color={Colors.PRIMARY} />
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    width: 88,
    height: 88,
    borderRadius: 44,
    marginVertical: 16,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.PRIMARY_10,
  },
});
