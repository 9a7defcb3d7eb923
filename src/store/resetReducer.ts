import type { Action, Reducer, StoreEnhancer } from '@reduxjs/toolkit';
import { reducersPersistedAfterLogout } from '@/api/constants';
import type { resetStore } from './older/actionCreators';
import { ActionTypes } from './older/actionTypes';

/**
 * Kept by every reset: the generally available features, which are only set at the start, and the payment journal,
 * which prevents duplicate payments.
 */
const KEPT_ALWAYS = ['featureStatus', 'paymentJournal'];

export function isReset(action: Action): action is ReturnType<typeof resetStore> {
  return action.type === ActionTypes.RESET_STORE;
}

/**
 * Wraps the root reducer. A reset returns all slices to their initial state, except `KEPT_ALWAYS` and, after a soft
 * reset, the slices that survive a sign-out.
 */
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

/** Store enhancer that handles the `resetStore` action for all slices at once. */
export const resetReducer: StoreEnhancer = (createStore) => (reducer, preloadedState) =>
  createStore(withReset(reducer), preloadedState);
