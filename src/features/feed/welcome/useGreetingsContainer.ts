/*
 * Builds the greeting as a translated string. The period of the day is state that an interval
 * recomputes, and the name comes from the session in the store.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { FEED_GREETING_REFRESH } from '@/constants';
import { useIntervalCallback } from '@/hooks/useIntervalCallback';
import { useL10n } from '@/l10n';
import { useFeature } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectUser } from '@/store/slices/session';

/** Returns the part of the day in the device's time zone. */
export function getDayPeriod(time: Date): 'morning' | 'afternoon' | 'evening' {
  const hour = time.getHours();
  // Hours 0 and 1 fail both tests, so 01:59 still counts as evening.
  if (hour >= 2 && hour < 12) {
    return 'morning';
  }
  return hour >= 12 && hour < 18 ? 'afternoon' : 'evening';
}

export function useGreetingsContainer(): string {
  const { t } = useL10n();
  const [period, setPeriod] = useState(() => getDayPeriod(new Date()));
  // Setting an unchanged period keeps the same state, so the text changes only when a boundary has
  // been crossed.
  useIntervalCallback(() => setPeriod(getDayPeriod(new Date())), undefined, { interval: FEED_GREETING_REFRESH });
  const name = useSelector((state: RootState) => selectUser(state)?.first_name);
  const isNameLeftOut = useFeature().featureEquals('quelm_disable_customized_greeting', true);

  // A missing or empty name also leads to the greeting without one.
  return name && !isNameLeftOut
    ? t(`feed-greeting-label-name-${period}`, `Good ${period}, ${name}`, { name })
    : t(`feed-greeting-label-${period}`, `Good ${period}`);
}
