export interface FocusedInput {
  /** Current top of the input, relative to the scrolled content. */
  top: number;
  /** Target position for the top of the input, relative to the top of the visible area. */
  wantedTop: number;
}

export interface ScrolledContent {
  offset: number;
  viewportHeight: number;
  contentHeight: number;
}

export interface ScrollTarget {
  scrollTo: number;
  /** New vertical offset of the whole view. Negative values move it up, and undefined leaves it unchanged. */
  slideTo?: number;
}

/** Returns how far to scroll to an input. If the content can't scroll far enough, the whole view slides by the rest. */
export function getScrollTarget(
  { top, wantedTop }: FocusedInput,
  { offset, viewportHeight, contentHeight }: ScrolledContent,
  canSlideDown = false,
): ScrollTarget {
  const wanted = wantedTop + offset - top;
  const largestOffset = contentHeight - Math.min(viewportHeight, contentHeight);
  const scrolled = wanted > 0 ? Math.min(wanted, offset) : Math.max(wanted, offset - largestOffset);
  const missing = wanted - scrolled;
  return { scrollTo: offset - scrolled, ...((missing <= 0 || canSlideDown) && { slideTo: missing }) };
}
