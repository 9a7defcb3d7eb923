import { StyleSheet } from 'react-native';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';

const styles = StyleSheet.create({
  light: { marginVertical: 0 },
  // From edge to edge, through the margins of the form.
  heavy: { marginVertical: 16, marginHorizontal: -20 },
});

/** Below the header of the screen. */
export const LIGHT_SEPARATOR = <ItemSeparator style={styles.light} />;
/** Between two steps. */
export const HEAVY_SEPARATOR = <ItemSeparator weight={8} style={styles.heavy} />;
