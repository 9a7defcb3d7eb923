import { StyleSheet } from 'react-native';
import { ItemSeparator as Rule } from '@/ui/buttons/ItemSeparator';
import { Colors } from '@/ui/theme/Colors';

/** The strong rule under the title of a part of a form. */
export function ItemSeparator() {
  return <Rule weight={2} style={styles.rule} />;
}

const styles = StyleSheet.create({ rule: { borderBottomColor: Colors.PRIMARY, marginTop: 4 } });
