import type { WireRecord } from './wire';

/** Maximum length of a line in a wire. A full memo line may end in the middle of a word. */
export const LINE_LENGTH = 35;

/** Joins the four memo lines of a wire into the original text. */
export function formatMemos({ memo_1, memo_2, memo_3, memo_4 }: WireRecord): string {
  return [memo_1, memo_2, memo_3, memo_4]
    .map((piece) => (piece && piece.length < LINE_LENGTH ? `${piece} ` : piece))
    .join('')
    .trim();
}

export function splitMemo(memo: string) {
  const takePiece = (index: number) => memo.slice(index * LINE_LENGTH, (index + 1) * LINE_LENGTH);
  return { memo_1: takePiece(0), memo_2: takePiece(1), memo_3: takePiece(2), memo_4: takePiece(3) };
}
