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

/** Loads how members reach the institution. */
export function useFetchSupportInfo() {
  return useStoredRequest({ action: API.fetchInfo, store: actions.receiveInfo });
}

/** Loads the days on which payments rest. `send` resolves with the stored holidays, and rejects when they didn't come. */
export function useFetchHolidays() {
  const store = useStore<RootState>();
  const { sendAsync: sendRequest } = useStoredRequest({ action: API.fetchHolidays, store: actions.receiveHolidays });
  const send = useCallback(
    (callbacks?: RunProps<HolidaysReply>) => {
      const holidays = sendRequest(callbacks).then(() => selectHolidays(store.getState()));
      // Most callers don't wait for them.
      holidays.catch(() => {});
      return holidays;
    },
    [store, sendRequest],
  );
  return useObjectMemo({ send });
}
