import { addDays } from 'date-fns/addDays';
import { format } from 'date-fns/format';
import { isWeekend } from 'date-fns/isWeekend';
import type { Translate } from '@/l10n';
import { selectFeatures } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectHolidays } from '@/store/slices/support';

/** Returns the day when the money is available, such as "January 5th". Undefined if the bank has no holding period. */
export function selectRDCAvailability(state: RootState, t: Translate): string | undefined {
  const { hold_days } = selectFeatures(state);
  const holdDays = hold_days && typeof hold_days === 'object' ? Number(Reflect.get(hold_days, 'rdc_hold_days')) : 0;
  const isHoliday = (date: Date) =>
    selectHolidays(state).some(({ start_time }) => start_time.startsWith(format(date, 'yyyy-MM-dd')));
  let date = new Date();
  for (let days = 0; days < holdDays; ) {
    date = addDays(date, 1);
    days += isWeekend(date) || isHoliday(date) ? 0 : 1;
  }
  return holdDays > 0 ? t('rdc-receipt-label-day', format(date, 'MMMM do'), { date }) : undefined;
}
