import type { ViewStyle } from 'react-native';

export const ICON_SIZE = 14;
export const TAIL_HEIGHT = 9;
export const TAIL_WIDTH = 29;
const END_PADDING = 20;

/** Distance between the icon and the tail of a bubble above it. */
const GAP_ABOVE = 1;

interface Size {
  width: number;
  height: number;
}

export interface BubblePosition {
  isAbove: boolean;
  /** True if the bubble extends to the left of the icon. */
  isRightAligned: boolean;
  position: ViewStyle;
  maxWidth: number;
}

/**
 * Returns the bubble's position in the window. `anchor` is the bottom-left corner of the icon, and `bodyHeight` is 0
 * until it has been measured.
 */
export function getBubblePosition(anchor: { x: number; y: number }, bodyHeight: number, window: Size): BubblePosition {
  const { x, y } = anchor;
  const isRightAligned = x + ICON_SIZE >= window.width / 2;
  const isAbove = window.height - y < bodyHeight + ICON_SIZE + TAIL_HEIGHT;
  // The tail is wider than the icon, and its tip is centred on the icon.
  const overhang = ICON_SIZE / 2;
  return {
    isAbove,
    isRightAligned,
    position: {
      ...(isRightAligned ? { right: window.width - (x + ICON_SIZE + overhang) } : { left: x - overhang }),
      ...(isAbove ? { bottom: window.height - (y - ICON_SIZE - GAP_ABOVE) } : { top: y }),
    },
    maxWidth: isRightAligned ? x + ICON_SIZE - END_PADDING : window.width - x - END_PADDING,
  };
}
