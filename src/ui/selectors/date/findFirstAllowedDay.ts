import { days } from '@/ui/drawers';

interface Rules {
  minDate?: string;
  disabledDates?: readonly string[];
  disallowWeekends?: boolean;
}

/** The first day from today on that may be chosen. */
export function findFirstAllowedDay({ minDate = '', disabledDates = [], disallowWeekends = false }: Rules): string {
  const now = days.today();
  let day = minDate > now ? minDate : now;
  while (disabledDates.includes(day) || (disallowWeekends && days.isWeekend(day))) {
    day = days.add(day, 1, 'day');
  }
  return day;
}
