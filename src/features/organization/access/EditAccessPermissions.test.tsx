import { act, screen, userEvent } from '@testing-library/react-native';
import { openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import type { PermissionGrant } from '@/library';
import { actions as orgRoleActions } from '@/store/slices/orgRoles';
import { actions as orgUserActions } from '@/store/slices/orgUsers';
import { FloatingActionHost } from '../parts/FloatingAction';
import type { AccessChoices } from './buildRole';
import { EditAccessPermissions } from './EditAccessPermissions';
import { useSaveAccess } from './useSaveAccess';

const bank = setupPracticeBank();
const NOOR = 'organizations/5f0c8e52-7d0e-4a52-9f63-0d8a2f6f4b11/user/colleague-noor';

const grant = (model_str: string, uuid = '*', operation: PermissionGrant['operation'] = 'write') => ({
  model_str,
  operation,
  uuid,
});
const OPERATING = grant('merlow.Account', 'birch-operating');
const LAKESIDE = grant('merlow.ExternalAccount', 'birch-lakeside');
const WIRES = grant('merlow.WireTransaction');
const ROLE = {
  permissions: [OPERATING, grant('integrations.rdc'), LAKESIDE, grant('merlow.AchTransfer'), WIRES],
  limits: { ach_push: { 1: 250, 7: 900 }, wire: { 1: 70.5 }, unverified_ach_push: { 1: 10 } },
};

function Access({ route }: { route: { params: { id: string; accessLevel: AccessChoices['accessLevel'] } } }) {
  return (
    <FloatingActionHost title="Edit access level">
      <EditAccessPermissions
        payload={{ ...route.params, phone: '8025550199' }}
        saving={useSaveAccess(route.params.id)}
      />
    </FloatingActionHost>
  );
}

const ROLES = orgRoleActions.receive({
  roles: [{ uuid: 'c', name: 'Collaborator', permissions: [grant('merlow.AchTransfer'), grant('integrations.rdc')] }],
});

async function openAccess(
  accessLevel: AccessChoices['accessLevel'],
  role: object = ROLE,
  known = [ROLES],
  status: 'Active' | 'Pending' = 'Pending',
) {
  const { store } = await openScreen(
    'AccessManagerEditUser',
    Access,
    { id: 'colleague-noor', accessLevel },
    {
      member: 'carl',
      // Without "wires", nobody sees that she may send them.
      institution: { features: { ach: true, rdc: true, limits: { ach_push: { 1: 5000 }, wire: { 1: 25000 } } } },
      given: [
        ...known,
        orgUserActions.receive({
          organization_user: { uuid: 'colleague-noor', status, role: { uuid: 'hers', ...role } },
        }),
      ],
    },
  );
  await screen.findByText(/^Business Operating/);
  return store;
}

const tick = (name: string | RegExp) => userEvent.press(screen.getByRole('checkbox', { name }));

async function resend() {
  await userEvent.press(screen.getByRole('button', { name: 'Resend invite' }));
  await screen.findByText('Invite sent.');
  return (await bank.requests(NOOR)).at(-1)?.body;
}

test('whoever saves without a change takes nothing away and gives nothing', async () => {
  await openAccess('Collaborator');
  expect(await resend()).toEqual({ phone: '8025550199', role: ROLE });
});

test('a new number leaves the rights of whoever has joined alone', async () => {
  await openAccess('Collaborator', { ...ROLE, name: 'Collaborator' }, [ROLES], 'Active');
  await userEvent.press(screen.getByRole('button', { name: 'Save' }));
  await screen.findByText('Changes saved.');
  expect((await bank.requests(NOOR)).at(-1)?.body).toEqual({ phone: '8025550199' });
});

test('external transfers that were taken back begin anew', async () => {
  await openAccess('Collaborator');
  await userEvent.type(screen.getByLabelText('Daily limit'), '0');
  expect(screen.getByDisplayValue('$2,500.00')).toBeOnTheScreen();
  await tick('Make external transfers');
  await tick('Make external transfers');
  expect(screen.getByRole('checkbox', { name: /^Lakeside/ })).not.toBeChecked();
  const permissions = [OPERATING, grant('integrations.rdc'), grant('merlow.AchTransfer'), WIRES];
  expect(await resend()).toMatchObject({ role: { permissions, limits: ROLE.limits } });
});

test('a viewer only sees the accounts that are ticked', async () => {
  await openAccess('Viewer');
  await tick(/^Business Payroll/);
  const permissions = ['birch-operating', 'birch-payroll'].map((id) => grant('merlow.Account', id, 'read'));
  expect(await resend()).toMatchObject({ role: { permissions, limits: ROLE.limits } });
});

const ACCOUNTS = ['birch-operating', 'birch-payroll', 'birch-credit'];
const ALL_ACCOUNTS = grant('merlow.Account', '*', '*');

test.each<[string, AccessChoices['accessLevel'], role: object, permissions: object[]]>([
  [
    'a collaborator keeps all accounts',
    'Collaborator',
    { permissions: [grant('merlow.Account')] },
    [...ACCOUNTS.map((id) => grant('merlow.Account', id)), ALL_ACCOUNTS],
  ],
  [
    'a viewer keeps all accounts',
    'Viewer',
    { permissions: [grant('merlow.Account', '*', 'read')] },
    ACCOUNTS.map((id) => grant('merlow.Account', id, 'read')),
  ],
  [
    'whoever works on one account and sees the others gets no more to work on',
    'Collaborator',
    { permissions: [OPERATING, grant('merlow.Account', '*', 'read')] },
    [OPERATING],
  ],
  [
    'whoever uses an account at another bank keeps it, though they send no money there',
    'Collaborator',
    { permissions: [OPERATING, LAKESIDE] },
    [OPERATING, LAKESIDE],
  ],
  [
    'whoever only sees wires cannot send them afterwards',
    'Collaborator',
    { permissions: [OPERATING, { ...WIRES, operation: 'read' }] },
    [OPERATING],
  ],
])('%s', async (_name, accessLevel, role, permissions) => {
  await openAccess(accessLevel, role);
  expect(await resend()).toMatchObject({ role: { permissions } });
});

test('a collaborator can be saved once it is known what there is to allow', async () => {
  const store = await openAccess('Collaborator', ROLE, []);
  expect(screen.getByRole('button', { name: 'Resend invite' })).toBeDisabled();
  await act(async () => store.dispatch(ROLES));
  expect(await resend()).toMatchObject({ role: ROLE });
});
