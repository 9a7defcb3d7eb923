/*
 * Builds the texts of a transaction row for lists that mix accounts, so the account name is part
 * of the row. The hook looks up the account in the store, and a plain function does the
 * formatting, so it can be used without React.
 */
import { useSelector } from 'react-redux';
import { getAccountName } from '@/hooks/accounts/accountLabels';
import { getTransactionName } from '@/hooks/transactions/getTransactionName';
import { type Translate, useL10n } from '@/l10n';
import { type AccountRecord, formatUtils } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectAccount } from '@/store/selectors/accounts';
import type { TransactionRecord } from '@/store/slices/transactionRecords';
import { kebabify } from '@/ui/text/kebabify';

/**
 * A place needs both city and region; with one missing, the transaction type is used. Without a
 * type either, the empty result is filtered out by the caller.
 */
function formatPlaceOrType({ location, source }: TransactionRecord, t: Translate): string | undefined | null {
  return location?.city && location.region_code
    ? `${formatUtils.titlecase(location.city)}, ${location.region_code.toUpperCase()}`
    : source && t(`transaction-type-${kebabify(source)}`, formatUtils.titlecase(formatUtils.humanize(source)));
}

export function createTransactionRow(account: AccountRecord, transaction: TransactionRecord, t: Translate) {
  const { amount } = transaction;
  // `||` also skips a nickname that is an empty string.
  const accountName = account.nickname || getAccountName(account);
  // Money coming in counts as positive only on deposit accounts, so a positive amount on a loan
  // doesn't. `placeAndAccount` reads like "Burlington, VT / Checking", or just "Checking" without
  // a stray slash.
  return {
    description: getTransactionName(transaction, t),
    amount: formatUtils.currency(amount),
    isPositive: amount > 0 && account.type === 'deposit',
    placeAndAccount: [formatPlaceOrType(transaction, t), accountName].filter(Boolean).join(' / '),
  };
}

/** Returns the texts of a transaction in a list of several accounts. Undefined if its account isn't in the store. */
export function useGlobalRow(transaction: TransactionRecord) {
  const { t } = useL10n();
  const account = useSelector((state: RootState) => selectAccount(state, transaction.account_id));
  return account && createTransactionRow(account, transaction, t);
}
