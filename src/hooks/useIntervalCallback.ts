import { useEffect } from 'react';
import { BACKGROUND_DATA_REFRESH_INTERVAL_LOW_PRIORITY } from '@/constants';
import { useReferenceTo } from '@/library';

interface Gate {
  /** While it is true, calls are left out and the beat goes on. */
  loading?: boolean;
  /** Nothing runs until it is true. */
  start?: boolean;
}

interface IntervalOptions {
  interval?: number;
  /** The beat begins this much later. */
  delay?: number;
  /** Also calls when the beat begins. */
  leading?: boolean;
}

/** Calls the latest function again and again, every so many milliseconds, until the component is gone. */
export function useIntervalCallback(
  run: () => unknown,
  { loading, start }: Gate = { loading: false, start: true },
  { interval = BACKGROUND_DATA_REFRESH_INTERVAL_LOW_PRIORITY, delay = 0, leading = false }: IntervalOptions = {},
): void {
  const latest = useReferenceTo({ run, loading });

  useEffect(() => {
    if (!start) {
      return;
    }
    const call = () => {
      if (!latest.current.loading) {
        latest.current.run();
      }
    };
    let beat: ReturnType<typeof setInterval> | undefined;
    const beginning = setTimeout(() => {
      beat = setInterval(call, interval);
      if (leading) {
        call();
      }
    }, delay);
    return () => {
      clearTimeout(beginning);
      clearInterval(beat);
    };
  }, [start, interval, delay, leading, latest]);
}
