import { useContext, useMemo } from 'react';
import { useStore } from 'react-redux';
import { useL10n } from '@/l10n';
import { type ErrorHandler, ReauthenticationError, registerErrorHandlerHook } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectToken, selectUser } from '@/store/slices/session';
import { actions as toastsActions } from '@/store/slices/toasts';
import { deactivateProfile } from '@/store/thunks/session';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { SudoContext } from './SudoContext';

const WRITES = ['POST', 'PUT', 'DELETE'];

/** True for the requests of the re-authentication itself. If they fail, another re-authentication doesn't help. */
function isSudoRequest(url: string): boolean {
  return url.split('/')[0] === 'sudo';
}

function readText(body: unknown, name: 'id' | 'message'): string {
  const text: unknown = typeof body === 'object' && body !== null && name in body ? Reflect.get(body, name) : undefined;
  return typeof text === 'string' ? text : '';
}

// The library compares error handlers by reference, so the hooks in this file return memoised functions.

/** Prompts the member if a write requires a recent re-authentication, and then retries the request. */
export function useSudoRequiredHandler(): ErrorHandler {
  const { establishSudo } = useContext(SudoContext);
  return useMemo(
    () => ({
      shouldHandle: ({ status, payload }, { action }) =>
        status === 401 &&
        WRITES.includes(action.options?.method ?? '') &&
        !isSudoRequest(action.url) &&
        readText(payload, 'id') === 'sudo_authentication_failed',
      async handle(_error, retry) {
        try {
          await establishSudo({ refreshStatusFirst: false });
        } catch (cause) {
          throw new ReauthenticationError('The re-authentication was cancelled or failed.', { cause });
        }
        return retry();
      },
    }),
    [establishSudo],
  );
}

/** Signs the member out if the institution has disabled their access. */
export function useUserLockedHandler(): ErrorHandler {
  const store = useStore<RootState>();
  const dispatch = useStoreDispatch();
  const { t } = useL10n();
  return useMemo(
    () => ({
      shouldHandle: ({ status, payload }) => status === 403 && readText(payload, 'id') === 'user_disabled',
      async handle({ payload }) {
        const user = selectUser(store.getState());
        // If several requests fail at the same time, the first one has already signed the member out.
        if (user && selectToken(store.getState())) {
          dispatch(deactivateProfile(user.id));
          const message =
            readText(payload, 'message') || t('login-toast-error-forced-logout', "You've been logged out.");
          dispatch(toastsActions.throwToast({ kind: 'error', message }));
        }
        return Promise.reject();
      },
    }),
    [store, dispatch, t],
  );
}

/** Must be called before the first render. */
export function registerErrorHandlers(): void {
  registerErrorHandlerHook(useSudoRequiredHandler);
  registerErrorHandlerHook(useUserLockedHandler);
}
