import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Holds a form's main button at the bottom of its screen, or below the form where that is longer. */
export function Footer({ children }: { children: ReactNode }) {
  return <View style={styles.footer}>{children}</View>;
}

const styles = StyleSheet.create({ footer: { marginTop: 'auto', paddingTop: 20 } });
