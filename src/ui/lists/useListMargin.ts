import { useWindowDimensions } from 'react-native';
import { COLUMN_WIDTH } from '@/ui/screens/page';

/** The room at each side of the column, for lists whose content can't be narrower than they are. */
export function useListMargin(): number {
  return Math.max(0, (useWindowDimensions().width - COLUMN_WIDTH) / 2);
}
