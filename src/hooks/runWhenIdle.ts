/** Even on a phone that never rests, nothing waits longer than this. */
const LONGEST_WAIT_MS = 1000;

/**
 * Runs what nobody waits for, as soon as the phone has drawn the screen and has nothing else to do. Returns a function
 * that lets it be, for an effect to end with.
 */
export function runWhenIdle(run: () => void): () => void {
  const handle = requestIdleCallback(run, { timeout: LONGEST_WAIT_MS });
  return () => cancelIdleCallback(handle);
}
