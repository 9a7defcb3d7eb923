import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { useDeepEqualMemo } from '@/library';

/** One style made of a list; later entries win. It keeps its identity while nothing in it changes. */
export function useFlatStyle(style: StyleProp<TextStyle>): TextStyle {
  return useDeepEqualMemo(StyleSheet.flatten(style) ?? {});
}
