import type { Element } from './ElementRow';

interface PossibleElement {
  title: string;
  value?: string | null | false;
}

/** Leaves out what the bank hasn't told. */
export function omitEmptyElements(elements: PossibleElement[]): Element[] {
  return elements.flatMap(({ title, value }) => (value ? [{ title, value }] : []));
}
