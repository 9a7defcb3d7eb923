import { PixelRatio, useWindowDimensions } from 'react-native';
import { getBaseTextStyle } from '@/ui/text/baseText';

/** Returns the limit for the font scale of text inputs, which is the same as for TextComponent. */
export function getFontScaleProps() {
  return { maxFontSizeMultiplier: getBaseTextStyle().props.maxFontSizeMultiplier };
}

function limitScale(fontScale: number): number {
  const limit = getBaseTextStyle().props.maxFontSizeMultiplier || Number.POSITIVE_INFINITY;
  return Math.max(1, Math.min(fontScale, limit));
}

/** Returns the factor by which the system font size enlarges text. Fixed heights have to grow by the same factor. */
export function useTextScale(): number {
  return limitScale(useWindowDimensions().fontScale);
}

/** True if the system font size is so large that elements side by side have to be stacked. */
export function useIsLargeText(): boolean {
  return useTextScale() > 1.3;
}

/** Like `useTextScale`, for use outside of components. A changed font size causes no re-render. */
export function getTextScale(): number {
  return limitScale(PixelRatio.getFontScale());
}

/** Limits a font size, so that the system setting enlarges the text at most `largestScale` times. */
export function useLimitedSize(fontSize: number, largestScale: number): number {
  return fontSize * Math.min(1, largestScale / useTextScale());
}

/** Returns the given line limit, or undefined (no limit) if the system font size enlarges text. */
export function useLineLimitUnlessLargeText(lines: number): number | undefined {
  return useTextScale() > 1 ? undefined : lines;
}
