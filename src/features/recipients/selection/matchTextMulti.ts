import { miscUtils } from '@/library';

/** A piece of a text, and whether it is what was searched for. */
export interface TextChunk {
  key: string;
  text: string;
  match: boolean;
}

/** Cuts a text at each place where the term stands, in whatever case and with whatever apostrophe. */
function splitAtMatches(text: string, term: string): TextChunk[] {
  // What the pattern captures stands at the odd places.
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

/** Looks for a term in several texts at once. An empty one is found everywhere. */
export function matchTextMulti<Field extends string>({ searchTerm, config }: Search<Field>) {
  const texts = Object.entries<string | null | undefined>(config);
  const output = Object.fromEntries(
    texts.map(([field, text]) => [field, splitAtMatches(text ?? '', searchTerm)]),
  ) as Record<Field, TextChunk[]>;
  const chunks = Object.values<TextChunk[]>(output).flat();
  return { anyValuesMatch: searchTerm === '' || chunks.some(({ match }) => match), output };
}
