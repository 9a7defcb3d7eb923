import isEqual from 'fast-deep-equal';
import type { Network } from './network';

/** After a write, some servers still return the previous data for up to this time. */
export const MAX_SERVER_LAG_MS = 60_000;

interface RecentWrite {
  session: unknown;
  savedAt: number;
  /** The responses to `readFirst` before the recent writes to the URL, and those to the earlier writes themselves. */
  replaced: unknown[];
  result: unknown;
}

const isRecent = ({ savedAt }: RecentWrite) => Date.now() - savedAt < MAX_SERVER_LAG_MS;

/** The latest successful write to each URL in this session. */
const recentWrites = new Map<string, RecentWrite>();

/** Records a successful write. `basis` is the response to `readFirst`, and `result` the one to the write. */
export function recordWrite(network: Network, url: string, basis: unknown, result: unknown): void {
  const session = network.currentSession?.();
  for (const [otherUrl, write] of recentWrites) {
    if (!isRecent(write) || write.session !== session) {
      recentWrites.delete(otherUrl);
    }
  }
  const earlier = recentWrites.get(url);
  const replaced = earlier ? [...earlier.replaced, earlier.result, basis] : [basis];
  recentWrites.set(url, { session, savedAt: Date.now(), replaced, result });
}

/**
 * True if the response equals one from before the latest write to the URL, and therefore doesn't contain that write yet.
 * A different response may contain a colleague's change.
 */
export function isOutdated(network: Network, url: string, response: unknown): boolean {
  const write = recentWrites.get(url);
  return (
    write !== undefined &&
    write.session === network.currentSession?.() &&
    isRecent(write) &&
    write.replaced.some((earlier) => isEqual(earlier, response))
  );
}
