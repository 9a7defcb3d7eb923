import { StyleSheet } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';
import type { useBiometrics } from '../useBiometrics';

export interface BiometricRowProps {
  biometrics: ReturnType<typeof useBiometrics>;
  /** True in a drawer, whose title already describes the setting. */
  standalone: boolean;
  /** Called after an attempt to enable biometrics, even if the attempt failed. */
  callback(): void;
}

export const titleStyles = StyleSheet.create({
  strong: { fontFamily: Fonts.SEMIBOLD, color: Colors.TEXT.BLACK },
  regular: { fontFamily: Fonts.REGULAR, color: Colors.TEXT.BLACK },
  muted: { fontFamily: Fonts.REGULAR, color: Colors.MEDIUM_GREY },
});
