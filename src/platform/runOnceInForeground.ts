import { getApplicationState, subscribeToApplicationState } from './applicationState';

/**
 * Calls `run` immediately if the application is in the foreground. Otherwise waits until it has returned to the
 * foreground, and all other listeners have been notified.
 */
function runOnceInForeground(run: () => void): void {
  if (!['background', 'inactive'].includes(getApplicationState())) {
    run();
    return;
  }
  const unsubscribe = subscribeToApplicationState((state) => {
    if (state === 'active') {
      unsubscribe();
      setTimeout(() => runOnceInForeground(run));
    }
  });
}

/** Calls `run` after the application has been in the foreground for `ms` without interruption. */
export function runAfterForegroundTime(ms: number, run: () => void): void {
  runOnceInForeground(() => {
    const timer = setTimeout(() => {
      unsubscribe();
      run();
    }, ms);
    const unsubscribe = subscribeToApplicationState(() => {
      clearTimeout(timer);
      unsubscribe();
      runAfterForegroundTime(ms, run);
    });
  });
}

/** A message counts as seen after this time in the foreground. */
const SEEN_AFTER_MS = 500;

/** Calls `show` as soon as the application is in the foreground, and `onSeen` once the message counts as seen. */
export function showInForeground(show: () => void, onSeen: () => void, seenAfterMs = SEEN_AFTER_MS): void {
  runOnceInForeground(() => {
    show();
    runAfterForegroundTime(seenAfterMs, onSeen);
  });
}
