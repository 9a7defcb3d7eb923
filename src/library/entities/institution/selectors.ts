import { createDeepEqualSelector } from '../../memo/createDeepEqualSelector';
import type { InstitutionRecord, VAFApp } from './institution';
import type { reducers } from './slice';

interface StateWithInstitution {
  institution: ReturnType<typeof reducers.institution>;
}

/** Returns null until the institution has been loaded. */
export function selectInstitution(state: StateWithInstitution): InstitutionRecord | null {
  const { data } = state.institution;
  return Object.keys(data).length > 0 ? data : null;
}

export function selectInstitutionFetchOutcome(state: StateWithInstitution) {
  return state.institution.outcome;
}

/** Embedded applications by name. The last one counts if two have the same name. */
export const selectVAFItems = createDeepEqualSelector(
  [(state: StateWithInstitution) => selectInstitution(state)?.apps],
  (apps): Record<string, { app: VAFApp }> => Object.fromEntries((apps ?? []).map((app) => [app.name, { app }])),
);
