import { Platform, StyleSheet, type TextProps, type TextStyle } from 'react-native';
import { Fonts } from '@/ui/theme/fonts';
import { TEXT_COLOR } from '@/ui/theme/sharedStyles';

/** iOS can enlarge text to more than 300 %. The screens are designed for up to 125 %. */
const MAXIMUM_TEXT_SIZE = Platform.OS === 'ios' ? { maxFontSizeMultiplier: 1.25 } : {};

const DEFAULT_TEXT_STYLE = { fontFamily: Fonts.REGULAR, color: TEXT_COLOR, fontSize: 16 };

interface BaseText {
  props: Omit<TextProps, 'style'>;
  style: TextStyle;
}

let baseText: BaseText = { props: MAXIMUM_TEXT_SIZE, style: DEFAULT_TEXT_STYLE };

/**
 * Sets the default props of all texts. Called once, before the first render. `DEFAULT_TEXT_STYLE` overrides `style`.
 */
export function setBaseText({ style, ...props }: TextProps): void {
  baseText = {
    props: { ...MAXIMUM_TEXT_SIZE, ...props },
    style: { ...StyleSheet.flatten(style), ...DEFAULT_TEXT_STYLE },
  };
}

export function getBaseTextStyle(): BaseText {
  return baseText;
}
