import { useWindowDimensions } from 'react-native';

const GREATEST_WIDTH = 600;

/** The room at each side of a list. On a tablet it keeps a name and its amount near each other. */
export function useListMargin(): number {
  return Math.max(0, (useWindowDimensions().width - GREATEST_WIDTH) / 2);
}
