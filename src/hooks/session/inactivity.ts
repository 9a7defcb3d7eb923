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

/** A member who comes back to the sign-in screen reads why they are there. Whoever has signed out by themselves knows. */
function useLoggedOutToast(status: Status, lastActivityAt: ClockReading | null): void {
  const { t } = useL10n();
  const { throwToast } = useToasts();
  const tell = useReferenceTo(() => {
    if (lastActivityAt) {
      throwToast({ kind: 'info', message: t('login-toast-error-forced-logout', "You've been logged out.") });
    }
  });
  // The application may be drawn anew after their time was over.
  const known = useRef<Status>(useSelector(selectSessionStatus));
  useEffect(() => {
    if (known.current === Status.Active && status === Status.Inactive) {
      tell.current();
    }
    known.current = status;
  }, [status, tell]);
}

/**
 * Ends the session of an idle member. A session that has ended stays so until the next sign-in. One place alone keeps
 * it: `AuthProvider`.
 */
export function useSession(): { status: Status } {
  const dispatch = useStoreDispatch();
  // Nobody has counted the time while the application wasn't drawn, so the clock is asked.
  const status = useSelector(selectIsSessionActive) ? Status.Active : Status.Inactive;
  const lastActivityAt = useSelector(selectLastActivityAt);
  useLoggedOutToast(status, lastActivityAt);

  // It ends once: that takes all notices away, and the one of its end comes after it.
  useEffect(() => {
    if (!lastActivityAt || status === Status.Inactive) {
      return;
    }
    const remainingMs = Math.max(0, SESSION_TIMEOUT_SECONDS * 1000 - getMsSince(lastActivityAt));
    const timer = setTimeout(() => dispatch(sessionActions.setStatus(Status.Inactive)), remainingMs);
    return () => clearTimeout(timer);
  }, [dispatch, lastActivityAt, status]);

  // Timers stand still while the application is in the background.
  useResumeHandler({
    didForeground() {
      if (status === Status.Active) {
        dispatch(isRecentActivity(lastActivityAt) ? extendSession() : sessionActions.setStatus(Status.Inactive));
      }
    },
  });
  return useObjectMemo({ status });
}
