import { useWindowDimensions } from 'react-native';
import { getBaseText } from '@/ui/text/baseText';

/** Typed texts grow with the phone's text size as far as all others do. */
export function getTextGrowth() {
  return { maxFontSizeMultiplier: getBaseText().props.maxFontSizeMultiplier };
}

/** How many times larger than designed the phone draws texts. A box of a fixed height grows by it. */
export function useTextScale(): number {
  const { fontScale } = useWindowDimensions();
  const limit = getBaseText().props.maxFontSizeMultiplier || Number.POSITIVE_INFINITY;
  return Math.max(1, Math.min(fontScale, limit));
}

/** How many lines a text may take that is kept short as designed. Drawn larger, it needs as many as it needs. */
export function useLineLimit(lines: number): number | undefined {
  return useTextScale() > 1 ? undefined : lines;
}
