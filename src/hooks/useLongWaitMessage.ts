/*
 * Rotates through a list of waiting texts on an interval timer, starting from an empty string. The
 * list is read through a reference at each tick, so that new texts or translations don't restart
 * the timer.
 */
import { useEffect, useState } from 'react';
import { useL10n } from '@/l10n';
import { useReferenceTo } from '@/library';
import { useSmartTimer } from './useSmartTimer';

/** Returns a message for long loading times. It is empty at first, and changes after each interval. */
export function useLongWaitMessage({
  intervalMs = 10000,
  messages,
}: {
  intervalMs?: number;
  messages?: string[];
} = {}): string {
  const { t } = useL10n();
  const [shown, setShown] = useState('');
  const latestMessages = useReferenceTo(
    messages ?? [
      t('loader-description-working', "Hang tight, we're still working..."),
      t('loader-description-waiting', 'This is taking longer than usual, please wait...'),
    ],
  );
  const { addSmartInterval, clearSmartInterval } = useSmartTimer();

  useEffect(() => {
    let turn = 0;
    const timer = addSmartInterval(() => {
      const all = latestMessages.current;
      // With two texts, turns 0, 1 and 2 show the first, the second and the first again. An empty
      // list gives `all[NaN]`, hence the fallback.
      setShown(all[turn++ % all.length] ?? '');
    }, intervalMs);
    return () => clearSmartInterval(timer);
  }, [intervalMs, latestMessages, addSmartInterval, clearSmartInterval]);

  return shown;
}
