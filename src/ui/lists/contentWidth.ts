import { Dimensions } from 'react-native';
import { tokens } from '@/ui/design-system/tokens';

export const PADDING = tokens.layout.space.l;
export const PAGE_WIDTH = Dimensions.get('window').width;

/** Returns the page width without the paddings on both sides. `paddingFactor` is 1 on a page, and 2 on a card. */
export function getContentWidth(paddingFactor: number): number {
  return PAGE_WIDTH - 2 * PADDING * paddingFactor;
}
