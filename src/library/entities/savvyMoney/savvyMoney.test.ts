/*
 * Tests the fetching hook and the stored URL together, against the practice bank and a store with
 * a signed-in member. `renderFetch` renders both hooks as one and returns a function that sends a
 * request, waits until loading ends and returns the latest result.
 */
import { act, waitFor } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, signIn } from 'testing/renderApp';
import { SavvyMoneyViewUrl, useFetchSavvyMoneyRedirectUrl, useSavvyMoneyUrl } from '.';

const bank = setupPracticeBank();
const VIEW = SavvyMoneyViewUrl.MobileWidget;
const PATH = `signed_urls/${VIEW}/savvymoney`;

async function renderFetch(isEnabled: boolean) {
  const store = createTestStore();
  await signIn(store);
  const { result } = await renderAppHook(
    () => ({ ...useFetchSavvyMoneyRedirectUrl(VIEW, isEnabled), url: useSavvyMoneyUrl(VIEW) }),
    store,
  );
  const fetchUrl = async () => {
    await act(async () => result.current.send());
    await waitFor(() => expect(result.current.loading).toBe(false));
    return result.current;
  };
  return fetchUrl;
}

test('a new credit score URL replaces the stored one, and a failed request keeps it', async () => {
  const fetchUrl = await renderFetch(true);
  const first = await fetchUrl();
  expect(first).toMatchObject({ hasData: true, error: false, url: expect.stringContaining('https://') });
  const second = await fetchUrl();
  // Two different URLs show that the second request wasn't answered from a cache.
  expect(second.url).not.toBe(first.url);
  // The status is 200, but `url` is an object instead of text, so the reply counts as failed.
  await bank.disturb({ path: PATH, answer: { status: 200, body: { url: {} } } });
  expect(await fetchUrl()).toMatchObject({ error: true, url: second.url });
});

test('no credit score URL is requested if the feature is disabled', async () => {
  const fetchUrl = await renderFetch(false);
  // `send` returns without a request here, so `loading` is false at once.
  expect(await fetchUrl()).toMatchObject({ hasData: false, url: null });
  expect(await bank.requests(PATH)).toEqual([]);
});
