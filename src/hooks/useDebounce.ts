import { type RefObject, useEffect, useState } from 'react';
import { useReferenceTo } from '@/library';

interface DebounceOptions {
  /** Calls `run` immediately for the first of several quick calls. */
  leading?: boolean;
  /** Calls `run` once there has been no further call for `waitMs`. */
  trailing?: boolean;
}

interface Settings<Arguments extends unknown[]> extends Required<DebounceOptions> {
  run(...values: Arguments): unknown;
  waitMs: number;
}

function createDebounced<Arguments extends unknown[]>(latest: Readonly<RefObject<Settings<Arguments>>>) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let waiting: Arguments | undefined;

  const stopTimer = () => {
    clearTimeout(timer);
    timer = undefined;
  };
  const flush = () => {
    const values = waiting;
    stopTimer();
    waiting = undefined;
    if (values) {
      latest.current.run(...values);
    }
  };
  const call = (...values: Arguments) => {
    const { run, waitMs, leading, trailing } = latest.current;
    const isFirst = timer === undefined;
    stopTimer();
    timer = setTimeout(flush, waitMs);
    if (isFirst && leading) {
      run(...values);
    } else if (trailing) {
      waiting = values;
    }
  };
  return { debounced: Object.assign(call, { flush }), stopTimer };
}

/**
 * Returns a stable, debounced version of `run`. A pending call is dropped on unmount, unless the component's cleanup
 * calls `flush`.
 */
export function useDebounce<Arguments extends unknown[]>(
  run: (...values: Arguments) => unknown,
  waitMs: number,
  { leading = false, trailing = true }: DebounceOptions = {},
) {
  const latest = useReferenceTo({ run, waitMs, leading, trailing });
  const [{ debounced, stopTimer }] = useState(() => createDebounced(latest));
  useEffect(() => stopTimer, [stopTimer]);
  return debounced;
}
