/*
 * Runs the account request hooks against a practice bank and checks what ends up in the store.
 * Each test gets its own signed-in store from `open` and fills it with `loadAll`; most then use
 * `bank.disturb` to change how the bank answers a path. Requests are sent inside `act`, and
 * `waitFor` waits for the status or callback that marks their end before the store is checked.
 */
import { act, waitFor } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, signIn } from 'testing/renderApp';
import { actions as pendingActions } from '@/store/slices/pendingTransactions';
import { actions as transactionActions } from '@/store/slices/transactions';
import { sendSigned } from '@/store/thunks/sendSigned';
import type { AccountRecord } from '../../models/AccountRecord';
import { API } from './api';
import {
  useAddExternalAccount,
  useFetchAccount,
  useFetchAccounts,
  useUpdateAccountsRequests,
  useVerifyAccountsAdded,
} from './hooks';

const bank = setupPracticeBank();

/**
 * One component holds all the hooks, so they share a store and a test can combine them. The limit
 * of 2 updates is lower than the three changes that one test sends, which makes the third fail.
 */
function useRequests() {
  return {
    one: useFetchAccount(),
    all: useFetchAccounts(),
    update: useUpdateAccountsRequests(2),
    verify: useVerifyAccountsAdded(),
    add: useAddExternalAccount(),
  };
}

async function open() {
  const store = createTestStore();
  await signIn(store);
  const { result } = await renderAppHook(useRequests, store);
  // `result.current` is read anew each time, because a render replaces it.
  const loadAll = async () => {
    await act(async () => result.current.all.send());
    await waitFor(() => expect(result.current.all.status).toBe('success'));
  };
  // `accounts` is a function, so each call returns the current records and an earlier result can
  // serve as a snapshot.
  return { store, result, loadAll, accounts: () => store.getState().accounts.byId };
}

test('the posted transactions of an account are removed if a new list of accounts does not contain it', async () => {
  const { store, loadAll } = await open();
  // The id doubles as the account id. The bank's list contains 'ada-checking' but not 'closed'.
  const transactions = ['ada-checking', 'closed'].map((account_id) => ({ id: account_id, account_id, amount: 1 }));
  store.dispatch(transactionActions.receive({ transactions }));
  store.dispatch(pendingActions.upsert({ transactions }));
  await loadAll();
  expect(Object.keys(store.getState().transactions.byId)).toEqual(['ada-checking']);
  // Pending transactions aren't cleaned up by the new list, so the entry for 'closed' stays.
  expect(Object.keys(store.getState().pendingTransactions.byAccount)).toEqual(['ada-checking', 'closed']);
});

test('a failed request keeps the stored accounts', async () => {
  const { loadAll, accounts, result } = await open();
  await loadAll();
  const before = accounts();
  await bank.disturb({ path: 'accounts/', answer: { status: 500 } });
  await act(async () => result.current.all.send());
  await waitFor(() => expect(result.current.all.status).toBe('error'));
  // `toBe` compares identity: the failure must leave the same object in the store, not just an
  // equal one.
  expect(accounts()).toBe(before);
});

test('only the successful changes of several accounts are stored', async () => {
  const { loadAll, accounts, result } = await open();
  await loadAll();
  const changes = ['ada-household', 'ada-savings', 'ada-card'].map((id): [string, Partial<AccountRecord>] => [
    id,
    { hidden: true },
  ]);
  const onPartial = jest.fn();
  // This response doesn't contain the changed account.
  await bank.disturb({ path: 'accounts/ada-savings', answer: { status: 204 } });
  await act(async () => result.current.update.sendAll(changes, { onPartial }));
  await waitFor(() => expect(onPartial).toHaveBeenCalled());
  const [[failure]] = onPartial.mock.calls[0];
  expect(failure.error.message).toBe('Number of actions (3) exceeds preset limit (2)');
  // The first change is stored from the response, the second by merging the sent values into the
  // known record. The third was over the limit, so its account stays unchanged.
  expect(changes.map(([id]) => accounts()[id]?.hidden)).toEqual([true, true, false]);
});

test('linked external accounts are added to the stored ones, even if the response is lost', async () => {
  const { loadAll, accounts, result } = await open();
  await loadAll();
  const count = Object.keys(accounts()).length;
  const onData = jest.fn();
  await bank.disturb({ path: 'accounts/verify', connection: 'cut' });
  await act(async () => result.current.verify.send({ onData }));
  // The response to the verification is lost, so `onData` depends on the follow-up request for all
  // accounts, in which the hook looks for external accounts it didn't know.
  await waitFor(() => expect(onData).toHaveBeenCalled());
  expect(Object.keys(accounts())).toHaveLength(count + 2);
  const form = {
    accountNumber: '12345678',
    routingNumber: '011600062',
    productType: 'savings',
    accountPurpose: 'personal',
  };
  await act(async () => result.current.add.send({ ...form, description: '' }, { onData }));
  // Both requests share the mock, so the second call belongs to the added account. It brings the
  // total from `count + 2` to `count + 3`.
  await waitFor(() => expect(onData).toHaveBeenCalledTimes(2));
  expect(Object.keys(accounts())).toHaveLength(count + 3);
});

test('newly linked accounts are found after a gateway error, even if a refresh has already stored them', async () => {
  const { store, loadAll, result } = await open();
  await loadAll();
  // The answer is held back until `goOn`, which leaves time to store the new accounts before the
  // hook learns of the error.
  await bank.disturb({ path: 'accounts/verify', isHeld: true, answer: { status: 502 } });
  const onData = jest.fn();
  await act(async () => result.current.verify.send({ onData }));
  // This request goes around the hook, so the bank links the accounts while the hook is still
  // waiting. The refresh below then puts them into the store.
  await store.dispatch(sendSigned(API.verifyAccountsAdded()));
  await loadAll();
  await bank.goOn();
  // Both accounts are in the store by now, so they only count as new when compared with the
  // accounts known at the time of sending.
  await waitFor(() => expect(onData).toHaveBeenCalledWith({ accounts: [expect.anything(), expect.anything()] }));
});

test('accounts can be linked again after a request with an unknown outcome', async () => {
  const { loadAll, result } = await open();
  await loadAll();
  const onFinally = jest.fn();
  await bank.disturb({ path: 'accounts/verify', connection: 'cut' });
  // The follow-up request fails too, so the hook can't find out whether the accounts were linked.
  await bank.disturb({ path: 'accounts/', connection: 'refused' });
  await act(async () => result.current.verify.send({ onFinally }));
  await waitFor(() => expect(onFinally).toHaveBeenCalledTimes(1));
  await act(async () => result.current.verify.send({ onFinally }));
  await waitFor(() => expect(onFinally).toHaveBeenCalledTimes(2));
  // The second request must really reach the bank instead of being blocked by the unresolved first
  // one.
  expect(await bank.requests('accounts/verify')).toHaveLength(2);
});
