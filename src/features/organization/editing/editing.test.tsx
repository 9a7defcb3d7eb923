/*
 * Tests the editing of users from the user list through to the requests that reach the practice
 * bank. Each test opens a person, works through the steps as a user would, and then checks the
 * messages, the store or the bodies of the sent requests. `bank.disturb` replaces or holds back an
 * answer, and `bank.goOn` releases the held ones, which makes failures and slow saves repeatable.
 */
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { AccessManagerUserList } from '../people/AccessManagerUserList';
import { AccessManagerEditUser } from './AccessManagerEditUser';

const bank = setupPracticeBank();
const USERS = 'organizations/5f0c8e52-7d0e-4a52-9f63-0d8a2f6f4b11/users';
const NOOR = 'organizations/5f0c8e52-7d0e-4a52-9f63-0d8a2f6f4b11/user/colleague-noor';
const VERA = 'organizations/5f0c8e52-7d0e-4a52-9f63-0d8a2f6f4b11/user/colleague-vera';
const INES = 'organizations/5f0c8e52-7d0e-4a52-9f63-0d8a2f6f4b11/user/colleague-ines';

/**
 * Waits for the element to appear, so no separate wait is needed after a change of screen. A
 * string must match the whole name: "Deactivate" doesn't find "Deactivate user".
 */
const press = async (name: string | RegExp, role = 'button') =>
  userEvent.press(await screen.findByRole(role, { name }));

/**
 * Starts at the user list rather than in the form, so that returning to the list after a save can
 * be tested too.
 */
async function openPerson(name: RegExp) {
  const opened = await openScreen('AccessManagerUserList', AccessManagerUserList, undefined, {
    member: 'carl',
    institution: { features: { rdc: true, statements: true } },
    screens: { AccessManagerEditUser },
  });
  await press(name);
  return opened;
}

/**
 * Replaces the whole text at once. The field must already be rendered, since `getByLabelText`
 * doesn't wait.
 */
const type = async (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
/**
 * Returns the requests for one user in the order they were sent, so that index 1 is the second
 * save.
 */
const findSent = async (id: string, method: string) =>
  (await bank.requests(`organizations/5f0c8e52-7d0e-4a52-9f63-0d8a2f6f4b11/user/${id}`)).filter(
    (request) => request.method === method,
  );

test('an account holder keeps their role when their phone number is corrected', async () => {
  const { store } = await openPerson(/^Bruno/);
  await type('Phone number', '12');
  await press('Next');
  // Two digits are refused and the form stays on the first step. Nothing is sent, which is why a
  // single PUT is expected below.
  expect(await screen.findByText('Enter a ten-digit phone number')).toBeOnTheScreen();
  await type('Phone number', '8025550199');
  await press('Next');
  expect(await screen.findByRole('radio', { name: /^Admin/, checked: true })).toBeOnTheScreen();
  await press('Save');
  expect(await screen.findByText('Changes saved.')).toBeOnTheScreen();
  expect(await screen.findByText('Team')).toBeOnTheScreen();
  expect(await findSent('colleague-bruno', 'PUT')).toMatchObject([{ body: { phone: '8025550199' } }]);
  // The level is displayed as "Admin", but the role is still `role-owner`: saving a phone number
  // must not replace it with the general administrator role.
  expect(store.getState().orgUsers.byId['colleague-bruno']).toMatchObject({ phone: '8025550199', role: 'role-owner' });
});

test('an invited user can be made an administrator, and invited again with that role', async () => {
  const { store } = await openPerson(/^Noor/);
  await press('Next');
  await press(/^Admin/, 'radio');
  await press('Resend invite');
  expect(await screen.findByText('Invite sent.')).toBeOnTheScreen();
  expect(store.getState().orgUsers.byId['colleague-noor']).toMatchObject({ role: 'role-admin' });

  // An unchanged invitation that is sent again still contains the role.
  await press(/^Noor/);
  await press('Next');
  await press('Resend invite');
  // The first PUT is already recorded, so the test has to wait until there are two before it reads
  // the second.
  await waitFor(async () => expect(await findSent('colleague-noor', 'PUT')).toHaveLength(2));
  expect((await findSent('colleague-noor', 'PUT'))[1]?.body).toMatchObject({ role: { uuid: 'role-admin' } });
});

test('an administrator with an individual role keeps it when they are invited again', async () => {
  // The role's name and id are set separately: `role-noor` is called "Admin" like `role-admin`, so
  // only the id shows whether the individual role was kept.
  const describe = (name: string, role: string, status: string) => ({
    uuid: `colleague-${name}`,
    first_name: name,
    status,
    role: { uuid: role, name: 'Admin', permissions: [], limits: {} },
  });
  const noor = describe('noor', 'role-noor', 'Pending');
  const body = { organization_users: [describe('carl', 'role-admin', 'Active'), noor] };
  await bank.disturb({ path: USERS, times: 2, answer: { status: 200, body } });
  await bank.disturb({ path: NOOR, method: 'PUT', answer: { status: 200, body: { organization_user: noor } } });
  await openPerson(/^noor/);
  // The user described above has only a first name, so the other fields are filled in before the
  // next step.
  await type('Last name', 'Haddad');
  await type('Email', 'noor@birchandsons.example');
  await type('Phone number', '8025550153');
  await press('Next');
  await press('Resend invite');
  await screen.findByText('Invite sent.');
  expect(await findSent('colleague-noor', 'PUT')).toMatchObject([{ body: { role: { uuid: 'role-noor' } } }]);
});

test('a viewer who is changed to collaborator and back gets no new permissions, and loses deselected ones', async () => {
  await openPerson(/^Vera/);
  await press('Next');
  await press(/^Collaborator/, 'radio');
  // As a viewer, Vera doesn't have the first permission and does have the second. These presses
  // therefore select one and deselect the other.
  await press('Make mobile check deposits', 'checkbox');
  await press('View account statements', 'checkbox');
  await press(/^Viewer/, 'radio');
  await press('Save');
  await screen.findByText('Changes saved.');
  const [sent] = await findSent('colleague-vera', 'PUT');
  const read = (uuid: string) => ({ model_str: 'merlow.Account', operation: 'read', uuid });
  // `toMatchObject` also compares the length of arrays. The four read permissions for accounts
  // must be the only ones: neither the deposits added as a collaborator nor the deselected
  // statements may be sent.
  expect(sent?.body).toMatchObject({
    role: { permissions: [read('birch-credit'), read('birch-operating'), read('birch-payroll'), read('*')] },
  });
});

test('the access level can’t be changed while a save is in progress', async () => {
  await openPerson(/^Vera/);
  await press('Next');
  const credit = await screen.findByRole('checkbox', { name: /^Business Credit Line/, checked: true });
  await userEvent.press(credit);
  // The answer is held back, so the following presses happen while the save is running. Once
  // released, it fails, and the form can be used again.
  await bank.disturb({ path: VERA, method: 'PUT', isHeld: true, answer: { status: 500 } });
  await press('Save');
  await press(/^Admin/, 'radio');
  expect(screen.getByRole('radio', { name: /^Viewer/ })).toBeChecked();
  // The checkbox was deselected before the save. If it still reacted, this press would select it
  // again.
  await userEvent.press(credit);
  expect(credit).not.toBeChecked();
  await bank.goOn();
  await screen.findByText(/^Unable to update user/);
  await press(/^Admin/, 'radio');
  await press('Save');
  expect(await screen.findByText('Team')).toBeOnTheScreen();
  // The empty object matches any request and stands for the failed save. The second entry proves
  // that the level could be changed afterwards.
  expect(await findSent('colleague-vera', 'PUT')).toMatchObject([{}, { body: { role: { name: 'Admin' } } }]);
});

test.each([
  ['saved', 'PUT', [['Next'], [/^Admin/, 'radio'], ['Save']], 'Changes saved.'],
  ['deactivated', 'DELETE', [['Deactivate user'], ['Deactivate']], 'User deactivated'],
] as const)(
  'the form of the next user stays open when the previous user has been %s',
  async (_name, method, taps, text) => {
    await openPerson(/^Vera/);
    await bank.disturb({ path: VERA, method, isHeld: true });
    for (const [name, role] of taps) {
      await press(name, role);
    }
    // The first step back leaves the access level or closes the drawer, and the second leaves the
    // form. The request for Vera is still unanswered when Noor is opened.
    await act(async () => navigation.goBack());
    await act(async () => navigation.goBack());
    await press(/^Noor/);
    await bank.goOn();
    await screen.findByText(text);
    // A late return to the user list would come after the message. Without this pause, the test
    // could pass before the navigation happens.
    await act(() => new Promise((resolve) => setTimeout(resolve, 500)));
    expect(screen.getByDisplayValue('Noor')).toBeOnTheScreen();
  },
);

test('"Save" is disabled for an unchanged administrator', async () => {
  await openPerson(/^Carl/);
  await press('Next');
  expect(await screen.findByRole('button', { name: 'Save' })).toBeDisabled();
  // Choosing another level and coming back must count as unchanged, just like not touching the
  // level at all.
  await press(/^Viewer/, 'radio');
  await press(/^Admin/, 'radio');
  expect(screen.getByRole('button', { name: 'Save' })).toBeDisabled();
});

test('a user can be deactivated after a failed attempt, and then reactivated', async () => {
  const { store } = await openPerson(/^Ines/);
  // Only the first attempt fails; the second one below reaches the practice bank as usual.
  await bank.disturb({ path: INES, method: 'DELETE', answer: { status: 500 } });
  const deactivate = async () => {
    await press('Deactivate user');
    await press('Deactivate');
  };
  await deactivate();
  expect(await screen.findByText('Could not deactivate user')).toBeOnTheScreen();
  expect(await screen.findByText('Edit user info')).toBeOnTheScreen();
  await deactivate();
  expect(await screen.findByText('Team')).toBeOnTheScreen();
  expect(store.getState().orgUsers.byId['colleague-ines']?.status).toBe('Inactive');

  // Ines's role contains a closed account, which must not prevent her reactivation.
  await press(/^Ines/);
  await press('Yes, reactivate');
  expect(await screen.findByText('User reactivated.')).toBeOnTheScreen();
});

test('the confirmation of a deactivation closes, even if it was confirmed twice', async () => {
  await openPerson(/^Vera/);
  await bank.disturb({ path: VERA, method: 'DELETE', isHeld: true, answer: { status: 500 } });
  await press('Deactivate user');
  await press('Deactivate');
  // Closes the drawer while the first request is still held, so that it can be opened and
  // confirmed a second time.
  await act(async () => navigation.goBack());
  await press('Deactivate user');
  await press('Deactivate');
  await bank.goOn();
  await screen.findByText('Could not deactivate user');
  // `queryByRole` returns null for a missing element instead of throwing, and `waitFor` allows the
  // drawer time to close.
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Deactivate' })).toBeNull());
});
