/** After this time, the callback runs even if the phone isn't idle. */
const LONGEST_WAIT_MS = 1000;

/** Calls `run` when the phone is idle, for work that isn't urgent. Returns a function that cancels the call. */
export function runWhenIdle(run: () => void): () => void {
  const handle = requestIdleCallback(run, { timeout: LONGEST_WAIT_MS });
  return () => cancelIdleCallback(handle);
}
