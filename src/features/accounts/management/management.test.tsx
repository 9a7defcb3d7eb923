/*
 * Runs the account management screens against a simulated bank and checks linking, unlinking and
 * what the member sees when a request fails or is answered late. A test usually sets the bank's
 * answer, opens a screen with `openScreen`, presses buttons by their labels and then reads the
 * texts, the requests the bank received or the screens that were opened. An answer has to be set
 * before the action that sends its request. Unlinking takes two presses, "Unlink" or "Unlink
 * account" and then "Are you sure?", with a wait of one second between them.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { waitOneSecond } from 'testing/waitOneSecond';
import { SudoContext } from '@/hooks/session/SudoContext';
import { actions as memberships } from '@/store/slices/memberships';
import { fetchAccounts } from '@/store/thunks';
import { AccountDetailScreen } from './AccountDetailScreen';
import { AccountManagement } from './AccountManagement';
import { AddLinkedMemberNumberScreen } from './AddLinkedMemberNumberScreen';

const bank = setupPracticeBank();

/**
 * Waits for the button to appear, so it can be called right after a step that changes a label. It
 * fails if no button, or more than one, has exactly this name.
 */
const press = async (name: string, role = 'button') => userEvent.press(await screen.findByRole(role, { name }));

/**
 * `features` switches parts of the screen on, and `short_name` is the name that appears in the
 * label "Link an Account at Maple River".
 */
const openManagement = (features: Record<string, boolean>, member = 'ada') =>
  openScreen('AccountManagement', AccountManagement, undefined, {
    member,
    institution: { short_name: 'Maple River', features },
    given: [fetchAccounts()],
  });

/**
 * Sets the member numbers that the bank lists as linked. Tests call it again when the list has to
 * change, for example from `['200']` to `[]` for a successful unlinking.
 */
const answerMemberships = (memberships: string[]) =>
  bank.disturb({ path: 'accounts/memberships', answer: { status: 200, body: { memberships } } });

/**
 * With these features the outcome depends on the member's profile: ada sees no section for member
 * numbers, but carl does.
 */
const EVERYTHING = { ach: true, account_membership: true, mobile_link_account_v2: true };

// The two numbers are how often the heading of the internal section and the text of a pending
// external account must be found. The heading "EXTERNAL ACCOUNTS" is expected in all three cases,
// even without `ach`, so it can't tell whether external accounts are shown.
test.each<[string, features: Record<string, boolean>, sections: [internal: number, external: number]]>([
  ['only member numbers if external accounts are disabled', { account_membership: true }, [1, 0]],
  ['member numbers and external accounts if both are enabled', { ach: true, account_membership: true }, [1, 1]],
  ['only external accounts if the profile contains the member numbers', EVERYTHING, [0, 1]],
])('account management shows %s', async (_name, features, [internal, external]) => {
  await openManagement(features);
  expect(screen.getByText('EXTERNAL ACCOUNTS')).toBeOnTheScreen();
  expect(screen.queryAllByText('LINKED INTERNAL ACCOUNTS')).toHaveLength(internal);
  expect(screen.queryAllByText('Pending external account')).toHaveLength(external);
});

test('account management shows member numbers to business users, whose profile has none', async () => {
  await openManagement(EVERYTHING, 'carl');
  expect(screen.getByText('LINKED INTERNAL ACCOUNTS')).toBeOnTheScreen();
});

// The path through the test is: first press, confirmation answered with 400, second confirmation
// answered with 204. After the error the button still reads "Are you sure?", so the retry needs
// only one press.
test('a member number is unlinked after a confirmation, and an error shows the bank’s message', async () => {
  await answerMemberships(['200']);
  await openManagement({ account_membership: true });
  const path = 'accounts/membership/200';
  await bank.disturb({ path, answer: { status: 400, body: { message: 'Call us first.' } } });
  await screen.findByRole('button', { name: 'Unlink' });
  await press('Unlink');
  // The first press only asks for confirmation, so the bank must not have received a request yet.
  expect(await bank.requests(path)).toEqual([]);
  await waitOneSecond();
  await answerMemberships(['200']);
  await press('Are you sure?');
  expect(await screen.findByText('Call us first.')).toBeOnTheScreen();
  await bank.disturb({ path, answer: { status: 204 } });
  // The empty list is set before the press, because the screen must show the empty state once
  // unlinking has succeeded.
  await answerMemberships([]);
  await press('Are you sure?');
  expect(await screen.findByText('Member number unlinked.')).toBeOnTheScreen();
  expect(await screen.findByText('No linked account numbers found')).toBeOnTheScreen();
});

// A refused connection doesn't tell whether the number was unlinked, so the list decides. It must
// contain 200 at first, or there would be no button to press, and it is emptied before the
// confirmation.
test('after a lost response to unlinking, a member number that is no longer listed counts as unlinked', async () => {
  await answerMemberships(['200']);
  await openManagement({ account_membership: true });
  await screen.findByRole('button', { name: 'Unlink' });
  await bank.disturb({ path: 'accounts/membership/200', connection: 'refused' });
  await answerMemberships([]);
  await press('Unlink');
  await waitOneSecond();
  await press('Are you sure?');
  expect(await screen.findByText('Member number unlinked.')).toBeOnTheScreen();
});

test('unlinking a member number removes its accounts', async () => {
  await answerMemberships(['100482']);
  const { store } = await openManagement({ account_membership: true });
  await press('Unlink');
  await waitOneSecond();
  await press('Are you sure?');
  // The accounts leave the store some time after the press, so the check is repeated until it
  // passes.
  await waitFor(() => expect(store.getState().accounts.byId).not.toHaveProperty('ada-household'));
});

test('a member can link an external account if the bank has no permission setting for it', async () => {
  const { opened } = await openManagement({ ach: true }, 'rita');
  await press('Link an external account');
  // `toMatchObject` also compares the length of an array, so this proves that exactly one screen
  // was opened.
  expect(opened).toMatchObject([{ name: 'AccountAddExternal' }]);
});

test('a member with a linked member number can link another', async () => {
  await answerMemberships(['200']);
  const { opened } = await openManagement({ account_membership: true });
  await press('Link an Account at Maple River');
  expect(opened).toMatchObject([{ name: 'MemberNumberAdd' }]);
});

// An empty list and a failed request must look different, or members would believe that nothing is
// linked. The absence of the empty state is checked after the error has appeared, when the answer
// has surely been handled.
test('a failed request for member numbers shows an error instead of the empty state', async () => {
  await bank.disturb({ path: 'accounts/memberships', answer: { status: 500 } });
  await openManagement({ account_membership: true });
  expect(await screen.findByText('We cannot load your linked accounts. Please tap to try again.')).toBeOnTheScreen();
  expect(screen.queryByText('No linked account numbers found')).toBeNull();
});

/**
 * Fills in and submits the form, which must be open for ada because her name is part of the
 * button's label. The date is typed as month, day and year: 02281990 is February 28, 1990.
 */
async function linkNumber() {
  await userEvent.press(screen.getByText('Business'));
  await userEvent.type(screen.getByLabelText('Account number to be linked'), '200731-01');
  await userEvent.type(screen.getByLabelText('Your Social Security or Tax ID Number'), '900123456');
  await userEvent.type(screen.getByLabelText('Your date of birth'), '02281990');
  await press('Link account to ada');
}

test('a member number is linked after an accepted warning, with the date of birth as typed', async () => {
  const path = 'accounts/membership';
  const warnings = [{ code: 'joint', description: 'Somebody else holds it too.' }];
  await bank.disturb({ path, answer: { status: 400, body: { errors: [], warnings } } });
  const { opened } = await openScreen('MemberNumberAdd', AddLinkedMemberNumberScreen, undefined, { member: 'ada' });
  // Submitting the untouched form must stop at validation. No request may result from it, as the
  // list of bodies at the end has just two entries.
  await press('Link account to ada');
  expect(await screen.findByText('Must select account purpose')).toBeOnTheScreen();
  await linkNumber();
  // The button shows that the first answer has arrived. Only then may the next answer be set, or
  // the first request could receive it and no warning would appear.
  await screen.findByRole('button', { name: 'Ignore Warnings - Link account to ada' });
  await bank.disturb({ path, answer: { status: 200, body: {} } });
  await answerMemberships(['200731-01']);
  await press('Ignore Warnings - Link account to ada');
  expect(await screen.findByText('Account number linked.')).toBeOnTheScreen();
  await waitFor(() => expect(opened).toMatchObject([{ name: 'AccountManagement' }]));
  // The date is expected at noon UTC, which is still February 28 in time zones from UTC-12 to just
  // below UTC+12. Midnight UTC would already be February 27 in America.
  const form = {
    user_category: 'business',
    primary_account_number: '200731-01',
    ssn: '900123456',
    date_of_birth: '1990-02-28T12:00:00.000Z',
  };
  // The first request has no `ignore_warnings`. The second repeats the whole form and returns the
  // warnings just as the bank sent them.
  const bodies = (await bank.requests(path)).map(({ body }) => body);
  expect(bodies).toEqual([form, { ...form, ignore_warnings: warnings }]);
});

// The number was in the list before the attempt, so finding it there proves nothing about this
// request. The 400 must be reported as an error.
test('linking an already linked member number with wrong details shows an error', async () => {
  await bank.disturb({ path: 'accounts/membership', answer: { status: 400, body: { message: 'Unknown.' } } });
  await answerMemberships(['200731-01']);
  const given = [memberships.receive({ memberships: ['200731-01'] })];
  await openScreen('MemberNumberAdd', AddLinkedMemberNumberScreen, undefined, { member: 'ada', given });
  await linkNumber();
  expect(await screen.findByText('Error linking account number.')).toBeOnTheScreen();
});

// `below` puts two screens under the account, so going back leads to account management. If the
// late response went back once more, the member would end up on the feed.
test('a late response to unlinking an account doesn’t close another screen after the member went back', async () => {
  const id = 'ada-champlain';
  await openScreen(
    'AccountExternal',
    AccountDetailScreen,
    { id },
    {
      member: 'ada',
      given: [fetchAccounts()],
      below: ['Feed', 'AccountManagement'],
    },
  );
  await bank.disturb({ path: `accounts/${id}`, method: 'DELETE', isHeld: true });
  await press('Unlink account');
  await waitOneSecond();
  await press('Are you sure?');
  await act(async () => navigation.goBack());
  // Releases the held response, which must happen after `goBack` for it to count as late.
  await bank.goOn();
  expect(await screen.findByText('External account unlinked.')).toBeOnTheScreen();
  expect(navigation.getCurrentRoute()?.name).toBe('AccountManagement');
});

test('a late response to linking a member number opens no screen after the member went back', async () => {
  await bank.disturb({ path: 'accounts/membership', isHeld: true, answer: { status: 200, body: {} } });
  const surroundings = { member: 'ada', below: ['Feed' as const] };
  const { opened } = await openScreen('MemberNumberAdd', AddLinkedMemberNumberScreen, undefined, surroundings);
  await linkNumber();
  await act(async () => navigation.goBack());
  await bank.goOn();
  // The message proves that the response has been handled, so the empty `opened` below isn't just
  // a check made too early.
  expect(await screen.findByText('Account number linked.')).toBeOnTheScreen();
  expect(opened).toEqual([]);
});

test('a cancelled re-authentication for unlinking an account shows no error', async () => {
  // `establishSudo` rejects at once, which stands for a member who cancels the prompt.
  const sudo = { prompting: false, handleCallback: () => () => {}, establishSudo: () => Promise.reject() };
  const path = 'accounts/ada-champlain';
  await openScreen(
    'AccountExternal',
    AccountDetailScreen,
    { id: 'ada-champlain' },
    {
      member: 'ada',
      given: [fetchAccounts()],
      wrapper: ({ children }) => <SudoContext value={sudo}>{children}</SudoContext>,
    },
  );
  await bank.disturb({ path, answer: { status: 401, body: { id: 'sudo_authentication_failed' } } });
  await press('Unlink account');
  await waitOneSecond();
  await press('Are you sure?');
  // First the request must reach the bank, and then an error gets a second to appear. Without both
  // waits, the check for no error could pass before anything had happened.
  await waitFor(async () => expect(await bank.requests(path)).toHaveLength(1));
  await waitOneSecond();
  expect(screen.queryAllByText(/error/i)).toEqual([]);
});
