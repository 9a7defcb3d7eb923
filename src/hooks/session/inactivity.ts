import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { useObjectMemo } from '@/library';
import {
  isRecentActivity,
  SESSION_TIMEOUT_SECONDS,
  selectLastActivityAt,
  selectSessionStatus,
  actions as sessionActions,
} from '@/store/slices/session';
import { extendSession } from '@/store/thunks/session';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { useResumeHandler } from '../useResumeHandler';

export { SESSION_TIMEOUT_SECONDS };

export const Status = { Active: 'active', Inactive: 'inactive' } as const;

export type Status = (typeof Status)[keyof typeof Status];

export function getStatus(lastActivityAt: number | null): Status {
  return isRecentActivity(lastActivityAt) ? Status.Active : Status.Inactive;
}

/**
 * Ends the session of an idle member. A session that has ended stays so until the next sign-in. One place alone keeps
 * it: `AuthProvider`.
 */
export function useSession(): { status: Status } {
  const dispatch = useStoreDispatch();
  const status = useSelector(selectSessionStatus);
  const lastActivityAt = useSelector(selectLastActivityAt);

  useEffect(() => {
    if (!lastActivityAt) {
      return;
    }
    const remainingMs = Math.max(0, lastActivityAt + SESSION_TIMEOUT_SECONDS * 1000 - Date.now());
    const timer = setTimeout(() => dispatch(sessionActions.setStatus(Status.Inactive)), remainingMs);
    return () => clearTimeout(timer);
  }, [dispatch, lastActivityAt]);

  // Timers stand still while the application is in the background.
  useResumeHandler({
    didForeground() {
      const isActive = getStatus(lastActivityAt) === Status.Active;
      dispatch(isActive ? extendSession() : sessionActions.setStatus(Status.Inactive));
    },
  });
  return useObjectMemo({ status });
}
