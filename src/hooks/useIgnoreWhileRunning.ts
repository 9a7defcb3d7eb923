import { useRef, useState } from 'react';

/** Leaves out what is asked for again while the first attempt is still at work. */
export function useIgnoreWhileRunning(run: () => Promise<unknown>) {
  // Changes at once, where the state would let a second tap of the same moment through.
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
