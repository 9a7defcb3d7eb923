/*
 * Runs the account opening hook of a signed-in member against a practice bank, first with a reply
 * that contains a URL and then with an empty one. Both requests share one hook instance and one
 * pair of mocks, so call counts add up over the test.
 */
import { act, waitFor } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, signIn } from 'testing/renderApp';
import { useFetchDacopLink } from './hooks';

const bank = setupPracticeBank();

test('the account opening URL is passed to onSuccess, and a response without a URL calls onError', async () => {
  const store = createTestStore();
  await signIn(store);
  const { result } = await renderAppHook(useFetchDacopLink, store);
  const callbacks = { onSuccess: jest.fn(), onError: jest.fn() };
  const fetchLink = async (body: object) => {
    await bank.disturb({ path: 'signed_urls/account_opening/', answer: { status: 200, body } });
    await act(async () => result.current.fetchDacopLink(callbacks));
    await waitFor(() => expect(result.current.loading).toBe(false));
  };
  await fetchLink({ url: 'https://open.example/1' });
  expect(callbacks.onSuccess).toHaveBeenCalledWith({ link: 'https://open.example/1' });
  await fetchLink({});
  // Still the one call from the first reply, so the empty reply never reached `onSuccess`.
  expect(callbacks.onSuccess).toHaveBeenCalledTimes(1);
  expect(callbacks.onError).toHaveBeenCalled();
});
