/*
 * Checks the rules for roles and for the users of an organization. The first tests build roles and
 * users in memory and compare access levels, generated permissions, account selection, editing
 * rights and the count of payment approvers. The last two sign in through a test store and use its
 * request function, so that they cover the calls for inviting, changing and deactivating a user.
 * There, each step depends on the one before it.
 */
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, signIn } from 'testing/renderApp';
import { selectAuthdFetchApi } from '@/store/slices/session';
import type { PermissionGrant } from '../entities/user/user';
import { Organization } from './Organization';
import { OrganizationUser } from './OrganizationUser';
import { Role } from './Role';

setupPracticeBank();

const BIRCH = '5f0c8e52-7d0e-4a52-9f63-0d8a2f6f4b11';
const ACCOUNT = 'merlow.Account';
const ACH_TRANSFER = 'merlow.AchTransfer';
const EXTERNAL_ACCOUNT = 'merlow.ExternalAccount';

/**
 * By default the grant allows writing to every object of a model, since '*' as `uuid` isn't
 * limited to one of them.
 */
const grant = (model_str: string, operation: PermissionGrant['operation'] = 'write', uuid = '*') => ({
  model_str,
  operation,
  uuid,
});

// The two levels differ only for the account owner, who is recognized by the role's name, without
// any permissions. A missing record must still give the lowest level.
test.each([
  ['"Admin" for an account owner', { name: 'Account Holder' }, 'Admin', 'Account owner'],
  [
    '"Collaborator" for a role that can write accounts',
    { permissions: [grant(ACCOUNT)] },
    'Collaborator',
    'Collaborator',
  ],
  ['"Viewer" for a role that can only read accounts', { permissions: [grant(ACCOUNT, 'read')] }, 'Viewer', 'Viewer'],
  ['"Viewer" without a role', undefined, 'Viewer', 'Viewer'],
])('the access level is %s', (_name, record, level, shown) => {
  const role = Role.deserialize(record);
  expect([role.getAccessLevel(), role.getAccessLevelUnlessIsOwner()]).toEqual([level, shown]);
});

/**
 * The existing roles of an organization, from which `generateFromAccessLevel` starts. The
 * collaborator's ACH grant reappears in the expected permissions below.
 */
const ROLES = [
  new Role({ uuid: 'a', name: 'Admin', permissions: [grant('*', '*')] }),
  new Role({ uuid: 'c', name: 'Collaborator', permissions: [grant(ACCOUNT), grant(ACH_TRANSFER)] }),
  new Role({ uuid: 'v', name: 'Viewer', permissions: [grant(ACCOUNT, 'read')] }),
];
/**
 * The unselected account must not appear in any generated permission.
 */
const ACCOUNTS = [
  { id: 'checking', selected: true },
  { id: 'savings', selected: false },
];
const EXTERNAL = [{ id: 'elsewhere', selected: true }];

// A general account grant is narrowed to the selected accounts: '*' becomes 'checking'. Turning
// off ACH transfers removes that grant and also the one for 'elsewhere'. For a viewer, a switch
// that is on adds a grant, but only with 'read'.
test.each<[string, level: string, switches: Record<string, boolean>, expected: PermissionGrant[]]>([
  [
    'a collaborator write access to the selected accounts',
    'Collaborator',
    {},
    [grant(ACH_TRANSFER), grant(ACCOUNT, 'write', 'checking'), grant(EXTERNAL_ACCOUNT, 'write', 'elsewhere')],
  ],
  [
    'a collaborator without ACH transfers no access to external accounts',
    'Collaborator',
    { [ACH_TRANSFER]: false },
    [grant(ACCOUNT, 'write', 'checking')],
  ],
  [
    'a viewer only read access',
    'Viewer',
    { 'integrations.rdc': true },
    [grant('integrations.rdc', 'read'), grant(ACCOUNT, 'read', 'checking')],
  ],
])('generateFromAccessLevel gives %s', (_name, level, switches, expected) => {
  const role = Role.generateFromAccessLevel(level, ACCOUNTS, EXTERNAL, switches, ROLES);
  // The comparison depends on the order: general grants first, then accounts, then external
  // accounts.
  expect(role?.serialize()).toEqual({ permissions: expected, limits: {} });
});

test('generateFromAccessLevel returns the existing role for an admin, and sets the ACH limits of a viewer to 0', () => {
  // `toBe` requires the very same object, so an admin's role is neither copied nor rebuilt.
  expect(Role.generateFromAccessLevel('Admin', [], [], {}, ROLES)).toBe(ROLES[0]);
  const limits = { ach_limits: 100, ach_payment_limits: 200, wire_limits: 300 };
  // Only the wire limit of 300 survives. Both ACH limits become 0, although 100 and 200 were
  // given.
  expect(Role.generateFromAccessLevel('Viewer', ACCOUNTS, [], {}, ROLES, limits)?.limits).toEqual({
    ach_push: { 1: 0 },
    wire: { 1: 300 },
    unverified_ach_push: { 1: 0 },
  });
});

test('markSelectedAccounts sets `selected` only for the accounts to which the role has access', () => {
  // One grant names a single account and the other covers all external accounts, so both ways of
  // matching are tested.
  const role = new Role({ permissions: [grant(ACCOUNT, 'read', '7'), grant(EXTERNAL_ACCOUNT)] });
  const accounts = role.markSelectedAccounts([
    { id: '7', source: 'institution' },
    { id: '8', source: 'institution' },
    { id: '9', source: 'elsewhere' },
  ]);
  // `selected` holds the matching grant itself, not true. Account '8' has no grant, and '9'
  // matches the external one through its `source`.
  expect(accounts.map(({ selected }) => selected)).toEqual([
    grant(ACCOUNT, 'read', '7'),
    undefined,
    grant(EXTERNAL_ACCOUNT),
  ]);
});

// The columns after the title are the edited user's role, the editor's role, the editor's id and
// the expected reason. An empty reason means that editing is allowed.
test.each([
  ['an error without an editor', 'Viewer', undefined, 'me', 'Editor must be specified'],
  ['an error for a collaborator', 'Viewer', 'Collaborator', 'me', 'Your role does not have edit permission'],
  [
    'an error for an admin who edits the account owner',
    'Account Holder',
    'Admin',
    'me',
    "Account owners can't be edited",
  ],
  [
    'an error for an admin who edits their own account',
    'Admin',
    'Admin',
    'edited',
    "Users can't edit their own account",
  ],
  ['no error for an admin who edits a viewer', 'Viewer', 'Admin', 'me', ''],
])('reasonIfNotEditable returns %s', (_name, role, editorRole, editorId, expected) => {
  // The edited user's id is 'edited', so an editor with this id is editing their own account.
  expect(OrganizationUser.deserialize({ uuid: 'edited', role }).reasonIfNotEditable(editorRole, editorId)).toBe(
    expected,
  );
});

test('getOrganizationHasMultipleApprovalUsers only counts active users who can approve payments', () => {
  // Has no status, and the second expectation below shows that such a user counts as active.
  const approver = { role: { permissions: [grant('*', '*')] } };
  const reader = { role: { permissions: [grant('merlow.DualApprovalRequest', 'read')] } };
  const deactivated = { ...approver, status: 'Inactive' } as const;
  // Only one of these three counts, because reading approval requests isn't enough and the last
  // user is inactive. At least two are needed.
  expect(Organization.getOrganizationHasMultipleApprovalUsers([approver, reader, deactivated])).toBe(false);
  expect(Organization.getOrganizationHasMultipleApprovalUsers([approver, reader, approver])).toBe(true);
  expect(Organization.getOrganizationHasMultipleApprovalUsers(null)).toBe(false);
});

test('an admin can invite, activate and deactivate a user', async () => {
  const store = createTestStore();
  await signIn(store, 'carl');
  const request = selectAuthdFetchApi(store.getState());
  const readPeople = async () => (await OrganizationUser.forOrganization(BIRCH, request)) as OrganizationUser[];
  // Fetches the list again on each call, so the checks below see what the server stored, not the
  // local objects.
  const findIda = async () => (await readPeople()).find(({ user }) => user.first_name === 'Ida');

  const [owner] = await readPeople();
  expect(owner?.activityLine()).toMatch(/^Active \| Last login: \d+\/\d+\/\d{4}$/);
  const { roles } = (await (await request(`organizations/${BIRCH}/roles`)).json()) as { roles: object[] };
  // `Role.deserialize` is passed without its class, so it has to work without `this`.
  const viewer = roles.map(Role.deserialize).find(({ name }) => name === 'Viewer');

  const invitation = { first_name: 'Ida', last_name: 'Holm', email: 'ida@birchandsons.example', phone: '+18025550160' };
  const invited = OrganizationUser.deserialize({ ...invitation, organization_uuid: BIRCH, role: viewer?.serialize() });
  await invited.sendInvite(request);
  const ida = await findIda();
  // The flat name and phone number of the invitation come back inside `user`, with the phone as a
  // record.
  expect(ida).toMatchObject({
    status: 'Pending',
    role: { name: 'Viewer' },
    user: { phone: { number: '+18025550160' } },
  });

  // `invited` was created locally without a `uuid`, so the one from the fetched list is added
  // before the update.
  const changed = new OrganizationUser({ ...invited, uuid: ida?.uuid, status: 'Active' });
  await changed.updateAttrs(request);
  expect((await findIda())?.status).toBe('Active');
  expect(await changed.deactivate(request)).toBeUndefined();
  expect(OrganizationUser.statusForDisplay((await findIda())?.status)).toBe('Deactivated');
});

test("a viewer can't deactivate another user", async () => {
  const store = createTestStore();
  await signIn(store, 'vera');
  // The two ids are enough for the request, so the user needn't be fetched first.
  const noor = OrganizationUser.deserialize({ uuid: 'colleague-noor', organization_uuid: BIRCH });
  // The rejection must keep the response, so that callers can read its status.
  await expect(noor.deactivate(selectAuthdFetchApi(store.getState()))).rejects.toMatchObject({
    response: { status: 403 },
  });
});
