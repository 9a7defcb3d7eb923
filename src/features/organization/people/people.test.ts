/*
 * Tests the selectors and helpers for users without rendering a screen. One store is filled once,
 * and a snapshot of its state serves the tests of sorting, filtering and searching. The later test
 * that changes a user compares the new state with this snapshot, which shows that the objects of
 * the other users survive. The last tests cover phone numbers and the search for changed fields.
 */
import { createTestStore } from 'testing/renderApp';
import { actions } from '@/store/slices/orgUsers';
import { type Filters, type SortId, selectOrgUsersBySearchQuery, selectOrgUsersWithFilterAndSort } from './listOptions';
import { getOrgUserNameForDrawers, selectOrgUser } from './orgUsers';
import { findUserInfoChanges, phoneNumberMatches, sanitizeTextPhone } from './userDetails';

/**
 * The owner has to count as an administrator although the role has another name. The viewer role
 * has no name at all, only an empty list of permissions.
 */
const ROLES = {
  owner: { uuid: 'owner', name: 'Account Holder' },
  admin: { uuid: 'admin', name: 'Admin' },
  viewer: { uuid: 'viewer', permissions: [] },
};
const store = createTestStore();
// Each user covers an edge case: Bo and Cy have last names that differ only in case, Ann has never
// signed in, Cy has no status, and Di has null instead of names.
store.dispatch(
  actions.receive({
    organization_users: [
      { uuid: 'bo', first_name: 'Bo', last_name: 'birch', role: ROLES.owner, status: 'Active', last_login: 20.5 },
      { uuid: 'ann', first_name: 'Ann', last_name: 'Zorn', role: ROLES.viewer, status: 'Pending', email: 'a.z@b.c' },
      { uuid: 'cy', first_name: 'Cy', last_name: 'Birch', role: ROLES.admin, last_login: 10 },
      {
        uuid: 'di',
        first_name: null,
        last_name: null,
        email: 'di@b.c',
        role: ROLES.viewer,
        status: 'Inactive',
        last_login: 30,
      },
    ],
  }),
);
/**
 * Reducers return new objects instead of changing old ones, so this snapshot stays as it is when a
 * test dispatches to the store.
 */
const state = store.getState();
const EVERYBODY: Filters = {
  ADMIN: true,
  COLLABORATOR: true,
  VIEWER: true,
  ACTIVE: true,
  PENDING: true,
  INACTIVE: true,
};

test.each<[string, SortId | '', Filters, string[]]>([
  ['keep the order of the bank without a sort order', '', {}, ['bo', 'ann', 'cy', 'di']],
  ['are sorted by name, regardless of case', 'NAME_ASC', {}, ['di', 'bo', 'cy', 'ann']],
  [
    'are sorted by name from Z to A, with equal names in the original order',
    'NAME_DESC',
    {},
    ['ann', 'bo', 'cy', 'di'],
  ],
  [
    'are sorted by least recent login, with users who never signed in last',
    'LAST_LOGIN_ASC',
    {},
    ['cy', 'bo', 'di', 'ann'],
  ],
  [
    'are sorted by most recent login, with users who never signed in last',
    'LAST_LOGIN_DESC',
    {},
    ['di', 'bo', 'cy', 'ann'],
  ],
  ['exclude account holders if administrators are filtered out', '', { ADMIN: false }, ['ann', 'di']],
  ['are filtered by access level and status', '', { ADMIN: false, PENDING: false }, ['di']],
])('users %s', (_name, sort, changed, expected) => {
  // Each case only names the filters it changes. With ADMIN and PENDING set to false, Bo and Cy
  // drop out by access level and Ann by status, which leaves Di.
  const users = selectOrgUsersWithFilterAndSort(state, sort, { ...EVERYBODY, ...changed });
  expect(users.map(({ id }) => id)).toEqual(expected);
});

// "CY B" only matches because first and last name are searched as one text. The full stop finds
// Ann and Di through their e-mail addresses, and the bracket shows that the query is plain text,
// not a regular expression.
test.each([
  ['', ['bo', 'ann', 'cy', 'di']],
  ['CY B', ['cy']],
  ['.', ['ann', 'di']],
  ['a.z', ['ann']],
  ['(', []],
])('the search for "%s" finds %j', (query, expected) => {
  expect(selectOrgUsersBySearchQuery(state, query).map(({ id }) => id)).toEqual(expected);
});

test('a change to one user keeps the object references of the others', () => {
  store.dispatch(actions.deactivate('bo'));
  // toBe compares references, not contents: the joined user has to be the same object as long as
  // neither the user nor the role has changed, or every row would get a new prop after a change to
  // one.
  expect(selectOrgUser(store.getState(), 'cy')).toBe(selectOrgUser(state, 'cy'));
  expect(selectOrgUser(store.getState(), 'bo')).toMatchObject({ status: 'Inactive', role: { name: 'Account Holder' } });
  // These names come from the snapshot. They cover a full name, the e-mail address in place of
  // missing names, and an id that no user has.
  expect(['bo', 'di', 'nobody'].map((id) => getOrgUserNameForDrawers(selectOrgUser(state, id)))).toEqual([
    'Bo birch',
    'di@b.c',
    '',
  ]);
});

// The first two cases expect a leading 1 to make no difference and an extension to be dropped. In
// the fourth, the other number equals the first ten digits of the typed one, so a comparison cut
// to ten digits would wrongly succeed.
test.each([
  ['+1 (802) 555-0131', '18025550131', '8025550131', true],
  ['802 555 0131 ext. 7', '8025550131', '18025550131', true],
  ['8025550132', '8025550132', '8025550131', false],
  ['+44 20 7946 0958', '+44 20 7946 0958', '4420794609', false],
  ['', '', 'none', true],
])('the phone number "%s" becomes "%s", and comparing it with "%s" returns %s', (text, digits, other, isSame) => {
  expect([sanitizeTextPhone(text), phoneNumberMatches(text, other)]).toEqual([digits, isSame]);
});

test.each([
  ['the phone number’s format is ignored', { phone: '8025550131' }, {}],
  ['upper and lower case in the e-mail address is sent', { email: 'ANN@b.c' }, { email: 'ANN@b.c' }],
  ['the phone number is sent', { phone: '8025550132' }, { phone: '8025550132' }],
])('a change of %s', (_name, typed, expected) => {
  const before = { first_name: 'Ann', last_name: 'Zorn', email: 'ann@b.c', phone: '18025550131' };
  // Only changed fields may be returned. The first case differs merely by the leading 1 and gives
  // an empty object, whereas a change of case in the e-mail address counts.
  expect(findUserInfoChanges(before, { ...before, ...typed })).toEqual(expected);
});
