/*
 * Defines the options for sorting and filtering, and the selectors that apply them to the users in
 * the store. The ids of the options tie everything together: they type the selections, choose a
 * comparison function, and are matched against the access level and status of each user.
 */
import { createDeepEqualSelector, toPlainText } from '@/library';
import { getAccessLevel, type JoinedUser, selectOrgUsers } from './orgUsers';

export const sortOptions = [
  { id: 'NAME_ASC', value: 'Name: A to Z' },
  { id: 'NAME_DESC', value: 'Name: Z to A' },
  { id: 'LAST_LOGIN_ASC', value: 'Last login: least recent to most' },
  { id: 'LAST_LOGIN_DESC', value: 'Last login: most recent to least' },
] as const;

export const filterTypeOptions = [
  { id: 'ROLE', value: 'Role' },
  { id: 'STATUS', value: 'Status' },
] as const;

export const roleOptions = [
  { id: 'ADMIN', value: 'Admin' },
  { id: 'COLLABORATOR', value: 'Collaborator' },
  { id: 'VIEWER', value: 'Viewer' },
] as const;

/**
 * Each id has to be the upper-case form of the status in the data, since the filter compares the
 * two: "Inactive" becomes INACTIVE, whatever text the member sees.
 */
export const statusOptions = [
  { id: 'ACTIVE', value: 'Active' },
  { id: 'PENDING', value: 'Pending' },
  { id: 'INACTIVE', value: 'Deactivated' },
] as const;

/**
 * Derived from the options, so a new sort option doesn't compile until SORT_MAP has a comparison
 * for it.
 */
export type SortId = (typeof sortOptions)[number]['id'];
export type FilterId = (typeof roleOptions | typeof statusOptions)[number]['id'];

/**
 * Users are listed if the options for their access level and status are both selected. An unknown status is always
 * listed.
 */
export type Filters = Partial<Record<FilterId, boolean>>;

type Compare = (one: JoinedUser, other: JoinedUser) => number;

/**
 * Only the last name counts, so "birch" and "Birch" are equal and keep their order. Users without
 * one come first from A to Z.
 */
const getSortName = ({ lastName = '' }: JoinedUser) => lastName.toLowerCase();
const compareNames: Compare = (one, other) => getSortName(one).localeCompare(getSortName(other));

/** Users who have never signed in are last in both directions. */
const compareLogins =
  (direction: 1 | -1): Compare =>
  (one, other) =>
    Number(!one.lastLogin) - Number(!other.lastLogin) ||
    direction * (Number(one.lastLogin ?? 0) - Number(other.lastLogin ?? 0));

/**
 * In compareLogins, the check for a missing login comes first and isn't multiplied by the
 * direction: a user without a login gets 1 - 0 = 1 against one with a login, and so comes later
 * either way. Logins of 10 and 20.5 give -10.5 ascending and 10.5 descending.
 */
const SORT_MAP: Record<SortId, Compare> = {
  NAME_ASC: compareNames,
  // Swapping the arguments, unlike reversing a sorted list, leaves users with equal names in their
  // original order.
  NAME_DESC: (one, other) => compareNames(other, one),
  LAST_LOGIN_ASC: compareLogins(1),
  LAST_LOGIN_DESC: compareLogins(-1),
};

export const selectOrgUsersWithFilterAndSort = createDeepEqualSelector(
  [
    selectOrgUsers,
    (_state: unknown, sort: SortId | '') => sort,
    (_state: unknown, _sort: SortId | '', filters: Filters) => filters,
  ],
  (users, sort, filters) => {
    const shown: Partial<Record<string, boolean>> = filters;
    // A missing name passes; any other needs its upper-case form set to true, so an id that is
    // absent from the filters counts as deselected.
    const isShown = (name?: string) => !name || shown[name.toUpperCase()] === true;
    const kept = users.filter((user) => isShown(getAccessLevel(user)) && isShown(user.status));
    // sort() changes its array in place. That is harmless here because filter() has just created a
    // new one; sorting users directly would reorder the memoized array that other selectors share.
    return sort ? kept.sort(SORT_MAP[sort]) : kept;
  },
);

/** Searches in names and e-mail addresses, regardless of case. */
export const selectOrgUsersBySearchQuery = createDeepEqualSelector(
  [selectOrgUsers, (_state: unknown, query: string) => query.toLowerCase()],
  (users, query) =>
    users.filter(({ firstName = '', lastName = '', email = '' }) =>
      [`${firstName} ${lastName}`, email].some((text) => toPlainText(text).toLowerCase().includes(query)),
    ),
);
