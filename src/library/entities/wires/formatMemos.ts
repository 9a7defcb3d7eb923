import type { WireRecord } from './wire';

/** A full piece may end in the middle of a word. */
const PIECE_LENGTH = 35;

/** The pieces of a wire's memo as the one text that they were cut from. */
export function formatMemos({ memo_1, memo_2, memo_3, memo_4 }: WireRecord): string {
  return [memo_1, memo_2, memo_3, memo_4]
    .map((piece) => (piece && piece.length < PIECE_LENGTH ? `${piece} ` : piece))
    .join('')
    .trim();
}
