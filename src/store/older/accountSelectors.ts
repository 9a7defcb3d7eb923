import { type AccountBalances, type AccountRecord, selectAllAccounts, selectInternalAccounts } from '@/library';
import type { RootState } from '../reducers';
import type { TransactionRecord } from '../slices/transactionRecords';
import { allTransactionsById } from './transactionSelectors';

// For the older screens, these selectors return account records in the server's format.

type MaybeAccount = Pick<AccountRecord, 'id'> | null | undefined;

/** @deprecated Use the selectors of `@/store/selectors/accounts`. */
export const allAccounts = selectAllAccounts;
/** @deprecated Use the selectors of `@/store/selectors/accounts`. */
export const institutionAccounts = selectInternalAccounts;

/** @deprecated Use the selectors of `@/store/selectors/accounts`. */
export function getAccount(state: RootState, id: string | undefined): AccountRecord | undefined {
  return id ? state.accounts.byId[id] : undefined;
}

function findByFeature(state: RootState, feature: string): AccountRecord[] {
  return allAccounts(state).filter(({ features }) => features?.includes(feature));
}

const isUsable = ({ source, state }: AccountRecord) => source === 'institution' || state === 'verified';

/** @deprecated Use the selectors of `@/store/selectors/accounts`. */
export const transferSourceAccounts = (state: RootState) => findByFeature(state, 'transfer_source').filter(isUsable);
/** @deprecated Use the selectors of `@/store/selectors/accounts`. */
export const transferDestinationAccounts = (state: RootState) =>
  findByFeature(state, 'transfer_destination').filter(isUsable);
/** @deprecated Use the selectors of `@/store/selectors/accounts`. */
export const depositDestinationAccounts = (state: RootState) => findByFeature(state, 'deposit_destination');

/** @deprecated Use the selectors of `@/store/selectors/accounts`. */
export const accountIsTransferSource = (state: RootState, account: AccountRecord) =>
  transferSourceAccounts(state).includes(account);
/** @deprecated Use the selectors of `@/store/selectors/accounts`. */
export const accountIsDepositable = (state: RootState, account: AccountRecord) =>
  depositDestinationAccounts(state).includes(account);

/** @deprecated Use the selectors of `@/store/selectors/accounts`. */
export function balancesForAccount(state: RootState, account: MaybeAccount): AccountBalances | undefined {
  return getAccount(state, account?.id)?.balances;
}

/** @deprecated Use the selectors of `@/store/selectors/accounts`. */
export function balancesForAccounts(state: RootState, accounts: MaybeAccount[]): (AccountBalances | undefined)[] {
  return accounts.map((account) => balancesForAccount(state, account));
}

const FIRST_STATES = ['verified', 'active'];

/**
 * Returns the external accounts: active ones first, then verified ones, then all others, each sorted by name.
 * @deprecated Use the selectors of `@/store/selectors/accounts`.
 */
export function externalAccountsOrderedByState(state: RootState, shouldIncludePending = true): AccountRecord[] {
  const rank = (account: AccountRecord) => FIRST_STATES.indexOf(account.state ?? '');
  return allAccounts(state)
    .filter((account) => account.source !== 'institution' && (shouldIncludePending || account.state !== 'pending'))
    .sort((one, other) => rank(other) - rank(one) || (one.name ?? '').localeCompare(other.name ?? ''));
}

/**
 * Returns the account of a transaction, which contains either its `account_id` or the account itself.
 * @deprecated Use the selectors of `@/store/selectors/accounts`.
 */
export function accountForTransaction(
  state: RootState,
  transaction: Pick<TransactionRecord, 'account_id'> | { account_id?: undefined; account?: { id: string } },
): AccountRecord | undefined {
  return getAccount(state, transaction.account_id ?? ('account' in transaction ? transaction.account?.id : undefined));
}

/**
 * Returns the institution's accounts with the newest transactions, followed by others up to `count`.
 * @deprecated Use the selectors of `@/store/selectors/accounts`.
 */
export function activeAccounts(state: RootState, count = 3): AccountRecord[] {
  const internal = institutionAccounts(state);
  const used = allTransactionsById(state).flatMap(
    (transaction) => internal.find(({ id }) => id === transaction.account_id) ?? [],
  );
  return [...new Set([...used, ...internal])].slice(0, count);
}
