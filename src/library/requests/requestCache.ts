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
  /** Only of what was sent ahead: the session that it belongs to. */
  sentAheadIn?: { session: unknown };
}

/** Longer than any screen takes to be drawn. */
const PREFETCH_TTL_MS = 10_000;

const entries = new Map<string, CacheEntry>();

/** Only a GET that names its method takes part. */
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

/** A reply that waits for its screen may be older than a change. */
function clearPrefetched(): void {
  for (const [key, { sentAheadIn }] of entries) {
    if (sentAheadIn) {
      entries.delete(key);
    }
  }
}

/**
 * Shares the promise of an identical request that began less than `ttlMilliseconds` ago, a failed one included, or of one
 * that was sent ahead. Without a period nothing else is kept.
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
    // Whoever asks again wants to know what is new.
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
 * Gives a function that sends requests before the screen that needs them is drawn. Whoever asks for the same first shares
 * the reply, and only they hear of a failure.
 */
export function usePrefetch(): (...actions: Action[]) => void {
  const network = useLibrary('network');
  return useCallback(
    (...actions) => {
      for (const action of actions) {
        const key = getCacheKey(action);
        const known = key ? entries.get(key) : undefined;
        // One that was sent a moment ago, and that nobody has asked for yet, will do.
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
