import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Container for a form's button, at the bottom of the screen or below a longer form. */
export function Footer({ children }: { children: ReactNode }) {
  return <View style={styles.footer}>{children}</View>;
}

const styles = StyleSheet.create({ footer: { marginTop: 'auto', paddingTop: 20 } });
