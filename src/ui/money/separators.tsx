import { StyleSheet } from 'react-native';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';

const styles = StyleSheet.create({
  space: { marginVertical: 16 },
  invisible: { marginVertical: 16, borderBottomColor: 'transparent' },
});

// Separators between the fields of the older payment forms.

export const SEPARATOR = <ItemSeparator style={styles.space} />;
export const INVISIBLE_SEPARATOR = <ItemSeparator style={styles.invisible} />;
