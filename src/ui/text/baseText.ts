import type { TextProps } from 'react-native';
import { setTextSizeMultipliers } from '@/platform/textSize';
import { Fonts } from '@/ui/theme/fonts';
import { TEXT_COLOR } from '@/ui/theme/sharedStyles';

const TEXT_SIZE_MULTIPLIERS = {
  extraSmall: 0.85,
  small: 0.9,
  medium: 0.95,
  large: 1,
  extraLarge: 1.05,
  extraExtraLarge: 1.1,
  extraExtraExtraLarge: 1.15,
  accessibilityMedium: 1.2,
  accessibilityLarge: 1.25,
  accessibilityExtraLarge: 1.25,
  accessibilityExtraExtraLarge: 1.25,
  accessibilityExtraExtraExtraLarge: 1.25,
};

export const DEFAULT_TEXT_STYLE = { fontFamily: Fonts.REGULAR, color: TEXT_COLOR, fontSize: 16 };

let defaults: TextProps = {};

/** Sets what every text starts from. Called once, before any text is drawn. */
export function setBaseText(props: TextProps): void {
  setTextSizeMultipliers(TEXT_SIZE_MULTIPLIERS);
  defaults = { ...defaults, ...props };
}

/** A text's own properties over the defaults. Of its styles the later wins: base, default, own. */
export function withBaseText(props: TextProps): TextProps {
  return { ...defaults, ...props, style: [defaults.style, DEFAULT_TEXT_STYLE, props.style] };
}
