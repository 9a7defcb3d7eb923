import type { ViewStyle } from 'react-native';

export const ICON_SIZE = 14;
export const TAIL_HEIGHT = 9;
export const TAIL_WIDTH = 29;
const END_PADDING = 20;

/** Between the tail and the icon when the bubble stands above it. */
const GAP_ABOVE = 1;

interface Size {
  width: number;
  height: number;
}

export interface BubblePosition {
  isAbove: boolean;
  /** The bubble ends beside the icon and grows to the left. */
  isRightAligned: boolean;
  position: ViewStyle;
  maxWidth: number;
}

/**
 * Where the bubble stands in the window, so that its tail points at the icon. The anchor is the icon's lower left corner,
 * and the height that of the bubble's body, 0 while it isn't known.
 */
export function getBubblePosition(anchor: { x: number; y: number }, bodyHeight: number, window: Size): BubblePosition {
  const { x, y } = anchor;
  const isRightAligned = x + ICON_SIZE >= window.width / 2;
  const isAbove = window.height - y < bodyHeight + ICON_SIZE + TAIL_HEIGHT;
  // The tail is wider than the icon, and its tip stands over the icon's middle.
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
