import { Dimensions } from 'react-native';
import { FEED_PARALLAX_RATIO } from '@/constants';

// The application is locked to portrait, so the window size doesn't change.
const { width, height } = Dimensions.get('window');

export const BLOB_WIDTH = Math.round(width);
export const BLOB_HEIGHT = Math.round(0.41 * height);

/** Height down to which the blob is as wide as the screen. */
export const BLOB_EDGE = 0.31 * height;

/** SVG path of a rectangle with a curved bottom edge. It extends beyond both sides of the screen. */
export const BLOB_PATH = [
  `M ${-0.1 * width} 0`,
  `L ${-0.1 * width} ${BLOB_EDGE}`,
  `C ${0.15 * width} ${BLOB_HEIGHT + 0.03 * height}`,
  `${0.95 * width} ${BLOB_HEIGHT + 0.03 * height}`,
  `${1.1 * width} ${BLOB_EDGE}`,
  `L ${width} 0 Z`,
].join(' ');

/** Returns how far the blob has moved up on the screen at this scroll offset. */
export function getBlobThreshold(offset: number): number {
  'worklet';
  return offset * (1 - 1 / FEED_PARALLAX_RATIO);
}
