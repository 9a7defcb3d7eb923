import type { UnknownAction } from '@reduxjs/toolkit';
import type { Action } from '@/library';
import { isFresh } from '../older/createFetchReducer';
import type { RootState } from '../reducers';
import type { AppThunk } from '../setupStore';
import { sendFetchError } from './sendFetchError';
import { SessionEndedError, sendSigned } from './sendSigned';

type Effect = UnknownAction | AppThunk<unknown>;

interface Fetch<Given extends unknown[], Reply> {
  action(...given: Given): Action;
  /** Sends the request. Defaults to `sendSigned`. */
  send?(action: Action): AppThunk<Promise<Reply>>;
  /** Returns the stored data. Nothing is fetched while a request is in progress or the data are fresh. */
  select?(state: RootState, ...given: Given): { isFetching?: boolean; lastUpdated?: number | null } | undefined;
  /** Maximum age of fresh data. If undefined, the data are never fresh. */
  periodSeconds?: number;
  start?(...given: Given): Effect;
  receive(reply: Reply, ...given: Given): Effect;
  fail?(...given: Given): Effect;
  /** Returns the name under which errors are reported. If undefined, they aren't reported. */
  logger?(...given: Given): string;
}

/**
 * Creates a thunk that fetches and stores data, unless the stored data are still fresh. The thunk never rejects.
 * @deprecated Use `useStoredRequest`.
 */
export function createFetchThunk<Given extends unknown[], Reply>(fetch: Fetch<Given, Reply>) {
  const { send = sendSigned<Reply>, periodSeconds } = fetch;

  return (...given: Given): AppThunk<Promise<void>> =>
    async (dispatch, getState) => {
      const known = fetch.select?.(getState(), ...given);
      if (known?.isFetching || (known && periodSeconds && isFresh(known, periodSeconds))) {
        return;
      }
      const run = (effect: Effect | undefined) => effect && dispatch(effect);
      run(fetch.start?.(...given));
      try {
        run(fetch.receive(await dispatch(send(fetch.action(...given))), ...given));
      } catch (error) {
        run(fetch.fail?.(...given));
        if (fetch.logger && !(error instanceof SessionEndedError)) {
          sendFetchError(fetch.logger(...given), error);
        }
      }
    };
}
