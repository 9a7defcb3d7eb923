/*
 * Walks through the invitation steps as a member would and checks both the screen and the request
 * that reaches the practice bank. Each test begins with `introduceIda`, which fills in the first
 * step and stops at the access levels, where "Admin" is selected. Tests that need a failure or a
 * delay arrange it with `bank.disturb` before the press that triggers the request.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { actions as orgUserActions } from '@/store/slices/orgUsers';
import { selectRoleByName } from '../access/roles';
import { AccessManagerNewUser } from './AccessManagerNewUser';

const bank = setupPracticeBank();
const BIRCH = '5f0c8e52-7d0e-4a52-9f63-0d8a2f6f4b11';
const USERS = `organizations/${BIRCH}/users`;
const IDA = { first_name: 'Ida', last_name: 'Holm', email: 'ida@birchandsons.example', phone: '8025550160' };
/**
 * The last test expects the wire limit of 25000 again in the sent role, but 123.45 in place of the
 * 5000 for `ach_push`.
 */
const FEATURES = {
  ach: true,
  wires: true,
  ach_payments: true,
  statements: true,
  internal_transfers: true,
  limits: { ach_push: { 1: 5000 }, wire: { 1: 25000 } },
};

const press = async (name: string | RegExp, role = 'button') =>
  userEvent.press(await screen.findByRole(role, { name }));
/**
 * Toggles the checkbox, so a second call with the same name clears it again unless the form is
 * locked.
 */
const tick = (name: string | RegExp) => press(name, 'checkbox');
const type = async (label: string, text: string) => {
  const field = screen.getByLabelText(label);
  await userEvent.clear(field);
  await userEvent.type(field, text);
};

/**
 * Passes `given` on as extra store actions, for example to have a user in the list beforehand.
 */
async function introduceIda(given: UnknownAction[] = []) {
  const opened = await openScreen('AccessManagerNewUser', AccessManagerNewUser, undefined, {
    member: 'carl',
    institution: { features: FEATURES },
    given,
  });
  await type('First name', IDA.first_name);
  await type('Last name', IDA.last_name);
  await type('Email', IDA.email);
  await type('Phone number', IDA.phone);
  await press('Next');
  // The button is enabled only once the role has been found, so the tests can press it straight
  // away afterwards.
  await waitFor(() => expect(screen.getByRole('button', { name: 'Send invite' })).toBeEnabled());
  return opened;
}
/**
 * Takes the latest request, so after a failed attempt it is the retry that gets compared.
 */
const readInvitation = async () => (await bank.requests(USERS)).at(-1)?.body;

test('an invited administrator gets the organisation’s "Admin" role', async () => {
  const { store, opened } = await introduceIda();
  // Affects one request only: the second press below gets through without any reset.
  await bank.disturb({ path: USERS, method: 'POST', answer: { status: 503 } });
  await press('Send invite');
  await screen.findByText('User could not be invited. Please check your information and try again.');
  // A failed attempt must leave the member on the same screen.
  expect(opened).toEqual([]);
  await press('Send invite');
  await screen.findByText('Invite sent!');
  expect(opened).toMatchObject([{ name: 'AccessManagerUserList' }]);
  const role = selectRoleByName(store.getState(), 'Admin', BIRCH);
  expect(await readInvitation()).toEqual({ ...IDA, role, role_uuid: 'role-admin' });
});

test('inviting the e-mail address of a deactivated user shows an error that refers to the user list', async () => {
  // The capital letter differs from the address that is typed in, so this also covers the
  // comparison that ignores case.
  const withdrawn = { uuid: 'ida', email: 'Ida@birchandsons.example', status: 'Inactive' } as const;
  await introduceIda([orgUserActions.receive({ organization_user: withdrawn })]);
  await bank.disturb({ path: USERS, method: 'POST', answer: { status: 422, body: { id: 'already_invited' } } });
  await press('Send invite');
  expect(await screen.findByText(/^This email address belongs to somebody in your list\./)).toBeOnTheScreen();
});

test('the selected access level is kept after going back to the user info', async () => {
  await introduceIda();
  await press(/^Viewer/, 'radio');
  // Going back removes the access level step, so the choice can survive only in the state above
  // the steps.
  await act(async () => navigation.goBack());
  await press('Next');
  expect(await screen.findByRole('radio', { name: /^Viewer/ })).toBeChecked();
});

test('a successful invitation opens the user list even if the member has gone back a step', async () => {
  const { opened } = await introduceIda();
  await press(/^Viewer/, 'radio');
  await press('Next');
  await tick(/^Business Payroll/);
  // The request stays unanswered until `goOn`, which leaves time to use the screen while it is
  // being sent.
  await bank.disturb({ path: USERS, method: 'POST', isHeld: true });
  await press('Send invite');
  // This second press must do nothing, because the form is locked during sending; otherwise the
  // checkbox would be cleared.
  await tick(/^Business Payroll/);
  expect(screen.getByRole('checkbox', { name: /^Business Payroll/ })).toBeChecked();
  await act(async () => navigation.goBack());
  // The earlier step shares the loading state, so the member can't continue from there either.
  expect(await screen.findByRole('button', { name: 'Next' })).toBeDisabled();
  await bank.goOn();
  await screen.findByText('Invite sent!');
  expect(opened).toMatchObject([{ name: 'AccessManagerUserList' }]);
});

test('an invitation contains only permissions whose checkboxes are selected and visible when it is sent', async () => {
  await introduceIda();
  await press(/^Collaborator/, 'radio');
  // The first request for the accounts fails, so the list appears only after the error banner has
  // been pressed.
  await bank.disturb({ path: 'accounts/?force_update=true', answer: { status: 500 } });
  await press('Next');
  await press('We cannot load the accounts. Please tap to try again.');
  await tick(/^All accounts/);
  await tick('View account statements');
  // Hides the permission that was ticked just before, which must therefore be left out of the sent
  // role.
  await tick(/^Business Payroll/);
  expect(screen.queryByText('View account statements')).toBeNull();

  await tick('Make external transfers');
  await tick(/^Lakeside/);
  await tick('Add external accounts');
  // The second press on this account hides "Add external accounts" while it is ticked, another
  // choice that must not be sent.
  await tick(/^Lakeside/);
  expect(screen.queryByText('Add external accounts')).toBeNull();
  // The digits are read as cents: 12345 is shown as $123.45 and sent as 123.45.
  await type('Daily limit, Make external transfers', '12345');
  expect(screen.getByDisplayValue('$123.45')).toBeOnTheScreen();

  // Two presses cancel each other out, so no wire permission is expected, although the wire limit
  // is still sent.
  await tick('Send wires');
  await tick('Send wires');
  // Ticking this leaves the form incomplete and the button disabled, so it is cleared again before
  // sending.
  await tick('Send ACH Payments');
  expect(screen.getByRole('button', { name: 'Send invite' })).toBeDisabled();
  await tick('Send ACH Payments');
  await tick('Make internal transfers');
  await press('Send invite');
  await screen.findByText('Invite sent!');
  const write = (model_str: string, uuid = '*') => ({ model_str, operation: 'write', uuid });
  // `toEqual` compares arrays by position, so the order of the permissions counts too.
  expect(await readInvitation()).toEqual({
    ...IDA,
    role: {
      permissions: [
        write('merlow.Account', 'birch-credit'),
        write('merlow.Account', 'birch-operating'),
        write('merlow.IntraInstitutionTransfer'),
        write('merlow.AchTransfer'),
      ],
      limits: { ach_push: { 1: 123.45 }, wire: { 1: 25000 }, unverified_ach_push: { 1: 0 } },
    },
  });
});
