/*
 * Drops rows with a falsy value and keeps the order, so callers can write `condition && text`.
 */
import type { Element } from './ElementRow';

interface PossibleElement {
  title: string;
  value?: string | null | false;
}

export function omitEmptyElements(elements: PossibleElement[]): Element[] {
  return elements.flatMap(({ title, value }) => (value ? [{ title, value }] : []));
}
