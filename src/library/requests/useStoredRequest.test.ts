/*
 * Checks how `useStoredRequest` saves a response and combines the hook's own callbacks with those
 * of the caller. `open` signs a member in, renders the hook with a store action that marks the
 * record, and returns helpers to send the request and read that mark back. The remaining test
 * shows that a payment is refused before it reaches the bank.
 */
import { act, waitFor } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, signIn } from 'testing/renderApp';
import { accountsActions } from '../entities/accounts/slice';
import type { AccountRecord } from '../models/AccountRecord';
import { useStoredRequest } from './useStoredRequest';

const bank = setupPracticeBank();

async function open(isReplaceable: boolean) {
  const store = createTestStore();
  await signIn(store);
  const calls: string[] = [];
  const { result } = await renderAppHook(
    () =>
      useStoredRequest({
        action: (id: string) => ({ url: `accounts/${id}/` }),
        // The nickname is built from the argument of `action`, so the stored record proves that
        // `store` received it.
        store: (reply: { account: AccountRecord }, [id]) =>
          accountsActions.update({ account: { ...reply.account, nickname: `asked as ${id}` } }),
        onSuccess: () => calls.push('own'),
        isReplaceable,
      }),
    store,
  );
  const send = (callbacks?: Parameters<typeof result.current.send>[1]) =>
    act(async () => {
      // `action` takes one argument, so the hook reads the second one as the caller's callbacks.
      await result.current.sendAsync('ada-savings', callbacks);
    });
  return { calls, send, result, stored: () => store.getState().accounts.byId['ada-savings']?.nickname };
}

test.each([
  ['run after those of the hook', false, ['own', 'caller']],
  ['replace those of the hook if isReplaceable is true', true, ['caller']],
])("the response is stored, and the caller's callbacks %s", async (_name, isReplaceable, expected) => {
  const { calls, send, stored } = await open(isReplaceable);
  // Reads the store at the moment of the call. Its return value shows that the response was saved
  // before the caller's `onData` ran, in both rows.
  const onData = jest.fn(stored);
  await send({ onData, onSuccess: () => calls.push('caller') });
  expect(calls).toEqual(expected);
  expect(onData).toHaveReturnedWith('asked as ada-savings');
});

test('a failed request stores nothing, and rejects the promise of sendAsync', async () => {
  const { result, send, stored } = await open(false);
  await bank.disturb({ path: 'accounts/ada-savings/', answer: { status: 500 } });
  const { send: first } = result.current;
  // `send` returns no promise, so `act` can't wait for the failure. The status is awaited instead.
  await act(async () => first('ada-savings'));
  await waitFor(() => expect(result.current.status).toBe('error'));
  // The function stays the same although the hook has rendered new states, so it can be used as a
  // dependency.
  expect(result.current.send).toBe(first);
  await bank.disturb({ path: 'accounts/ada-savings/', answer: { status: 500 } });
  await expect(send()).rejects.toThrow();
  expect(stored()).toBeUndefined();
});

test('a request with an idempotency key throws an error that refers to usePaymentRequest', async () => {
  const action = () => ({ url: 'transfers', options: { method: 'POST', idempotencyKey: 'one key' } });
  const { result } = await renderAppHook(() => useStoredRequest({ action }));
  // The error is thrown synchronously, before a promise exists, so the call is wrapped in a
  // function instead of using `rejects`.
  expect(() => result.current.send()).toThrow('usePaymentRequest');
  expect(await bank.requests()).toEqual([]);
});
