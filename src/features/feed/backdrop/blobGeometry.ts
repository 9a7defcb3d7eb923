import { Dimensions } from 'react-native';
import { FEED_PARALLAX_RATIO } from '@/constants';

// The application stands upright, so the window keeps this size.
const { width, height } = Dimensions.get('window');

export const BLOB_WIDTH = Math.round(width);
export const BLOB_HEIGHT = Math.round(0.41 * height);

/** Down to here the blob is as wide as the screen. */
export const BLOB_EDGE = 0.31 * height;

/** A block over the whole width that ends in a bulge. It begins and ends beyond the edges of the screen. */
export const BLOB_PATH = [
  `M ${-0.1 * width} 0`,
  `L ${-0.1 * width} ${BLOB_EDGE}`,
  `C ${0.15 * width} ${BLOB_HEIGHT + 0.03 * height}`,
  `${0.95 * width} ${BLOB_HEIGHT + 0.03 * height}`,
  `${1.1 * width} ${BLOB_EDGE}`,
  `L ${width} 0 Z`,
].join(' ');

/** How far the blob has moved up on the screen when the content has moved by the offset. */
export function getBlobThreshold(offset: number): number {
  'worklet';
  return offset * (1 - 1 / FEED_PARALLAX_RATIO);
}
