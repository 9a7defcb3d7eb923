/*
 * Derives the account data for screens from the records in the store. List selectors build on one
 * another, from all records through filters to `Account` objects and sorted groups, and are
 * memoized. Lookups by id read the record map directly and differ in what they return for an id
 * that isn't stored. Both ways lead through buildAccount, so they return the same `Account` object
 * for the same record.
 */
import { createDeepEqualSelector } from '../../memo/createDeepEqualSelector';
import { Account } from '../../models/Account';
import type { AccountRecord } from '../../models/AccountRecord';
import { ACCOUNT_PRODUCT_GROUP, findProductGroup } from '../../models/productGroups';
import { createGroups } from './groups';
import type { reducers } from './slice';

interface StateWithAccounts {
  accounts: ReturnType<typeof reducers.accounts>;
  accountSorting: ReturnType<typeof reducers.accountSorting>;
}

type AccountsById = Record<string, AccountRecord>;

/**
 * The key is the record object itself, not its id. A changed record must therefore be a new
 * object, or its old `Account` would be returned. The weak keys let entries disappear together
 * with records that are no longer used.
 */
const built = new WeakMap<AccountRecord, Account>();

/**
 * Returns the cached `Account` of a record, so that a change of one account re-renders only its own components. Callers
 * share the object and must not modify it.
 */
function buildAccount(record: AccountRecord): Account {
  const known = built.get(record);
  if (known) {
    return known;
  }
  const account = Account.deserialize(record);
  built.set(record, account);
  return account;
}

/** Placeholder for a screen that is still mounted after its account has been removed. */
const NO_ACCOUNT: AccountRecord = { id: '' };

/**
 * Only the product type decides. Whether the account belongs to the institution isn't checked
 * here.
 */
export function isLoan(account: Account): boolean {
  return findProductGroup(account.product_type) === ACCOUNT_PRODUCT_GROUP.LOAN;
}

export const selectAccountSorting = (state: StateWithAccounts) => state.accountSorting.sorting;
export const selectAccountsById = (state: StateWithAccounts): AccountsById => state.accounts.byId;
/**
 * Passes the id through, so that it can be an input selector next to selectAccountsById for a
 * result function such as outputBAccount.
 */
export const selectAccountIdWithCertainty = (_state: unknown, id: string) => id;

/** Returns the account, or an empty account if the id isn't stored. */
export const outputBAccount = (byId: AccountsById, id: string) => buildAccount(byId[id] ?? NO_ACCOUNT);
/**
 * Returns null for an id that isn't stored, so that callers can tell a missing account from an
 * empty one.
 */
export const outputBAccount2 = (byId: AccountsById, id: string) => (byId[id] ? buildAccount(byId[id]) : null);

/**
 * Needs no memoization of its own: the same record, or the shared placeholder, gives the same
 * object on each call.
 */
export const selectBAccount = (state: StateWithAccounts, id: string) => outputBAccount(selectAccountsById(state), id);
export const selectBAccount2 = (state: StateWithAccounts, id: string) => outputBAccount2(selectAccountsById(state), id);

/**
 * A missing id and an id that isn't stored both give undefined.
 */
export function selectOneAccount(state: StateWithAccounts, id: string | null | undefined): Account | undefined {
  return (id && selectBAccount2(state, id)) || undefined;
}

export function selectAccountNumber(state: StateWithAccounts, id: string | null | undefined): string | undefined {
  return selectOneAccount(state, id)?.number;
}

/**
 * The order is that of the object's keys: integer-like ids come first in ascending order, then the
 * others as inserted. For example, '20', 'b', '3' becomes '3', '20', 'b'.
 */
export const selectAllAccounts = createDeepEqualSelector([selectAccountsById], (byId) => Object.values(byId));

export const selectVerifiedAccounts = createDeepEqualSelector([selectAllAccounts], (records) =>
  records.filter(({ verified }) => verified),
);

export const selectInternalAccounts = createDeepEqualSelector([selectAllAccounts], (records) =>
  records.filter(({ source }) => source === 'institution'),
);

/** Returns the institution's own accounts with the given ids, or all of them without ids. */
export const selectAccounts = createDeepEqualSelector(
  [selectInternalAccounts, (_state: StateWithAccounts, ids?: readonly string[]) => ids],
  (records, ids) => (ids?.length ? records.filter(({ id }) => ids.includes(id)) : records),
);

/**
 * When one record changes, the list is rebuilt, but the other accounts in it remain the same
 * objects.
 */
export const selectBAccounts = createDeepEqualSelector([selectAllAccounts], (records) => records.map(buildAccount));

export const selectPayableLoanAccounts = createDeepEqualSelector([selectBAccounts], (accounts) =>
  accounts.filter((account) => account.isInternalLoan() && account.isValidTransferDestination()),
);

/**
 * Unlike selectPayableLoanAccounts, this relies on the account's card check alone.
 */
export const selectLoansPayableByCard = createDeepEqualSelector([selectBAccounts], (accounts) =>
  accounts.filter((account) => account.isPayableByCard()),
);

/**
 * The inputs are in the order of createGroups' parameters, because their results are passed to it
 * directly.
 */
export const selectGroupedLoanAccounts = createDeepEqualSelector(
  [selectPayableLoanAccounts, selectAccountSorting],
  createGroups,
);

export const selectGroupedLoanAccountsPayableByCard = createDeepEqualSelector(
  [selectLoansPayableByCard, selectAccountSorting],
  createGroups,
);

/**
 * Details are only taken from the institution's own accounts. For an external account the result
 * is undefined, even if its record has details.
 */
function selectLoanDetails(state: StateWithAccounts, id: string | null | undefined): AccountRecord['loan_details'] {
  const record = id ? selectAccountsById(state)[id] : undefined;
  return record?.source === 'institution' ? record.loan_details : undefined;
}

/** Returns the minimum payment in cents, or null if nothing is due. */
export function selectMinimumPayment(state: StateWithAccounts, id: string | null | undefined) {
  // `||` also turns 0 into null, so 2500 stays 2500, while 0 and a missing value both mean that
  // nothing is due.
  return selectLoanDetails(state, id)?.minimum_payment || null;
}

export function selectMinPaymentDueDate(state: StateWithAccounts, id: string | null | undefined) {
  return selectLoanDetails(state, id)?.next_payment_at || null;
}

/**
 * Accounts without a feature list are left out.
 */
export const selectSourceForInternalLoanPayments = createDeepEqualSelector([selectInternalAccounts], (records) =>
  records.filter(({ features }) => features?.includes('transfer_source')),
);

/**
 * Filtering works on records, but grouping calls methods of `Account`, so the records are
 * converted in between.
 */
export const selectGroupedInternalLoanPaymentSources = createDeepEqualSelector(
  [selectSourceForInternalLoanPayments, selectAccountSorting],
  (records, sorting) => createGroups(records.map(buildAccount), sorting),
);

export const selectDirectDepositEligibleAccountGroups = createDeepEqualSelector(
  [
    selectInternalAccounts,
    (_state: StateWithAccounts, productTypes: readonly string[]) => productTypes,
    selectAccountSorting,
  ],
  (records, productTypes, sorting) => {
    // An account without a product type is never eligible. This reads `product.type`, a different
    // field from the `product_type` used by isLoan.
    const eligible = records.filter(({ product }) => product?.type && productTypes.includes(product.type));
    return createGroups(eligible.map(buildAccount), sorting);
  },
);
