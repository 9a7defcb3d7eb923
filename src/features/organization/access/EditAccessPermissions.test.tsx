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
const USERS = 'organizations/5f0c8e52-7d0e-4a52-9f63-0d8a2f6f4b11/users';
const NOOR = 'organizations/5f0c8e52-7d0e-4a52-9f63-0d8a2f6f4b11/user/colleague-noor';

/** "read Account birch-payroll", or "write integrations.rdc" for everything of a kind. */
function readGrant(text: string): PermissionGrant {
  const [operation, model = '', uuid = '*'] = text.split(' ');
  const model_str = model.startsWith('integrations') || model === '*' ? model : `merlow.${model}`;
  return { model_str, operation: operation as PermissionGrant['operation'], uuid };
}
const writeGrant = ({ operation, model_str, uuid }: PermissionGrant) =>
  `${operation} ${model_str.replace('merlow.', '')} ${uuid}`.replace(/ \*$/, '');

/** Somebody may be stopped by a limit of 0, or have none of their own. */
const LIMITS = { ach_push: { 1: 250, 7: 900 }, wire: { 1: 0, 30: 5000 }, unverified_ach_push: {} };
/** What is sent of them: the whole organisation's where there is no other. */
const SHOWN_LIMITS = { ...LIMITS, unverified_ach_push: { 1: 5000 } };

function Access({ route }: { route: { params: { id: string; accessLevel: CustomAccessLevel; phone?: string } } }) {
  return (
    <FloatingActionHost title="Edit access level">
      <EditAccessPermissions payload={route.params} saving={useSaveAccess(route.params.id)} />
    </FloatingActionHost>
  );
}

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
const FEATURES = {
  ach: true,
  ach_payments: true,
  rdc: true,
  statements: true,
  wires: true,
  limits: { ach_push: { 1: 5000 }, wire: { 1: 25000 }, unverified_ach_push: { 1: 5000 } },
};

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
  known?: (UnknownAction | AppThunk<unknown>)[];
  phone?: string;
  wrapper?: (props: PropsWithChildren) => ReactNode;
  member?: string;
}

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
  await screen.findByText(/^Business Operating/);
}

/** Lists everything in another order than before. */
function tellUsers({ role, ...noor }: ReturnType<typeof describeNoor>) {
  const limits = Object.fromEntries(Object.entries(role.limits).reverse());
  const told = { ...noor, role: { limits, permissions: [...role.permissions].reverse(), uuid: role.uuid } };
  return bank.disturb({ path: USERS, answer: { status: 200, body: { organization_users: [told] } } });
}
const tick = (name: string | RegExp) => userEvent.press(screen.getByRole('checkbox', { name }));
const resend = () => userEvent.press(screen.getByRole('button', { name: 'Resend invite' }));

/** What the bank has taken. */
async function readSentRole() {
  await screen.findByText('Invite sent.');
  const [request, ...others] = await bank.requests(NOOR);
  expect(others).toEqual([]);
  const { role } = (request?.body ?? {}) as { role: { permissions: PermissionGrant[] } };
  return { ...role, permissions: role.permissions.map(writeGrant).sort() };
}

const OPERATING = 'write Account birch-operating';
const PAYROLL = 'read Account birch-payroll';
const CREDIT = 'write Account birch-credit';
const LAKESIDE = 'write ExternalAccount birch-lakeside';
const SEEN = ['read integrations.rdc', 'read AchTransfer', 'read WireTransaction', 'read ACHPayment'];
/** Given by the bank's own desk. Nothing in the form stands for them. */
const UNSHOWN = ['read integrations.taxForms', 'write integrations.taxForms 2026'];
const MIXED = ['write Account closed', '* *', ...UNSHOWN, ...SEEN, PAYROLL, OPERATING];
const EVERY_ACCOUNT = [OPERATING, 'write Account birch-payroll', CREDIT];

test.each<[string, held: string[], CustomAccessLevel, taps: (string | RegExp)[], sent: string[], limits?: object]>([
  ['what nobody touched stays as it was', MIXED, 'Collaborator', [], [OPERATING, PAYROLL, ...SEEN, ...UNSHOWN]],
  ['as does what was undone', MIXED, 'Collaborator', [/Credit/, /Credit/], [OPERATING, PAYROLL, ...SEEN, ...UNSHOWN]],
  [
    'an account to work on that could only be seen',
    MIXED,
    'Collaborator',
    [/^Business Payroll.*\(view only\)/, /^Business Payroll/],
    [OPERATING, 'write Account birch-payroll', ...SEEN, ...UNSHOWN],
  ],
  [
    'what could only be seen, after it was given to work on for a moment',
    MIXED,
    'Collaborator',
    [/^Business Payroll/, /^Business Payroll/, /^Business Payroll/, /^Business Payroll/],
    [OPERATING, PAYROLL, ...SEEN, ...UNSHOWN],
  ],
  [
    'wires, as much as the organisation may send',
    [OPERATING],
    'Collaborator',
    ['Send wires'],
    [OPERATING, 'write WireTransaction'],
    { ...SHOWN_LIMITS, wire: { 1: 25000, 30: 5000 } },
  ],
  [
    'another account for somebody whose wires are stopped by a limit of 0',
    [OPERATING, 'write WireTransaction'],
    'Collaborator',
    [/Credit/],
    [OPERATING, CREDIT, 'write WireTransaction'],
  ],
  [
    'all accounts, to work on each',
    [OPERATING, PAYROLL],
    'Collaborator',
    [/^All accounts/, 'View account statements'],
    [...EVERY_ACCOUNT, 'write integrations.documents', '* Account'],
  ],
  [
    'all accounts for a moment leave what could only be seen',
    [OPERATING, PAYROLL, 'read Account birch-credit'],
    'Collaborator',
    [/^All accounts/, /^All accounts/],
    [OPERATING, PAYROLL, 'read Account birch-credit'],
  ],
  [
    'one account less than all of them, whose statements go with it',
    ['write Account', 'read integrations.documents', 'write integrations.rdc'],
    'Collaborator',
    [/^Business Payroll/],
    [OPERATING, CREDIT, 'write integrations.rdc'],
  ],
  [
    'one account less for somebody who only looks at the others',
    ['read Account', OPERATING],
    'Collaborator',
    [/^Business Payroll/],
    [OPERATING, 'read Account birch-credit'],
  ],
  [
    'another account for somebody who adds external ones without sending money there',
    [OPERATING, 'write ExternalAccount'],
    'Collaborator',
    [/Credit/],
    [OPERATING, CREDIT, LAKESIDE, 'write ExternalAccount'],
  ],
  [
    'external transfers that were taken back begin anew',
    [OPERATING, LAKESIDE, 'write AchTransfer'],
    'Collaborator',
    ['Make external transfers', 'Make external transfers'],
    [OPERATING, 'write AchTransfer'],
  ],
  [
    'external transfers for a moment leave the accounts that were there before',
    [OPERATING, LAKESIDE],
    'Collaborator',
    ['Make external transfers', 'Make external transfers'],
    [OPERATING, LAKESIDE],
  ],
  [
    'whoever becomes a viewer sees the accounts that are ticked, and no more',
    [...MIXED, 'write integrations.rdc'],
    'Viewer',
    [/Credit/],
    ['read Account birch-operating', PAYROLL, 'read Account birch-credit'],
  ],
  [
    'whoever is a viewer keeps their statements',
    [PAYROLL, 'read integrations.documents', 'read ExternalAccount birch-lakeside'],
    'Viewer',
    [/Credit/],
    [PAYROLL, 'read Account birch-credit', 'read integrations.documents', 'read ExternalAccount birch-lakeside'],
  ],
  [
    'a viewer of all accounts also sees those of the future, with their statements',
    ['read Account', 'read integrations.documents'],
    'Viewer',
    [],
    [...EVERY_ACCOUNT.map((grant) => grant.replace('write', 'read')), 'read Account', 'read integrations.documents'],
  ],
  [
    'and still does after one was taken for a moment',
    ['read Account', 'read integrations.documents'],
    'Viewer',
    [/Credit/, /Credit/],
    [...EVERY_ACCOUNT.map((grant) => grant.replace('write', 'read')), 'read Account', 'read integrations.documents'],
  ],
  [
    'a viewer of one account less, whose statements go with it',
    ['read Account', 'read integrations.documents', ...UNSHOWN],
    'Viewer',
    [/^Business Payroll/],
    ['read Account birch-operating', 'read Account birch-credit', ...UNSHOWN],
  ],
  [
    'statements that came without all accounts stay when those are given for a moment',
    [OPERATING, 'read integrations.documents'],
    'Collaborator',
    [/^All accounts/, /^All accounts/, /Credit/, /Payroll/],
    [OPERATING, 'read integrations.documents'],
  ],
  [
    'whoever becomes a collaborator works on the accounts that are ticked, and on nothing else that they saw',
    [PAYROLL, 'read WireTransaction'],
    'Collaborator',
    [],
    ['write Account birch-payroll', 'read WireTransaction'],
  ],
])('%s', async (_name, held, accessLevel, taps, sent, limits = SHOWN_LIMITS) => {
  const noor = describeNoor(held);
  await openAccess(accessLevel, noor);
  for (const name of taps) {
    await tick(name);
  }
  await tellUsers(noor);
  await resend();
  expect(await readSentRole()).toEqual({ permissions: [...sent].sort(), limits });
});

test.each<[string, features: object, count: number]>([
  ['wires', { dual_approval: true }, 1],
  ['ACH payments', { ach_dual_approvals: true }, 1],
  ['no payments', {}, 0],
])('where %s need a second person, a collaborator can be that: %#', async (_name, features, count) => {
  const role = { uuid: 'c', name: 'Collaborator', permissions: [readGrant('write DualApprovalRequest')] };
  const offered = institutionActions.upsert({ features: { ...FEATURES, ...features } });
  await openAccess('Collaborator', undefined, { known: [orgRoleActions.receive({ roles: [role] }), offered] });
  expect(screen.queryAllByText('Approve transactions with dual approvals')).toHaveLength(count);
});

test('an account that another administrator has linked stays until it is unticked', async () => {
  const noor = describeNoor([OPERATING, LAKESIDE]);
  await openAccess('Collaborator', noor, { member: 'bruno' });
  await tick(/Credit/);
  await tellUsers(noor);
  await resend();
  expect(await readSentRole()).toMatchObject({ permissions: [CREDIT, OPERATING, LAKESIDE] });
  await tick('Another external account');
  await resend();
  await waitFor(async () => expect(await bank.requests(NOOR)).toHaveLength(2));
  expect(JSON.stringify((await bank.requests(NOOR)).at(-1)?.body)).not.toContain('lakeside');
});

const HELD = { path: 'accounts/?force_update=true', isHeld: true };

test('permissions come with the accounts that stand above them', async () => {
  await bank.disturb(HELD);
  const opening = openAccess('Collaborator');
  await waitFor(() => expect(screen.getByText('Accounts')).toBeOnTheScreen());
  expect(screen.queryByText('Permissions')).toBeNull();
  await bank.goOn();
  await opening;
  expect(screen.getByText('Permissions')).toBeOnTheScreen();
});

test('accounts that are known can be ticked while they are refreshed', async () => {
  await bank.disturb(HELD);
  await openAccess('Collaborator', undefined, { known: [TEMPLATE, fetchAccounts()] });
  await tick(/Credit/);
  await bank.goOn();
  expect(screen.getByRole('checkbox', { name: /Credit/ })).toBeChecked();
});

test('nobody loses a right because it is not known yet what there is to allow', async () => {
  await openAccess('Collaborator', describeNoor([OPERATING, 'write integrations.rdc']), { known: [] });
  expect(screen.getByRole('button', { name: 'Resend invite' })).toBeDisabled();
});

test('whoever pays has an account to work on', async () => {
  await openAccess('Collaborator', describeNoor([OPERATING, PAYROLL, 'write ACHPayment']));
  await tick(/^Business Operating/);
  expect(screen.getByRole('checkbox', { name: /^Business Payroll.*\(view only\)/ })).toBeChecked();
  expect(screen.getByRole('button', { name: 'Resend invite' })).toBeDisabled();
});

test('wires that nobody has limited are not stopped unseen', async () => {
  const limits = { ...LIMITS, wire: { 30: 5000 } };
  const noor = describeNoor([OPERATING, 'write WireTransaction'], 'Pending', limits);
  const unlimited = institutionActions.upsert({ features: { ...FEATURES, wires: false, limits: {} } });
  await openAccess('Collaborator', noor, { known: [TEMPLATE, unlimited] });
  await tick(/Credit/);
  await tellUsers(noor);
  await resend();
  expect(await readSentRole()).toEqual({ permissions: [CREDIT, OPERATING, 'write WireTransaction'], limits });
});

test('a new number leaves the rights of whoever has joined alone', async () => {
  await openAccess('Collaborator', describeNoor(MIXED, 'Active'), { phone: '8025550199' });
  await userEvent.press(screen.getByRole('button', { name: 'Save' }));
  await screen.findByText('Changes saved.');
  expect((await bank.requests(NOOR)).at(-1)?.body).toEqual({ phone: '8025550199' });
});

test('a limit above that of the organisation may stay, and none can be typed', async () => {
  const noor = describeNoor([OPERATING, 'write ACHPayment'], 'Pending', {
    ...LIMITS,
    unverified_ach_push: { 1: 6000 },
  });
  await openAccess('Collaborator', noor);
  const type = (text: string) => userEvent.type(screen.getByLabelText('Daily limit, Send ACH Payments'), text);
  expect(screen.getByText('Cannot exceed 5000')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Resend invite' })).toBeEnabled();
  await type('5');
  expect(screen.getByDisplayValue('$60,000.05')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Resend invite' })).toBeDisabled();
  await userEvent.clear(screen.getByLabelText('Daily limit, Send ACH Payments'));
  expect(screen.getByRole('button', { name: 'Resend invite' })).toBeDisabled();
  await type('200000');
  expect(screen.getByRole('button', { name: 'Resend invite' })).toBeEnabled();
  await userEvent.clear(screen.getByLabelText('Daily limit, Send ACH Payments'));
  await type('70050');
  await tellUsers(noor);
  await resend();
  expect(await readSentRole()).toMatchObject({ limits: { ...LIMITS, unverified_ach_push: { 1: 700.5 } } });
});

test('what another administrator has changed meanwhile is shown before anything is sent', async () => {
  await openAccess('Collaborator', describeNoor([OPERATING, 'write WireTransaction']));
  await tick('Send wires');
  await tick('Send wires');
  await tick(/Credit/);
  const noor = describeNoor([OPERATING]);
  await tellUsers(noor);
  await resend();
  expect(await screen.findByText(/^Somebody else has just changed/)).toBeOnTheScreen();
  expect(screen.getByRole('checkbox', { name: 'Send wires' })).not.toBeChecked();
  expect(await bank.requests(NOOR)).toEqual([]);
  await tellUsers(noor);
  await resend();
  expect(await readSentRole()).toMatchObject({ permissions: [CREDIT, OPERATING] });
});

test('what was unticked does not come back with all of its kind, unless that is ticked', async () => {
  await openAccess('Collaborator', describeNoor([OPERATING, PAYROLL, LAKESIDE]), { member: 'bruno' });
  await tick(/^Business Payroll/);
  await tick('Another external account');
  const noor = describeNoor([OPERATING, '* Account', 'write ExternalAccount']);
  await tellUsers(noor);
  await resend();
  await screen.findByText(/^Somebody else has just changed/);
  await tellUsers(noor);
  await resend();
  expect(await readSentRole()).toMatchObject({ permissions: ['* Account birch-credit', OPERATING] });
  await tick('Add external accounts');
  await resend();
  await waitFor(async () => expect(await bank.requests(NOOR)).toHaveLength(2));
  expect(JSON.stringify((await bank.requests(NOOR)).at(-1)?.body)).toContain('ExternalAccount');
});

test('nobody is invited whom somebody else has just deactivated', async () => {
  await openAccess('Collaborator');
  await tellUsers(describeNoor([OPERATING], 'Inactive'));
  await resend();
  expect(await screen.findByText(/^Somebody else has just changed/)).toBeOnTheScreen();
  expect(await bank.requests(NOOR)).toEqual([]);
});

test('whoever has signed in for the first time meanwhile is changed, and no longer invited', async () => {
  await openAccess('Collaborator');
  await tellUsers(describeNoor([OPERATING], 'Active'));
  await resend();
  expect(await screen.findByText('Changes saved.')).toBeOnTheScreen();
});

test('a right that is taken while an administrator confirms who they are is not given back', async () => {
  const noor = describeNoor([OPERATING, 'write WireTransaction']);
  const establishSudo = () => tellUsers(describeNoor([OPERATING]));
  await openAccess('Collaborator', noor, {
    wrapper: ({ children }) => (
      <SudoContext value={{ prompting: false, handleCallback: (action) => action, establishSudo }}>
        {children}
      </SudoContext>
    ),
  });
  await tick(/Credit/);
  await tellUsers(noor);
  const answer = { status: 401, body: { id: 'sudo_authentication_failed', message: 'Who are you?' } };
  await bank.disturb({ path: NOOR, method: 'PUT', answer });
  await resend();
  expect(await screen.findByText(/^Unable to update user/)).toBeOnTheScreen();
  expect(await bank.requests(NOOR)).toHaveLength(1);
});
