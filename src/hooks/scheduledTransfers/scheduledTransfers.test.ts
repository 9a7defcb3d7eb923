/*
 * Checks how transfers are turned into requests, and how editing and deleting them behaves when
 * the bank's answers are late, lost or outdated. The first half calls `API.edit` and `API.submit`
 * directly under a fixed clock and compares the recurrence rules they build. The second half
 * renders the request hooks against a practice bank with real timers. There, a test schedules a
 * transfer, arranges how the bank will answer, sends a change, and compares toasts, store and the
 * bank's own plans. The arrangement has to come before the change it is meant to affect.
 */
import { act, waitFor } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, signIn } from 'testing/renderApp';
import { usePrefetch } from '@/library';
import { selectScheduledTransfersAndPayments } from '@/store/selectors/scheduledItems';
import { actions as billPay } from '@/store/slices/billPay';
import { actions, type ScheduledTransfer } from '@/store/slices/scheduledTransfers';
import { selectAuthdFetchApi } from '@/store/slices/session';
import { selectToasts } from '@/store/slices/toasts';
import { sendSigned } from '@/store/thunks/sendSigned';
import { lock } from '@/store/thunks/session';
import { days } from '@/ui/drawers';
import type { Disturbance } from '../../../practice-bank/control/disturbances';
import { useDeletePayment } from '../billPay/billPayRequests';
import { API, type TransferValues } from './api';
import {
  useDeleteTransferRequest,
  useEditScheduledTransferRequest,
  useFetchScheduledTransfers,
} from './scheduledTransferRequests';

interface ScheduledReply {
  /**
   * Despite the plural key, the reply to a single submission holds one transfer. The list replies
   * further down use the same key for an array.
   */
  scheduled_transfers: ScheduledTransfer;
}

const VALUES: TransferValues = {
  amount: 123456,
  sourceAccountId: 'ada-checking',
  destinationAccountId: 'ada-savings',
  frequency: 'MONTHLY',
  date: '2026-04-05',
  memo: '',
};

/**
 * Six monthly transfers from March 5 to August 5. On the fixed date of March 31 the first is past,
 * so five remain, starting on April 5. That is where COUNT=5 in the expected rules comes from.
 */
const RULE = 'DTSTART:20260305\nRRULE:FREQ=MONTHLY;BYMONTHDAY=5;COUNT=6';
const STORED = { id: '7', recurring_rule: RULE, next_transfer_at: '2026-04-05T00:00:00-05:00' };
/**
 * Tells `API.edit` to retain the stored rule instead of building one from the form. The expected
 * rules show the difference: a kept rule has plain BYMONTHDAY=5, while a rebuilt monthly rule also
 * has BYSETPOS=-1.
 */
const KEPT = { isScheduleKept: true };
const ONCE = { frequency: 'ONCE', date: '2026-03-31' };

const WEEKLY_ON_MONDAY = { frequency: 'WEEKLY', date: '2026-04-06' };
const MONDAYS = 'DTSTART:20260406\nRRULE:FREQ=WEEKLY;INTERVAL=1';
/**
 * The end date equals the first date of `MONDAYS`, which tests the boundary: a start on the end
 * date itself still keeps UNTIL. The last row of the table moves the end one day earlier, to April
 * 5, and then a single transfer is left.
 */
const ENDING = { ...STORED, recurring_rule: RULE.replace('COUNT=6', 'UNTIL=20260406') };

// Months count from zero, so this is March 31 at 23:30 local time. In time zones behind UTC by
// half an hour or more it is already April 1 in UTC, so code that took today's date from UTC would
// fail the tests that expect 20260331.
beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 2, 31, 23, 30), doNotFake: ['nextTick', 'setImmediate'] }));
afterEach(() => jest.useRealTimers());

// The holiday rows guard the counting. If the next transfer is moved from April 5 to April 6,
// counting the rule's dates from April 6 on would find only May to August, which is four, but five
// transfers are still due. A move to April 3 must give five as well. With a kept schedule, a moved
// or unknown next date matches no date of the rule, so the rule is expected back whole, with its
// old start and COUNT=6.
test.each<[string, Partial<TransferValues>, stored: ScheduledTransfer, rule: string]>([
  [
    'starts with the next transfer if only the amount has changed',
    KEPT,
    STORED,
    'DTSTART:20260405\nRRULE:FREQ=MONTHLY;BYMONTHDAY=5;COUNT=5',
  ],
  [
    'stays the same if a holiday has moved the next transfer',
    KEPT,
    { ...STORED, next_transfer_at: '2026-04-06T00:00:00-05:00' },
    RULE,
  ],
  ['stays the same if the next date is unknown', KEPT, { ...STORED, next_transfer_at: null }, RULE],
  [
    'keeps the remaining number of transfers if the date has changed',
    { date: '2026-04-06' },
    STORED,
    'DTSTART:20260406\nRRULE:FREQ=MONTHLY;BYMONTHDAY=6;BYSETPOS=-1;COUNT=5',
  ],
  [
    'counts the remaining transfers correctly if a holiday has postponed the next one',
    WEEKLY_ON_MONDAY,
    { ...STORED, next_transfer_at: '2026-04-06T00:00:00-05:00' },
    `${MONDAYS};COUNT=5`,
  ],
  [
    'counts the remaining transfers correctly if a holiday has moved the next one to an earlier date',
    WEEKLY_ON_MONDAY,
    { ...STORED, next_transfer_at: '2026-04-03T00:00:00-05:00' },
    `${MONDAYS};COUNT=5`,
  ],
  [
    'contains a single transfer if the frequency has changed to once',
    ONCE,
    STORED,
    'DTSTART:20260331\nRRULE:FREQ=DAILY;INTERVAL=1;COUNT=1',
  ],
  [
    'keeps the remaining number of transfers if the frequency has changed',
    { frequency: 'WEEKLY' },
    STORED,
    'DTSTART:20260405\nRRULE:FREQ=WEEKLY;INTERVAL=1;COUNT=5',
  ],
  ["keeps its end date if the new start isn't later", WEEKLY_ON_MONDAY, ENDING, `${MONDAYS};UNTIL=20260406`],
  [
    'contains a single transfer if the new start is later than the end date',
    WEEKLY_ON_MONDAY,
    { ...ENDING, recurring_rule: RULE.replace('COUNT=6', 'UNTIL=20260405') },
    `${MONDAYS};COUNT=1`,
  ],
])('the recurrence rule of an edited transfer %s', (_name, changes, stored, recurring_rule) => {
  const payload = { amount: 123456, transfer_uuid: '7', recurring_rule };
  // `toMatchObject` ignores further properties, so the payload may contain more than the three
  // values compared here.
  expect(API.edit({ ...VALUES, ...changes }, stored)).toMatchObject({
    url: 'transfers/scheduled',
    options: { method: 'PUT', payload },
  });
});

test.each([
  ['for today is immediate and has no recurrence rule', ONCE, 'transfers', false],
  ['for tomorrow is scheduled with a recurrence rule', { ...ONCE, date: '2026-04-01' }, 'transfers/scheduled', true],
])('a new one-time transfer %s', (_name, changes, url, hasRule) => {
  const action = API.submit({ ...VALUES, ...changes });
  expect(action.url).toBe(url);
  // Searching the serialized action finds a rule wherever it is placed, not just in the payload.
  expect(JSON.stringify(action).includes('recurring_rule')).toBe(hasRule);
  expect(action.options?.payload).not.toHaveProperty('memo');
  // Submissions with different values must not share a key. This also fails if neither has one,
  // since undefined equals undefined.
  expect(action.options?.idempotencyKey).not.toBe(API.submit(VALUES).options?.idempotencyKey);
});

test('a new monthly transfer starts today if the date in the form has passed', () => {
  const { options } = API.submit({ ...VALUES, date: '2026-03-30' });
  expect(options?.payload).toMatchObject({ recurring_rule: expect.stringContaining('DTSTART:20260331') });
});

/**
 * Combines the hooks in one so that a single render serves each test. The edit hook is bound to
 * one transfer when rendered, so the id must be known before; the delete hooks receive their item
 * on sending.
 */
function useRequests(id: string) {
  return {
    all: useFetchScheduledTransfers(),
    edit: useEditScheduledTransferRequest(id),
    remove: useDeleteTransferRequest(),
    removeBill: useDeletePayment(),
    sendAhead: usePrefetch(),
  };
}

describe('with the practice bank', () => {
  // The outer `beforeEach` runs first and installs the fake clock, so it has to be undone here.
  // Dates in this block are therefore relative to the real today.
  beforeEach(() => jest.useRealTimers());
  const bank = setupPracticeBank();

  test('a scheduled transfer is listed with scheduled payments, and can be edited and deleted', async () => {
    const store = createTestStore();
    await signIn(store);
    const inDays = (count: number) => days.add(days.today(), count, 'day');
    const values = { ...VALUES, date: inDays(5) };
    const { url, options } = API.submit(values);
    const reply = await selectAuthdFetchApi(store.getState())(url, options);
    const { id } = store.dispatch(
      actions.updateOne(((await reply.json()) as ScheduledReply).scheduled_transfers),
    ).payload;
    const { result } = await renderAppHook(() => useRequests(id), store);
    const toasts = () => Object.values(selectToasts(store.getState())).map(({ message }) => message);
    const planned = () => selectScheduledTransfersAndPayments(store.getState(), 'ada-checking');
    const edit = (changes: Partial<TransferValues>) =>
      act(async () => result.current.edit.send({ ...values, isScheduleKept: true, ...changes }));

    // The payments surround the transfer, which is due in 5 days, and are stored in the wrong
    // order. The expected order of 4, 5 and 6 days thus proves that both kinds are sorted together
    // by date.
    const payments = [6, 4].map((count) => ({
      id: `in ${count} days`,
      payee_id: '1',
      state: 'pending',
      expected_arrival_date: inDays(count),
    }));
    store.dispatch(billPay.receivePayments({ payments, meta: { total: 2 } }));
    await act(async () => result.current.all.send());
    await waitFor(() => expect(planned().map((item) => item.id)).toEqual(['in 4 days', id, 'in 6 days']));

    await edit({ amount: 29 });
    await waitFor(() => expect(toasts()).toEqual(['Transfer updated.']));
    expect(store.getState().scheduledTransfers.byId[id]?.amount).toBe(29);
    // Source and destination are now the same account, which the bank refuses. Its own message is
    // shown in the toast.
    await edit({ sourceAccountId: 'ada-savings' });
    await waitFor(() => expect(toasts()).toContain('Money cannot be moved between these accounts.'));
    // The change reaches the bank, but the answer is lost. The outcome is unknown to the app, yet
    // the store ends up with the new amount of 30.
    await bank.disturb({ path: 'transfers/scheduled', method: 'PUT', connection: 'cut' });
    await edit({ amount: 30 });
    await waitFor(() => expect(toasts().at(-1)).toMatch('may have been updated'));
    expect(store.getState().scheduledTransfers.byId[id]?.amount).toBe(30);

    // The bank executes the next transfer, but the phone still shows it as upcoming.
    await bank.setClock(new Date(`${inDays(6)}T12:00:00Z`));
    // By the bank's clock, the session has expired, so the member has to sign in again.
    await signIn(store);
    await edit({ amount: 31 });
    await waitFor(() => expect(toasts().at(-1)).toMatch('made or changed in the meantime'));
    // Still 30, so the edit to 31 was stopped before it could change the plan.
    expect(await bank.plans()).toMatchObject([{ amount: 30 }]);

    await bank.disturb({ path: 'transfers/scheduled', method: 'DELETE', connection: 'cut' });
    await act(async () => result.current.remove.send(store.getState().scheduledTransfers.byId[id] ?? { id }));
    await waitFor(() => expect(toasts()).toContain('Transfer deleted.'));
    expect([planned().length, await bank.plans()]).toEqual([2, []]);
  });

  // Schedules a transfer at the bank, stores it, and renders the hooks for it, with a new store
  // for each call. The submission is the first request on this path, which is why the request
  // lists below begin with POST.
  async function plan(changes: Partial<TransferValues> = {}) {
    const store = createTestStore();
    await signIn(store);
    const values = { ...VALUES, frequency: 'WEEKLY', date: days.add(days.today(), 5, 'day'), ...changes };
    const reply = await store.dispatch(sendSigned<ScheduledReply>(API.submit(values)));
    const transfer = store.dispatch(actions.updateOne(reply.scheduled_transfers)).payload;
    const { result } = await renderAppHook(() => useRequests(transfer.id), store);
    const toasts = () => Object.values(selectToasts(store.getState())).map(({ message }) => message);
    return { store, values, transfer, result, toasts };
  }
  const path = 'transfers/scheduled';

  test("a scheduled transfer can be deleted even if its time has passed by the phone's clock", async () => {
    const { transfer, result, toasts } = await plan({ frequency: 'ONCE' });
    // The same object is listed by the bank and passed to the deletion, so the terms agree and
    // only the time is unusual: one minute ago. Being listed counts for more than the clock.
    const planned = { ...transfer, next_transfer_at: new Date(Date.now() - 60 * 1000).toISOString() };
    const body = { scheduled_transfers: [planned], meta: { total: 1 } };
    await bank.disturb({ path, method: 'GET', answer: { status: 200, body } });
    await act(async () => result.current.remove.send(planned));
    await waitFor(() => expect(toasts()).toEqual(['Transfer deleted.']));
    expect(await bank.plans()).toEqual([]);
  });

  test('deleting a scheduled transfer fails if a gateway responds with 404', async () => {
    const { transfer, result, toasts } = await plan();
    await bank.disturb({ path, method: 'DELETE', answer: { status: 404, body: '<h1>Not found</h1>' } });
    await act(async () => result.current.remove.send(transfer));
    await waitFor(() => expect(toasts()).toEqual(['Transfer could not be deleted. Please try again.']));
    expect(await bank.plans()).toHaveLength(1);
  });

  test('a scheduled transfer that may be on another page of the list is neither deleted nor removed from the store', async () => {
    const { store, transfer, result, toasts } = await plan();
    // One transfer is returned out of a total of 2, so the absence of the wanted one proves
    // nothing.
    const body = { scheduled_transfers: [{ ...transfer, id: 'other' }], meta: { total: 2 } };
    await bank.disturb({ path, method: 'GET', answer: { status: 200, body } });
    await act(async () => result.current.remove.send(transfer));
    await waitFor(() => expect(toasts()).toEqual(['Transfer could not be deleted. Please try again.']));
    expect(store.getState().scheduledTransfers.byId).toHaveProperty([transfer.id]);
  });

  const notFound = { status: 404, body: { id: 'not_found', message: 'There is no such transfer.' } };

  // The list is read once before the deletion, and again if the answer doesn't settle the outcome.
  // Both reads must lack the transfer, hence the count of 2 in the failing cases. A refused
  // connection means that the bank never got the request, so its plan remains.
  test.each<[string, Omit<Disturbance, 'path'> | undefined, toast: string, readCount: number]>([
    ['is deleted if its next date is still to come', undefined, 'Transfer deleted.', 1],
    ['stays stored if the bank doesn’t find it', { answer: notFound }, notFound.body.message, 2],
    ['stays stored if the deletion request is lost', { connection: 'refused' }, 'may have been deleted', 2],
  ])('a scheduled transfer that is missing from the list %s', async (_name, disturbance, toast, readCount) => {
    const { store, transfer, result, toasts } = await plan();
    const answer = { status: 200, body: { scheduled_transfers: [], meta: { total: 0 } } };
    await bank.disturb({ path, method: 'GET', times: readCount, answer });
    await (disturbance && bank.disturb({ path, method: 'DELETE', ...disturbance }));
    await act(async () => result.current.remove.send(transfer));
    await waitFor(() => expect(toasts()).toEqual([expect.stringContaining(toast)]));
    const left = disturbance ? [transfer.id] : [];
    expect(Object.keys(store.getState().scheduledTransfers.byId)).toEqual(left);
    expect((await bank.plans()).map(({ id }) => id)).toEqual(left);
  });

  // Both cases mean that the transfer is over: one by its state, the other because a missing item
  // with a past date isn't taken for an outdated list.
  test.each<[string, isListed: boolean, changes: Partial<ScheduledTransfer>]>([
    ['the list shows it as expired', true, { state: 'expired' }],
    ['it is missing from the list and its next date has passed', false, { next_transfer_at: '2026-04-05T00:00:00Z' }],
  ])('a scheduled transfer isn’t deleted if %s', async (_name, isListed, changes) => {
    const { transfer, result, toasts } = await plan();
    const changed = { ...transfer, ...changes };
    const body = { scheduled_transfers: isListed ? [changed] : [] };
    await bank.disturb({ path, method: 'GET', answer: { status: 200, body } });
    await act(async () => result.current.remove.send(changed));
    await waitFor(() => expect(toasts()).toEqual([expect.stringContaining('made or deleted in the meantime')]));
    expect(await bank.plans()).toHaveLength(1);
  });

  // A send date has no time and lasts all day, so a bill sent today is still upcoming. Yesterday's
  // is over: it leaves the store without being deleted at the bank. Without a send date, the
  // arrival date in three days decides.
  test.each([
    ['is deleted if it is sent today', 0, {}, 'successfully deleted', false],
    ['stays stored if the deletion fails', 0, { answer: { status: 403 } }, 'could not be deleted', true],
    ['isn’t deleted if it was sent yesterday', -1, undefined, 'made or deleted in the meantime', false],
    ['is deleted if only its arrival date is known', undefined, undefined, 'successfully deleted', false],
  ])('a bill payment that is missing from the list %s', async (_name, sentIn, disturbance, toast, isStored) => {
    const { store, result, toasts } = await plan();
    const send_date = sentIn === undefined ? undefined : days.add(days.today(), sentIn, 'day');
    const expected_arrival_date = days.add(days.today(), 3, 'day');
    const bill = { id: '8000', payee_id: 'payee-electric', state: 'pending', send_date, expected_arrival_date };
    store.dispatch(billPay.receivePayments({ payments: [bill] }));
    await bank.disturb({ path: 'payments/?category=scheduled', answer: { status: 200, body: { payments: [] } } });
    await (disturbance && bank.disturb({ path: 'payments/8000', method: 'DELETE', ...disturbance }));
    await act(async () => result.current.removeBill.send(bill));
    await waitFor(() => expect(toasts()).toEqual([expect.stringContaining(toast)]));
    expect(bill.id in store.getState().billPay.payments.byId).toBe(isStored);
  });

  test('a scheduled transfer that is missing from the list isn’t updated', async () => {
    const { values, result, toasts } = await plan();
    // Unlike a deletion, an edit isn't attempted when the transfer is missing, even if its next
    // date is still to come.
    await bank.disturb({ path, method: 'GET', answer: { status: 200, body: { scheduled_transfers: [] } } });
    await act(async () => result.current.edit.send({ ...values, memo: 'Rent', isScheduleKept: true }));
    await waitFor(() => expect(toasts()).toEqual([expect.stringContaining('made or deleted in the meantime')]));
    expect(await bank.plans()).toMatchObject([{ memo: '' }]);
  });

  test('an edited transfer is kept, and can be edited again, if the server still lists the previous one', async () => {
    const { store, values, transfer, result, toasts } = await plan();
    await act(async () => result.current.edit.send({ ...values, amount: 29, isScheduleKept: true }));
    await waitFor(() => expect(toasts()).toEqual(['Transfer updated.']));
    const answer = { status: 200, body: { scheduled_transfers: [transfer] } };
    // The outdated list is served twice: to the refresh below, and to the read that precedes the
    // second edit. Neither may bring back the old amount or make the edit look like a conflict.
    await bank.disturb({ path, method: 'GET', times: 2, answer });
    await act(async () => result.current.all.send());
    // The amount is already 29 before the refresh, so without this wait the next check could pass
    // before the outdated list arrives.
    await waitFor(() => expect(result.current.all.status).toBe('success'));
    expect(store.getState().scheduledTransfers.byId[transfer.id]?.amount).toBe(29);
    await act(async () => result.current.edit.send({ ...values, amount: 30, isScheduleKept: true }));
    await waitFor(async () => expect(await bank.plans()).toMatchObject([{ amount: 30 }]));
  });

  test("editing a transfer doesn't overwrite a change from another device", async () => {
    const { store, values, transfer, result, toasts } = await plan();
    // Opening an account prefetches the scheduled transfers.
    result.current.sendAhead(API.fetchAll());
    await waitFor(async () => expect((await bank.requests(path)).map(({ method }) => method)).toEqual(['POST', 'GET']));
    // Stands for the other device: the request goes straight to the bank and its reply isn't put
    // in the store, which still has the weekly transfer. The prefetched list is equally old, so
    // the edit must read anew to notice the change.
    await store.dispatch(sendSigned(API.edit({ ...values, frequency: 'ONCE' }, transfer)));
    await act(async () => result.current.edit.send({ ...values, memo: 'Rent', isScheduleKept: true }));
    await waitFor(() => expect(toasts()).toEqual([expect.stringMatching('made or changed in the meantime')]));
    expect(await bank.plans()).toMatchObject([{ recurring_rule: expect.stringMatching('COUNT=1') }]);
  });

  test('a late response to a deletion shows no toast to the next member', async () => {
    const { store, transfer, result, toasts } = await plan();
    await bank.disturb({ path, method: 'GET', delayMs: 1 });
    // The first read uses up the short delay above, so this hold applies to the second one, which
    // follows the lost answer to the deletion.
    await bank.disturb({ path, method: 'GET', isHeld: true });
    await bank.disturb({ path, method: 'DELETE', connection: 'cut' });
    const ended = new Promise<void>((onFinally) => result.current.remove.send(transfer, { onFinally }));
    await waitFor(async () =>
      expect((await bank.requests(path)).map(({ method }) => method)).toEqual(['POST', 'GET', 'DELETE', 'GET']),
    );
    store.dispatch(lock());
    await signIn(store, 'vera');
    await bank.goOn();
    // Waits until the deletion has run to its end. Otherwise the list of toasts could be empty
    // merely because the held answer hadn't been handled yet.
    await act(() => ended);
    expect(toasts()).toEqual([]);
  });
});
