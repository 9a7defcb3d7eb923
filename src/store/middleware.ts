import { createListenerMiddleware, isAnyOf, type Middleware, type UnknownAction } from '@reduxjs/toolkit';
import { REHYDRATE } from 'redux-persist';
import { findFailedReply, userActions } from '@/library';
import { crashReporting } from '@/platform/crashReporting';
import type { RootState } from './reducers';
import { actions as sessionActions } from './slices/session';

const isSessionUserChange = isAnyOf(sessionActions.receive, sessionActions.patchUser, sessionActions.updateUser);

function isFailedRestore(action: UnknownAction): boolean {
  return action.type === REHYDRATE && Boolean(action.err);
}

export function setupListeners() {
  const listeners = createListenerMiddleware<RootState>();
  // The library computes features and rights from its own copy of the user.
  listeners.startListening({
    matcher: isSessionUserChange,
    effect: (_, { dispatch, getState }) => {
      dispatch(userActions.upsert(getState().session.user));
    },
  });
  // The application starts without what it can't read, and we must hear of it.
  listeners.startListening({
    predicate: isFailedRestore,
    effect: (action) => crashReporting.reportError((action as UnknownAction).err),
  });
  return listeners.middleware;
}

/** A reducer that throws must not stop the application: its error becomes the result of the dispatch. */
export const errorCatchingMiddleware: Middleware = () => (next) => (action) => {
  try {
    return next(action);
  } catch (error) {
    const reply = findFailedReply(error);
    crashReporting.reportError(error, reply && { request: { url: reply.url, statusCode: reply.status } });
    return error;
  }
};
