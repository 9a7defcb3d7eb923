import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import { type ClockReading, getMsSince, useObjectMemo, useReferenceTo } from '@/library';
import {
  isRecentActivity,
  SESSION_TIMEOUT_SECONDS,
  selectIsSessionActive,
  selectLastActivityAt,
  selectSessionStatus,
  actions as sessionActions,
} from '@/store/slices/session';
import { extendSession } from '@/store/thunks/session';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { useResumeHandler } from '../useResumeHandler';
import { useToasts } from '../useToasts';

export { SESSION_TIMEOUT_SECONDS };

export const Status = { Active: 'active', Inactive: 'inactive' } as const;

export type Status = (typeof Status)[keyof typeof Status];

/** Shows a toast when the session times out, but not when the member signs out. */
function useLoggedOutToast(status: Status, lastActivityAt: ClockReading | null): void {
  const { t } = useL10n();
  const { throwToast } = useToasts();
  const tell = useReferenceTo(() => {
    if (lastActivityAt) {
      throwToast({ kind: 'info', message: t('login-toast-error-forced-logout', "You've been logged out.") });
    }
  });
  // The stored status is still "active" if the session timed out while the application was unmounted.
  const known = useRef<Status>(useSelector(selectSessionStatus));
  useEffect(() => {
    if (known.current === Status.Active && status === Status.Inactive) {
      tell.current();
    }
    known.current = status;
  }, [status, tell]);
}

/** Ends the session after the inactivity timeout. Only for `AuthProvider`: components call `useIsSignedIn`. */
export function useSession(): { status: Status } {
  const dispatch = useStoreDispatch();
  // The selector checks the time of the last activity, because no timer runs while the application is unmounted.
  const status = useSelector(selectIsSessionActive) ? Status.Active : Status.Inactive;
  const lastActivityAt = useSelector(selectLastActivityAt);
  useLoggedOutToast(status, lastActivityAt);

  // Ending the session closes all toasts. Ending it a second time would also close the toast about the timeout.
  useEffect(() => {
    if (!lastActivityAt || status === Status.Inactive) {
      return;
    }
    const remainingMs = Math.max(0, SESSION_TIMEOUT_SECONDS * 1000 - getMsSince(lastActivityAt));
    const timer = setTimeout(() => dispatch(sessionActions.setStatus(Status.Inactive)), remainingMs);
    return () => clearTimeout(timer);
  }, [dispatch, lastActivityAt, status]);

  // Timers are paused in the background, so the timeout is checked when the application returns.
  useResumeHandler({
    didForeground() {
      if (status === Status.Active) {
        dispatch(isRecentActivity(lastActivityAt) ? extendSession() : sessionActions.setStatus(Status.Inactive));
      }
    },
  });
  return useObjectMemo({ status });
}
