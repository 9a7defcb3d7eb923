import type { Translate } from '@/l10n';
import { formatUtils } from '@/library';
import type { TransactionRecord } from '@/store/slices/transactionRecords';

const translateToEnglish: Translate = (_id, english) => english;

/** Returns the description of the transaction. A check without a description is named by its number: "Check 1042". */
export function getTransactionName({ description, source, check }: TransactionRecord, t = translateToEnglish): string {
  const name = formatUtils.removeExtraSpaces(description);
  if (name.trim()) {
    return name;
  }
  const kind = source && t(`transaction-type-${source.replaceAll('_', '-')}`, formatUtils.humanize(source));
  return [kind, check?.number].filter(Boolean).join(' ');
}
