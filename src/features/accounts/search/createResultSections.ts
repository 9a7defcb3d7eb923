import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { parseISO } from 'date-fns/parseISO';
import type { Translate } from '@/l10n';
import type { TransactionRecord } from '@/store/slices/transactionRecords';
import type { TransactionSection } from '../transactions/TransactionsList';

/** Returns a date in the phone's time zone, such as "Mar 7th" or "Mar 7th, 2023". Empty if the date is invalid. */
function formatSectionDay({ settled_at }: TransactionRecord, t: Translate): string {
  const day = parseISO(settled_at ?? '');
  if (!isValid(day)) {
    return '';
  }
  return day.getFullYear() === new Date().getFullYear()
    ? t('transactions-search-title-day', format(day, 'MMM do'), { day })
    : t('transactions-search-title-day-and-year', format(day, 'MMM do, yyyy'), { day });
}

/** Returns the results of one account in a single section, and those of all accounts in one section per day. */
export function createResultSections(
  transactions: readonly TransactionRecord[],
  isOneAccount: boolean,
  t: Translate,
): TransactionSection[] {
  const groups = Map.groupBy(transactions, (transaction) =>
    isOneAccount ? t('transactions-search-title-results', 'Search results') : formatSectionDay(transaction, t),
  );
  return Array.from(groups, ([title, data]) => ({ title, data }));
}
