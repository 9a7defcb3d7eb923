import { Platform } from 'react-native';

/** iOS uses the PostScript name in the font file. Other platforms use the name assigned by the build. */
function getFontFamilyForPlatform(given: string, inFile: string): string {
  return Platform.OS === 'ios' ? inFile : given;
}

const MULISH = {
  REGULAR: 'Mulish-Regular',
  LIGHT: 'Mulish-Light',
  MEDIUM: 'Mulish-Medium',
  SEMIBOLD: 'Mulish-SemiBold',
  BOLD: 'Mulish-Bold',
  ITALIC: {
    REGULAR: getFontFamilyForPlatform('Mulish-RegularItalic', 'Mulish-Italic'),
    LIGHT: 'Mulish-LightItalic',
    SEMIBOLD: 'Mulish-SemiBoldItalic',
    BOLD: 'Mulish-BoldItalic',
  },
} as const;

/** Values for the style `fontFamily`. */
export const Fonts = {
  ...MULISH,
  MULISH,
  /** The brand's display typeface, for large amounts and greetings. */
  MATIERE: {
    LIGHT: getFontFamilyForPlatform('Velto-Matiere-Light', 'Fraunces-Light'),
    REGULAR: getFontFamilyForPlatform('Velto-Matiere-Regular', 'Fraunces-Regular'),
    MEDIUM: getFontFamilyForPlatform('Velto-Matiere-Medium', 'Fraunces-Medium'),
    BOLD: getFontFamilyForPlatform('Velto-Matiere-Bold', 'Fraunces-Bold'),
    BLACK: getFontFamilyForPlatform('Velto-Matiere-Black', 'Fraunces-ExtraBold'),
    SUPER: getFontFamilyForPlatform('Velto-Matiere-Super', 'Fraunces-Black'),
  },
} as const;
