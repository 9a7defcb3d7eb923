import { StyleSheet } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import type { useBiometrics } from '../useBiometrics';

/** What each form of the row is given. */
export interface BiometricRowProps {
  biometrics: ReturnType<typeof useBiometrics>;
  /** The row stands alone, below a title that says what it is for. */
  standalone: boolean;
  /** The member has made their choice, or it failed. */
  callback(): void;
}

export const titleStyles = StyleSheet.create({
  strong: { fontFamily: Fonts.SEMIBOLD, color: Colors.TEXT.BLACK },
  regular: { fontFamily: Fonts.REGULAR, color: Colors.TEXT.BLACK },
  muted: { fontFamily: Fonts.REGULAR, color: Colors.MEDIUM_GREY },
});
