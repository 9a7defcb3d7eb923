import type { UnknownAction } from '@reduxjs/toolkit';
import { reuseEqualParts } from '@/library';
import type { ActionType } from './actionTypes';

export interface FetchState<Data> {
  isFetching: boolean;
  /** When the stored reply came, in milliseconds since 1970. */
  lastUpdated: number | null;
  data: Data;
}

type FetchedSubject = { [Type in ActionType]: Type extends `REQUEST_${infer Subject}` ? Subject : never }[ActionType];

/**
 * The reducer of one fetched record or list: a reply replaces the data whole, and a failure leaves them.
 * @deprecated Use `createSlice`.
 */
export function createFetchReducer<Data>(subject: FetchedSubject, payloadField: string, initialData: Data) {
  const initialState: FetchState<Data> = { isFetching: false, lastUpdated: null, data: initialData };

  return (state = initialState, action: UnknownAction): FetchState<Data> => {
    switch (action.type) {
      case `REQUEST_${subject}`:
        return { ...state, isFetching: true };
      case `RECEIVE_${subject}`:
        return {
          isFetching: false,
          lastUpdated: Number(action.receivedAt),
          data: reuseEqualParts(state.data, (action[payloadField] ?? initialData) as Data),
        };
      case `FAIL_${subject}`:
        return { ...state, isFetching: false };
      default:
        return state;
    }
  };
}

/**
 * Data of exactly the given age are still fresh; data that never came aren't, nor are those that came while the phone's
 * clock was ahead.
 */
export function isFresh({ lastUpdated }: { lastUpdated?: number | null }, periodSeconds: number): boolean {
  const ageSeconds = (Date.now() - Number(lastUpdated)) / 1000;
  return Boolean(lastUpdated) && ageSeconds >= 0 && ageSeconds <= periodSeconds;
}
