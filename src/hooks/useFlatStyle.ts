import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { useDeepEqualMemo } from '@/library';

/** Returns the flattened style, memoised until one of its values changes. */
export function useFlatStyle(style: StyleProp<TextStyle>): TextStyle {
  return useDeepEqualMemo(StyleSheet.flatten(style) ?? {});
}
