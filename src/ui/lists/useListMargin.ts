import { useWindowDimensions } from 'react-native';
import { COLUMN_WIDTH } from '@/ui/screens/page';

/** Returns the space on each side of the content column, for lists that are as wide as the window. */
export function useListMargin(): number {
  return Math.max(0, (useWindowDimensions().width - COLUMN_WIDTH) / 2);
}
