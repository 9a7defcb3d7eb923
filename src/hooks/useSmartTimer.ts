import { useEffect, useState } from 'react';

type TimerHandle = ReturnType<typeof setTimeout> | undefined;

function createTimerRegistry() {
  const timeouts: TimerHandle[] = [];
  const intervals: TimerHandle[] = [];
  let isOver = false;
  return {
    // Timers that are added after the unmount, for example by a late response, never run.
    functions: {
      /** Returns the index to pass to `clearSmartTimeout`. */
      addSmartTimeout: (run: () => void, ms: number) => timeouts.push(isOver ? undefined : setTimeout(run, ms)) - 1,
      addSmartInterval: (run: () => void, ms: number) => intervals.push(isOver ? undefined : setInterval(run, ms)) - 1,
      clearSmartTimeout: (index: number) => clearTimeout(timeouts[index]),
      clearSmartInterval: (index: number) => clearInterval(intervals[index]),
    },
    live: () => {
      isOver = false;
      return () => {
        isOver = true;
        timeouts.forEach(clearTimeout);
        intervals.forEach(clearInterval);
      };
    },
  };
}

/** Returns stable functions for timers that are cleared on unmount. */
export function useSmartTimer() {
  const [{ functions, live }] = useState(createTimerRegistry);
  useEffect(live, [live]);
  return functions;
}
