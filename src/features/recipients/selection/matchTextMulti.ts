import { miscUtils } from '@/library';

/** Part of a text. `match` is true if it equals the search term. */
export interface TextChunk {
  key: string;
  text: string;
  match: boolean;
}

/** Splits a text before and after each match. Case-insensitive, and all kinds of apostrophes are equal. */
function splitAtMatches(text: string, term: string): TextChunk[] {
  // With a capturing group, `split` returns the matches at the odd indices.
  const pattern = miscUtils.escapeRegExp(term).replaceAll("'", "['‘’]");
  const pieces = term ? text.split(new RegExp(`(${pattern})`, 'i')) : [text];
  return pieces
    .map((piece, index) => ({ key: String(index), text: piece, match: index % 2 === 1 }))
    .filter((chunk) => chunk.text !== '');
}

interface Search<Field extends string> {
  searchTerm: string;
  config: Record<Field, string | null | undefined>;
}

/** Searches several texts for a term. An empty term matches every text. */
export function matchTextMulti<Field extends string>({ searchTerm, config }: Search<Field>) {
  const texts = Object.entries<string | null | undefined>(config);
  const output = Object.fromEntries(
    texts.map(([field, text]) => [field, splitAtMatches(text ?? '', searchTerm)]),
  ) as Record<Field, TextChunk[]>;
  const chunks = Object.values<TextChunk[]>(output).flat();
  return { anyValuesMatch: searchTerm === '' || chunks.some(({ match }) => match), output };
}
