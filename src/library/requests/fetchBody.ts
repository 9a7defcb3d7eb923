import type { Action } from './action';
import type { Network } from './network';
import { createSessionEndCheck } from './session';

/** GET requests in flight. */
const runningReads = new Set<{ address: string; isOutdated: boolean }>();

/** Limits how often a GET request is repeated while the member keeps changing its data. */
const MAX_ATTEMPTS = 3;

/** Removes the query and adds a trailing slash, because some requests omit it. */
const getUrlWithoutQuery = (url: string) => url.replace(/\/?(\?.*)?$/, '/');

/** Marks GET requests in flight as outdated if they are for the changed record or its parent list. */
function invalidateRunningReads(changedAddress: string): void {
  for (const reading of runningReads) {
    reading.isOutdated ||= changedAddress.startsWith(reading.address);
  }
}

/**
 * Sends a request and returns the parsed body. A GET request is repeated if its data was changed in the meantime,
 * because a deleted record would reappear, or a new one would be missing.
 */
export async function fetchBody(network: Network, action: Action, count = 1): Promise<unknown> {
  const { url, options = {}, listedAt = url } = action;
  const hasSessionEnded = createSessionEndCheck(network);
  const reading = { address: getUrlWithoutQuery(url), isOutdated: false };
  const isRead = (options.method ?? 'GET') === 'GET';
  if (isRead) {
    runningReads.add(reading);
  }
  // Runs even after an error, because the server may have executed a write whose response was lost.
  const end = () =>
    isRead ? runningReads.delete(reading) : [url, listedAt].map(getUrlWithoutQuery).forEach(invalidateRunningReads);
  const reply = await network.fetchApi(url, options).finally(end);
  if (reading.isOutdated && count < MAX_ATTEMPTS && !hasSessionEnded()) {
    return fetchBody(network, action, count + 1);
  }
  if (options.isJsonResponse === false) {
    return undefined;
  }
  // A 204 response counts as an empty record. For a payment, `json()` throws, because the confirmation is missing.
  return reply.status === 204 && !options.idempotencyKey ? {} : reply.json();
}
