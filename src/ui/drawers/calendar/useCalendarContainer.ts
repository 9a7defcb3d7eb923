import { useState } from 'react';
import { useDebounce } from '@/hooks/useDebounce';
import { useL10n } from '@/l10n';
import { triggerHaptic } from '@/platform/haptics';
import type { DrawerScreenProps } from '../protocol';
import { type AllowedDays, isAllowed, listWeeks } from './calendarMonth';
import { createCalendarNames } from './calendarNames';
import { add, dToM, startOf, today } from './days';

/** Lets the member see which day was taken, or take another. */
const CLOSE_DELAY_MS = 500;

export interface CalendarParams extends AllowedDays {
  /** The chosen day. */
  date?: string;
}

export function useCalendarContainer({
  route,
  emit,
  close,
}: Pick<DrawerScreenProps<CalendarParams>, 'route' | 'emit' | 'close'>) {
  const { date, minDate, maxDate } = route.params;
  const [selectedDay, setSelectedDay] = useState(date);
  const [month, setMonth] = useState(dToM(date ?? minDate ?? maxDate ?? today()));
  const closeSoon = useDebounce(() => close(), CLOSE_DELAY_MS);
  const { l10n } = useL10n();
  const names = createCalendarNames(l10n.bundles);

  const canGoBack = !minDate || month > dToM(minDate);
  const canGoForward = !maxDate || month < dToM(maxDate);
  const move = (isPossible: boolean, months: number) => () => {
    if (isPossible) {
      setMonth(dToM(add(startOf(month), months, 'month')));
    }
  };
  const selectDay = (day: string) => {
    triggerHaptic('selection');
    if (day !== selectedDay) {
      setSelectedDay(day);
      emit('select', { date: day });
      closeSoon();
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
            isSelected: day === selectedDay,
            disabled: !isAllowed(day, route.params),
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
