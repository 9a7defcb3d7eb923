import { Platform, StyleSheet, type TextProps, type TextStyle } from 'react-native';
import { Fonts } from '@/ui/theme/fonts';
import { TEXT_COLOR } from '@/ui/theme/sharedStyles';

/** The largest text-size settings of iOS more than triple a text. Ours grows by a quarter, which its screens can hold. */
const MAXIMUM_TEXT_SIZE = Platform.OS === 'ios' ? { maxFontSizeMultiplier: 1.25 } : {};

const DEFAULT_TEXT_STYLE = { fontFamily: Fonts.REGULAR, color: TEXT_COLOR, fontSize: 16 };

interface BaseText {
  props: Omit<TextProps, 'style'>;
  style: TextStyle;
}

let baseText: BaseText = { props: MAXIMUM_TEXT_SIZE, style: DEFAULT_TEXT_STYLE };

/** Sets what every text starts from. Called once, before any text is drawn. The default text style wins over its style. */
export function setBaseText({ style, ...props }: TextProps): void {
  baseText = {
    props: { ...MAXIMUM_TEXT_SIZE, ...props },
    style: { ...StyleSheet.flatten(style), ...DEFAULT_TEXT_STYLE },
  };
}

export function getBaseTextStyle(): BaseText {
  return baseText;
}
