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
 * Shares the promise of an identical request that began less than `ttlMilliseconds` ago, a failed one included. Without a
 * period nothing is kept, and shared is only what says so, while it runs.
 */
export function sendThroughCache(
  action: Action,
  ttlMilliseconds: number | undefined,
  send: () => Promise<unknown>,
): Promise<unknown> {
  const key = getCacheKey(action);
  if (!key || !(ttlMilliseconds || action.isShared)) {
    return send();
  }
  const known = entries.get(key);
  if (known && (!ttlMilliseconds || Date.now() - known.createdAt < ttlMilliseconds)) {
    return known.promise;
  }
  const entry = { promise: send(), createdAt: Date.now() };
  entries.set(key, entry);
  if (!ttlMilliseconds) {
    const forget = () => entries.get(key) === entry && entries.delete(key);
    entry.promise.then(forget, forget);
  }
  return entry.promise;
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
