import { useCallback, useRef } from 'react';
import { useObjectMemo } from '@/library';

interface InvokeLimitOptions<Excess> {
  maxCalls: number;
  /** Called instead of the wrapped function after `maxCalls` calls. */
  onExceed?(): Excess;
}

/** Limits the total number of calls to all functions wrapped with `invokeLimit`, until `resetCount` is called. */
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
