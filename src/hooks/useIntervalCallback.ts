import { useEffect } from 'react';
import { BACKGROUND_DATA_REFRESH_INTERVAL_LOW_PRIORITY } from '@/constants';
import { useReferenceTo } from '@/library';

interface Gate {
  /** Skips calls while true. The interval itself continues. */
  loading?: boolean;
  /** Starts the interval once true. */
  start?: boolean;
}

interface IntervalOptions {
  interval?: number;
  /** Delay before the interval starts, in milliseconds. */
  delay?: number;
  /** Calls `run` immediately when the interval starts. */
  leading?: boolean;
}

/** Calls the latest `run` at a regular interval until the component unmounts. */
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
