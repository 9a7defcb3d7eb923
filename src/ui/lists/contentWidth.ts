import { Dimensions } from 'react-native';
import { tokens } from '@/ui/design-system/tokens';

export const PADDING = tokens.layout.space.l;
export const PAGE_WIDTH = Dimensions.get('window').width;

/** The width of a column with so many paddings on each side: 1 on a padded page, 2 on a card there. */
export function getContentWidth(paddingFactor: number): number {
  return PAGE_WIDTH - 2 * PADDING * paddingFactor;
}
