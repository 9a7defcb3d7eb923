import { formatISO } from 'date-fns/formatISO';
import { subMonths } from 'date-fns/subMonths';
import { type Action, paramsToQuery, useStoredRequest } from '@/library';
import { actions } from '@/store/slices/messaging';

const PAGE_LIMIT = 20;
const MONTHS_OF_THREADS = 3;

const API = {
  fetchThreads: (startDate: string, limit: number): Action => ({
    url: `threads/?${paramsToQuery({ order_by: 'updated_at', offset: 0, limit, start_date: startDate })}`,
  }),
  fetchSupportTeams: (): Action => ({ url: 'teams/' }),
};

/** The moment since which a conversation counts as recent. */
export function timeCutoff(): string {
  return formatISO(subMonths(new Date(), MONTHS_OF_THREADS));
}

/** Loads the newest of the recent conversations. */
export function usePrefetchThreads() {
  return useStoredRequest({
    action: () => API.fetchThreads(timeCutoff(), PAGE_LIMIT),
    store: actions.upsertManyThreads,
  });
}

export function useFetchSupportTeams() {
  return useStoredRequest({ action: API.fetchSupportTeams, store: actions.setSupportTeams });
}
