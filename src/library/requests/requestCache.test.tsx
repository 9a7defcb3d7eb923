/*
 * Renders the request hooks in a real provider with a fake network and counts `fetchApi` calls to
 * tell cached responses from sent requests. The cache and the mock are shared by both tests, so
 * the expected counts are running totals that depend on the order of the calls.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { setupStore } from '../entities/store';
import { userActions } from '../entities/user/slice';
import { LibraryProvider } from '../provider/LibraryProvider';
import { nativePlatform } from '../provider/platform';
import type { RequestOptions } from './action';
import { usePrefetch } from './requestCache';
import { useRequestWithFeedback } from './useRequestWithFeedback';

const fetchApi = jest.fn(async (url: string) => ({
  status: 200,
  url,
  headers: {},
  bodyString: '',
  json: async () => url,
}));
const toasts = { throwToast: jest.fn(), closeToast: jest.fn(), clearAllToasts: jest.fn() };
const translations = { getString: (id: string) => id };

async function renderInLibrary() {
  // Starts with a member, because the cache is only cleared if the previous user id was defined.
  const store = setupStore({ user: { user: { id: 'ada' } } });
  const wrapper = ({ children }: PropsWithChildren) => (
    <LibraryProvider {...{ store, toasts, translations }} platform={nativePlatform} network={{ fetchApi }}>
      {children}
    </LibraryProvider>
  );
  const { result } = await renderHook(() => ({ ...useRequestWithFeedback(), sendAhead: usePrefetch() }), { wrapper });
  const send = (options?: RequestOptions) => act(() => result.current.send({ action: { url: 'accounts/', options } }));
  // The method is set explicitly, because an action without it has no cache key and isn't
  // prefetched.
  const sendAhead = () => act(async () => result.current.sendAhead({ url: 'accounts/', options: { method: 'GET' } }));
  return { store, send, sendAhead };
}

test('by default, a request that sets the method GET is cached for five seconds or until the user changes', async () => {
  const { store, send } = await renderInLibrary();
  await send({ method: 'GET' });
  await send({ method: 'GET' });
  expect(fetchApi).toHaveBeenCalledTimes(1);
  // None of these five requests can reuse the first response: two have no cache key, one has
  // another key because of `disableAuth`, and writes are always sent. That makes 1 + 5 = 6.
  await send();
  await send({ method: 'GET', disableCaching: true });
  await send({ method: 'GET', disableAuth: true });
  await send({ method: 'POST' });
  await send({ method: 'POST' });
  expect(fetchApi).toHaveBeenCalledTimes(6);
  await act(async () => store.dispatch(userActions.upsert({ id: 'carl' })));
  await send({ method: 'GET' });
  expect(fetchApi).toHaveBeenCalledTimes(7);
  // An age of exactly 5000 ms is already too old, because the age must be below the limit.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 5000);
  await send({ method: 'GET' });
  expect(fetchApi).toHaveBeenCalledTimes(8);
});

test('a prefetched response is reused by the next request, unless a write was sent in between', async () => {
  const { send, sendAhead } = await renderInLibrary();
  // Drops the calls counted in the previous test.
  fetchApi.mockClear();
  await sendAhead();
  await sendAhead();
  await send({ method: 'GET' });
  expect(fetchApi).toHaveBeenCalledTimes(1);
  // The earlier prefetched response was used up, so this sends call 2. The DELETE is call 3 and
  // discards the prefetched response, so the last GET is call 4.
  await sendAhead();
  await send({ method: 'DELETE' });
  await send({ method: 'GET' });
  expect(fetchApi).toHaveBeenCalledTimes(4);
});
