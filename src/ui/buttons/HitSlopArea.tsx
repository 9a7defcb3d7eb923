import { type Insets, Platform, StyleSheet, View } from 'react-native';

/**
 * Extends the touch target of a button in browsers, which don't support `hitSlop`. Render it as the button's last
 * child.
 */
export function HitSlopArea({ hitSlop: { top = 0, right = 0, bottom = 0, left = 0 } }: { hitSlop: Insets }) {
  if (Platform.OS !== 'web') {
    return null;
  }
  return <View style={[styles.sheet, { top: -top, right: -right, bottom: -bottom, left: -left }]} />;
}

const styles = StyleSheet.create({ sheet: { position: 'absolute' } });
