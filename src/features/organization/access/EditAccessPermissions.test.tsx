import { screen, userEvent, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren, ReactNode } from 'react';
import { openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { SudoContext } from '@/hooks/session/SudoContext';
import type { OrganizationUserStatus, PermissionGrant } from '@/library';
import { actions as orgRoleActions } from '@/store/slices/orgRoles';
import { actions as orgUserActions } from '@/store/slices/orgUsers';
import { FloatingActionHost } from '../parts/FloatingAction';
import type { RightsChanges } from './changeRights';
import { EditAccessPermissions } from './EditAccessPermissions';
import { useSaveAccess } from './useSaveAccess';

const bank = setupPracticeBank();
const USERS = 'organizations/5f0c8e52-7d0e-4a52-9f63-0d8a2f6f4b11/users';
const NOOR = 'organizations/5f0c8e52-7d0e-4a52-9f63-0d8a2f6f4b11/user/colleague-noor';

type Level = RightsChanges['accessLevel'];

/** "read Account birch-payroll", or "write integrations.rdc" for everything of a kind. */
function readGrant(text: string): PermissionGrant {
  const [operation, model = '', uuid = '*'] = text.split(' ');
  const model_str = model.startsWith('integrations') ? model : `merlow.${model}`;
  return { model_str, operation: operation as PermissionGrant['operation'], uuid };
}
const writeGrant = ({ operation, model_str, uuid }: PermissionGrant) =>
  `${operation} ${model_str.replace('merlow.', '')} ${uuid}`.replace(/ \*$/, '');

const LIMITS = {
  ach_push: { 1: 250, 7: 900 },
  wire: { 1: 0, 30: 5000 },
  unverified_ach_push: { 1: 10 },
  checks: { 1: 5 },
};

function Access({ route }: { route: { params: { id: string; accessLevel: Level; phone?: string } } }) {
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
  limits: { ach_push: { 1: 5000 }, wire: { 1: 25000 }, unverified_ach_push: { 1: 1000 } },
};

const describeNoor = (permissions: string[], status: OrganizationUserStatus = 'Pending') => ({
  uuid: 'colleague-noor',
  status,
  role: { uuid: 'hers', permissions: permissions.map(readGrant), limits: LIMITS },
});

async function openAccess(
  accessLevel: Level,
  noor = describeNoor([OPERATING]),
  known = [TEMPLATE],
  phone?: string,
  wrapper?: (props: PropsWithChildren) => ReactNode,
) {
  await openScreen(
    'AccessManagerEditUser',
    Access,
    { id: 'colleague-noor', accessLevel, phone },
    {
      member: 'carl',
      institution: { features: FEATURES },
      given: [...known, orgUserActions.receive({ organization_user: noor })],
      wrapper,
    },
  );
  await screen.findByText(/^Business Operating/);
}

const tellUsers = (noor: object) =>
  bank.disturb({ path: USERS, answer: { status: 200, body: { organization_users: [noor] } } });
const tick = (name: string | RegExp) => userEvent.press(screen.getByRole('checkbox', { name }));
const resend = () => userEvent.press(screen.getByRole('button', { name: 'Resend invite' }));

async function readSentRole() {
  await waitFor(async () => expect(await bank.requests(NOOR)).toHaveLength(1));
  const [request] = await bank.requests(NOOR);
  const { role } = (request?.body ?? {}) as { role: { permissions: PermissionGrant[] } };
  return { ...role, permissions: role.permissions.map(writeGrant) };
}

const OPERATING = 'write Account birch-operating';
const PAYROLL = 'read Account birch-payroll';
const CREDIT = 'read Account birch-credit';
const LAKESIDE = 'write ExternalAccount birch-lakeside';
const LOOKS_ON = ['read WireTransaction', 'read ACHPayment', 'read AchTransfer', 'read integrations.rdc'];
/** Nothing in the form stands for these. */
const UNSHOWN = [
  'write Account closed',
  'write ExternalAccount not-the-admins',
  'write integrations.unheard',
  '* Report x',
];
const MIXED = [OPERATING, PAYROLL, ...LOOKS_ON, ...UNSHOWN];
const without = (...lost: string[]) => MIXED.filter((each) => !lost.includes(each));

const NO_MORE = { limits: LIMITS };

test.each<
  [name: string, held: string[], Level, taps: (string | RegExp)[], sent: string[], { id?: string; limits?: object }?]
>([
  ['no change is no change', MIXED, 'Collaborator', [], MIXED, { id: 'hers' }],
  ['nor is one that was undone', MIXED, 'Collaborator', ['Send wires', 'Send wires'], MIXED, { id: 'hers' }],
  ['another account to work on', MIXED, 'Collaborator', [/Credit/], ['write Account birch-credit', ...MIXED]],
  ['an account less', MIXED, 'Collaborator', [/^Business Payroll/], without(PAYROLL)],
  [
    'an account to work on that could only be seen',
    MIXED,
    'Collaborator',
    [/^Business Payroll.*\(view only\)/, /^Business Payroll/],
    ['write Account birch-payroll', ...without(PAYROLL)],
  ],
  [
    'wires, as much as the organisation may send',
    MIXED,
    'Collaborator',
    ['Send wires'],
    ['write WireTransaction', ...without('read WireTransaction')],
    { limits: { ...LIMITS, wire: { 1: 25000, 30: 5000 } } },
  ],
  [
    'another account for somebody whose wires are stopped by a limit of 0',
    [OPERATING, 'write WireTransaction'],
    'Collaborator',
    [/Credit/],
    ['write Account birch-credit', OPERATING, 'write WireTransaction'],
  ],
  [
    'all accounts for a moment leave what could only be seen',
    [...MIXED, CREDIT],
    'Collaborator',
    [/^All accounts/, /^All accounts/],
    [...MIXED, CREDIT],
    { id: 'hers' },
  ],
  [
    'one account less than all of them, whose statements go with it',
    ['write Account', 'read integrations.documents', 'write integrations.rdc'],
    'Collaborator',
    [/^Business Payroll/],
    [OPERATING, 'write Account birch-credit', 'write integrations.rdc'],
  ],
  [
    'one account less for somebody who sees everything',
    ['read Account', 'read WireTransaction'],
    'Viewer',
    [/^Business Payroll/],
    ['read Account birch-operating', CREDIT, 'read WireTransaction'],
  ],
  [
    'one account less for somebody who only looks at the others',
    ['read Account', OPERATING, 'write integrations.rdc'],
    'Collaborator',
    [/^Business Payroll/],
    ['read Account birch-operating', CREDIT, 'write integrations.rdc'],
  ],
  [
    'another account for somebody who adds external ones without sending money there',
    [OPERATING, 'write ExternalAccount'],
    'Collaborator',
    [/Credit/],
    ['write Account birch-credit', OPERATING, 'write ExternalAccount'],
  ],
  [
    'adding external accounts',
    [OPERATING, LAKESIDE],
    'Collaborator',
    ['Add external accounts'],
    ['write ExternalAccount', OPERATING, LAKESIDE],
  ],
  [
    'external transfers that were taken back begin anew',
    [OPERATING, LAKESIDE, 'write AchTransfer'],
    'Collaborator',
    ['Make external transfers', 'Make external transfers'],
    [OPERATING, 'write AchTransfer'],
  ],
  [
    'a viewer sees their accounts, and no more',
    [...MIXED, 'write integrations.rdc'],
    'Viewer',
    [/Credit/],
    [CREDIT, 'read Account birch-operating', PAYROLL, 'read Account closed'],
  ],
  [
    'a collaborator works on the accounts that are ticked, and on no other',
    [PAYROLL, 'read Account closed', 'read integrations.documents'],
    'Collaborator',
    [],
    ['write Account birch-payroll', 'read Account closed', 'read integrations.documents'],
  ],
])('%s', async (_name, held, accessLevel, taps, sent, { id, limits = LIMITS } = NO_MORE) => {
  const noor = describeNoor(held);
  await openAccess(accessLevel, noor);
  for (const name of taps) {
    await tick(name);
  }
  await tellUsers(noor);
  await resend();
  expect(await readSentRole()).toEqual({ ...(id && { id }), permissions: sent, limits });
});

test('a new number leaves the rights of whoever has joined alone', async () => {
  await openAccess('Collaborator', describeNoor(MIXED, 'Active'), [TEMPLATE], '8025550199');
  await userEvent.press(screen.getByRole('button', { name: 'Save' }));
  await screen.findByText('Changes saved.');
  expect((await bank.requests(NOOR)).at(-1)?.body).toEqual({ phone: '8025550199' });
});

test('a limit can be changed up to that of the organisation', async () => {
  const noor = describeNoor([OPERATING, 'write ACHPayment']);
  await openAccess('Collaborator', noor);
  const type = (text: string) => userEvent.type(screen.getByLabelText('Daily limit, Send ACH Payments'), text);
  await type('00');
  expect(screen.getByDisplayValue('$1,000.00')).toBeOnTheScreen();
  await type('5');
  expect(screen.getByText('Cannot exceed 1000')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Resend invite' })).toBeDisabled();
  await userEvent.clear(screen.getByLabelText('Daily limit, Send ACH Payments'));
  expect(screen.getByRole('button', { name: 'Resend invite' })).toBeDisabled();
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
  expect(await readSentRole()).toMatchObject({ permissions: ['write Account birch-credit', OPERATING] });
});

test('a right that is taken while an administrator confirms who they are is not given back', async () => {
  const noor = describeNoor([OPERATING, 'write WireTransaction']);
  const establishSudo = () => tellUsers(describeNoor([OPERATING]));
  await openAccess('Collaborator', noor, undefined, undefined, ({ children }) => (
    <SudoContext value={{ prompting: false, handleCallback: (action) => action, establishSudo }}>
      {children}
    </SudoContext>
  ));
  await tick(/Credit/);
  await tellUsers(noor);
  const answer = { status: 401, body: { id: 'sudo_authentication_failed', message: 'Who are you?' } };
  await bank.disturb({ path: NOOR, method: 'PUT', answer });
  await resend();
  expect(await screen.findByText(/^Unable to update user/)).toBeOnTheScreen();
  expect(await bank.requests(NOOR)).toHaveLength(1);
});
