/*
 * Finds the color that applies in a possibly nested style, or undefined if none is set.
 */
import { type ColorValue, type StyleProp, StyleSheet, type TextStyle } from 'react-native';

export function getFontColor(style: StyleProp<TextStyle>): ColorValue | undefined {
  return StyleSheet.flatten(style)?.color;
}
