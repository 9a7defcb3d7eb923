import { readApplicationState, subscribeToApplicationState } from './applicationState';

/**
 * Runs what the member must see: at once, or when the application comes back to the front and everybody else has taken
 * note of it. If it never does, nothing runs.
 */
function whenInFront(run: () => void): void {
  if (!['background', 'inactive'].includes(readApplicationState())) {
    run();
    return;
  }
  const unsubscribe = subscribeToApplicationState((state) => {
    if (state === 'active') {
      unsubscribe();
      setTimeout(() => whenInFront(run));
    }
  });
}

/** Runs something once the application has been in front for so long without a break. */
export function afterTimeInFront(ms: number, run: () => void): void {
  whenInFront(() => {
    const timer = setTimeout(() => {
      unsubscribe();
      run();
    }, ms);
    const unsubscribe = subscribeToApplicationState(() => {
      clearTimeout(timer);
      unsubscribe();
      afterTimeInFront(ms, run);
    });
  });
}

/** Long enough for a glance. An application that ends before has told nothing. */
const SEEN_AFTER_MS = 500;

/** Shows something as soon as the application is in front, and calls `onSeen` when it has stood there for a moment. */
export function showInFront(show: () => void, onSeen: () => void): void {
  whenInFront(() => {
    show();
    afterTimeInFront(SEEN_AFTER_MS, onSeen);
  });
}
