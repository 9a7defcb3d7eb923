import { Colors } from '@/ui/theme/Colors';
import { DARK_GRAY, ERROR, GRAY, IGNORE_CONTRAST_COLOR, LIGHT, WARNING_YELLOW } from '@/ui/theme/sharedStyles';

interface ButtonStyle {
  background: string;
  /** Of the label, the icon and the spinner. */
  foreground: string;
  /** As the background where there is none. */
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
} satisfies Record<string, ButtonStyle>;

/** A "plain" button is a text and nothing else. */
export type ButtonType = keyof typeof LOOKS | 'plain';

/** The look of a type; that of "primary" for any name that isn't one. */
export function getButtonStyle(type: string): ButtonStyle {
  return Object.hasOwn(LOOKS, type) ? LOOKS[type as keyof typeof LOOKS] : LOOKS.primary;
}
