import { act, waitFor } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, signIn } from 'testing/renderApp';
import { useRequestWithFeedback } from '@/library';
import { selectToasts } from '@/store/slices/toasts';
import { updateBiometrics } from '@/store/thunks/session';

const bank = setupPracticeBank();

const SUDO = { status: 401, body: { id: 'sudo_authentication_failed' } };

beforeEach(() => {
  // The library tells each failure of a handler.
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

test.each([
  ['a write is sent again', 'DELETE', 2],
  ['a reading request fails as any other', 'GET', 1],
])('without a recent confirmation %s', async (_name, method, count) => {
  await bank.disturb({ path: 'tokens', answer: SUDO });
  const { result } = await renderAppHook(useRequestWithFeedback);
  const onFinally = jest.fn();
  const options = { method, payload: method === 'GET' ? undefined : { token: 'T' }, isJsonResponse: false };
  await act(async () => {
    result.current.send({ action: { url: 'tokens', options }, onFinally });
  });
  await waitFor(() => expect(onFinally).toHaveBeenCalled());
  expect(await bank.requests('tokens')).toHaveLength(count);
});

test('a disabled member is signed out once, told why, and remembered by their biometric choice alone', async () => {
  const store = createTestStore();
  await signIn(store, 'ada');
  store.dispatch(updateBiometrics());
  const message = 'Your access has been disabled. Please contact us.';
  const answer = { status: 403, body: { id: 'user_disabled', message } };
  await bank.disturb({ path: 'me/', answer });
  await bank.disturb({ path: 'institution', answer });
  const { result } = await renderAppHook(() => [useRequestWithFeedback(), useRequestWithFeedback()], store);
  const onFinally = jest.fn();
  await act(async () => {
    result.current[0]?.send({ action: { url: 'me/' }, onFinally });
    result.current[1]?.send({ action: { url: 'institution' }, onFinally });
  });
  await waitFor(() => expect(onFinally).toHaveBeenCalledTimes(2));
  expect(store.getState()).toMatchObject({ session: { user: null }, user: { user: null } });
  expect(store.getState().userProfiles).toEqual({ 'member-ada': { activatedBiometric: true } });
  expect(Object.values(selectToasts(store.getState()))).toMatchObject([{ kind: 'error', message }]);
});
