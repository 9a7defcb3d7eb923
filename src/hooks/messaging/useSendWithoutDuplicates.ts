import { useCallback, useRef } from 'react';
import { useStore } from 'react-redux';
import { getServerTime } from '@/library';
import type { RootState } from '@/store/reducers';

/** How things stood when something was first sent. */
interface FirstAttempt {
  /** By the bank's clock. Many banks write whole seconds only. */
  since: number;
  messaging: RootState['messaging'];
}

/**
 * For what the bank must not get twice. When an answer gets lost or says nothing, it may have stored the message all the same,
 * so `find` looks for it: at once, and before the member sends the same again. Both functions give nothing for what isn't there.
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

/** The bank may have trimmed what it was sent, or have put an attachment behind it. */
export function isSameText(stored: string | null | undefined, written: string): boolean {
  const unify = (text: string) => text.replace(/\s+/g, ' ').trim();
  return unify(stored ?? '').startsWith(unify(written));
}
