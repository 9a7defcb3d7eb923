import { formatUtils } from '@/library';
import type { TransactionRecord } from '@/store/slices/transactionRecords';

/** Not every check is described, but each has a number. */
export function nameTransaction({ description, source, check }: TransactionRecord): string {
  return (
    formatUtils.removeExtraSpaces(description) ||
    [formatUtils.humanize(source), check?.number].filter(Boolean).join(' ')
  );
}
