/*
 * Fetches the ACH companies into the store and reads them from there. Screens get the first stored
 * company from useACHCompany, and the fetch hook uses the same selector to report whether there is
 * data.
 */
import { useSelector } from 'react-redux';
import { useObjectMemo } from '../../memo/useObjectMemo';
import type { Action } from '../../requests/action';
import { useStoredRequest } from '../../requests/useStoredRequest';
import { type ACHCompanyRecord, actions, adapter, type reducers } from './slice';

interface StateWithCompanies {
  achCompanies: ReturnType<typeof reducers.achCompanies>;
}

const fetchACHCompanies = (): Action => ({ url: 'ach_companies/', options: { method: 'GET' } });

export const { selectAll } = adapter.getSelectors(({ achCompanies }: StateWithCompanies) => achCompanies);

/**
 * Undefined as long as no company is stored.
 */
const selectFirst = (state: StateWithCompanies): ACHCompanyRecord | undefined => selectAll(state)[0];

/** Returns the company that originates the business's ACH payments. */
export const useACHCompany = () => useSelector(selectFirst);

export function useFetchACHCompanies() {
  const { send, loading, status } = useStoredRequest({
    action: fetchACHCompanies,
    store: ({ results }: { results: ACHCompanyRecord[] }) => actions.setMany(results),
  });
  // Depends on the store, not on this request, so companies stored earlier still count if a new
  // fetch fails.
  const hasData = useACHCompany() !== undefined;
  // 'idle' counts as loading, so a screen doesn't look empty before its first request. `loading`
  // therefore stays true until `send` is called.
  return useObjectMemo({ send, loading: loading || status === 'idle', error: status === 'error', hasData });
}
