import { useEffect, useState } from 'react';

type TimerHandle = ReturnType<typeof setTimeout> | undefined;

function createTimerRegistry() {
  const timeouts: TimerHandle[] = [];
  const intervals: TimerHandle[] = [];
  let isOver = false;
  return {
    // What comes after the component's end, as with a late answer, never runs.
    functions: {
      /** Returns the timer's index, which clears it. */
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

/** Timers that end with their component. The functions keep their identity for its life. */
export function useSmartTimer() {
  const [{ functions, live }] = useState(createTimerRegistry);
  useEffect(live, [live]);
  return functions;
}
