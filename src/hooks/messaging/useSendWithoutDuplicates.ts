import { useCallback, useRef } from 'react';
import { useStore } from 'react-redux';
import { getServerTime } from '@/library';
import type { RootState } from '@/store/reducers';

/** State at the first attempt to send a message. */
interface FirstAttempt {
  /** Server time, rounded down to seconds because many banks don't return fractions. */
  since: number;
  messaging: RootState['messaging'];
}

/**
 * Returns a function that sends a message without creating duplicates. After a failed request and before a retry,
 * `find` checks if the bank has stored the message anyway. `send` and `find` resolve with a falsy value if it hasn't.
 */
export function useSendWithoutDuplicates() {
  const { getState } = useStore<RootState>();
  const unsettled = useRef<FirstAttempt & { content: string }>(undefined);
  return useCallback(
    async <Sent>(given: unknown, send: () => Promise<Sent>, find: (firstTry: FirstAttempt) => Promise<Sent>) => {
      const content = JSON.stringify(given);
      const earlier = unsettled.current?.content === content ? unsettled.current : undefined;
      const since = Math.floor(getServerTime() / 1000) * 1000;
      const firstTry = earlier ?? { content, since, messaging: getState().messaging };
      unsettled.current = firstTry;
      const sent = (earlier && (await find(firstTry))) || (await send().catch(() => find(firstTry)));
      if (sent) {
        unsettled.current = undefined;
      }
      return sent;
    },
    [getState],
  );
}

/** Ignores differences in whitespace, and additional text at the end: the bank may append a link to the attachment. */
export function startsWithText(stored: string | null | undefined, written: string): boolean {
  const unify = (text: string) => text.replace(/\s+/g, ' ').trim();
  return unify(stored ?? '').startsWith(unify(written));
}
