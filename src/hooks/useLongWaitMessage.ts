import { useEffect, useState } from 'react';
import { useReferenceTo } from '@/library';
import { useSmartTimer } from './useSmartTimer';

const LONG_WAIT_MESSAGES = ["Hang tight, we're still working...", 'This is taking longer than usual, please wait...'];

/** Nothing at first, then one message after the other, for members who wait long. */
export function useLongWaitMessage({ intervalMs = 10000, messages = LONG_WAIT_MESSAGES } = {}): string {
  const [shown, setShown] = useState('');
  const latestMessages = useReferenceTo(messages);
  const { addSmartInterval, clearSmartInterval } = useSmartTimer();

  useEffect(() => {
    let turn = 0;
    const timer = addSmartInterval(() => {
      const all = latestMessages.current;
      setShown(all[turn++ % all.length] ?? '');
    }, intervalMs);
    return () => clearSmartInterval(timer);
  }, [intervalMs, latestMessages, addSmartInterval, clearSmartInterval]);

  return shown;
}
