/*
 * Reads the wire templates from the store as a list, by id or as sorted ids. The sorted ids build
 * on the list, which builds on the map by id.
 */
import { createDeepEqualSelector } from '../../memo/createDeepEqualSelector';
import type { FedwireTemplateRecord, reducers } from './slice';

export interface StateWithTemplates {
  fedwireTemplates: ReturnType<typeof reducers.fedwireTemplates>;
}

const selectTemplatesById = ({ fedwireTemplates }: StateWithTemplates) => fedwireTemplates.byId;

export const selectAreFedwireTemplatesLoaded = ({ fedwireTemplates }: StateWithTemplates) => fedwireTemplates.isKnown;

/**
 * Object.values returns a new array each time, so memoization is needed to keep the reference
 * stable for useSelector.
 */
export const selectFedwireTemplates = createDeepEqualSelector([selectTemplatesById], (byId) => Object.values(byId));

/**
 * The result is undefined without an id and for an unknown one.
 */
export function selectOneFedwireTemplate(state: StateWithTemplates, id?: string): FedwireTemplateRecord | undefined {
  return id ? selectTemplatesById(state)[id] : undefined;
}

/** Sorted by template name. */
export const selectSortedFedwireTemplateIds = createDeepEqualSelector([selectFedwireTemplates], (templates) =>
  [...templates].sort((one, other) => (one.name ?? '').localeCompare(other.name ?? '')).map(({ id }) => id),
);
