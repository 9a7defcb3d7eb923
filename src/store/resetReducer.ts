import type { Action, Reducer, StoreEnhancer } from '@reduxjs/toolkit';
import { reducersPersistedAfterLogout } from '@/api/constants';
import type { resetStore } from './older/actionCreators';
import { ActionTypes } from './older/actionTypes';

/**
 * Every reset keeps the build's generally available features, which nothing else restores, and the payments that nobody may
 * book twice. A device that forgets its members has dropped the others by then.
 */
const KEPT_ALWAYS = ['featureStatus', 'paymentJournal'];

export function isReset(action: Action): action is ReturnType<typeof resetStore> {
  return action.type === ActionTypes.RESET_STORE;
}

/** Every slice that isn't handed on starts from its initial state. */
function withReset<State, A extends Action, Preloaded>(
  reducer: Reducer<State, A, Preloaded>,
): Reducer<State, A, Preloaded> {
  return (state, action) => {
    if (!isReset(action)) {
      return reducer(state, action);
    }
    const kept: readonly string[] = action.hard ? KEPT_ALWAYS : [...KEPT_ALWAYS, ...reducersPersistedAfterLogout];
    const keptState = Object.fromEntries(Object.entries(state ?? {}).filter(([name]) => kept.includes(name)));
    return reducer(keptState as State, action);
  };
}

/** A store enhancer that answers the action of `resetStore` for all slices at once. */
export const resetReducer: StoreEnhancer = (createStore) => (reducer, preloadedState) =>
  createStore(withReset(reducer), preloadedState);
