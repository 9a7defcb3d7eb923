import type { UnknownAction } from '@reduxjs/toolkit';
import { reuseEqualParts } from '@/library';
import type { ActionType } from './actionTypes';

export interface FetchState<Data> {
  isFetching: boolean;
  /** Time of the stored response, in milliseconds since 1970. Null before the first response. */
  lastUpdated: number | null;
  data: Data;
}

type FetchedSubject = { [Type in ActionType]: Type extends `REQUEST_${infer Subject}` ? Subject : never }[ActionType];

/**
 * Creates the reducer of a fetched record or list. A response replaces the data, and an error keeps them.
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
 * True if the data are at most `periodSeconds` old. False if their time is in the future, because the phone's clock was
 * wrong.
 */
export function isFresh({ lastUpdated }: { lastUpdated?: number | null }, periodSeconds: number): boolean {
  const ageSeconds = (Date.now() - Number(lastUpdated)) / 1000;
  return Boolean(lastUpdated) && ageSeconds >= 0 && ageSeconds <= periodSeconds;
}
