/*
 * Runs the team list and the search against a simulated bank, from the first request to the text
 * on the screen. Most steps go through accessible roles and names, so the labels in the components
 * are part of what is tested. A disturbance replaces an answer of the bank and has to be set
 * before the action that sends the request. The tests cover filtering and sorting, recovery from a
 * failed load, and reactivation.
 */
import { fireEvent, screen, userEvent } from '@testing-library/react-native';
import { openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { actions as orgUserActions } from '@/store/slices/orgUsers';
import { AccessManagerUserList } from './AccessManagerUserList';
import { AccessManagerUserSearch } from './AccessManagerUserSearch';

const bank = setupPracticeBank();
const USERS = 'organizations/5f0c8e52-7d0e-4a52-9f63-0d8a2f6f4b11/users';
const PAUL = 'organizations/5f0c8e52-7d0e-4a52-9f63-0d8a2f6f4b11/user/colleague-paul';

async function openTeam() {
  // The search is registered as a real screen so that a test can continue there. The edit form
  // isn't; opening it is checked through the recorded navigation instead.
  const opened = await openScreen('AccessManagerUserList', AccessManagerUserList, undefined, {
    member: 'carl',
    screens: { AccessManagerUserSearch },
  });
  // The rows only exist once the users have arrived, so each test that starts here may read them
  // straight away.
  await screen.findByText('Bruno Birch');
  return opened;
}

/**
 * Returns the names in the order of the rows. The space in the pattern demands a first name
 * followed by more text.
 */
const readNames = () => screen.queryAllByText(/^(Bruno|Carl|Vera|Noor|Paul) /).map(({ props }) => props.children);
const press = async (name: string | RegExp, role = 'button') =>
  userEvent.press(await screen.findByRole(role, { name }));
const choose = (name: string) => press(name, 'menuitem');

test('the user list can be filtered and sorted', async () => {
  const { opened } = await openTeam();
  expect(readNames()).toEqual(['Bruno Birch', 'Carl Birch', 'Vera Birch', 'Noor Haddad', 'Paul Stone']);
  expect(screen.getAllByText(/^Active \| Last login: \d+\/\d+\/\d{4}$/)).toHaveLength(4);
  expect(screen.getByText('Pending')).toBeOnTheScreen();

  // Goes through both option pages without closing the drawer in between, so the choice on the
  // first has to survive the second. Two of six options end up deselected, hence "Filters (4)".
  await press('Filters');
  await choose('Role');
  await choose('Admin');
  await press('Back');
  await choose('Status');
  await choose('Active');
  await press('Close drawer');
  expect(await screen.findByText('Filters (4)')).toBeOnTheScreen();
  expect(readNames()).toEqual(['Noor Haddad', 'Paul Stone']);

  // The filter stays in force while sorting: the same two users remain, now with Stone before
  // Haddad. Pressing Noor, whose status is pending, leads to the edit form and not to the
  // reactivation drawer.
  await press('Sort users');
  await choose('Name: Z to A');
  await press(/^Noor/);
  expect(readNames()).toEqual(['Paul Stone', 'Noor Haddad']);
  expect(opened).toMatchObject([{ name: 'AccessManagerEditUser', params: { id: 'colleague-noor' } }]);
});

/**
 * Puts a single user into the store before the screen opens. The error banner then has to offer
 * the reload above existing rows too, not only in an empty list.
 */
const known = orgUserActions.receive({
  organization_user: { uuid: 'colleague-carl', first_name: 'Carl', last_name: 'Birch' },
});

test.each([
  ['an empty user list', []],
  ['a user list from the store', [known]],
])('%s can be reloaded after an error', async (_name, given) => {
  // Nothing lifts the disturbance before the banner is pressed, so the test relies on the next
  // request getting the normal answer.
  await bank.disturb({ path: USERS, answer: { status: 500 } });
  await openScreen('AccessManagerUserList', AccessManagerUserList, undefined, { member: 'carl', given });
  await press(/^Unable to load organization users\./);
  expect(await screen.findByText('Bruno Birch')).toBeOnTheScreen();
});

test('the search shows an error instead of "No results found" if the users couldn’t be loaded', async () => {
  await bank.disturb({ path: USERS, answer: { status: 500 } });
  await openScreen('AccessManagerUserSearch', AccessManagerUserSearch, undefined, { member: 'carl' });
  await fireEvent.changeText(await screen.findByLabelText('Search members'), 'carl');
  // The search term stays in the field during the reload, so Carl appears without being typed
  // again.
  await press(/^Unable to load organization users\./);
  expect(screen.queryByText('No results found')).toBeNull();
  expect(await screen.findByText('Carl Birch')).toBeOnTheScreen();
});

test('a deactivated user can be found with the search, and reactivated', async () => {
  await openTeam();
  await press('Search users');
  const field = await screen.findByLabelText('Search members');
  await fireEvent.changeText(field, 'nobody');
  expect(screen.getByText('No results found')).toBeOnTheScreen();
  await fireEvent.changeText(field, 'PAUL S');

  // A successful response can still contain the deactivated user.
  const paul = { uuid: 'colleague-paul', first_name: 'Paul', last_name: 'Stone' };
  // The status in the answer decides, not the status code: a 200 with a user who is still inactive
  // has to end in the error message.
  const unchanged = { organization_user: { ...paul, status: 'Inactive' } };
  await bank.disturb({ path: PAUL, method: 'PUT', answer: { status: 200, body: unchanged } });
  await press(/^Paul Stone/);
  expect(screen.getByText(/^Are you sure you want to reactivate paul/)).toBeOnTheScreen();
  await press('Yes, reactivate');
  expect(await screen.findByText('Unable to reactivate user.')).toBeOnTheScreen();

  // Paul never accepted his invitation. It is sent again, to the address that another administrator has corrected.
  const corrected = { ...paul, email: 'paul@stone.example', status: 'Inactive' };
  // Both answers have to be in place before the button is pressed. The corrected address exists
  // only in this list, not in the store, so it can reach the PUT request only if the users are
  // loaded again first.
  await bank.disturb({ path: USERS, answer: { status: 200, body: { organization_users: [corrected] } } });
  // "Pending" counts as success as well, because a user who is invited again isn't active until
  // they accept.
  const invited = { organization_user: { ...paul, status: 'Pending' } };
  await bank.disturb({ path: PAUL, method: 'PUT', answer: { status: 200, body: invited } });
  await press(/^Paul Stone/);
  await press('Yes, reactivate');
  expect(await screen.findByText('User reactivated.')).toBeOnTheScreen();
  // The failed attempt has already sent a request to the same path, so at(-1) picks the one from
  // the second attempt.
  expect((await bank.requests(PAUL)).at(-1)?.body).toMatchObject({ email: 'paul@stone.example' });
});
