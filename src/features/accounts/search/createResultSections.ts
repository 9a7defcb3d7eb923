import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { parseISO } from 'date-fns/parseISO';
import type { Translate } from '@/l10n';
import type { TransactionRecord } from '@/store/slices/transactionRecords';
import type { TransactionSection } from '../transactions/TransactionsList';

/** "Mar 7th", and of another year "Mar 7th, 2023", by the phone's own clock. Nothing for what is no time. */
function formatSectionDay({ settled_at }: TransactionRecord, t: Translate): string {
  const day = parseISO(settled_at ?? '');
  if (!isValid(day)) {
    return '';
  }
  return day.getFullYear() === new Date().getFullYear()
    ? t('transactions-search-title-day', format(day, 'MMM do'), { day })
    : t('transactions-search-title-day-and-year', format(day, 'MMM do, yyyy'), { day });
}

/** What was found on one account stands together, and what was found on all of them stands under its days. */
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
