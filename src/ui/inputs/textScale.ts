import { PixelRatio, useWindowDimensions } from 'react-native';
import { getBaseTextStyle } from '@/ui/text/baseText';

/** Typed texts grow with the phone's text size as far as all others do. */
export function getFontScale() {
  return { maxFontSizeMultiplier: getBaseTextStyle().props.maxFontSizeMultiplier };
}

function limitScale(fontScale: number): number {
  const limit = getBaseTextStyle().props.maxFontSizeMultiplier || Number.POSITIVE_INFINITY;
  return Math.max(1, Math.min(fontScale, limit));
}

/** How many times larger than designed the phone draws texts. A box of a fixed height grows by it. */
export function useTextScale(): number {
  return limitScale(useWindowDimensions().fontScale);
}

/** Whether texts are so large that what stands side by side as designed must stand one below the other. */
export function useIsLargeText(): boolean {
  return useTextScale() > 1.3;
}

/** How many times larger the phone draws texts, for functions that prepare one. Nothing is drawn again when it changes. */
export function getTextScale(): number {
  return limitScale(PixelRatio.getFontScale());
}

/** For a text in a bar that can't grow: the size with which it is drawn at most so many times larger than designed. */
export function useLimitedSize(fontSize: number, largestScale: number): number {
  return fontSize * Math.min(1, largestScale / useTextScale());
}

/** How many lines a text may take that is kept short as designed. Drawn larger, it needs as many as it needs. */
export function useLineLimitUnlessLargeText(lines: number): number | undefined {
  return useTextScale() > 1 ? undefined : lines;
}
