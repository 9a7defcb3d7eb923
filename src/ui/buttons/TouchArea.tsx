import { type Insets, Platform, StyleSheet, View } from 'react-native';

/**
 * The place around a small button that takes its touches. Phones have `hitSlop` for it, which browsers don't know; there
 * a clear sheet lies over the button. Draw it as the button's last child.
 */
export function TouchArea({ hitSlop: { top = 0, right = 0, bottom = 0, left = 0 } }: { hitSlop: Insets }) {
  if (Platform.OS !== 'web') {
    return null;
  }
  return <View style={[styles.sheet, { top: -top, right: -right, bottom: -bottom, left: -left }]} />;
}

const styles = StyleSheet.create({ sheet: { position: 'absolute' } });
