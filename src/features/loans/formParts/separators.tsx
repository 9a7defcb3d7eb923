import { StyleSheet } from 'react-native';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';

const styles = StyleSheet.create({
  light: { marginVertical: 0 },
  // Extends into the margins of the form.
  heavy: { marginVertical: 16, marginHorizontal: -20 },
});

/** Shown below the screen's header. */
export const LIGHT_SEPARATOR = <ItemSeparator style={styles.light} />;
/** Shown between two steps of the form. */
export const HEAVY_SEPARATOR = <ItemSeparator weight={8} style={styles.heavy} />;
