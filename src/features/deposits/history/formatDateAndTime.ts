import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';

/** "Mar 5 2024, 9:41am" on the phone's own clock, or nothing for what is no time. */
export function formatDateAndTime(time = ''): string {
  const date = new Date(time);
  return isValid(date) ? format(date, 'MMM d yyyy, h:mmaaa') : '';
}
