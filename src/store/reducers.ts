import { combineReducers } from '@reduxjs/toolkit';
import { reducer as l10n } from '@/l10n';
import { reducers as libraryReducers } from '@/library';
import { reducer as toasts } from '@/store/slices/toasts';
import { appVersion } from './older/appVersion';
import { reducer as appLoading } from './slices/appLoading';
import { reducer as session } from './slices/session';

/** The application's half of the store: each state key with the reducer that owns it. */
export const Reducers = { appLoading, appVersion, l10n, session, toasts };

export const reducers = combineReducers({ ...libraryReducers, ...Reducers });

export type RootState = ReturnType<typeof reducers>;
