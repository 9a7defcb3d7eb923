import { act, waitFor } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, signIn } from 'testing/renderApp';
import { selectScheduledTransfersAndPayments } from '@/store/selectors/scheduledItems';
import { actions as billPay } from '@/store/slices/billPay';
import type { ScheduledTransfer } from '@/store/slices/scheduledTransfers';
import { selectAuthdFetchApi } from '@/store/slices/session';
import { selectToasts } from '@/store/slices/toasts';
import { API, type TransferValues } from './api';
import {
  useDeleteTransferRequest,
  useEditScheduledTransferRequest,
  useFetchScheduledTransfers,
} from './scheduledTransferRequests';

const VALUES: TransferValues = {
  amount: 123456,
  sourceAccountId: 'ada-checking',
  destinationAccountId: 'ada-savings',
  displayFrequency: 'Monthly',
  date: '2026-04-05',
  memo: '',
};

const RULE = 'DTSTART:20260305\nRRULE:FREQ=MONTHLY;BYMONTHDAY=5;COUNT=6';
const STORED = { id: '7', recurring_rule: RULE, next_transfer_at: '2026-04-05T00:00:00-05:00' };
const QUARTERLY = 'DTSTART:20260105\nRRULE:FREQ=MONTHLY;INTERVAL=3';
const ONCE = { displayFrequency: 'Once', date: '2026-03-31' };

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 2, 31, 23, 30), doNotFake: ['nextTick', 'setImmediate'] }));
afterEach(() => jest.useRealTimers());

test.each<[string, Partial<TransferValues>, stored: typeof STORED, rule: string]>([
  ['of the amount alone', {}, STORED, RULE],
  [
    'of the day',
    { date: '2026-04-06' },
    STORED,
    'DTSTART:20260406\nRRULE:FREQ=MONTHLY;BYMONTHDAY=6;BYSETPOS=-1;COUNT=5',
  ],
  ['into once, today', ONCE, STORED, 'DTSTART:20260331\nRRULE:FREQ=DAILY;INTERVAL=1;COUNT=1'],
  [
    'of a schedule that the form can’t name',
    { displayFrequency: 'Once' },
    { ...STORED, recurring_rule: QUARTERLY },
    QUARTERLY,
  ],
])('a change %s', (_name, changes, stored, recurring_rule) => {
  const payload = { amount: 123456, transfer_uuid: '7', recurring_rule };
  expect(API.edit({ ...VALUES, ...changes }, '7', stored)).toMatchObject({
    url: 'transfers/scheduled',
    options: { method: 'PUT', payload },
  });
});

test.each([
  ['once, today', ONCE, 'transfers', false],
  ['once, tomorrow', { ...ONCE, date: '2026-04-01' }, 'transfers/scheduled', true],
])('a new transfer %s', (_name, changes, url, hasRule) => {
  const action = API.submit({ ...VALUES, ...changes });
  expect(action.url).toBe(url);
  expect(JSON.stringify(action).includes('recurring_rule')).toBe(hasRule);
  expect(action.options?.payload).not.toHaveProperty('memo');
  expect(action.options?.idempotencyKey).not.toBe(API.submit(VALUES).options?.idempotencyKey);
});

function useRequests(id: string) {
  return {
    all: useFetchScheduledTransfers(),
    edit: useEditScheduledTransferRequest(id),
    remove: useDeleteTransferRequest(),
  };
}

describe('with a bank', () => {
  beforeEach(() => jest.useRealTimers());
  const bank = setupPracticeBank();

  test('a planned transfer is listed with what else is planned, changed and deleted', async () => {
    await bank.setClock(new Date('2026-03-31T12:00:00-05:00'));
    const store = createTestStore();
    await signIn(store);
    const { url, options } = API.submit(VALUES);
    const reply = await selectAuthdFetchApi(store.getState())(url, options);
    const { id } = ((await reply.json()) as { scheduled_transfers: ScheduledTransfer }).scheduled_transfers;
    const { result } = await renderAppHook(() => useRequests(id), store);
    const toasts = () => Object.values(selectToasts(store.getState())).map(({ message }) => message);
    const planned = () => selectScheduledTransfersAndPayments(store.getState(), 'ada-checking');

    const payments = ['2026-04-06', '2026-04-04'].map((day) => ({
      id: day,
      payee_id: '1',
      state: 'pending',
      expected_arrival_date: day,
    }));
    store.dispatch(billPay.receivePayments({ payments, meta: { total: 2 } }));
    await act(async () => result.current.all.send());
    await waitFor(() => expect(planned().map((item) => item.id)).toEqual(['2026-04-04', id, '2026-04-06']));

    await act(async () => result.current.edit.send({ ...VALUES, amount: 29 }));
    await waitFor(() => expect(toasts()).toEqual(['Transfer updated.']));
    expect(store.getState().scheduledTransfers.byId[id]?.amount).toBe(29);
    await act(async () => result.current.edit.send({ ...VALUES, sourceAccountId: 'ada-savings' }));
    await waitFor(() => expect(toasts()).toContain('Money cannot be moved between these accounts.'));

    await bank.disturb({ path: 'transfers/scheduled', method: 'DELETE', connection: 'cut' });
    await act(async () => result.current.remove.send(id));
    await waitFor(() => expect(toasts()).toContain('Transfer could not be deleted. Please try again.'));
    expect(planned()).toHaveLength(3);
    // The bank has deleted it, and no longer knows it.
    await act(async () => result.current.remove.send(id));
    await waitFor(() => expect(planned()).toHaveLength(2));
    expect(toasts()).toContain('Transfer deleted.');
  });
});
