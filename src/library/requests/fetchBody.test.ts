import { fetchBody } from './fetchBody';
import type { Reply } from './network';

const say = (body: string): Reply => ({ status: 200, url: '', headers: {}, bodyString: body, json: async () => body });

test.each([
  ['one that was added is missing', 'recipients/', 'POST', 'recipients/', 'new'],
  ['one that was deleted is still there', 'payees/?page=1', 'DELETE', 'payees/7', 'new'],
  ['one is missing that was added without a slash', 'payees/?', 'POST', 'payees', 'new'],
  ['nothing is wrong after a change of another', 'recipients/', 'DELETE', 'payees/7', 'old'],
  ['nothing is wrong after a look at an entry', 'recipients/', 'GET', 'recipients/7', 'old'],
])('in a list that was on its way, %s', async (_name, list, method, url, expected) => {
  let answer = (_reply: Reply) => {};
  const fetchApi = jest
    .fn(async () => say('new'))
    .mockReturnValueOnce(
      new Promise((resolve) => {
        answer = resolve;
      }),
    );
  const body = fetchBody({ fetchApi }, { url: list });
  await fetchBody({ fetchApi }, { url, options: { method } });
  answer(say('old'));
  expect(await body).toBe(expected);
});

test('who changes one thing after the other still gets an answer', async () => {
  const network = { fetchApi: jest.fn(async () => say('page')) };
  const change = () => fetchBody({ fetchApi: async () => say('') }, { url: 'notes/7', options: { method: 'PUT' } });
  network.fetchApi.mockImplementation(async () => {
    await change();
    return say('page');
  });
  expect(await fetchBody(network, { url: 'notes/' })).toBe('page');
  expect(network.fetchApi).toHaveBeenCalledTimes(3);
});
