import { Colors } from '@/ui/theme/Colors';
import { DARK_GRAY, ERROR, GRAY, IGNORE_CONTRAST_COLOR, LIGHT, WARNING_YELLOW } from '@/ui/theme/sharedStyles';

interface ButtonColors {
  background: string;
  /** Colour of the label, the icon and the spinner. */
  foreground: string;
  /** Same as `background` if undefined. */
  border?: string;
}

const LOOKS = {
  primary: { background: Colors.PRIMARY_GROUND, foreground: Colors.ON_PRIMARY },
  secondary: { background: Colors.SECONDARY_GROUND, foreground: Colors.ON_SECONDARY },
  disabled: { background: Colors.LIGHT_GREY, foreground: DARK_GRAY },
  warning: { background: ERROR, foreground: LIGHT },
  ignore: { background: WARNING_YELLOW, foreground: IGNORE_CONTRAST_COLOR },
  primaryTransparent: { background: LIGHT, foreground: Colors.PRIMARY, border: Colors.PRIMARY },
  primaryTransparentNoBorder: { background: LIGHT, foreground: Colors.PRIMARY },
  transparentBordered: { background: LIGHT, foreground: DARK_GRAY, border: GRAY },
} satisfies Record<string, ButtonColors>;

/** A "plain" button is a text without a background or border. */
export type ButtonType = keyof typeof LOOKS | 'plain';

/** Returns the colours of a button type. Unknown types get the colours of "primary". */
export function getButtonColors(type: string): ButtonColors {
  return Object.hasOwn(LOOKS, type) ? LOOKS[type as keyof typeof LOOKS] : LOOKS.primary;
}
