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
  /** Signed, unless told otherwise. */
  send?(action: Action): AppThunk<Promise<Reply>>;
  /** What the store knows of the subject. A fetch that is running isn't started twice, nor one of fresh data. */
  select?(state: RootState, ...given: Given): { isFetching?: boolean; lastUpdated?: number | null } | undefined;
  /** How old fresh data may be. Without a period they never are fresh. */
  periodSeconds?: number;
  start?(...given: Given): Effect;
  receive(reply: Reply, ...given: Given): Effect;
  fail?(...given: Given): Effect;
  /** The name under which a failure is reported. Without one it isn't. */
  logger?(...given: Given): string;
}

/**
 * Makes a thunk that fetches and stores when that is needed. It settles with the request and never rejects.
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
