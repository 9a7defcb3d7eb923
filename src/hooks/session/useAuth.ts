import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { useObjectMemo } from '@/library';
import { selectAuthenticatedAt, selectToken } from '@/store/slices/session';
import { getStatus, Status, TOKEN_TIMEOUT_SECONDS } from './authStatus';

/** The sign-in status as live state: it turns to "expired" by itself. */
export function useAuth(): { status: Status } {
  const token = useSelector(selectToken);
  const authenticatedAt = useSelector(selectAuthenticatedAt);
  /** The sign-in whose time has run out, told by when it began. */
  const [expired, setExpired] = useState<number | null>(null);

  useEffect(() => {
    if (!authenticatedAt) {
      return;
    }
    const remainingMs = Math.max(0, authenticatedAt + TOKEN_TIMEOUT_SECONDS * 1000 - Date.now());
    const timer = setTimeout(() => setExpired(authenticatedAt), remainingMs);
    return () => clearTimeout(timer);
  }, [authenticatedAt]);

  const status =
    token && authenticatedAt && expired === authenticatedAt ? Status.Expired : getStatus(token, authenticatedAt);
  return useObjectMemo({ status });
}
