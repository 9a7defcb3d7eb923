/*
 * Runs the hook for grouped requests against a practice bank and records which callbacks fire. The
 * first test covers the outcomes of a group: success, partial success, failure and an empty group.
 * The others cover timing: a screen that raises the number of requests, a change of member while a
 * response is held back, and a list request that a write overtakes.
 */
import { act, waitFor } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, signIn } from 'testing/renderApp';
import { useManyRequestsWithFeedback } from './useManyRequestsWithFeedback';
import { useRequestWithFeedback } from './useRequestWithFeedback';

const bank = setupPracticeBank();

/**
 * The check in `onData` compares actions with this object by identity, so the table has to reuse
 * it instead of an equal copy.
 */
const institution = { url: 'institution' };
const refused = { url: 'me/' };

test.each([
  ['onData and onSuccess if all requests succeed', [institution, institution], ['data', 'success', 'finally']],
  ['onData and onSuccess if there are no requests', [], ['data', 'success', 'finally']],
  ['onData and onPartial if some requests fail', [institution, refused], ['data', 'partial', 'finally']],
  ['onError if all requests fail', [refused, refused], ['error', 'finally']],
  [
    'onPartial if there are more requests than the preset number',
    [institution, institution, institution],
    ['data', 'partial', 'finally'],
  ],
])('a group of requests calls %s', async (_name, actions, expected) => {
  const { result } = await renderAppHook(() => useManyRequestsWithFeedback(2));
  const calls: string[] = [];
  await act(async () => {
    result.current.sendAll({
      actions,
      onData: (results) => {
        calls.push('data');
        // Each result keeps the slot of its action. `[institution, refused]` gives `[true,
        // false]`, and three actions with two slots give `[true, true, false]`, which counts as a
        // partial success.
        expect(results.map(Boolean)).toEqual(actions.map((action, slot) => action === institution && slot < 2));
      },
      onSuccess: () => calls.push('success'),
      onPartial: () => calls.push('partial'),
      onError: () => calls.push('error'),
      onFinally: () => calls.push('finally'),
    });
  });
  await waitFor(() => expect(calls).toEqual(expected));
  await waitFor(() => expect(result.current.loading).toBe(false));
  // Actions beyond the preset number never reach the server: three actions lead to `Math.min(3,
  // 2)`, so two requests.
  expect((await bank.requests()).length).toBe(Math.min(actions.length, 2));
});

test('a screen can increase the number of requests and immediately send all of them', async () => {
  const onSuccess = jest.fn();
  const { result: setCount } = await renderAppHook(() => {
    const [count, setCount] = useState(0);
    const { sendAll } = useManyRequestsWithFeedback(count);
    // The effect first runs with a count of 0, and an empty group also succeeds. That is why the
    // test looks at the last call of `onSuccess`. After `setCount(2)`, the effect sends two
    // requests right after the render in which the hook has adjusted its slots.
    useEffect(() => sendAll({ actions: Array(count).fill(institution), onSuccess }), [count, sendAll]);
    return setCount;
  });
  await act(async () => setCount.current(2));
  await waitFor(() => expect(onSuccess).toHaveBeenLastCalledWith([expect.anything(), expect.anything()]));
});

test("a group of requests doesn't call onData after another member has signed in", async () => {
  const store = createTestStore();
  await signIn(store, 'ada');
  // Holding the response keeps the request in flight until the second member has signed in.
  await bank.disturb({ path: 'institution', isHeld: true });
  const { result } = await renderAppHook(() => useManyRequestsWithFeedback(1), store);
  const [onData, onFinally] = [jest.fn(), jest.fn()];
  await act(async () => {
    result.current.sendAll({ actions: [institution], onData, onFinally });
    await signIn(store, 'carl');
    await bank.goOn();
  });
  // `onFinally` runs even after the session has ended, so waiting for it ensures that `onData` had
  // its chance to be called.
  await waitFor(() => expect(onFinally).toHaveBeenCalled());
  expect(onData).not.toHaveBeenCalled();
  expect(result.current.requests).toMatchObject([{ loading: false, data: {}, status: 'idle' }]);
});

test('a list request in flight is repeated after a group of requests has changed an entry', async () => {
  const store = createTestStore();
  await signIn(store);
  const { result } = await renderAppHook(
    () => ({ read: useRequestWithFeedback().send, write: useManyRequestsWithFeedback(1).sendAll }),
    store,
  );
  // The list response is held until the write has succeeded, so it may lack the change.
  await bank.disturb({ path: 'accounts/', isHeld: true });
  const [onData, onSuccess] = [jest.fn(), jest.fn()];
  await act(async () => {
    result.current.read({ action: { url: 'accounts/' }, onData });
    const options = { method: 'PUT', payload: { hidden: true } };
    result.current.write({ actions: [{ url: 'accounts/ada-savings', options }], onSuccess });
  });
  await waitFor(() => expect(onSuccess).toHaveBeenCalled());
  await bank.goOn();
  await waitFor(() => expect(onData).toHaveBeenCalled());
  // One request is the held one, the other its repetition.
  expect(await bank.requests('accounts/')).toHaveLength(2);
});
