import { createTestStore } from 'testing/renderApp';
import { actions } from '@/store/slices/orgUsers';
import { type Filters, type SortId, selectOrgUsersBySearchQuery, selectOrgUsersWithFilterAndSort } from './listOptions';
import { getOrgUserNameForDrawers, selectOrgUser } from './orgUsers';
import { findUserInfoChanges, phoneNumberMatches, sanitizeTextPhone } from './userDetails';

const ROLES = {
  owner: { uuid: 'owner', name: 'Account Holder' },
  admin: { uuid: 'admin', name: 'Admin' },
  viewer: { uuid: 'viewer', permissions: [] },
};
const store = createTestStore();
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
  ['as the bank tells them', '', {}, ['bo', 'ann', 'cy', 'di']],
  ['by name, whatever the capitals', 'NAME_ASC', {}, ['di', 'bo', 'cy', 'ann']],
  ['by name from the end, equal names as before', 'NAME_DESC', {}, ['ann', 'bo', 'cy', 'di']],
  ['the longest away first, who never came last', 'LAST_LOGIN_ASC', {}, ['cy', 'bo', 'di', 'ann']],
  ['the latest first, who never came last', 'LAST_LOGIN_DESC', {}, ['di', 'bo', 'cy', 'ann']],
  ['without administrators, and so without the owner', '', { ADMIN: false }, ['ann', 'di']],
  ['viewers who were deactivated', '', { ADMIN: false, PENDING: false }, ['di']],
])('people %s', (_name, sort, changed, expected) => {
  const users = selectOrgUsersWithFilterAndSort(state, sort, { ...EVERYBODY, ...changed });
  expect(users.map(({ id }) => id)).toEqual(expected);
});

test.each([
  ['', ['bo', 'ann', 'cy', 'di']],
  ['CY B', ['cy']],
  ['.', ['ann', 'di']],
  ['a.z', ['ann']],
  ['(', []],
])('the search for "%s"', (query, expected) => {
  expect(selectOrgUsersBySearchQuery(state, query).map(({ id }) => id)).toEqual(expected);
});

test('a change of one person leaves the others as they were', () => {
  store.dispatch(actions.deactivate('bo'));
  expect(selectOrgUser(store.getState(), 'cy')).toBe(selectOrgUser(state, 'cy'));
  expect(selectOrgUser(store.getState(), 'bo')).toMatchObject({ status: 'Inactive', role: { name: 'Account Holder' } });
  expect(['bo', 'di', 'nobody'].map((id) => getOrgUserNameForDrawers(selectOrgUser(state, id)))).toEqual([
    'Bo birch',
    'di@b.c',
    '',
  ]);
});

test.each([
  ['+1 (802) 555-0131', '18025550131', '8025550131', true],
  ['802 555 0131 ext. 7', '8025550131', '18025550131', true],
  ['8025550132', '8025550132', '8025550131', false],
  ['+44 20 7946 0958', '+44 20 7946 0958', '4420794609', false],
  ['', '', 'none', true],
])('the phone number "%s"', (text, digits, other, isSame) => {
  expect([sanitizeTextPhone(text), phoneNumberMatches(text, other)]).toEqual([digits, isSame]);
});

test.each([
  ['nothing but the way of writing the phone number', { phone: '8025550131' }, {}],
  ['the capitals of the e-mail address', { email: 'ANN@b.c' }, { email: 'ANN@b.c' }],
  ['the phone number', { phone: '8025550132' }, { phone: '8025550132' }],
])('a change of %s', (_name, typed, expected) => {
  const before = { first_name: 'Ann', last_name: 'Zorn', email: 'ann@b.c', phone: '18025550131' };
  expect(findUserInfoChanges(before, { ...before, ...typed })).toEqual(expected);
});
