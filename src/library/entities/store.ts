import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { reducers as featureStatus } from './featureStatus/slice';
import { reducers as institution } from './institution/slice';
import { reducers as user } from './user/slice';

/** Every slice of the library by its state key. The host joins them with its own. */
export const reducers = { ...institution, ...user, ...featureStatus };

const rootReducer = combineReducers(reducers);

export type LibraryState = ReturnType<typeof rootReducer>;

/** A store of the library's own, for a host that brings none. */
export function setupStore(preloadedState?: Partial<LibraryState>) {
  return configureStore({ reducer: rootReducer, preloadedState });
}
