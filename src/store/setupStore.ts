import { configureStore, type ThunkAction, type UnknownAction } from '@reduxjs/toolkit';
import { GA_FEATURES } from '@/library';
import { createPersistPaymentsMiddleware, errorCatchingMiddleware, setupListeners } from './middleware';
import { openPersistor } from './persistor';
import { type RootState, reducers } from './reducers';
import { resetReducer } from './resetReducer';
import type { TextStorage } from './storedTexts';

/** Redux Toolkit's development checks are slow for a large state. They only warn above this duration. */
const SLOW_CHECK_MS = 1000;

/**
 * Creates the store from the persisted state and persists its changes. `onForgotten` is called after all members have
 * been removed from the device.
 */
export function setupStore(storage: TextStorage, onForgotten?: () => void) {
  const persistor = openPersistor(storage);
  const store = configureStore({
    reducer: reducers,
    middleware: (getDefaultMiddleware) =>
      getDefaultMiddleware({
        immutableCheck: { warnAfter: SLOW_CHECK_MS },
        serializableCheck: { warnAfter: SLOW_CHECK_MS },
      })
        .prepend(setupListeners(persistor, onForgotten))
        .concat(createPersistPaymentsMiddleware(persistor), errorCatchingMiddleware),
    enhancers: (getDefaultEnhancers) => getDefaultEnhancers().concat(resetReducer),
    preloadedState: { ...persistor.load(), featureStatus: { ga: GA_FEATURES } },
  });
  persistor.follow(store);
  return { store, persistor };
}

export type OpenedStore = ReturnType<typeof setupStore>;
export type AppStore = OpenedStore['store'];
export type AppDispatch = AppStore['dispatch'];
export type AppThunk<Result = void> = ThunkAction<Result, RootState, unknown, UnknownAction>;
