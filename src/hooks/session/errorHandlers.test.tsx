/*
 * Sends requests through `useRequestWithFeedback` and checks what follows a 401 or 403 response.
 * `bank.disturb` sets the answers for a path, and `bank.requests` returns what was sent there. The
 * first test compares the callbacks and the repeated request, and the second lets two requests
 * fail together and then inspects the store.
 */
import { act, waitFor } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, signIn } from 'testing/renderApp';
import { useRequestWithFeedback } from '@/library';
import { selectToasts } from '@/store/slices/toasts';
import { updateBiometrics } from '@/store/thunks/session';

const bank = setupPracticeBank();

const SUDO = 'sudo_authentication_failed';

// Without a `SudoProvider`, every re-authentication is successful immediately.
test.each([
  { name: 'a POST is retried after a re-authentication', method: 'POST', sent: 2 },
  { name: 'a PUT is retried after a re-authentication', method: 'PUT', sent: 2 },
  { name: 'a DELETE is retried after a re-authentication', method: 'DELETE', sent: 2 },
  { name: 'a POST fails if its retry is rejected', method: 'POST', refusals: 2, sent: 2 },
  { name: 'a PATCH fails without a retry', method: 'PATCH', sent: 1 },
  { name: 'a GET fails without a retry', method: 'GET', sent: 1 },
  { name: 'a POST with status 403 fails without a retry', method: 'POST', status: 403, sent: 1 },
  {
    name: 'a POST with another error id fails without a retry',
    method: 'POST',
    id: 'invalid_one_time_password',
    sent: 1,
  },
  { name: 'a request of the re-authentication itself fails without a retry', method: 'POST', url: 'sudo', sent: 1 },
])('after an error response, $name', async ({ method, sent, ...refused }) => {
  // The defaults describe a refusal that a re-authentication can resolve. Most rows change just
  // the detail that they test.
  const { url: path = 'guarded', status = 401, id = SUDO, refusals = 1 } = refused;
  await bank.disturb({ path, answer: { status, body: { id } }, times: refusals });
  // With 2 requests and 1 refusal, the retry meets a success. With 2 and 2, or 1 and 1, the last
  // answer is a refusal.
  const isAccepted = sent > refusals;
  if (isAccepted) {
    await bank.disturb({ path, answer: { status: 200, body: { booked: true } } });
  }
  const { result } = await renderAppHook(useRequestWithFeedback);
  const [onSuccess, onError, onFinally] = [jest.fn(), jest.fn(), jest.fn()];
  const payload = method === 'GET' ? undefined : { amount: 1200 };
  const action = { url: path, options: { method, payload, idempotencyKey: 'one key' } };
  await act(async () => {
    result.current.send({ action, onSuccess, onError, onFinally });
  });
  await waitFor(() => expect(onFinally).toHaveBeenCalled());
  expect(onSuccess.mock.calls).toEqual(isAccepted ? [[{ booked: true }]] : []);
  // The error is reported once per `send`, not once per refusal: two refusals still give one call.
  expect(onError).toHaveBeenCalledTimes(isAccepted ? 0 : 1);

  const [first, ...others] = (await bank.requests(path)).map(({ headers, body }) => [headers['idempotency-key'], body]);
  // The key is passed for every method but expected in the header of a POST or PUT only. A request
  // without a payload is recorded with the body `null`.
  expect(first).toEqual([['POST', 'PUT'].includes(method) ? 'one key' : undefined, payload ?? null]);
  // The retry has to repeat the body and the idempotency key, so that a server can recognise both
  // attempts as one operation.
  expect(others).toEqual(sent === 2 ? [first] : []);
});

test('a disabled member is signed out with one toast, and only their biometric setting is kept', async () => {
  const store = createTestStore();
  await signIn(store, 'ada');
  // Gives the saved profile a setting that has to outlast the sign-out.
  store.dispatch(updateBiometrics());
  const message = 'Your access has been disabled. Please contact us.';
  const answer = { status: 403, body: { id: 'user_disabled', message } };
  await bank.disturb({ path: 'me/', answer });
  await bank.disturb({ path: 'institution', answer });
  // Two instances of the hook, so that two requests are under way at the same time and both are
  // refused.
  const { result } = await renderAppHook(() => [useRequestWithFeedback(), useRequestWithFeedback()], store);
  const onFinally = jest.fn();
  await act(async () => {
    result.current[0]?.send({ action: { url: 'me/' }, onFinally });
    result.current[1]?.send({ action: { url: 'institution' }, onFinally });
  });
  await waitFor(() => expect(onFinally).toHaveBeenCalledTimes(2));
  expect(store.getState()).toMatchObject({ session: { user: null }, user: { user: null } });
  // `toEqual` allows no other fields, so the user and the tokens must be gone from the profile.
  expect(store.getState().userProfiles).toEqual({ 'member-ada': { activatedBiometric: true } });
  // The array must match in length too: a second toast would fail the test.
  expect(Object.values(selectToasts(store.getState()))).toMatchObject([{ kind: 'error', message }]);
});
