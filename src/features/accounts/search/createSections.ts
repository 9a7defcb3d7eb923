import { format } from 'date-fns/format';
import { parseISO } from 'date-fns/parseISO';
import type { TransactionRecord } from '@/store/slices/transactionRecords';
import type { TransactionSection } from '../transactions/TransactionsList';

/** "Mar 7th", and of another year "Mar 7th, 2023", by the phone's own clock. */
function nameDay({ settled_at }: TransactionRecord): string {
  if (!settled_at) {
    return '';
  }
  const day = parseISO(settled_at);
  return format(day, day.getFullYear() === new Date().getFullYear() ? 'MMM do' : 'MMM do, yyyy');
}

/** What was found on one account stands together, and what was found on all of them stands under its days. */
export function createSections(
  transactions: readonly TransactionRecord[],
  isOneAccount: boolean,
): TransactionSection[] {
  const groups = Map.groupBy(transactions, isOneAccount ? () => 'Search results' : nameDay);
  return Array.from(groups, ([title, data]) => ({ title, data }));
}
