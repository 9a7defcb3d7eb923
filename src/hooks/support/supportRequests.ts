import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { type Action, type RunProps, useObjectMemo, useStoredRequest } from '@/library';
import type { RootState } from '@/store/reducers';
import { actions, selectHolidays } from '@/store/slices/support';

type HolidaysReply = Parameters<typeof actions.receiveHolidays>[0];

const API = {
  fetchInfo: (): Action => ({ url: 'support/info' }),
  fetchHolidays: (): Action => ({ url: 'support/schedules/holidays' }),
};

export function useFetchSupportInfo() {
  return useStoredRequest({ action: API.fetchInfo, store: actions.receiveInfo });
}

/** Fetches the bank holidays, on which no payments are processed. `send` resolves with the stored holidays. */
export function useFetchHolidays() {
  const store = useStore<RootState>();
  const { sendAsync: sendRequest } = useStoredRequest({ action: API.fetchHolidays, store: actions.receiveHolidays });
  const send = useCallback(
    (callbacks?: RunProps<HolidaysReply>) => {
      const holidays = sendRequest(callbacks).then(() => selectHolidays(store.getState()));
      // Avoids an unhandled rejection, because most callers ignore the promise.
      holidays.catch(() => {});
      return holidays;
    },
    [store, sendRequest],
  );
  return useObjectMemo({ send });
}
