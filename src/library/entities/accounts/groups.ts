/*
 * Splits accounts into product groups and sorts each group by its stored setting. The working form
 * is a Map from group name to accounts: groupAccounts builds it, sortAccountGroups reorders its
 * arrays in place, and createGroups turns the result into plain objects with titles and ids. The
 * filter functions narrow a list before it is grouped and leave the sorting to the caller.
 */
import type { Account } from '../../models/Account';
import { ACCOUNT_PRODUCT_GROUP, type AccountGroupName, PRODUCT_GROUPS } from '../../models/productGroups';

export const SORT_BY = {
  ALPHABETICALLY: 'alphabetically',
  BALANCE: 'by_balance',
  ACCOUNT_NUMBER: 'by_account_number',
} as const;

export const SORT_ORDER = { ASC: 'ascending', DESC: 'descending' } as const;

/** The member's sort setting for an account group. */
export interface AccountSort {
  /** Name of the group in lower case. */
  group_name: string;
  sort_by: (typeof SORT_BY)[keyof typeof SORT_BY];
  order: (typeof SORT_ORDER)[keyof typeof SORT_ORDER];
}

/** Sort setting for groups that the member hasn't configured. */
export const DEFAULT_SORT: AccountSort = {
  sort_by: SORT_BY.ALPHABETICALLY,
  order: SORT_ORDER.ASC,
  group_name: '',
};

type GroupedAccountsMap = Map<AccountGroupName, Account[]>;

export interface AccountGroup {
  title: string;
  accountIds: string[];
  accounts: Account[];
}

const SORT_KEYS: Record<AccountSort['sort_by'], (account: Account) => string | number> = {
  alphabetically: (account) => account.getShortDescription().toLowerCase(),
  // Credit accounts are ranked by ledger balance and the others by available balance, so a mixed
  // group compares two kinds of balance.
  by_balance: (account) => (account.isCredit() ? account.ledgerBalanceAsFloat() : account.availableBalanceAsFloat()),
  // Numbers are compared as text, so '1000' comes before '200'.
  by_account_number: (account) => account.number ?? '',
};

function compareValues(one: string | number, other: string | number): number {
  return one === other ? 0 : one < other ? -1 : 1;
}

function sortAccounts(accounts: Account[], { sort_by, order }: AccountSort): Account[] {
  // With an unknown `sort_by`, all keys are equal, and the stable sort keeps the accounts in their
  // given order.
  const getKey = SORT_KEYS[sort_by] ?? (() => '');
  const sorted = accounts
    .map((account) => ({ account, key: getKey(account) }))
    .sort((one, other) => compareValues(one.key, other.key))
    .map(({ account }) => account);
  // Reversing also flips ties: accounts A and B with equal keys come out as B, A in descending
  // order.
  return order === SORT_ORDER.DESC ? sorted.reverse() : sorted;
}

/** Returns the accounts by group name, in display order. Empty groups are omitted. */
export function groupAccounts(accounts: readonly Account[]): GroupedAccountsMap {
  // A Map iterates in insertion order, so creating the groups up front fixes the display order,
  // whatever the order of the accounts.
  const groups: GroupedAccountsMap = new Map([...PRODUCT_GROUPS.keys()].map((name) => [name, []]));
  for (const account of accounts) {
    // An account whose group name isn't a key of PRODUCT_GROUPS is left out of the result.
    groups.get(account.getGroupName())?.push(account);
  }
  return new Map([...groups].filter(([, members]) => members.length > 0));
}

export function sortAccountGroups(groups: GroupedAccountsMap, sorting: readonly AccountSort[]): void {
  for (const [name, accounts] of groups) {
    const sort = sorting.find(({ group_name }) => group_name === name.toLowerCase()) ?? DEFAULT_SORT;
    // The sorted copy is complete before `splice` empties the array, so nothing is lost. The
    // arrays are changed in place and must therefore not be shared with other code; groupAccounts
    // creates new ones.
    accounts.splice(0, accounts.length, ...sortAccounts(accounts, sort));
  }
}

/** Returns the groups for lists and pickers, each sorted by the member's setting. */
export function createGroups(accounts: readonly Account[], sorting: readonly AccountSort[]): AccountGroup[] {
  const groups = groupAccounts(accounts);
  sortAccountGroups(groups, sorting);
  return [...groups].map(([name, members]) => ({
    title: name === ACCOUNT_PRODUCT_GROUP.EXTERNAL ? 'External' : name,
    accountIds: members.map(({ id }) => id),
    accounts: members,
  }));
}

/**
 * Only tells an array from a Map. The elements aren't checked.
 */
export function isGroupedAccountsArray(value: unknown): value is AccountGroup[] {
  return Array.isArray(value);
}

export function isGroupedAccountsMap(value: unknown): value is GroupedAccountsMap {
  return value instanceof Map;
}

/** The search is case-insensitive and matches `searchText` literally. */
export function filterAccounts(
  accounts: readonly Account[],
  predicate: (account: Account) => boolean,
  searchText = '',
): Account[] {
  const wanted = searchText.toLowerCase();
  return accounts.filter((account) => predicate(account) && account.getDescription().toLowerCase().includes(wanted));
}

/**
 * Accounts keep their input order within each group until sortAccountGroups is called.
 */
export function filterAndGroupAccounts(...filter: Parameters<typeof filterAccounts>): GroupedAccountsMap {
  return groupAccounts(filterAccounts(...filter));
}
