/*
 * Defines three title styles: semibold black for emphasis, regular black, and regular grey for
 * muted titles.
 */
import { StyleSheet } from 'react-native';
import { Colors } from '@/ui/theme/Colors';
import { Fonts } from '@/ui/theme/fonts';

export const titleStyles = StyleSheet.create({
  strong: { fontFamily: Fonts.SEMIBOLD, color: Colors.TEXT.BLACK },
  regular: { fontFamily: Fonts.REGULAR, color: Colors.TEXT.BLACK },
  muted: { fontFamily: Fonts.REGULAR, color: Colors.MEDIUM_GREY },
});
