import isEqual from 'fast-deep-equal';
import type { Network } from './network';

/** After a write, some servers still return the previous data for up to this time. */
export const MAX_SERVER_LAG_MS = 60_000;

interface RecentWrite {
  session: unknown;
  savedAt: number;
  /** The response to `readFirst` before the write. */
  basis: unknown;
}

const isRecent = ({ savedAt }: RecentWrite) => Date.now() - savedAt < MAX_SERVER_LAG_MS;

/** The latest successful write to each URL. */
const recentWrites = new Map<string, RecentWrite>();

export function recordWrite(network: Network, url: string, basis: unknown): void {
  for (const [otherUrl, write] of recentWrites) {
    if (!isRecent(write)) {
      recentWrites.delete(otherUrl);
    }
  }
  recentWrites.set(url, { session: network.currentSession?.(), savedAt: Date.now(), basis });
}

/**
 * True if the response equals the one before the latest write to the URL, and therefore doesn't contain that write yet.
 * A different response may contain a colleague's change.
 */
export function isOutdated(network: Network, url: string, response: unknown): boolean {
  const write = recentWrites.get(url);
  return (
    write !== undefined &&
    write.session === network.currentSession?.() &&
    isRecent(write) &&
    isEqual(write.basis, response)
  );
}
