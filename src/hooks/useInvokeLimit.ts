import { useCallback, useRef } from 'react';
import { useObjectMemo } from '@/library';

interface InvokeLimitOptions<Excess> {
  maxCalls: number;
  /** Called in place of the function once there were too many calls. */
  onExceed?(): Excess;
}

/** Allows a number of calls, counted over all functions that `invokeLimit` wraps, until the count is reset. */
export function useInvokeLimit<Excess = void>({ maxCalls, onExceed }: InvokeLimitOptions<Excess>) {
  const count = useRef(0);

  const invokeLimit = useCallback(
    <Arguments extends unknown[], Result>(run: (...values: Arguments) => Result) =>
      (...values: Arguments): Result | Excess | undefined => {
        count.current += 1;
        return count.current > maxCalls ? onExceed?.() : run(...values);
      },
    [maxCalls, onExceed],
  );
  const resetCount = useCallback(() => {
    count.current = 0;
  }, []);

  return useObjectMemo({ invokeLimit, resetCount });
}
