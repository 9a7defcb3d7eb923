import { Platform, type TextProps } from 'react-native';
import { Fonts } from '@/ui/theme/fonts';
import { TEXT_COLOR } from '@/ui/theme/sharedStyles';

/** The largest text-size settings of iOS more than triple a text. Ours grows by a quarter, which its screens can hold. */
const MAXIMUM_TEXT_SIZE = Platform.OS === 'ios' ? { maxFontSizeMultiplier: 1.25 } : {};

export const DEFAULT_TEXT_STYLE = { fontFamily: Fonts.REGULAR, color: TEXT_COLOR, fontSize: 16 };

let defaults: TextProps = MAXIMUM_TEXT_SIZE;

/** Sets what every text starts from. Called once, before any text is drawn. */
export function setBaseText(props: TextProps): void {
  defaults = { ...defaults, ...props };
}

/** A text's own properties over the defaults. Of its styles the later wins: base, default, own. */
export function withBaseText(props: TextProps): TextProps {
  return { ...defaults, ...props, style: [defaults.style, DEFAULT_TEXT_STYLE, props.style] };
}
