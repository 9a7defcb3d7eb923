import { createListenerMiddleware, isAnyOf, type Middleware } from '@reduxjs/toolkit';
import { entities, getErrorResponse, userActions } from '@/library';
import { crashReporting } from '@/platform/crashReporting';
import type { Persistor } from './persistor';
import type { RootState } from './reducers';
import { isReset } from './resetReducer';
import { actions as sessionActions } from './slices/session';
import { actions as profilesActions } from './slices/userProfiles';

const isSessionUserChange = isAnyOf(sessionActions.receive, sessionActions.patchUser, sessionActions.updateUser);

const { paymentJournalActions } = entities.transfers;
const { write, answer, tell, letGo, distrust } = paymentJournalActions;
const isPaymentJournalAction = isAnyOf(write, answer, tell, letGo, distrust);

const mustPersistImmediately = isAnyOf(
  sessionActions.receive,
  isReset,
  profilesActions.remove,
  profilesActions.replaceToken,
);

export function setupListeners({ flush, forget }: Persistor, onForgotten?: () => void) {
  const listeners = createListenerMiddleware<RootState>();
  // Updates the library's copy of the user, from which it computes features and permissions.
  listeners.startListening({
    matcher: isSessionUserChange,
    effect: (_, { dispatch, getState }) => {
      dispatch(userActions.upsert(getState().session.user));
    },
  });
  // Persists sign-ins, sign-outs and removed profiles immediately, in case the application is terminated. Actions that
  // are dispatched together cause a single write.
  listeners.startListening({
    matcher: mustPersistImmediately,
    effect: async (action) => {
      await Promise.resolve();
      if (isReset(action) && action.hard) {
        forget();
        onForgotten?.();
      } else {
        flush();
      }
    },
  });
  return listeners.middleware;
}

/**
 * Persists the payment journal before a payment is sent, because a retry after a restart could otherwise pay twice.
 * `dispatch` returns an Error if the write fails.
 */
export function createPersistPaymentsMiddleware({ flush }: Persistor): Middleware {
  return () => (next) => (action) => {
    const result = next(action);
    return isPaymentJournalAction(action) && !flush() ? new Error('The payment journal could not be stored.') : result;
  };
}

/** Reports an error in a reducer and returns it from `dispatch`, so that it doesn't crash the application. */
export const errorCatchingMiddleware: Middleware = () => (next) => (action) => {
  try {
    return next(action);
  } catch (error) {
    const reply = getErrorResponse(error);
    crashReporting.reportError(error, reply && { request: { url: reply.url, statusCode: reply.status } });
    return error;
  }
};
