import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import type { Translate } from '@/l10n';

// These functions use the device's time zone. They return an empty string if the time is invalid.

/** Formats a date as "March 05, 2024". */
export function formatMessageDay(time: string, t: Translate): string {
  const date = new Date(time);
  return isValid(date) ? t('message-label-day', format(date, 'MMMM dd, yyyy'), { date }) : '';
}

/** Formats a time as "09:41am". */
export function formatMessageTime(time: string, t: Translate): string {
  const date = new Date(time);
  return isValid(date) ? t('message-label-time', format(date, 'hh:mmaaa'), { date }) : '';
}
