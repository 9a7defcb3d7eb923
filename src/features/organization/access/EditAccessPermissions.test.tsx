/*
 * Tests the form for a colleague's access, from taps on its checkboxes to the role in the request
 * that the practice bank receives. A typical test describes Noor, opens the form with her in the
 * store, taps, sets what the bank now says about her and then saves. That order matters, because
 * saving compares the bank's current answer with what the form was based on, and a changed
 * permission stops the update. Grants are written as short strings, which `readGrant` and
 * `writeGrant` convert in both directions.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { screen, userEvent, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren, ReactNode } from 'react';
import { openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { SudoContext } from '@/hooks/session/SudoContext';
import type { OrganizationUserStatus, PermissionGrant } from '@/library';
import { actions as institutionActions } from '@/library/entities/institution/slice';
import type { AppThunk } from '@/store/setupStore';
import { actions as orgRoleActions } from '@/store/slices/orgRoles';
import { actions as orgUserActions } from '@/store/slices/orgUsers';
import { fetchAccounts } from '@/store/thunks/fetches';
import { FloatingActionHost } from '../parts/FloatingAction';
import { EditAccessPermissions } from './EditAccessPermissions';
import type { CustomAccessLevel } from './useAccessForm';
import { useSaveAccess } from './useSaveAccess';

const bank = setupPracticeBank();
/**
 * The list that `tellUsers` answers. Updates go to the singular path below, so counting the
 * requests to that path shows how often Noor was saved.
 */
const USERS = 'organizations/5f0c8e52-7d0e-4a52-9f63-0d8a2f6f4b11/users';
const NOOR = 'organizations/5f0c8e52-7d0e-4a52-9f63-0d8a2f6f4b11/user/colleague-noor';

/** Parses "read Account birch-payroll", or "write integrations.rdc" for all objects of a model. */
function readGrant(text: string): PermissionGrant {
  // "write integrations.rdc" has no third word, so its uuid becomes "*" and its model gets no
  // prefix. "read Account birch-payroll" keeps its uuid and gets the prefix. In "* *", the stars
  // are the operation and the model.
  const [operation, model = '', uuid = '*'] = text.split(' ');
  const model_str = model.startsWith('integrations') || model === '*' ? model : `merlow.${model}`;
  return { model_str, operation: operation as PermissionGrant['operation'], uuid };
}
/**
 * The reverse of `readGrant`. The final " *" is dropped, so "* Account *" becomes "* Account"
 * again and can be compared with the strings in the tests.
 */
const writeGrant = ({ operation, model_str, uuid }: PermissionGrant) =>
  `${operation} ${model_str.replace('merlow.', '')} ${uuid}`.replace(/ \*$/, '');

/** A daily limit of 0 blocks Noor's wires. She has no limit for ACH payments. */
const LIMITS = { ach_push: { 1: 250, 7: 900 }, wire: { 1: 0, 30: 5000 }, unverified_ach_push: {} };
/** The limits that the form sends. For ACH payments, the default is the organisation's limit. */
const SHOWN_LIMITS = { ...LIMITS, unverified_ach_push: { 1: 5000 } };

/**
 * Connects the form to its save hook inside the host for the floating button. The hook and the
 * form get the same user id from the route.
 */
function Access({ route }: { route: { params: { id: string; accessLevel: CustomAccessLevel; phone?: string } } }) {
  return (
    <FloatingActionHost title="Edit access level">
      <EditAccessPermissions payload={route.params} saving={useSaveAccess(route.params.id)} />
    </FloatingActionHost>
  );
}

/**
 * The collaborator role from which the form learns the available permissions. Without it, the save
 * button stays disabled, as a test below checks.
 */
const TEMPLATE = orgRoleActions.receive({
  roles: [
    {
      uuid: 'c',
      name: 'Collaborator',
      permissions: [
        'write AchTransfer',
        'write WireTransaction',
        'write integrations.rdc',
        'write integrations.documents',
      ].map(readGrant),
    },
  ],
});
/**
 * The limits here are the organisation's own. They serve as the default for a user who has none
 * and as the maximum for a newly typed limit.
 */
const FEATURES = {
  ach: true,
  ach_payments: true,
  rdc: true,
  statements: true,
  wires: true,
  limits: { ach_push: { 1: 5000 }, wire: { 1: 25000 }, unverified_ach_push: { 1: 5000 } },
};

/**
 * The status decides how the form saves: a pending user has the button "Resend invite", an active
 * one has "Save". In `limits`, the key 1 stands for the daily limit.
 */
const describeNoor = (
  permissions: string[],
  status: OrganizationUserStatus = 'Pending',
  limits: Record<string, Record<string, number>> = LIMITS,
) => ({
  uuid: 'colleague-noor',
  status,
  role: { uuid: 'hers', permissions: permissions.map(readGrant), limits },
});

interface Circumstances {
  /**
   * Dispatched before Noor is received. A test that passes its own list replaces the default, so
   * it has to include `TEMPLATE` again if it needs those permissions.
   */
  known?: (UnknownAction | AppThunk<unknown>)[];
  phone?: string;
  wrapper?: (props: PropsWithChildren) => ReactNode;
  /**
   * The signed-in member. To "bruno", the Lakeside account is one that another administrator has
   * linked, and it is listed as "Another external account".
   */
  member?: string;
}

/**
 * The default for `noor` may use `OPERATING`, which is declared further down, because defaults are
 * evaluated when the function is called, and by then the module has loaded.
 */
async function openAccess(
  accessLevel: CustomAccessLevel,
  noor = describeNoor([OPERATING]),
  { known = [TEMPLATE], phone, wrapper, member = 'carl' }: Circumstances = {},
) {
  await openScreen(
    'AccessManagerEditUser',
    Access,
    { id: 'colleague-noor', accessLevel, phone },
    {
      member,
      institution: { features: FEATURES },
      given: [...known, orgUserActions.receive({ organization_user: noor })],
      wrapper,
    },
  );
  // An account on the screen shows that the list has replaced its placeholder, so the caller can
  // tap at once. While the bank holds the accounts back, this doesn't resolve.
  await screen.findByText(/^Business Operating/);
}

/** Makes the bank return Noor with her permissions and limits in reverse order. */
function tellUsers({ role, ...noor }: ReturnType<typeof describeNoor>) {
  // A comparison by position would mistake the reversed order for a change by somebody else, and
  // the save would stop. The keys within a limit, such as 1 and 30, stay in ascending order,
  // because JavaScript sorts integer keys.
  const limits = Object.fromEntries(Object.entries(role.limits).reverse());
  const told = { ...noor, role: { limits, permissions: [...role.permissions].reverse(), uuid: role.uuid } };
  return bank.disturb({ path: USERS, answer: { status: 200, body: { organization_users: [told] } } });
}
/**
 * Fails unless exactly one checkbox matches. The patterns are for accounts, whose names can
 * contain more than the account's title, such as "(view only)".
 */
const tick = (name: string | RegExp) => userEvent.press(screen.getByRole('checkbox', { name }));
const resend = () => userEvent.press(screen.getByRole('button', { name: 'Resend invite' }));

/** Returns the role in the only request that the bank has received. */
async function readSentRole() {
  // The confirmation appears after the bank has answered, so the request can be read without
  // polling.
  await screen.findByText('Invite sent.');
  const [request, ...others] = await bank.requests(NOOR);
  expect(others).toEqual([]);
  const { role } = (request?.body ?? {}) as { role: { permissions: PermissionGrant[] } };
  // Sorted, so that the order of the grants doesn't matter, but an expected list must then be
  // sorted too. The other fields of the role are kept, so `toEqual` also fails if the form sends a
  // field that a test doesn't expect.
  return { ...role, permissions: role.permissions.map(writeGrant).sort() };
}

const OPERATING = 'write Account birch-operating';
const PAYROLL = 'read Account birch-payroll';
const CREDIT = 'write Account birch-credit';
const LAKESIDE = 'write ExternalAccount birch-lakeside';
/**
 * Read access without write access. Saving a collaborator has to return these grants as they are,
 * neither dropped nor raised to write, whereas a collaborator who becomes a viewer loses them.
 */
const SEEN = ['read integrations.rdc', 'read AchTransfer', 'read WireTransaction', 'read ACHPayment'];
/** Granted by the bank's staff, without a checkbox in the form. */
const UNSHOWN = ['read integrations.taxForms', 'write integrations.taxForms 2026'];
/**
 * The first two grants must disappear when the form is saved: one is for a closed account, the
 * other is for everything.
 */
const MIXED = ['write Account closed', '* *', ...UNSHOWN, ...SEEN, PAYROLL, OPERATING];
/**
 * Access to all accounts is sent as one grant for each existing account plus one without a uuid,
 * which covers future accounts.
 */
const EVERY_ACCOUNT = [OPERATING, 'write Account birch-payroll', CREDIT];

// A row lists the grants held, the level with which the form opens, the taps in order and the
// grants sent. The limits are given only where they differ from `SHOWN_LIMITS`. The number of taps
// matters: two taps on the view-only payroll account end in write access, four bring back read
// access. For the new wire permission, the daily 0 becomes the organisation's 25000 while the
// entry for 30 stays 5000, but a user who already had the permission keeps the 0.
test.each<[string, held: string[], CustomAccessLevel, taps: (string | RegExp)[], sent: string[], limits?: object]>([
  [
    'saving an unchanged form only removes the access to closed accounts and the permission for everything',
    MIXED,
    'Collaborator',
    [],
    [OPERATING, PAYROLL, ...SEEN, ...UNSHOWN],
  ],
  [
    'selecting and deselecting an account changes no permission',
    MIXED,
    'Collaborator',
    [/Credit/, /Credit/],
    [OPERATING, PAYROLL, ...SEEN, ...UNSHOWN],
  ],
  [
    'deselecting and selecting a view-only account grants write access',
    MIXED,
    'Collaborator',
    [/^Business Payroll.*\(view only\)/, /^Business Payroll/],
    [OPERATING, 'write Account birch-payroll', ...SEEN, ...UNSHOWN],
  ],
  [
    'a view-only account stays view-only after write access was selected and deselected',
    MIXED,
    'Collaborator',
    [/^Business Payroll/, /^Business Payroll/, /^Business Payroll/, /^Business Payroll/],
    [OPERATING, PAYROLL, ...SEEN, ...UNSHOWN],
  ],
  [
    'a new permission for wires gets the daily limit of the organisation',
    [OPERATING],
    'Collaborator',
    ['Send wires'],
    [OPERATING, 'write WireTransaction'],
    { ...SHOWN_LIMITS, wire: { 1: 25000, 30: 5000 } },
  ],
  [
    'adding an account keeps a wire limit of 0',
    [OPERATING, 'write WireTransaction'],
    'Collaborator',
    [/Credit/],
    [OPERATING, CREDIT, 'write WireTransaction'],
  ],
  [
    '"All accounts" grants write access to every existing and future account',
    [OPERATING, PAYROLL],
    'Collaborator',
    [/^All accounts/, 'View account statements'],
    [...EVERY_ACCOUNT, 'write integrations.documents', '* Account'],
  ],
  [
    'selecting and deselecting "All accounts" keeps view-only accounts',
    [OPERATING, PAYROLL, 'read Account birch-credit'],
    'Collaborator',
    [/^All accounts/, /^All accounts/],
    [OPERATING, PAYROLL, 'read Account birch-credit'],
  ],
  [
    'deselecting one account of a user with access to all accounts removes the permission for statements',
    ['write Account', 'read integrations.documents', 'write integrations.rdc'],
    'Collaborator',
    [/^Business Payroll/],
    [OPERATING, CREDIT, 'write integrations.rdc'],
  ],
  [
    'deselecting one account doesn’t change the access to the other accounts',
    ['read Account', OPERATING],
    'Collaborator',
    [/^Business Payroll/],
    [OPERATING, 'read Account birch-credit'],
  ],
  [
    'selecting an account keeps existing external accounts, even if external transfers aren’t permitted',
    [OPERATING, 'write ExternalAccount'],
    'Collaborator',
    [/Credit/],
    [OPERATING, CREDIT, LAKESIDE, 'write ExternalAccount'],
  ],
  [
    'deselecting and selecting external transfers removes the external accounts',
    [OPERATING, LAKESIDE, 'write AchTransfer'],
    'Collaborator',
    ['Make external transfers', 'Make external transfers'],
    [OPERATING, 'write AchTransfer'],
  ],
  [
    'selecting and deselecting external transfers keeps the previous external accounts',
    [OPERATING, LAKESIDE],
    'Collaborator',
    ['Make external transfers', 'Make external transfers'],
    [OPERATING, LAKESIDE],
  ],
  [
    'a collaborator who becomes a viewer keeps only read access to the selected accounts',
    [...MIXED, 'write integrations.rdc'],
    'Viewer',
    [/Credit/],
    ['read Account birch-operating', PAYROLL, 'read Account birch-credit'],
  ],
  [
    'adding an account for a viewer keeps the permission for statements',
    [PAYROLL, 'read integrations.documents', 'read ExternalAccount birch-lakeside'],
    'Viewer',
    [/Credit/],
    [PAYROLL, 'read Account birch-credit', 'read integrations.documents', 'read ExternalAccount birch-lakeside'],
  ],
  [
    'a viewer of all accounts keeps the access to future accounts and statements',
    ['read Account', 'read integrations.documents'],
    'Viewer',
    [],
    [...EVERY_ACCOUNT.map((grant) => grant.replace('write', 'read')), 'read Account', 'read integrations.documents'],
  ],
  [
    'deselecting and selecting one account of a viewer keeps the access to future accounts',
    ['read Account', 'read integrations.documents'],
    'Viewer',
    [/Credit/, /Credit/],
    [...EVERY_ACCOUNT.map((grant) => grant.replace('write', 'read')), 'read Account', 'read integrations.documents'],
  ],
  [
    'deselecting one account of a viewer removes the access to future accounts and statements',
    ['read Account', 'read integrations.documents', ...UNSHOWN],
    'Viewer',
    [/^Business Payroll/],
    ['read Account birch-operating', 'read Account birch-credit', ...UNSHOWN],
  ],
  [
    'selecting and deselecting "All accounts" keeps an existing permission for statements',
    [OPERATING, 'read integrations.documents'],
    'Collaborator',
    [/^All accounts/, /^All accounts/, /Credit/, /Payroll/],
    [OPERATING, 'read integrations.documents'],
  ],
  [
    'a viewer who becomes a collaborator gets write access to the selected accounts only',
    [PAYROLL, 'read WireTransaction'],
    'Collaborator',
    [],
    ['write Account birch-payroll', 'read WireTransaction'],
  ],
])('%s', async (_name, held, accessLevel, taps, sent, limits = SHOWN_LIMITS) => {
  // The store and the bank get the same description, so the save finds no change by somebody else.
  const noor = describeNoor(held);
  await openAccess(accessLevel, noor);
  // One tap at a time, because what a tap does depends on the state that the previous one left.
  for (const name of taps) {
    await tick(name);
  }
  await tellUsers(noor);
  await resend();
  // The copy keeps `sort` from reordering the row itself.
  expect(await readSentRole()).toEqual({ permissions: [...sent].sort(), limits });
});

test.each<[string, features: object, count: number]>([
  ['available if wires require approval', { dual_approval: true }, 1],
  ['available if ACH payments require approval', { ach_dual_approvals: true }, 1],
  ['hidden if no payments require approval', {}, 0],
])('the approval permission is %s', async (_name, features, count) => {
  // Replaces the usual template with one that has just the approval permission, so the features
  // alone decide whether its checkbox appears.
  const role = { uuid: 'c', name: 'Collaborator', permissions: [readGrant('write DualApprovalRequest')] };
  const offered = institutionActions.upsert({ features: { ...FEATURES, ...features } });
  await openAccess('Collaborator', undefined, { known: [orgRoleActions.receive({ roles: [role] }), offered] });
  // `queryAllByText` returns an empty list where `getAllByText` would throw, which the row with a
  // count of 0 needs.
  expect(screen.queryAllByText('Approve transactions with dual approvals')).toHaveLength(count);
});

test('an external account linked by another administrator stays selected until it is deselected', async () => {
  const noor = describeNoor([OPERATING, LAKESIDE]);
  await openAccess('Collaborator', noor, { member: 'bruno' });
  // Changes something else in the role, to show that Lakeside survives a save in which Bruno
  // didn't touch it.
  await tick(/Credit/);
  await tellUsers(noor);
  await resend();
  expect(await readSentRole()).toMatchObject({ permissions: [CREDIT, OPERATING, LAKESIDE] });
  await tick('Another external account');
  await resend();
  // `readSentRole` can't be used for a second save, because it insists on a single request.
  await waitFor(async () => expect(await bank.requests(NOOR)).toHaveLength(2));
  // Searches the whole body of the latest request, so the external account may not turn up in any
  // field.
  expect(JSON.stringify((await bank.requests(NOOR)).at(-1)?.body)).not.toContain('lakeside');
});

/**
 * Holds back the answer to the refresh of the accounts until `bank.goOn()` is called.
 */
const HELD = { path: 'accounts/?force_update=true', isHeld: true };

test('the permissions are hidden until the accounts above them have loaded', async () => {
  await bank.disturb(HELD);
  // Not awaited yet: `openAccess` waits for an account on the screen, and the bank releases the
  // accounts further down. Awaiting it here would block the test.
  const opening = openAccess('Collaborator');
  await waitFor(() => expect(screen.getByText('Accounts')).toBeOnTheScreen());
  // The heading "Accounts" is already visible at this point, so the permissions are missing
  // because they are hidden, not because the screen is still empty.
  expect(screen.queryByText('Permissions')).toBeNull();
  await bank.goOn();
  await opening;
  expect(screen.getByText('Permissions')).toBeOnTheScreen();
});

test('accounts can be selected while they are refreshed', async () => {
  await bank.disturb(HELD);
  // `fetchAccounts` fills the store beforehand, so the list is shown although the refresh by the
  // form itself is held back.
  await openAccess('Collaborator', undefined, { known: [TEMPLATE, fetchAccounts()] });
  await tick(/Credit/);
  await bank.goOn();
  // Checked after the refresh has been released, so the new accounts must not reset the selection.
  expect(screen.getByRole('checkbox', { name: /Credit/ })).toBeChecked();
});

test('the form can’t be saved before the available permissions have loaded', async () => {
  // The empty list leaves out `TEMPLATE`, so the form can't know which permissions to offer.
  await openAccess('Collaborator', describeNoor([OPERATING, 'write integrations.rdc']), { known: [] });
  expect(screen.getByRole('button', { name: 'Resend invite' })).toBeDisabled();
});

test('a collaborator without write access to an account can’t be saved', async () => {
  await openAccess('Collaborator', describeNoor([OPERATING, PAYROLL, 'write ACHPayment']));
  // This leaves Payroll as the selected account, with read access. The write access for ACH
  // payments doesn't make up for the missing write access to an account.
  await tick(/^Business Operating/);
  expect(screen.getByRole('checkbox', { name: /^Business Payroll.*\(view only\)/ })).toBeChecked();
  expect(screen.getByRole('button', { name: 'Resend invite' })).toBeDisabled();
});

test('saving a user without a daily wire limit doesn’t set the limit to 0', async () => {
  const limits = { ...LIMITS, wire: { 30: 5000 } };
  const noor = describeNoor([OPERATING, 'write WireTransaction'], 'Pending', limits);
  // Without limits of the organisation there is no default to fill in. The missing daily limit
  // must therefore stay missing, since a 0 would block the wires.
  const unlimited = institutionActions.upsert({ features: { ...FEATURES, wires: false, limits: {} } });
  await openAccess('Collaborator', noor, { known: [TEMPLATE, unlimited] });
  await tick(/Credit/);
  await tellUsers(noor);
  await resend();
  expect(await readSentRole()).toEqual({ permissions: [CREDIT, OPERATING, 'write WireTransaction'], limits });
});

test('if only the phone number of an active user was changed, the request contains nothing else', async () => {
  // `MIXED` has grants that saving the role would remove, so sending the role here would change
  // Noor's access although nobody touched it.
  await openAccess('Collaborator', describeNoor(MIXED, 'Active'), { phone: '8025550199' });
  await userEvent.press(screen.getByRole('button', { name: 'Save' }));
  await screen.findByText('Changes saved.');
  expect((await bank.requests(NOOR)).at(-1)?.body).toEqual({ phone: '8025550199' });
});

test('a user’s existing limit may exceed the organisation’s limit, but a new limit may not', async () => {
  const noor = describeNoor([OPERATING, 'write ACHPayment'], 'Pending', {
    ...LIMITS,
    unverified_ach_push: { 1: 6000 },
  });
  await openAccess('Collaborator', noor);
  // The field takes digits as cents and appends them to what it holds. After 6000.00, a typed 5
  // gives 6000005 cents, which is $60,000.05.
  const type = (text: string) => userEvent.type(screen.getByLabelText('Daily limit, Send ACH Payments'), text);
  // The hint is visible from the start, but the existing 6000 doesn't block saving as long as it
  // is unchanged.
  expect(screen.getByText('Cannot exceed 5000')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Resend invite' })).toBeEnabled();
  await type('5');
  expect(screen.getByDisplayValue('$60,000.05')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Resend invite' })).toBeDisabled();
  await userEvent.clear(screen.getByLabelText('Daily limit, Send ACH Payments'));
  // An empty limit is invalid. It counts neither as 0 nor as unlimited.
  expect(screen.getByRole('button', { name: 'Resend invite' })).toBeDisabled();
  await type('200000');
  expect(screen.getByRole('button', { name: 'Resend invite' })).toBeEnabled();
  await userEvent.clear(screen.getByLabelText('Daily limit, Send ACH Payments'));
  // 70050 cents are sent as 700.5, so the request has the amount in dollars.
  await type('70050');
  await tellUsers(noor);
  await resend();
  expect(await readSentRole()).toMatchObject({ limits: { ...LIMITS, unverified_ach_push: { 1: 700.5 } } });
});

test('a change by another administrator is shown in the form before anything is sent', async () => {
  await openAccess('Collaborator', describeNoor([OPERATING, 'write WireTransaction']));
  // Two taps restore the original state. This must not count as a choice of one's own, or the form
  // would grant the wires again after the colleague has removed them.
  await tick('Send wires');
  await tick('Send wires');
  await tick(/Credit/);
  const noor = describeNoor([OPERATING]);
  await tellUsers(noor);
  await resend();
  expect(await screen.findByText(/^Somebody else has just changed/)).toBeOnTheScreen();
  expect(screen.getByRole('checkbox', { name: 'Send wires' })).not.toBeChecked();
  expect(await bank.requests(NOOR)).toEqual([]);
  // The form now builds on the colleague's version, so the same answer is no longer a change and
  // the save goes through. The tap on Credit has survived the update.
  await tellUsers(noor);
  await resend();
  expect(await readSentRole()).toMatchObject({ permissions: [CREDIT, OPERATING] });
});

test('a deselected account stays deselected after another administrator has granted all accounts', async () => {
  await openAccess('Collaborator', describeNoor([OPERATING, PAYROLL, LAKESIDE]), { member: 'bruno' });
  await tick(/^Business Payroll/);
  await tick('Another external account');
  // The colleague grants all accounts and external accounts while the form has Payroll and
  // Lakeside deselected.
  const noor = describeNoor([OPERATING, '* Account', 'write ExternalAccount']);
  await tellUsers(noor);
  await resend();
  await screen.findByText(/^Somebody else has just changed/);
  await tellUsers(noor);
  await resend();
  // The grant for all accounts is split up, because it would include Payroll. Credit is sent with
  // the operation "*" that it had in that grant, while Operating keeps its own write grant.
  expect(await readSentRole()).toMatchObject({ permissions: ['* Account birch-credit', OPERATING] });
  // The permission to add external accounts was left out of the previous request. After a tap on
  // its checkbox, it is sent.
  await tick('Add external accounts');
  await resend();
  await waitFor(async () => expect(await bank.requests(NOOR)).toHaveLength(2));
  expect(JSON.stringify((await bank.requests(NOOR)).at(-1)?.body)).toContain('ExternalAccount');
});

test('a user whom another administrator has just deactivated is not invited again', async () => {
  await openAccess('Collaborator');
  // The form was opened with a pending user, so without the check before saving, this tap would
  // send an invitation.
  await tellUsers(describeNoor([OPERATING], 'Inactive'));
  await resend();
  expect(await screen.findByText(/^Somebody else has just changed/)).toBeOnTheScreen();
  expect(await bank.requests(NOOR)).toEqual([]);
});

test('a user who has just accepted the invitation is updated, not invited again', async () => {
  await openAccess('Collaborator');
  await tellUsers(describeNoor([OPERATING], 'Active'));
  await resend();
  // This status change doesn't stop the save. The confirmation is the one for an update, not
  // "Invite sent."
  expect(await screen.findByText('Changes saved.')).toBeOnTheScreen();
});

test('a permission that a colleague removes during the re-authentication is not granted again', async () => {
  const noor = describeNoor([OPERATING, 'write WireTransaction']);
  // Runs when the app asks the member to authenticate again. At that moment, the bank's version of
  // Noor loses the permission for wires.
  const establishSudo = () => tellUsers(describeNoor([OPERATING]));
  await openAccess('Collaborator', noor, {
    wrapper: ({ children }) => (
      <SudoContext value={{ prompting: false, handleCallback: (action) => action, establishSudo }}>
        {children}
      </SudoContext>
    ),
  });
  await tick(/Credit/);
  // The check before the first attempt must find no change, so that the update is sent and gets
  // the 401 below.
  await tellUsers(noor);
  const answer = { status: 401, body: { id: 'sudo_authentication_failed', message: 'Who are you?' } };
  await bank.disturb({ path: NOOR, method: 'PUT', answer });
  await resend();
  expect(await screen.findByText(/^Unable to update user/)).toBeOnTheScreen();
  // The first attempt was refused and no second one followed, because a repeat would have sent the
  // wire permission that the colleague had removed.
  expect(await bank.requests(NOOR)).toHaveLength(1);
});
