import { useCallback } from 'react';
import { useStore } from 'react-redux';
import { type Action, combineRunProps, type SendOptions, useObjectMemo, useRequestWithFeedback } from '@/library';
import type { RootState } from '@/store/reducers';
import { actions, selectHolidays } from '@/store/slices/support';
import { useStoreDispatch } from '@/store/useStoreDispatch';

type InfoReply = Parameters<typeof actions.receiveInfo>[0];
type HolidaysReply = Parameters<typeof actions.receiveHolidays>[0];

type RunProps<Data> = Omit<SendOptions<Data>, 'action'>;

const API = {
  fetchInfo: (): Action => ({ url: 'support/info' }),
  fetchHolidays: (): Action => ({ url: 'support/schedules/holidays' }),
};

/** Loads how members reach the institution. A caller's own `onData` takes the place of storing it. */
export function useFetchSupportInfo() {
  const dispatch = useStoreDispatch();
  const { send: sendRequest } = useRequestWithFeedback();
  const send = useCallback(
    (options: RunProps<InfoReply> = {}) => {
      sendRequest({
        action: API.fetchInfo(),
        onData: (reply: InfoReply) => {
          dispatch(actions.receiveInfo(reply));
        },
        ...options,
      });
    },
    [dispatch, sendRequest],
  );
  return useObjectMemo({ send });
}

/** Loads the days on which payments rest. `send` resolves with the stored holidays, and rejects when they didn't come. */
export function useFetchHolidays() {
  const store = useStore<RootState>();
  const { send: sendRequest } = useRequestWithFeedback();
  const send = useCallback(
    (options: RunProps<HolidaysReply> = {}) => {
      const onData = (reply: HolidaysReply) => {
        store.dispatch(actions.receiveHolidays(reply));
      };
      const holidays = sendRequest(combineRunProps({ action: API.fetchHolidays(), onData }, options)).then(() =>
        selectHolidays(store.getState()),
      );
      // Most callers don't wait for them.
      holidays.catch(() => {});
      return holidays;
    },
    [store, sendRequest],
  );
  return useObjectMemo({ send });
}
