import { useTextScale } from '@/ui/inputs/textScale';

const SIZE = 44;
/** More characters than these are drawn smaller, so that a small phone has room for all of them. */
const MAX_LENGTH = 9;

/** The size of a large amount. It is large as it is, and doesn't grow further with the member's texts. */
export function useAmountSize(text: string): { fontSize: number; lineHeight: number } {
  const fontSize = (SIZE * Math.min(1, MAX_LENGTH / text.length)) / useTextScale();
  return { fontSize, lineHeight: fontSize * 1.2 };
}
