import { getApplicationState, subscribeToApplicationState } from './applicationState';

/**
 * Runs what the member must see: at once, or when the application comes back to the front and everybody else has taken
 * note of it. If it never does, nothing runs.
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

/** Runs something once the application has been in front for so long without a break. */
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

/** Long enough for a glance. An application that ends before has told nothing. */
const SEEN_AFTER_MS = 500;

/** Shows something as soon as the application is in front, and calls `onSeen` when it has stood there for a moment. */
export function showInForeground(show: () => void, onSeen: () => void): void {
  runOnceInForeground(() => {
    show();
    runAfterForegroundTime(SEEN_AFTER_MS, onSeen);
  });
}
