import { days } from '@/ui/drawers';
import { type AllowedDays, isDayAllowed } from '@/ui/drawers/calendar/calendarMonth';

/** Returns the first date that can be selected, today at the earliest. */
export function findFirstAllowedDay({
  minDate = '',
  disabledDates,
  disallowWeekends,
}: Omit<AllowedDays, 'maxDate'>): string {
  const now = days.today();
  let day = minDate > now ? minDate : now;
  while (!isDayAllowed(day, { disabledDates, disallowWeekends })) {
    day = days.add(day, 1, 'day');
  }
  return day;
}
