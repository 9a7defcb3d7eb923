/*
 * Holds the state that the root reducer creates when there is no previous state.
 */
import { rootReducer } from './store';

export const DEFAULT_STATE = rootReducer(undefined, { type: '' });
