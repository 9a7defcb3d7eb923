/*
 * Tests slices through a complete store, because some actions affect more than one of them:
 * approval requests, for example, also fill the wires and the scheduled ACH payments. Each test
 * creates its own store, dispatches actions and compares the resulting state.
 */
import { adapter, actions as companies } from './achCompanies/slice';
import { dualApprovalsActions } from './dualApprovals/slice';
import { actions as templates } from './fedwireTemplates/slice';
import { actions as onboarding } from './onboarding/slice';
import { setupStore } from './store';
import { wiresActions } from './wires/slice';

const ada = { id: 'ada', first_name: 'Ada' };

test('payments in approval requests are stored in the slices of wires and ACH payments', () => {
  const { dispatch, getState } = setupStore();
  // The payment has no `created_at`. The test expects it to take over the date of its approval
  // request, 2024-03-01.
  const payment = { id: 'p', institution_account: 'a', amount: 500, dual_approval_state: 'schedule_awaiting_approval' };
  const approval_requests = [
    { uuid: '1', requester: ada, wire: { id: 'w', from_account: 'a', state: 'pending' } },
    {
      uuid: '2',
      requester: { id: 'bob', email: 'bob@b.example' },
      created_at: '2024-03-01',
      scheduled_ach_payment: payment,
    },
    { uuid: '3', responder: ada },
  ];
  dispatch(dualApprovalsActions.receive({ approval_requests }));
  // The status follows from the state of the payment: "pending" for a wire gives "approved",
  // "schedule_awaiting_approval" gives "pending", and a request without a payment is "unknown".
  // Bob has no first name, so his email address serves as his name.
  expect(getState().dualApprovals.byId).toMatchObject({
    1: { wire: 'w', status: 'approved', requester: { id: 'ada', name: 'Ada' }, responder: null },
    2: { scheduledACH: 'p', status: 'pending', requester: { name: 'bob@b.example' } },
    3: { status: 'unknown', responder: { id: 'ada' } },
  });
  // A null list must not remove the payments that were stored before.
  dispatch(dualApprovalsActions.receive({ approval_requests: null }));
  expect(getState().wires.byId).toHaveProperty('w.from_account', 'a');
  expect(getState().scheduledACHPayments.byId).toMatchObject({ p: { amount: 500, created_at: '2024-03-01' } });

  // An empty list only clears the wires of its own account. Wire "w" belongs to account "a", so it
  // survives the list for "b" and disappears with the list for "a".
  dispatch(wiresActions.receive('b', { wires: [] }));
  expect(getState().wires.byId).toHaveProperty('w');
  dispatch(wiresActions.receive('a', { wires: [] }));
  expect(getState().wires.byId).toEqual({});
});

test('an outdated list of approval requests does not overwrite a decision', () => {
  const { dispatch, getState } = setupStore();
  const listed = { uuid: '1', requester: ada, wire: { id: 'w', state: 'awaiting_approval' } };
  dispatch(dualApprovalsActions.receive({ approval_request: { ...listed, responder: { id: 'bob' } } }));
  // With `true` as the second argument, request 1 keeps its stored responder although the list has
  // none, while request 2, which is new, is added.
  dispatch(dualApprovalsActions.receive({ approval_requests: [listed, { ...listed, uuid: '2' }] }, true));
  expect(getState().dualApprovals.byId).toMatchObject({ 1: { responder: { id: 'bob' } }, 2: { responder: null } });
});

test('a new list replaces the ACH companies, and an unchanged list keeps the same state', () => {
  const { dispatch, getState } = setupStore();
  const receive = (...names: string[]) =>
    dispatch(companies.setMany(names.map((name) => ({ id: name, company_name: name }))));
  receive('Elm');
  receive('Oak', 'Birch');
  const before = getState().achCompanies;
  // The names are equal but the objects are new, so `toBe` only passes if the slice keeps its old
  // references.
  receive('Oak', 'Birch');
  expect(getState().achCompanies).toBe(before);
  const names = adapter
    .getSelectors()
    .selectAll(before)
    .map(({ id }) => id);
  // The companies were received as Oak, Birch, so this also checks the alphabetical order. Elm is
  // gone because the second list replaced the first.
  expect(names).toEqual(['Birch', 'Oak']);
});

test('the first of two templates with the same id is stored', () => {
  const { dispatch, getState } = setupStore();
  dispatch(
    templates.upsertAll([
      { id: '1', name: 'first' },
      { id: '1', name: 'second' },
    ]),
  );
  expect(getState().fedwireTemplates.byId).toEqual({ 1: { id: '1', name: 'first' } });
});

test('onboarding prompts are filtered by platform, and completed ones get a check mark', () => {
  const { dispatch, getState } = setupStore();
  const prompts = [
    { uuid: '1', icon_name: 'bell', status: 'completed', platforms: ['app', 'web'] },
    { uuid: '2', icon_name: 'link', status: 'in_progress', platforms: ['app'] },
    { uuid: '3', platforms: ['web'] },
  ];
  // For the platform "app", prompt 3 is dropped because it is only for "web". Prompt 1 is
  // completed, so "check" replaces its "bell", and prompt 2 keeps its icon.
  dispatch(onboarding.upsert({ title: 'Welcome', description: '', prompts, platform: 'app' }));
  expect(getState().onboarding.prompts.map(({ icon_name }) => icon_name)).toEqual(['check', 'link']);
});
