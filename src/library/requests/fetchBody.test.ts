/*
 * Overlaps requests in a fixed order to check when `fetchBody` repeats a GET request. The replies
 * differ only in their text, so the resolved body tells whether the first reply was kept or a
 * second one was fetched.
 */
import { fetchBody } from './fetchBody';
import type { Reply } from './network';

const say = (body: string): Reply => ({ status: 200, url: '', headers: {}, bodyString: body, json: async () => body });

test.each([
  ['is repeated after an entry was added', 'recipients/', 'POST', 'recipients/', 'new'],
  ['is repeated after an entry was deleted', 'payees/?page=1', 'DELETE', 'payees/7', 'new'],
  ['is repeated after an entry was added with a URL without a trailing slash', 'payees/?', 'POST', 'payees', 'new'],
  ["isn't repeated after a change in another list", 'recipients/', 'DELETE', 'payees/7', 'old'],
  ["isn't repeated after an entry was fetched", 'recipients/', 'GET', 'recipients/7', 'old'],
])('a list request in flight %s', async (_name, list, method, url, expected) => {
  let answer = (_reply: Reply) => {};
  // The first call comes from the list request and stays pending until `answer` is called. Later
  // calls reply "new" at once.
  const fetchApi = jest
    .fn(async () => say('new'))
    .mockReturnValueOnce(
      new Promise((resolve) => {
        answer = resolve;
      }),
    );
  const body = fetchBody({ fetchApi }, { url: list });
  // Has to finish while the list request is pending. For example, "payees" becomes "payees/",
  // which matches the list's address.
  await fetchBody({ fetchApi }, { url, options: { method } });
  answer(say('old'));
  expect(await body).toBe(expected);
});

test('a GET request whose data keeps changing is sent only three times', async () => {
  const network = { fetchApi: jest.fn(async () => say('page')) };
  // Has its own `fetchApi`, so that the writes don't count as calls of the mock.
  const change = () => fetchBody({ fetchApi: async () => say('') }, { url: 'notes/7', options: { method: 'PUT' } });
  network.fetchApi.mockImplementation(async () => {
    await change();
    return say('page');
  });
  expect(await fetchBody(network, { url: 'notes/' })).toBe('page');
  expect(network.fetchApi).toHaveBeenCalledTimes(3);
});
