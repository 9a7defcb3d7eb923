/*
 * Defines a card whose shadow is wider and fainter than that of `card` in `sharedStyles`: radius
 * 12 instead of 6, opacity 0.1 instead of 0.2.
 */
import { StyleSheet } from 'react-native';
import { BLACK, WHITE } from './palette';

export const sharedV2 = StyleSheet.create({
  card: {
    padding: 20,
    borderRadius: 4,
    backgroundColor: WHITE,
    shadowColor: BLACK,
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.1,
    shadowRadius: 12,
  },
});
