import { configureStore, type Reducer, type ThunkAction, type UnknownAction } from '@reduxjs/toolkit';
import {
  FLUSH,
  PAUSE,
  PERSIST,
  type PersistedState,
  PURGE,
  persistReducer,
  persistStore,
  REGISTER,
  REHYDRATE,
} from 'redux-persist';
import type { StateStorage } from './encryptedStorage';
import { GA_FEATURES } from './featureStages';
import { errorCatchingMiddleware, setupListeners } from './middleware';
import { getPersistConfig } from './persistence';
import { type RootState, reducers } from './reducers';
import { resetReducer } from './resetReducer';

/** Actions of the persistence, which carry functions. */
const PERSISTENCE_ACTIONS = [FLUSH, PAUSE, PERSIST, PURGE, REGISTER, REHYDRATE];

/** The development checks of the whole state take their time and tell nothing by it. */
const SLOW_CHECK_MS = 1000;

type PersistedReducer = Reducer<RootState & PersistedState, UnknownAction, Partial<RootState>>;

/** Makes the application's store and starts loading and writing the part of it that is kept on the device. */
export function setupStore(storage: StateStorage) {
  // The types of the persistence don't tell that it takes a partial preloaded state.
  const reducer = persistReducer(getPersistConfig(storage), reducers) as PersistedReducer;
  const store = configureStore({
    reducer,
    middleware: (getDefaultMiddleware) =>
      getDefaultMiddleware({
        immutableCheck: { warnAfter: SLOW_CHECK_MS },
        serializableCheck: { warnAfter: SLOW_CHECK_MS, ignoredActions: PERSISTENCE_ACTIONS },
      })
        .prepend(setupListeners())
        .concat(errorCatchingMiddleware),
    enhancers: (getDefaultEnhancers) => getDefaultEnhancers().concat(resetReducer),
    preloadedState: { featureStatus: { ga: GA_FEATURES } },
  });
  return { store, persistor: persistStore(store) };
}

export type OpenedStore = ReturnType<typeof setupStore>;
export type AppStore = OpenedStore['store'];
export type AppDispatch = AppStore['dispatch'];
export type AppThunk<Result = void> = ThunkAction<Result, RootState, unknown, UnknownAction>;
