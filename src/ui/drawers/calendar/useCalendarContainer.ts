/*
 * Holds the visible month and derives from it what `MonthCalendar` renders: title, weekday names,
 * six weeks of day cells and the navigation. The selected day is not stored here. It comes in as
 * `date`, and `selectDay` reports a new one through `onSelect`, so the mark moves only when the
 * caller passes the new date back.
 */
import { useState } from 'react';
import { useL10n } from '@/l10n';
import { triggerHaptic } from '@/platform/haptics';
import { type AllowedDays, isDayAllowed, listWeeks } from './calendarMonth';
import { createCalendarNames } from './calendarNames';
import { add, dToM, startOf, today } from './days';

export interface CalendarParams extends AllowedDays {
  /** Selected day. */
  date?: string;
}

export interface MonthCalendarProps extends CalendarParams {
  /** Optional, because the older form (boundForm) sets this prop on the calendars inside it. */
  onSelect?(day: string): void;
}

export function useCalendarContainer({ date, onSelect, ...allowedDays }: MonthCalendarProps) {
  const { minDate, maxDate } = allowedDays;
  // These values choose only the month shown first. A later change of `date` doesn't turn the
  // page.
  const [month, setMonth] = useState(dToM(date ?? minDate ?? maxDate ?? today()));
  const { l10n } = useL10n();
  const names = createCalendarNames(l10n.bundles);

  // Whole months are compared: with a `minDate` of 2024-03-08, March is the earliest month that
  // can be shown, although its first days are disabled.
  const canGoBack = !minDate || month > dToM(minDate);
  const canGoForward = !maxDate || month < dToM(maxDate);
  // The check is needed here because a swipe calls these functions even when the arrow button is
  // disabled.
  const move = (isPossible: boolean, months: number) => () => {
    if (isPossible) {
      setMonth(dToM(add(startOf(month), months, 'month')));
    }
  };
  const selectDay = (day: string) => {
    triggerHaptic('selection');
    // Pressing the selected day again gives haptic feedback but no `onSelect`, so `Calendar`
    // neither emits the day nor starts its closing delay.
    if (day !== date) {
      onSelect?.(day);
    }
  };
  const currentDay = today();
  const weeks = listWeeks(month).map((week) =>
    week.map((day) =>
      day === undefined
        ? undefined
        : {
            day,
            label: names.nameDay(day),
            isToday: day === currentDay,
            isSelected: day === date,
            disabled: !isDayAllowed(day, allowedDays),
          },
    ),
  );
  return {
    title: names.nameMonth(startOf(month)),
    weekdays: names.weekdays,
    weeks,
    canGoBack,
    canGoForward,
    goBack: move(canGoBack, -1),
    goForward: move(canGoForward, 1),
    selectDay,
  };
}
