import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { selectUser } from '../entities/user/selectors';
import type { Action } from './action';

interface CacheEntry {
  promise: Promise<unknown>;
  createdAt: number;
}

const entries = new Map<string, CacheEntry>();

/** Only a GET that names its method takes part. */
function getCacheKey({ url, options = {} }: Action): string | undefined {
  if (options.method !== 'GET' || options.disableCaching) {
    return undefined;
  }
  return `${options.method}:${url}:auth=${!options.disableAuth}`;
}

/**
 * Shares the promise of an identical request that began less than `ttlMilliseconds` ago, a failed one included.
 * Without a period nothing is shared or kept.
 */
export function sendThroughCache(
  action: Action,
  ttlMilliseconds: number | undefined,
  send: () => Promise<unknown>,
): Promise<unknown> {
  const key = getCacheKey(action);
  if (!key || !ttlMilliseconds) {
    return send();
  }
  const entry = entries.get(key);
  if (entry && Date.now() - entry.createdAt < ttlMilliseconds) {
    return entry.promise;
  }
  const promise = send();
  entries.set(key, { promise, createdAt: Date.now() });
  return promise;
}

/** Forgets every reply when the signed-in user changes or leaves, so that nobody is shown another member's data. */
export function useInvalidateRequestCache(): void {
  const userId = useSelector(selectUser)?.id;
  const previousUserId = useRef(userId);
  useEffect(() => {
    if (previousUserId.current !== undefined && previousUserId.current !== userId) {
      entries.clear();
    }
    previousUserId.current = userId;
  }, [userId]);
}
