import type { Translate } from '@/l10n';
import { formatUtils } from '@/library';
import type { TransactionRecord } from '@/store/slices/transactionRecords';

const translateToEnglish: Translate = (_id, english) => english;

/** Not every check is described, but each has a number. */
export function getTransactionName({ description, source, check }: TransactionRecord, t = translateToEnglish): string {
  const name = formatUtils.removeExtraSpaces(description);
  if (name) {
    return name;
  }
  const kind = source && t(`transaction-type-${source.replaceAll('_', '-')}`, formatUtils.humanize(source));
  return [kind, check?.number].filter(Boolean).join(' ');
}
