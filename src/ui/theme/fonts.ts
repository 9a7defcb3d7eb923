import { Platform } from 'react-native';

/** iOS goes by the name inside a font's file, the others by the one that the build gives it. */
function familyName(given: string, inFile: string): string {
  return Platform.OS === 'ios' ? inFile : given;
}

const MULISH = {
  REGULAR: 'Mulish-Regular',
  LIGHT: 'Mulish-Light',
  MEDIUM: 'Mulish-Medium',
  SEMIBOLD: 'Mulish-SemiBold',
  BOLD: 'Mulish-Bold',
  ITALIC: {
    REGULAR: familyName('Mulish-RegularItalic', 'Mulish-Italic'),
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
    LIGHT: familyName('Velto-Matiere-Light', 'Fraunces-Light'),
    REGULAR: familyName('Velto-Matiere-Regular', 'Fraunces-Regular'),
    MEDIUM: familyName('Velto-Matiere-Medium', 'Fraunces-Medium'),
    BOLD: familyName('Velto-Matiere-Bold', 'Fraunces-Bold'),
    BLACK: familyName('Velto-Matiere-Black', 'Fraunces-ExtraBold'),
    SUPER: familyName('Velto-Matiere-Super', 'Fraunces-Black'),
  },
} as const;
