import { configureStore, type ThunkAction, type UnknownAction } from '@reduxjs/toolkit';
import { GA_FEATURES } from '@/library';
import { createPersistPaymentsMiddleware, errorCatchingMiddleware, setupListeners } from './middleware';
import { openPersistor } from './persistor';
import { type RootState, reducers } from './reducers';
import { resetReducer } from './resetReducer';
import type { TextStorage } from './storedTexts';

/** The development checks of the whole state take their time and tell nothing by it. */
const SLOW_CHECK_MS = 1000;

/**
 * Makes the application's store from what the device has kept of it, and goes on keeping it there. Once the device has
 * forgotten its members, and that is written, `onForgotten` is called.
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
