/*
 * Checks four slices that deal with payments, cards, transfers and stopped checks. Each test
 * dispatches server replies to a new store and reads them back through the selectors of the slice.
 * Most cases send a second reply after the first, to show which records are replaced, kept or put
 * in front.
 */
import { createTestStore } from 'testing/renderApp';
import { actions as billPay, selectPayee, selectPayees, selectPayments } from './billPay';
import { actions as funding, selectCards } from './funding';
import { actions as scheduledTransfers, selectScheduledTransfersForAccount } from './scheduledTransfers';
import { isRange, selectStopPayments, actions as stopPayments } from './stopPayments';

/**
 * Larger than the number of records in any reply here, so the check of `total` proves that it
 * comes from the reply and isn't counted.
 */
const meta = { total: 9 };
const ids = (records: { id: string }[]) => records.map(({ id }) => id);

test('a new response removes the payments that it does not contain, but keeps the payees of other pages', () => {
  const { dispatch, getState } = createTestStore();
  const payment = (id: string, state: string, from_account_id?: string) => ({
    id,
    payee_id: '1',
    state,
    from_account_id,
  });
  dispatch(billPay.receivePayees({ payees: [{ id: '1', name: 'WATER WORKS', masked_account_number: '***42' }], meta }));
  dispatch(billPay.receivePayees({ payees: [{ id: '2', name: 'city power' }], meta }));
  // The payees are sorted by name, not by arrival, and both names get capital initials. The digits
  // of the masked account number are appended only where the payee has one.
  expect(selectPayees(getState()).map(({ value }) => value)).toEqual(['City Power', 'Water Works-42']);
  expect(selectPayee(getState(), '3')).toBeNull();

  // The next reply leaves out this pending payment, so it must disappear from the list.
  dispatch(billPay.receivePayments({ payments: [payment('gone', 'pending')], meta }));
  const payments = [
    payment('a', 'pending', 'a'),
    payment('b', 'authorization required', 'b'),
    payment('any', 'pending'),
    payment('sent', 'processed'),
  ];
  dispatch(billPay.receivePayments({ payments, meta }));
  // The processed payment is left out, while the two unfinished states are listed.
  expect(ids(selectPayments(getState()))).toEqual(['a', 'b', 'any']);
  // A payment without `from_account_id` is listed under any requested account, so "any" appears
  // here but "b" doesn't.
  expect(ids(selectPayments(getState(), 'a'))).toEqual(['a', 'any']);
  expect(getState().billPay.payments.total).toBe(9);
});

test('a list of cards replaces the stored cards, and a single card is added to them', () => {
  const { dispatch, getState } = createTestStore();
  const card = (id: string, type = 'card') => ({ id, type, description: id });
  dispatch(funding.receive({ funding_methods: [card('old')] }));
  dispatch(funding.receive({ funding_methods: [card('b'), card('bank', 'account')] }));
  dispatch(funding.receive({ funding_method: card('a') }));
  // "old" was replaced by the second reply, "bank" isn't of type "card", and "a" comes first
  // although it arrived last.
  expect(ids(selectCards(getState()))).toEqual(['a', 'b']);
});

test('a scheduled transfer is listed for both of its accounts until it expires', () => {
  const { dispatch, getState } = createTestStore();
  const transfer = { id: '1', from_account_id: 'a', to_account_id: 'b', state: 'active' };
  // Counts the transfers for each account in turn. Account "c" takes no part in the transfer, so
  // its count stays 0.
  const listed = () => ['a', 'b', 'c'].map((id) => selectScheduledTransfersForAccount(getState(), id).length);
  dispatch(scheduledTransfers.upsertAll({ scheduled_transfers: [transfer], meta }));
  expect(listed()).toEqual([1, 1, 0]);
  dispatch(scheduledTransfers.updateOne({ ...transfer, state: 'expired' }));
  expect(listed()).toEqual([0, 0, 0]);
});

test('a new stop payment is listed first, and one with a maximum check number is a range', () => {
  const { dispatch, getState } = createTestStore();
  const stop = { account_id: 'a', min_check_number: '101', amount: 0 };
  const listed = () => selectStopPayments(getState(), 'a').stops.map(isRange);
  expect(listed()).toEqual([]);
  dispatch(stopPayments.receive('a', { stops: [stop] }));
  // The singular key `stop` adds one record to the stored list, whereas `stops` carries a whole
  // list.
  dispatch(stopPayments.receive('a', { stop: { ...stop, max_check_number: '109' } }));
  expect(listed()).toEqual([true, false]);
  // A null list counts as an empty one and clears the earlier stops.
  dispatch(stopPayments.receive('a', { stops: null }));
  expect(listed()).toEqual([]);
});

test('a stop payment without an account id is stored for the requested account', () => {
  const { dispatch, getState } = createTestStore();
  // The record has no `account_id`, so only the first argument tells for which account it is
  // stored.
  dispatch(stopPayments.receive('a', { stops: [{ min_check_number: '101', amount: 0 }] }));
  dispatch(stopPayments.receive('a', { stop: { min_check_number: '102', amount: 0 } }));
  const { stops } = selectStopPayments(getState(), 'a');
  expect(stops.map(({ min_check_number }) => min_check_number)).toEqual(['102', '101']);
});
