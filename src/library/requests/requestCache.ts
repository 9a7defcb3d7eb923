import { useCallback, useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { selectUser } from '../entities/user/selectors';
import { useLibrary } from '../provider/useLibrary';
import type { Action } from './action';
import { fetchBody } from './fetchBody';
import type { Network } from './network';

interface CacheEntry {
  promise: Promise<unknown>;
  createdAt: number;
  /** The session in which the response was prefetched. Undefined if it wasn't prefetched. */
  sentAheadIn?: { session: unknown };
}

/** Lifetime of a prefetched response. Every screen renders in less time. */
const PREFETCH_TTL_MS = 10_000;

const entries = new Map<string, CacheEntry>();

/** Returns undefined if the request can't be cached. A GET request can only be cached if it sets `method`. */
function getCacheKey({ url, options = {} }: Action): string | undefined {
  if (options.method !== 'GET' || options.disableCaching) {
    return undefined;
  }
  return `${options.method}:${url}:auth=${!options.disableAuth}`;
}

function isFresh({ createdAt, sentAheadIn }: CacheEntry, network: Network, ttlMilliseconds = 0): boolean {
  const age = Date.now() - createdAt;
  return sentAheadIn
    ? age < PREFETCH_TTL_MS && sentAheadIn.session === network.currentSession?.()
    : age < ttlMilliseconds;
}

/** Removes all prefetched responses, because a write may have made them outdated. */
function clearPrefetched(): void {
  for (const [key, { sentAheadIn }] of entries) {
    if (sentAheadIn) {
      entries.delete(key);
    }
  }
}

/**
 * Sends a request, or returns the promise of an identical one that was prefetched or sent within the last
 * `ttlMilliseconds`, even if it failed.
 */
export function sendWithCache(
  network: Network,
  action: Action,
  send: () => Promise<unknown>,
  ttlMilliseconds = 0,
): Promise<unknown> {
  if ((action.options?.method ?? 'GET') !== 'GET') {
    clearPrefetched();
    return send().finally(clearPrefetched);
  }
  const key = getCacheKey(action);
  const known = key ? entries.get(key) : undefined;
  if (key && known?.sentAheadIn) {
    // A prefetched response is only used once, so that a reload fetches the latest data.
    entries.delete(key);
  }
  if (known && isFresh(known, network, ttlMilliseconds)) {
    return known.promise;
  }
  const promise = send();
  if (key && ttlMilliseconds) {
    entries.set(key, { promise, createdAt: Date.now() });
  }
  return promise;
}

/**
 * Returns a function that prefetches data for a screen before it renders. The first identical request shares the
 * response, and only that request reports an error.
 */
export function usePrefetch(): (...actions: Action[]) => void {
  const network = useLibrary('network');
  return useCallback(
    (...actions) => {
      for (const action of actions) {
        const key = getCacheKey(action);
        const known = key ? entries.get(key) : undefined;
        // An unused prefetched response that is still fresh isn't fetched again.
        if (key && !(known?.sentAheadIn && isFresh(known, network))) {
          const sentAheadIn = { session: network.currentSession?.() };
          const entry = { promise: fetchBody(network, action), createdAt: Date.now(), sentAheadIn };
          entries.set(key, entry);
          entry.promise.catch(() => entries.get(key) === entry && entries.delete(key));
        }
      }
    },
    [network],
  );
}

/** Clears the cache when the member signs out or changes, because it contains the previous member's data. */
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
