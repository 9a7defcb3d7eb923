import { useEffect, useState } from 'react';

type TimerHandle = ReturnType<typeof setTimeout>;

function createTimers() {
  const timeouts: TimerHandle[] = [];
  const intervals: TimerHandle[] = [];
  return {
    functions: {
      /** Returns the timer's index, which clears it. */
      addSmartTimeout: (run: () => void, ms: number) => timeouts.push(setTimeout(run, ms)) - 1,
      addSmartInterval: (run: () => void, ms: number) => intervals.push(setInterval(run, ms)) - 1,
      clearSmartTimeout: (index: number) => clearTimeout(timeouts[index]),
      clearSmartInterval: (index: number) => clearInterval(intervals[index]),
    },
    clearAll: () => {
      timeouts.forEach(clearTimeout);
      intervals.forEach(clearInterval);
    },
  };
}

/** Timers that end with their component. The functions keep their identity for its life. */
export function useSmartTimer() {
  const [{ functions, clearAll }] = useState(createTimers);
  useEffect(() => clearAll, [clearAll]);
  return functions;
}
