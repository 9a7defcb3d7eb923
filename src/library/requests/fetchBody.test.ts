import { fetchBody } from './fetchBody';
import type { Reply } from './network';

const say = (body: string): Reply => ({ status: 200, url: '', headers: {}, bodyString: body, json: async () => body });

test.each([
  ['one that was added is missing', 'recipients/', 'POST', 'recipients/', 'new'],
  ['one that was deleted is still there', 'payees/?page=1', 'DELETE', 'payees/7', 'new'],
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
