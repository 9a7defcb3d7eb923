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

const isProfilesAction = isAnyOf(sessionActions.receive, isReset, profilesActions.remove, profilesActions.replaceToken);

export function setupListeners({ flush, forget }: Persistor, onForgotten?: () => void) {
  const listeners = createListenerMiddleware<RootState>();
  // The library computes features and rights from its own copy of the user.
  listeners.startListening({
    matcher: isSessionUserChange,
    effect: (_, { dispatch, getState }) => {
      dispatch(userActions.upsert(getState().session.user));
    },
  });
  // Whoever signed in or out or was removed from the device is so for good, even if the application ends now. That takes
  // several actions in one go, and what is written is their outcome.
  listeners.startListening({
    matcher: isProfilesAction,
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
 * Writes down what is known of a payment before it leaves: if the application ended then, the next try would book it once
 * more. Whoever dispatches it is given an error when the device couldn't take it.
 */
export function createPersistPaymentsMiddleware({ flush }: Persistor): Middleware {
  return () => (next) => (action) => {
    const result = next(action);
    return isPaymentJournalAction(action) && !flush()
      ? new Error('The device has not taken the journal of payments.')
      : result;
  };
}

/** A reducer that throws must not stop the application: its error becomes the result of the dispatch. */
export const errorCatchingMiddleware: Middleware = () => (next) => (action) => {
  try {
    return next(action);
  } catch (error) {
    const reply = getErrorResponse(error);
    crashReporting.reportError(error, reply && { request: { url: reply.url, statusCode: reply.status } });
    return error;
  }
};
