import { useTextScale } from '@/ui/inputs/textScale';

const SIZE = 44;
/** Longer amounts get a smaller font size, so that they fit on a small phone. */
const MAX_LENGTH = 9;

/** Returns the text size for a large amount. It ignores the phone's font scale, because the text is already large. */
export function useAmountSize(text: string): { fontSize: number; lineHeight: number } {
  const fontSize = (SIZE * Math.min(1, MAX_LENGTH / text.length)) / useTextScale();
  return { fontSize, lineHeight: fontSize * 1.2 };
}
