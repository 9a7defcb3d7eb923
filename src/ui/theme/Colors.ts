import { INSTITUTION_PRIMARY_COLOR } from './institutionColors';

export const Colors = {
  PRIMARY: INSTITUTION_PRIMARY_COLOR,
  WHITE: '#FFFFFF',
  RED: '#D93B3B',
  LIGHT_RED: '#FDF1F1',
  BLACK: '#333333',
  DARK_GREY: '#4C4C4C',
  BORDER_GREY: '#E8E8E8',
} as const;
