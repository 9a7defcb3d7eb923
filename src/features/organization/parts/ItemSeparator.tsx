import { StyleSheet } from 'react-native';
import { ItemSeparator as Rule } from '@/ui/buttons/ItemSeparator';
import { Colors } from '@/ui/theme/Colors';

/** Thick line below the heading of a form section. */
export function ItemSeparator() {
  return <Rule weight={2} style={styles.rule} />;
}

const styles = StyleSheet.create({ rule: { borderBottomColor: Colors.PRIMARY, marginTop: 4 } });
