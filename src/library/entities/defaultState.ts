import { rootReducer } from './store';

/** What the library's slices hold before anything has happened. */
export const DEFAULT_STATE = rootReducer(undefined, { type: '' });
