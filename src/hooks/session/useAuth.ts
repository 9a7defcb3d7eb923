/*
 * Derives the status from the stored token and sign-in time, and uses a timer to render again at
 * the deadline, when nothing in the store changes.
 */
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { useObjectMemo } from '@/library';
import { selectAuthenticatedAt, selectToken } from '@/store/slices/session';
import { getStatus, Status, TOKEN_TIMEOUT_SECONDS } from './authStatus';

/** Returns the status of the access token, and re-renders when the token expires. */
export function useAuth(): { status: Status } {
  const token = useSelector(selectToken);
  const authenticatedAt = useSelector(selectAuthenticatedAt);
  /** The `authenticatedAt` time of the expired sign-in. */
  const [expired, setExpired] = useState<number | null>(null);

  useEffect(() => {
    if (!authenticatedAt) {
      return;
    }
    // A sign-in that is already past its deadline gives 0 instead of a negative delay.
    const remainingMs = Math.max(0, authenticatedAt + TOKEN_TIMEOUT_SECONDS * 1000 - Date.now());
    const timer = setTimeout(() => setExpired(authenticatedAt), remainingMs);
    return () => clearTimeout(timer);
  }, [authenticatedAt]);

  // The timer can fire exactly at the deadline, when `getStatus` still returns authenticated, so
  // `expired` decides. A new sign-in time no longer equals it, which makes a reset unnecessary.
  const status =
    token && authenticatedAt && expired === authenticatedAt ? Status.Expired : getStatus(token, authenticatedAt);
  return useObjectMemo({ status });
}
