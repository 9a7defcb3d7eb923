/*
 * Draws a line as the bottom border of an empty view; `style` comes last, so it can override the
 * thickness and the margins.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '@/ui/theme/Colors';

interface ItemSeparatorProps {
  style?: StyleProp<ViewStyle>;
  weight?: number;
}

export function ItemSeparator({ style, weight = 1 }: ItemSeparatorProps) {
  return <View style={[styles.rule, { borderBottomWidth: weight }, style]} />;
}

const styles = StyleSheet.create({ rule: { borderBottomColor: Colors.BORDER_GREY, marginVertical: 12 } });
