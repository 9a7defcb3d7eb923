/*
 * Defines the looks that `TextComponent` offers as boolean props and merges a list of them into
 * one style. The base style from `baseText` comes first and the flags follow in the order given.
 * Each merged result is cached under its flags, so the base text has to be set before the first
 * style is requested: later changes don't reach cached entries.
 */
import type { TextStyle } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import { getBaseTextStyle } from './baseText';

/**
 * Each key becomes a prop of `TextComponent` and is removed before the other props reach `Text`,
 * so a key must not share its name with a real `Text` prop. `satisfies` checks the values but
 * keeps the exact keys for `StyleFlag`.
 */
const flagStyles = {
  red: { color: Colors.RED },
  green: { color: Colors.GREEN },
  black: { color: Colors.BLACK },
  light: { color: Colors.LIGHT_GREY },
  mediumGrey: { color: Colors.MEDIUM_GREY },
  dark: { color: Colors.DARK_GREY },
  white: { color: Colors.WHITE },
  primary: { color: Colors.PRIMARY },
  neverRed: { color: Colors.NEVER_RED },
  secondary: { color: Colors.SECONDARY },
  tertiary: { color: Colors.TERTIARY },
  error: { color: Colors.RED },
  link: { color: Colors.PRIMARY },
  h1: { fontSize: 28, fontFamily: Fonts.BOLD },
  h2: { fontSize: 24, fontFamily: Fonts.BOLD },
  h3: { fontSize: 20, fontFamily: Fonts.BOLD },
  h4: { fontSize: 20 },
  h5: { fontSize: 12, fontFamily: Fonts.BOLD, letterSpacing: 0.25, textTransform: 'uppercase' },
  p1: { fontSize: 16, lineHeight: 22 },
  p2: { fontSize: 14, lineHeight: 18 },
  p3: { fontSize: 12, lineHeight: 15 },
  bold: { fontFamily: Fonts.BOLD },
  semiBold: { fontFamily: Fonts.SEMIBOLD },
  medium: { fontSize: 15, fontFamily: Fonts.MEDIUM },
  small: { fontSize: 13 },
  tiny: { fontSize: 11 },
  centered: { textAlign: 'center' },
  right: { textAlign: 'right' },
  label: { color: Colors.DARK_GREY, fontFamily: Fonts.SEMIBOLD, fontSize: 16 },
  upper: { textTransform: 'uppercase' },
  shrink: { flexShrink: 1 },
} satisfies Record<string, TextStyle>;

export type StyleFlag = keyof typeof flagStyles;

export function isStyleFlag(name: string): name is StyleFlag {
  return name in flagStyles;
}

/** Cache of the merged styles, because thousands of texts use only a few dozen combinations of flags. */
const mergedStyles = new Map<string, TextStyle>();

/** Returns the style for these flags. Later flags override earlier flags. */
export function getTextStyle(flags: readonly StyleFlag[]): TextStyle {
  // The key keeps the order, because "h1,medium" gives size 15 and "medium,h1" gives 28.
  const key = flags.join();
  let style = mergedStyles.get(key);
  if (!style) {
    // Merges into a new object, so that the shared base style and the flag styles stay unchanged.
    style = Object.assign({}, getBaseTextStyle().style, ...flags.map((flag) => flagStyles[flag])) as TextStyle;
    mergedStyles.set(key, style);
  }
  // Texts with the same flags share this object, so callers must not modify it.
  return style;
}
