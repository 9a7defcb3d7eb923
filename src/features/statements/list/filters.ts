/*
 * Derives filter options from the loaded documents and applies the chosen ones. A choice is stored
 * as keys per kind of filter, and the option's type field names the list that it belongs to.
 */
import type { StatementDocument } from '@/store/slices/statements';
import type { FilterOption } from '@/ui/inputs/choices/FilterBar';
import { Statement } from './Statement';

interface StatementFilter extends FilterOption {
  type: 'document_type' | 'year';
}

/** Keys of the selected filters. An empty list matches every document. */
export interface ChosenFilters {
  document_type: readonly string[];
  year: readonly string[];
}

const yearOf = (document: StatementDocument) => Statement.deserialize(document).year;

/** Returns a filter for each document type that has a label. */
export function listTypeFilters(documents: StatementDocument[], chosen: ChosenFilters): StatementFilter[] {
  // Documents without a label or type are dropped. The map is keyed by label, so equal labels give
  // one option.
  const types = new Map(documents.flatMap(({ type_label, type }) => (type_label && type ? [[type_label, type]] : [])));
  return [...types].map(([name, key]) => ({
    key,
    name,
    type: 'document_type',
    selected: chosen.document_type.includes(key),
  }));
}

/**
 * Years keep the order of their first appearance, and an empty year gives no option.
 */
export function listYearFilters(documents: StatementDocument[], chosen: ChosenFilters): StatementFilter[] {
  return [...new Set(documents.map(yearOf))].filter(Boolean).map((year) => ({
    key: year,
    name: year,
    type: 'year',
    selected: chosen.year.includes(year),
  }));
}

/**
 * Keys of one kind are alternatives, but both kinds must match: years 2023 and 2024 with one type
 * return that type from either year.
 */
export function filterStatements(documents: StatementDocument[], { document_type, year }: ChosenFilters) {
  return documents.filter(
    (document) =>
      (document_type.length === 0 || document_type.includes(document.type ?? '')) &&
      (year.length === 0 || year.includes(yearOf(document))),
  );
}

/**
 * Copies instead of mutating, so that React sees a new state. Toggling 2024 on [2023] gives [2023,
 * 2024], and toggling it again gives [2023].
 */
export function toggleFilter(chosen: ChosenFilters, { type, key }: StatementFilter): ChosenFilters {
  const keys = chosen[type];
  return { ...chosen, [type]: keys.includes(key) ? keys.filter((other) => other !== key) : [...keys, key] };
}
