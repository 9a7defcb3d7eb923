/*
 * Checks the request hooks against a practice bank whose answers a test can disturb before it
 * sends. A typical test renders a hook, sends `action` through `sendAndWait`, and then looks at
 * the recorded callbacks, the hook's state, the toasts in the store or the requests that reached
 * the bank. The `recover` handler is registered once for the whole module and declines errors
 * unless a test arms it for a single call. The last group changes the signed-in member while a
 * response is held, to show what still happens for the member who sent the request.
 */
import { act, waitFor } from '@testing-library/react-native';
import { passwordGrant, setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, signIn } from 'testing/renderApp';
import { fetchApi } from '@/api/fetchApi';
import type { AppStore } from '@/store/setupStore';
import { actions as sessionActions, type TokenResponse } from '@/store/slices/session';
import { selectToasts } from '@/store/slices/toasts';
import { parseErrorResponse } from './errorBodies';
import { ReauthenticationError, registerErrorHandlerHook } from './errorHandlers';
import { getErrorResponse, ResponseError } from './ResponseError';
import type { SendOptions } from './sendOptions';
import { useRequestWithFeedback, useRequestWithoutErrorHandling } from './useRequestWithFeedback';

const bank = setupPracticeBank();

/**
 * The `path` passed to `bank.disturb` has to match this URL for a disturbance to affect the
 * request.
 */
const action = { url: 'institution', options: { disableAuth: true } };

/**
 * Tests arm these mocks with the `Once` variants, so the refusal defined here applies again
 * afterwards. The calls add up across tests, which is why a test that expects no call runs
 * `mockClear` first. That forgets the calls but keeps the default implementation.
 */
const recover = { shouldHandle: jest.fn(() => false), handle: jest.fn() };
registerErrorHandlerHook(() => recover);

/** Returns options that add the name of each called function to `calls`. */
function record(calls: unknown[]): SendOptions {
  // The callbacks share one array, so a single comparison shows both which of them ran and in what
  // order.
  return {
    action,
    messaging: { text: { success: 'Saved.' }, toast: { error: 'Not saved.' } },
    optimistic: { update: () => calls.push('update'), rollback: () => calls.push('rollback') },
    onData: () => calls.push('data'),
    onSuccess: () => calls.push('success'),
    // Adds the error itself rather than a name, so that a test can check its class.
    onError: (error) => calls.push(error),
    onFinally: () => calls.push('finally'),
  };
}

/**
 * Sends a request and waits until the hook has rendered its end. Failures are swallowed here, so a
 * test has to check `status`, the callbacks or the toasts to notice one.
 */
async function sendAndWait(result: { current: ReturnType<typeof useRequestWithFeedback> }, options: SendOptions) {
  await act(async () => {
    // Without the `catch`, an expected failure would reject `act` and end the test before its
    // assertions.
    await result.current.send(options).catch(() => {});
  });
  // `send` settling doesn't prove that the final state has been rendered, so this waits for
  // `loading` separately.
  await waitFor(() => expect(result.current.loading).toBe(false));
}

test('a successful request calls its callbacks in order and returns the success message', async () => {
  const { result } = await renderAppHook(useRequestWithFeedback);
  const calls: unknown[] = [];
  await sendAndWait(result, record(calls));
  // 'update' comes first because the optimistic change is made before the response is known.
  // 'data' precedes 'success', so `onSuccess` can rely on what `onData` has stored.
  expect(calls).toEqual(['update', 'data', 'success', 'finally']);
  expect(result.current).toMatchObject({ status: 'success', successMessage: 'Saved.' });
  expect(result.current.data).toMatchObject({ institution: { name: 'Maple River' } });
});

test('a failed request rolls back the optimistic update, shows a toast and calls onError', async () => {
  await bank.disturb({ path: 'institution', answer: { status: 500, body: { id: 'down', message: 'Down.' } } });
  const { result, store } = await renderAppHook(useRequestWithFeedback);
  const calls: unknown[] = [];
  await sendAndWait(result, record(calls));
  // The rollback precedes `onError`, so that callback already sees the restored data.
  expect(calls).toEqual(['update', 'rollback', expect.any(ResponseError), 'finally']);
  expect(result.current.status).toBe('error');
  // The toast has the caller's text, not the "Down." of the response body.
  expect(Object.values(selectToasts(store.getState()))).toMatchObject([{ kind: 'error', message: 'Not saved.' }]);
});

test('a successful retry closes the error toasts of the previous attempts', async () => {
  // The disturbances are used up in order: the first attempt gets 500, the second 403, and the
  // third the bank's normal answer.
  await bank.disturb({ path: 'institution', answer: { status: 500 } });
  await bank.disturb({ path: 'institution', answer: { status: 403 } });
  const { result, store } = await renderAppHook(useRequestWithFeedback);
  const explain = async (error: unknown) => `Not saved: ${getErrorResponse(error)?.status}`;
  const messaging = { toast: { error: explain } };
  await sendAndWait(result, { action, messaging });
  await sendAndWait(result, { action, messaging });
  const shown = Object.values(selectToasts(store.getState())).map(({ message }) => message);
  expect(shown).toEqual(['Not saved: 500', 'Not saved: 403']);
  await sendAndWait(result, { action, messaging });
  // Success removes both toasts, although this `messaging` defines no success text that could
  // replace them.
  expect(selectToasts(store.getState())).toEqual({});
});

// The number is the expected count of toasts. The two rows differ only in whether the error text
// is a string or a function that returns the same string.
test.each([
  ['shows an error message that is defined as a string', 1, 'Not saved.'],
  ['shows no error message that is defined as a function', 0, () => 'Not saved.'],
])('a cancelled re-authentication %s', async (_name, count, error) => {
  await bank.disturb({ path: 'institution', answer: { status: 401, body: { id: 'unconfirmed' } } });
  recover.shouldHandle.mockReturnValueOnce(true);
  // The handler accepts the 401 error and then fails itself, so the request ends with this error
  // instead of the response error.
  recover.handle.mockRejectedValueOnce(new ReauthenticationError());
  const { result, store } = await renderAppHook(useRequestWithFeedback);
  await sendAndWait(result, { action, messaging: { toast: { error } } });
  expect(Object.values(selectToasts(store.getState()))).toHaveLength(count);
});

test.each([
  ['POST', 'It is taken.'],
  ['GET', 'Failed.'],
])('a rejected %s request shows the message "%s"', async (method, expected) => {
  // Here `message` maps a field name to a list of texts. The POST request shows the text from this
  // list, while the GET request falls back to the caller's "Failed."
  const body = { message: { username: ['It is taken.'] } };
  await bank.disturb({ path: 'institution', answer: { status: 400, body } });
  const { result, store } = await renderAppHook(useRequestWithFeedback);
  const sent = { url: 'institution', options: { method, disableAuth: true } };
  await sendAndWait(result, { action: sent, messaging: { toast: { error: 'Failed.' } } });
  expect(Object.values(selectToasts(store.getState()))).toMatchObject([{ message: expected }]);
});

test.each([
  ['a failed GET request shows no toast', 0, 'GET'],
  ['a failed POST request shows a toast', 1, 'POST'],
])('after the screen has closed, %s', async (_name, count, method) => {
  const sent = { url: 'institution', options: { method, disableAuth: true } };
  await bank.disturb({ path: 'institution', isHeld: true, answer: { status: 500 } });
  const { result, store, unmount } = await renderAppHook(useRequestWithFeedback);
  // Not awaited yet, because the held response can't arrive before `goOn`. The `catch` is attached
  // at once, so the later rejection is already handled.
  const ended = result.current.send({ action: sent, messaging: { toast: { error: 'Failed.' } } }).catch(() => {});
  await unmount();
  await bank.goOn();
  // Needed for the GET row: its expected count of 0 would also be met before the response has
  // arrived.
  await ended;
  await waitFor(() => expect(Object.values(selectToasts(store.getState()))).toHaveLength(count));
});

test('an exception in onData calls onError', async () => {
  const { result } = await renderAppHook(useRequestWithFeedback);
  const onError = jest.fn();
  const onData = () => {
    throw new Error('unexpected reply');
  };
  // The bank answers normally, so the only failure is the exception from `onData`. It takes the
  // same path as a failed request and reaches `onError` unwrapped.
  await sendAndWait(result, { action, onData, onError });
  expect(onError.mock.calls[0][0].message).toBe('unexpected reply');
});

test.each([
  ['an error response with an unreadable body', { answer: { status: 502, body: '<html>' } }, 502],
  ['undefined after a lost connection', { connection: 'refused' }, undefined],
] as const)('getErrorResponse returns %s', async (_name, misbehaviour, status) => {
  await bank.disturb({ path: 'institution', ...misbehaviour });
  const { result } = await renderAppHook(useRequestWithFeedback);
  await sendAndWait(result, { action });
  // The 502 response stays available although its body is HTML. A refused connection has no
  // response, hence undefined.
  expect(getErrorResponse(result.current.error)?.status).toBe(status);
  // Both rows give the same parsed result, so callers needn't tell an unreadable body from a
  // missing response.
  expect(await parseErrorResponse(result.current.error)).toMatchObject({ errors: [{ code: 'jsonParseError' }] });
});

test('an error handler can retry a request with the same idempotency key', async () => {
  const payload = passwordGrant('ada');
  const payment = { url: 'tokens/', options: { method: 'POST', payload, idempotencyKey: 'K' } };
  await bank.disturb({ path: payment.url, answer: { status: 401, body: { id: 'sudo' } } });
  recover.shouldHandle.mockReturnValueOnce(true);
  // Calls `retry` at once. Only the first answer is disturbed, so the second attempt succeeds, and
  // `send` resolves with the body of that attempt.
  recover.handle.mockImplementationOnce((_error, retry) => retry());
  const { result } = await renderAppHook(useRequestWithFeedback);
  const calls: unknown[] = [];
  await act(async () => {
    expect(await result.current.send({ ...record(calls), action: payment })).toHaveProperty('access_token');
  });
  // The callbacks run once for both attempts. The optimistic update is neither rolled back nor
  // repeated in between.
  expect(calls).toEqual(['update', 'data', 'success', 'finally']);
  const requests = await bank.requests(payment.url);
  expect(requests.map(({ method, body, headers }) => [method, body, headers['idempotency-key']])).toEqual([
    ['POST', payload, 'K'],
    ['POST', payload, 'K'],
  ]);
});

test('useRequestWithoutErrorHandling passes no error to the error handlers', async () => {
  await bank.disturb({ path: 'institution', answer: { status: 401, body: { id: 'sudo' } } });
  // Earlier tests have called this mock, and their calls would fail the assertion below.
  recover.shouldHandle.mockClear();
  const { result } = await renderAppHook(useRequestWithoutErrorHandling);
  await sendAndWait(result, { action });
  expect(result.current.status).toBe('error');
  expect(recover.shouldHandle).not.toHaveBeenCalled();
});

test('a request that is sent right after awaiting the previous one is not dropped', async () => {
  const { result } = await renderAppHook(useRequestWithFeedback);
  // Both sends share one `act`, so the rendered `loading` may still be true when the second
  // starts. `send` therefore also checks its count of running requests, which drops to 0 before
  // the awaiting caller continues.
  await act(async () => {
    await result.current.send({ action });
    await result.current.send({ action });
  });
  expect(await bank.requests('institution')).toHaveLength(2);
});

test.each([
  ['"drop" ignores further requests', 'drop', ['first']],
  ['"keepNewest" queues the latest request for each URL', 'keepNewest', ['first', 'newest', 'other address']],
] as const)('while a request is in flight, %s', async (_name, whileBusy, expected) => {
  const { result } = await renderAppHook(() => useRequestWithFeedback({ whileBusy }));
  const stored: string[] = [];
  const save = (text: string, url = action.url) =>
    result.current.send({ action: { ...action, url }, onData: () => stored.push(text) });
  // A separate `act` lets the hook render with `loading` true. "drop" requires that as well as a
  // running request, so the next sends might otherwise go out.
  await act(async () => {
    save('first');
  });
  await act(async () => {
    // With "keepNewest", 'institution?' and 'institution' share the key "GET institution", because
    // the query is cut off. So 'newest' replaces 'older' and takes over its place in the queue,
    // ahead of 'other address'. With "drop", the three promises resolve with undefined and no
    // `onData` runs.
    await Promise.all([save('older'), save('newest', 'institution?'), save('other address', 'app_version/1/')]);
  });
  await waitFor(() => expect(stored).toEqual(expected));
});

test('a queued request that is replaced rejects if its onFinally throws', async () => {
  const { result } = await renderAppHook(() => useRequestWithFeedback({ whileBusy: 'keepNewest' }));
  const onFinally = () => {
    throw new Error('in a callback');
  };
  await act(async () => {
    // "keepNewest" looks only at the count of running requests, which rises synchronously. The
    // next two sends are therefore queued without a render in between.
    result.current.send({ action });
    const replaced = result.current.send({ action, onFinally });
    // Replaces the queued request and thereby runs its `onFinally`. The exception has to end up in
    // the promise of the replaced request: if it were thrown here, this newer request would fail
    // instead.
    const newest = result.current.send({ action });
    await expect(replaced).rejects.toThrow('in a callback');
    expect(await newest).toHaveProperty('institution');
  });
});

describe('after another member has signed in', () => {
  let store: AppStore;
  beforeEach(async () => {
    // The hook is rendered with this store, so a sign-in dispatched by the test also ends the
    // hook's session.
    store = createTestStore();
    await signIn(store, 'ada');
  });

  test.each([
    ['a successful response', {}],
    ['an error response', { answer: { status: 403, body: {} } }],
  ] as const)('%s for the previous member only calls onFinally', async (_name, misbehaviour) => {
    await bank.disturb({ path: 'institution', isHeld: true, ...misbehaviour });
    recover.shouldHandle.mockClear();
    const { result } = await renderAppHook(useRequestWithFeedback, store);
    const calls: unknown[] = [];
    await act(async () => {
      const sent = result.current.send(record(calls));
      // The response is still held, so it arrives when carl is already the current member.
      await signIn(store, 'carl');
      await bank.goOn();
      expect(await sent).toBeUndefined();
    });
    // Even the 403 response causes neither a rollback nor `onError`. 'finally' still runs, so
    // cleanup there can be relied on.
    expect(calls).toEqual(['update', 'finally']);
    expect(recover.shouldHandle).not.toHaveBeenCalled();
    expect(result.current).toMatchObject({ loading: false, status: 'idle' });
    expect(selectToasts(store.getState())).toEqual({});
  });

  // The rows differ in who is signed in when the 403 response arrives: nobody, or carl. Only in
  // the first case is the update undone.
  test.each([
    [
      'is rolled back after the member has signed out',
      () => store.dispatch(sessionActions.clearAccessToken()),
      ['update', 'rollback'],
    ],
    ["isn't rolled back after another member has signed in", () => signIn(store, 'carl'), ['update']],
  ])('a failed optimistic update %s', async (_name, leave, expected) => {
    await bank.disturb({ path: 'institution', isHeld: true, answer: { status: 403, body: {} } });
    const { result } = await renderAppHook(useRequestWithFeedback, store);
    const calls: unknown[] = [];
    await act(async () => {
      const sent = result.current.send(record(calls));
      await leave();
      await bank.goOn();
      await sent;
    });
    expect(calls).toEqual([...expected, 'finally']);
  });

  test("the previous member's response and success message are cleared when another member signs in", async () => {
    const { result } = await renderAppHook(useRequestWithFeedback, store);
    await sendAndWait(result, record([]));
    expect(result.current).toMatchObject({ status: 'success', successMessage: 'Saved.' });
    await act(() => signIn(store, 'carl'));
    // No new request is needed for this: the sign-in alone returns the state to its idle values.
    expect(result.current).toMatchObject({ status: 'idle', data: {}, successMessage: '' });
  });

  test("a queued request of the previous member isn't sent", async () => {
    await bank.disturb({ path: 'institution', isHeld: true });
    const { result } = await renderAppHook(() => useRequestWithFeedback({ whileBusy: 'keepNewest' }), store);
    await act(async () => {
      result.current.send({ action });
      // Queued behind the held request, together with a check of ada's session. When the first
      // request ends, the queue finds that session over, drops this one and resolves it with
      // undefined.
      const kept = result.current.send({ action });
      await signIn(store, 'carl');
      await bank.goOn();
      expect(await kept).toBeUndefined();
    });
    expect(await bank.requests('institution')).toHaveLength(1);
  });

  test("an error handler can't retry a request of the previous member", async () => {
    await bank.disturb({ path: 'institution', answer: { status: 401, body: { id: 'sudo' } } });
    recover.shouldHandle.mockReturnValueOnce(true);
    recover.handle.mockImplementationOnce(async (_error, retry) => {
      // The member changes between the failure and the retry, so `retry` is called for a session
      // that has ended. The count of 1 below is the original attempt.
      await signIn(store, 'carl');
      return retry();
    });
    const { result } = await renderAppHook(useRequestWithFeedback, store);
    await sendAndWait(result, { action });
    expect(await bank.requests('institution')).toHaveLength(1);
  });

  test('a request uses the credentials of the current member', async () => {
    const { result } = await renderAppHook(useRequestWithFeedback, store);
    const onData = jest.fn();
    // Fetched outside the hook, so that the token can be stored at an exact moment.
    const reply = await fetchApi('tokens/', { method: 'POST', payload: passwordGrant('carl') });
    const token = (await reply.json()) as TokenResponse;
    await act(async () => {
      // Stored in the same `act` as the send, so the hook may not have rendered with carl's token
      // yet. The credentials must be read when the request is sent, not taken from the last
      // render.
      store.dispatch(sessionActions.receive(token));
      await result.current.send({ action: { url: 'me/' }, onData });
    });
    expect(onData).toHaveBeenCalledWith({ users: [expect.objectContaining({ username: 'carl' })] });
  });
});
