import { useRef, useState } from 'react';

/** `start` calls `run`, unless the previous call is still running. */
export function useIgnoreWhileRunning(run: () => Promise<unknown>) {
  // A ref changes immediately. The state only changes with the next render, too late to ignore a double tap.
  const isBusy = useRef(false);
  const [isRunning, setIsRunning] = useState(false);
  const start = async () => {
    if (isBusy.current) {
      return;
    }
    isBusy.current = true;
    setIsRunning(true);
    try {
      await run();
    } finally {
      isBusy.current = false;
      setIsRunning(false);
    }
  };
  return { start, isRunning };
}
