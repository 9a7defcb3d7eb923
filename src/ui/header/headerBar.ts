import { hasModalSheets } from '@/platform/modalSheets';
import { tokens } from '@/ui/design-system/tokens';

const { s: SMALL, l: LARGE } = tokens.layout.space;

export const HEADER_CONTENT_HEIGHT = 24;

const PADDING = hasModalSheets ? SMALL : LARGE;

/** Layout of the header row. Custom headers use it to have the same height as the default header. */
export const HEADER_BAR = {
  flexDirection: 'row',
  alignItems: 'center',
  minHeight: 2 * PADDING + HEADER_CONTENT_HEIGHT,
  paddingVertical: PADDING,
  paddingHorizontal: LARGE,
} as const;
