export interface FocusedInput {
  /** Its top within the scrolled content. */
  top: number;
  /** Where its top shall stand, measured from the top of the visible part. */
  wantedTop: number;
}

export interface ScrolledContent {
  offset: number;
  viewportHeight: number;
  contentHeight: number;
}

export interface ScrollTarget {
  /** The offset to scroll to. */
  scrollTo: number;
  /** How far the whole view slides down, or up when it is negative. Without it the view stays where it is. */
  slideTo?: number;
}

/** Scrolls as far as the content allows, and slides the whole view by what is missing. */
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
