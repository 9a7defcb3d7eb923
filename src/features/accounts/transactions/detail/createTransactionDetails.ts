/*
 * Turns a stored transaction into labelled texts for display. The record is first deserialized
 * into formatted values, to which the account name and the readable type and category are added.
 * Whatever is empty is then dropped, so callers get only details with a value.
 */
import { Transaction } from '@/hooks/transactions/Transaction';
import type { Translate } from '@/l10n';
import { formatUtils } from '@/library';
import type { TransactionRecord } from '@/store/slices/transactionRecords';
import { kebabify } from '@/ui/text/kebabify';

/** "debit_card" becomes "Debit Card", and "ach" becomes "ACH". */
function startCase(text: string): string {
  // "homeRepair-and_garden" is first split at the change of case, then at the separators: "home",
  // "Repair", "and", "garden".
  const words = text.replace(/(\p{Ll})(\p{Lu})/gu, '$1 $2').split(/[\s_-]+/);
  return formatUtils.humanize(words.map((word) => word.charAt(0).toUpperCase() + word.slice(1)).join(' '));
}

export interface Detail {
  /** English name, from which the translation id of the label is derived. */
  name: string;
  value: string;
}

/** Returns the details that the transaction has, in display order. */
export function createTransactionDetails(record: TransactionRecord, accountName: string, t: Translate): Detail[] {
  const { overview, isPending, creation_date, posted_date } = Transaction.deserialize(record);
  // A missing value is returned as it is, and the filter at the end removes it. The start-cased
  // name is passed along with the translation id, as its English text.
  const nameValue = (kind: 'type' | 'category', value: string | null | undefined) =>
    value && t(`transaction-${kind}-${kebabify(value)}`, startCase(value));
  // The order of these keys is the display order.
  const details = {
    Principal: overview?.principal,
    Interest: overview?.interest,
    Escrow: overview?.escrow,
    Fees: overview?.fees,
    'Late fees': overview?.feesLate,
    'Non-late fees': overview?.feesNotLate,
    Suspense: overview?.suspense,
    'Transaction date': creation_date,
    'Posted date': posted_date,
    'Resulting balance': isPending ? '' : overview?.resulting_balance,
    Account: accountName,
    'Transaction type': nameValue('type', record.source),
    Category: nameValue('category', record.category),
    Description: overview?.raw_description,
  };
  // Zero amounts stay, because they are already texts such as "$0.00" here.
  return Object.entries(details).flatMap(([name, value]) => (value ? { name, value } : []));
}
