/*
 * Tests how the requests for an organisation's users behave against a practice bank, with a
 * separate store for each signed-in person. `openBank` signs somebody in, renders the request
 * hooks and returns them with direct access to the bank and the store. One person's hooks make a
 * change, and its effect is checked in their store or in the bank's answers to somebody else. The
 * later tests disturb a path of the bank before the request is sent, to cover answers that are
 * lost, late or failed.
 */
import { randomUUID } from 'node:crypto';
import { waitFor } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, signIn } from 'testing/renderApp';
import type { PermissionGrant } from '@/library';
import { selectAuthdFetchApi } from '@/store/slices/session';
import { useDeactivateUserRequest, useEditOrgUser, useFetchOrgUsers, useInviteOrgUser } from './organizationRequests';

const bank = setupPracticeBank();

const BIRCH = '5f0c8e52-7d0e-4a52-9f63-0d8a2f6f4b11';
const IDA = { first_name: 'Ida', last_name: 'Holm', email: 'ida@birchandsons.example', phone: '8025550160' };

/**
 * Without a `uuid`, the grant gets `*` instead of the id of a single account.
 */
const write = (model_str: string, uuid = '*'): PermissionGrant => ({ model_str, operation: 'write', uuid });
/**
 * The transfer in the first test needs these grants: after they are replaced by a single read
 * grant, the bank refuses the same transfer.
 */
const MOVES_MONEY = [
  write('merlow.Account', 'birch-operating'),
  write('merlow.Account', 'birch-payroll'),
  write('merlow.IntraInstitutionTransfer'),
];
const LIMITS = { ach_push: { 1: 250 }, wire: { 1: 0 }, unverified_ach_push: { 1: 0 } };

/**
 * Each call creates its own store, so two people in one test share nothing but the bank. What one
 * of them changes is missing from the other's store until it is fetched.
 */
async function openBank(username: string) {
  const store = createTestStore();
  await signIn(store, username);
  const { result } = await renderAppHook(
    () => ({
      deactivate: useDeactivateUserRequest(),
      edit: useEditOrgUser(),
      fetchUsers: useFetchOrgUsers(),
      invite: useInviteOrgUser(),
    }),
    store,
  );
  // Sends a request as the signed-in person without using the hooks, so the bank's own checks are
  // tested and not those of the app. Each payload gets a new idempotency key. The same transfer
  // can therefore be sent twice, and the second attempt is judged on its own.
  const ask = async (path: string, payload?: object): Promise<unknown> => {
    const options = payload ? { method: 'POST', payload, idempotencyKey: randomUUID() } : {};
    // A refused request rejects with an error that carries the response. Taking the response from
    // it lets a test compare `permission_denied` like any other body.
    const reply = await selectAuthdFetchApi(store.getState())(path, options).catch((error) => error.response);
    return reply.json();
  };
  // Reads the store on every call, so it can be used again after each request. The email
  // identifies her because her id is only known once the invitation is stored.
  const findIda = () => Object.values(store.getState().orgUsers.byId).find(({ email }) => email === IDA.email);
  return { ...result.current, store, ask, findIda };
}

test("an invited user has only the permissions of their role, and can't sign in after being deactivated", async () => {
  const carl = await openBank('carl');
  await carl.invite.sendAsync(BIRCH, { ...IDA, role: { permissions: MOVES_MONEY, limits: LIMITS } });
  expect(carl.findIda()).toMatchObject({ firstName: 'Ida', status: 'Pending' });
  const id = carl.findIda()?.id ?? '';

  const ida = await openBank(IDA.email);
  // Both accounts belong to the organisation, and the invited role may write to both.
  const transfer = { amount: 100, from_account_id: 'birch-operating', to_account_id: 'birch-payroll', agreement: true };
  expect(await ida.ask('accounts/')).toMatchObject({ accounts: [{ id: 'birch-operating' }, { id: 'birch-payroll' }] });
  expect(await ida.ask('transfers/', transfer)).toMatchObject({ transfer: { state: 'processed' } });
  expect(await ida.ask('limits/')).toMatchObject({ limits: { ach_push: { amount_available: 250 } } });
  expect(await ida.ask('signed_urls/documents/list/')).toMatchObject({ id: 'permission_denied' });
  expect(await ida.ask(`organizations/${BIRCH}/users`, IDA)).toMatchObject({ id: 'permission_denied' });
  // Ida's sign-in has changed her status at the bank only. Carl's store still says `Pending` until
  // he fetches the list.
  await carl.fetchUsers.sendAsync(BIRCH);
  expect(carl.findIda()?.status).toBe('Active');

  // The sent permissions replace the old ones and aren't added to them: `birch-operating`
  // disappears from Ida's accounts, and only `birch-payroll` remains.
  const read: PermissionGrant = { model_str: 'merlow.Account', operation: 'read', uuid: 'birch-payroll' };
  await carl.edit.sendAsync(BIRCH, id, { phone: '8025550161', role: { permissions: [read], limits: LIMITS } });
  expect(carl.findIda()).toMatchObject({ firstName: 'Ida', phone: '8025550161' });
  // Ida hasn't signed in again, so the new role also applies to a session that is already open.
  expect(await ida.ask('accounts/')).toMatchObject({ accounts: [{ id: 'birch-payroll' }] });
  expect(await ida.ask('transfers/', transfer)).toMatchObject({ id: 'permission_denied' });

  await carl.deactivate.sendAsync(BIRCH, id);
  expect(carl.findIda()?.status).toBe('Inactive');
  await expect(signIn(createTestStore(), IDA.email)).rejects.toMatchObject({ response: { status: 403 } });
  // The role is still in Carl's store after the deactivation, and he sends it back together with
  // the new status.
  const role = carl.store.getState().orgRoles.byId[carl.findIda()?.role ?? ''];
  await carl.edit.sendAsync(BIRCH, id, { role, status: 'Active' });
  expect(carl.findIda()?.status).toBe('Active');
  // Needs no `expect`, because a rejected sign-in fails the test.
  await signIn(createTestStore(), IDA.email);
});

// Each case breaks one part of an otherwise valid role: the first names an account outside the
// organisation, the second adds the limit type `checks` to `LIMITS`. The different status codes
// show which check has refused it.
test.each([
  ['an account of another member', 422, { permissions: [write('merlow.Account', 'ada-checking')], limits: LIMITS }],
  ['a limit of an unknown type', 400, { permissions: MOVES_MONEY, limits: { ...LIMITS, checks: { 1: 5 } } }],
])('the bank rejects a role with %s', async (_name, status, role) => {
  const { edit } = await openBank('carl');
  await expect(edit.sendAsync(BIRCH, 'colleague-noor', { role })).rejects.toMatchObject({ response: { status } });
});

test('an invitation, an edit and a deactivation are stored even if their responses are lost', async () => {
  const { invite, edit, deactivate, findIda } = await openBank('carl');
  // Has to be awaited before the request that it should affect. The method is part of the match,
  // because an edit and a deactivation use the same path.
  const loseAnswer = (method: string, path: string) =>
    bank.disturb({ path: `organizations/${BIRCH}/${path}`, method, connection: 'cut' });

  await loseAnswer('POST', 'users');
  // `send` returns before the outcome is known, so the test waits for the store. The POST's own
  // answer is cut, so the record can only come from the list that is fetched afterwards.
  invite.send(BIRCH, { ...IDA, role: { permissions: MOVES_MONEY, limits: LIMITS } });
  await waitFor(() => expect(findIda()).toMatchObject({ status: 'Pending' }));
  const id = findIda()?.id ?? '';

  // The path needs Ida's id, so the steps can't be reordered: the invitation must be in the store
  // first.
  await loseAnswer('PUT', `user/${id}`);
  edit.send(BIRCH, id, { phone: '8025550161' });
  await waitFor(() => expect(findIda()).toMatchObject({ phone: '8025550161' }));

  await loseAnswer('DELETE', `user/${id}`);
  deactivate.send(BIRCH, id);
  await waitFor(() => expect(findIda()).toMatchObject({ status: 'Inactive' }));
});

test('an invitation is rejected if a colleague has invited the same person with a different role', async () => {
  // Both stores are set up before the invitation, so Ida is new to Bruno's store. Only the
  // comparison of roles can tell Carl's invitation from his own.
  const [bruno, carl] = [await openBank('bruno'), await openBank('carl')];
  await carl.invite.sendAsync(BIRCH, { ...IDA, role: { permissions: MOVES_MONEY, limits: LIMITS } });
  // One permission instead of the three that Carl sends.
  const role = { permissions: [write('merlow.Account', 'birch-payroll')], limits: LIMITS };
  await expect(bruno.invite.sendAsync(BIRCH, { ...IDA, role })).rejects.toMatchObject({ response: { status: 422 } });
});

test("a list of users that was requested before a deactivation doesn't reactivate the user", async () => {
  const { fetchUsers, deactivate, store } = await openBank('carl');
  const path = `organizations/${BIRCH}/users`;
  const vera = { uuid: 'colleague-vera', status: 'Active' };
  // The held answer still lists Vera as `Active`, as it would if the bank had read the list before
  // the deactivation.
  await bank.disturb({ path, isHeld: true, answer: { status: 200, body: { organization_users: [vera] } } });
  // Not awaited here: the answer is held until `goOn`, so waiting for it at this point would block
  // the test.
  const fetching = fetchUsers.sendAsync(BIRCH);
  await deactivate.sendAsync(BIRCH, vera.uuid);
  await bank.goOn();
  // The late list must have been processed before the store is checked, otherwise the test would
  // pass without testing anything.
  await fetching;
  expect(store.getState().orgUsers.byId[vera.uuid]?.status).toBe('Inactive');
});

// In both cases the edit is answered with 502, and the list then returns the same values that were
// sent. Only the status differs: `Active` proves the change, while `Pending` would look the same
// without a second invitation.
test.each([
  ["a second invitation counts as failed, because the user's record doesn't show it", 'Pending', false],
  ["a reactivation is successful if the user's record shows it", 'Active', true],
] as const)('after a gateway error, %s', async (_name, status, isKnown) => {
  const { edit } = await openBank('carl');
  const role = { uuid: 'hers', permissions: [write('merlow.Account', 'closed')] };
  // `uuid` is the id of the membership and `user_uuid` that of the person. The edit below
  // addresses `place` but sends `ida` as its `uuid`, which must be compared with `user_uuid`. The
  // missing phone is `null` here and `undefined` in the edit, and must still count as equal.
  const person = { ...IDA, phone: null, uuid: 'place', user_uuid: 'ida', status, role };
  await bank.disturb({ path: `organizations/${BIRCH}/user/place`, answer: { status: 502 } });
  await bank.disturb({
    path: `organizations/${BIRCH}/users`,
    answer: { status: 200, body: { organization_users: [person] } },
  });
  const edited = edit.sendAsync(BIRCH, 'place', {
    ...IDA,
    phone: undefined,
    uuid: 'ida',
    status,
    role: { id: 'hers', permissions: [] },
  });
  // Turns the outcome into a boolean: a reply gives true, a rejection gives false.
  expect(await edited.then(Boolean, () => false)).toBe(isKnown);
});
