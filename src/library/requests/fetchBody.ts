import type { Action } from './action';
import type { Network } from './network';
import { createSessionEndCheck } from './session';

/** What the bank is being asked for at the moment. */
const runningReads = new Set<{ address: string; isOutdated: boolean }>();

/** While a member writes, one change may follow the other. Whoever waits for an answer gets this one at the latest. */
const MAX_ATTEMPTS = 3;

/** The same address is written with a slash at its end and without. */
const getPathPrefix = (url: string) => url.replace(/\/?(\?.*)?$/, '/');

/** The bank may have written its answers before the change. An entry of a list has its address below that of the list. */
function invalidateRunningReads(changedAddress: string): void {
  for (const reading of runningReads) {
    reading.isOutdated ||= changedAddress.startsWith(reading.address);
  }
}

/** What is changed while it is read is read again: who was just deleted would return, and who was added would be gone. */
export async function fetchBody(network: Network, action: Action, count = 1): Promise<unknown> {
  const { url, options = {}, listedAt = url } = action;
  const hasSessionEnded = createSessionEndCheck(network);
  const reading = { address: getPathPrefix(url), isOutdated: false };
  const isRead = (options.method ?? 'GET') === 'GET';
  if (isRead) {
    runningReads.add(reading);
  }
  // A change may have been made although its answer was lost.
  const end = () =>
    isRead ? runningReads.delete(reading) : [url, listedAt].map(getPathPrefix).forEach(invalidateRunningReads);
  const reply = await network.fetchApi(url, options).finally(end);
  if (reading.isOutdated && count < MAX_ATTEMPTS && !hasSessionEnded()) {
    return fetchBody(network, action, count + 1);
  }
  if (options.isJsonResponse === false) {
    return undefined;
  }
  // A bank that has done as asked may have nothing to add. Of money, only what it says itself counts.
  return reply.status === 204 && !options.idempotencyKey ? {} : reply.json();
}
