import { Platform } from 'react-native';

const MULISH = {
  REGULAR: 'Mulish-Regular',
  LIGHT: 'Mulish-Light',
  MEDIUM: 'Mulish-Medium',
  SEMIBOLD: 'Mulish-SemiBold',
  BOLD: 'Mulish-Bold',
  ITALIC: {
    // iOS knows this typeface by the name in its file.
    REGULAR: Platform.OS === 'ios' ? 'Mulish-Italic' : 'Mulish-RegularItalic',
    LIGHT: 'Mulish-LightItalic',
    SEMIBOLD: 'Mulish-SemiBoldItalic',
    BOLD: 'Mulish-BoldItalic',
  },
} as const;

/** Family names as the operating system knows them. */
export const Fonts = {
  ...MULISH,
  MULISH,
  /** The brand's display typeface, for large amounts and greetings. */
  MATIERE: {
    LIGHT: 'Velto-Matiere-Light',
    REGULAR: 'Velto-Matiere-Regular',
    MEDIUM: 'Velto-Matiere-Medium',
    BOLD: 'Velto-Matiere-Bold',
    BLACK: 'Velto-Matiere-Black',
    SUPER: 'Velto-Matiere-Super',
  },
} as const;
