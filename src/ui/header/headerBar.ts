import { hasModalSheets } from '@/platform/modalSheets';
import { tokens } from '@/ui/design-system/tokens';

const { s: SMALL, l: LARGE } = tokens.layout.space;

export const HEADER_CONTENT_HEIGHT = 24;

const PADDING = hasModalSheets ? SMALL : LARGE;

/** The line of a header, as high on screens that draw their own as on all others. */
export const HEADER_BAR = {
  flexDirection: 'row',
  alignItems: 'center',
  minHeight: 2 * PADDING + HEADER_CONTENT_HEIGHT,
  paddingVertical: PADDING,
  paddingHorizontal: LARGE,
} as const;
