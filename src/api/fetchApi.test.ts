import { passwordGrant, setupPracticeBank } from 'testing/practiceBank';
import { getErrorResponse, ResponseError } from '@/library';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { type FetchApiOptions, fetchApi } from './fetchApi';

const bank = setupPracticeBank();

async function signIn(): Promise<{ token: string; secret: string }> {
  const reply = await fetchApi('tokens/', { method: 'POST', payload: passwordGrant('ada') });
  const { access_token: token, secret } = (await reply.json()) as { access_token: string; secret: string };
  return { token, secret };
}

test('a strict bank accepts the signature, and refuses it under another secret', async () => {
  const { token, secret } = await signIn();
  const reply = await fetchApi('me/', { token, secret });
  expect(await reply.json()).toMatchObject({ users: [{ username: 'ada' }] });
  await expect(fetchApi('me/', { token, secret: 'guessed' })).rejects.toMatchObject({ response: { status: 401 } });
});

test('a phone whose clock is wrong signs with the time of the bank', async () => {
  const tomorrow = new Date(Date.now() + 24 * 60 * 60 * 1000);
  await bank.setClock(tomorrow);
  const { token, secret } = await signIn();
  await fetchApi('me/', { token, secret });
  const [request] = await bank.requests('me/');
  expect(Math.abs(Date.parse(String(request?.headers.date)) - tomorrow.getTime())).toBeLessThan(60_000);
});

const CREDENTIALS = { token: 'T', secret: 'S' };
const SIGNED = ['authorization', 'date', 'signature'];
const OTHER_HOST = buildConfiguration.API_URL?.replace('127.0.0.1', 'localhost');

test.each<[string, string, FetchApiOptions, string[]]>([
  ['a token and a secret sign the request', 'me/', CREDENTIALS, SIGNED],
  ['a token alone only authorises it', 'me/', { token: 'T' }, ['authorization']],
  ['empty credentials add nothing', 'me/', { token: '', secret: '' }, []],
  ['a request that wants no authorisation gets none', 'me/', { ...CREDENTIALS, disableAuth: true }, []],
  ['another host never sees the token', `${OTHER_HOST}/me/`, CREDENTIALS, []],
  ['nor one that a caller wrote by hand', `${OTHER_HOST}/me/`, { customHeaders: { authorization: 'Bearer T' } }, []],
  ['forgetting a device goes out unsigned', 'tokens', { ...CREDENTIALS, method: 'delete', payload: {} }, []],
  [
    'a POST carries its idempotency key',
    'tokens/',
    { method: 'post', payload: {}, idempotencyKey: 'K' },
    ['idempotency-key'],
  ],
  ['a DELETE carries none', 'tokens', { method: 'DELETE', payload: {}, idempotencyKey: 'K' }, []],
])('%s', async (_name, url, options, expected) => {
  await fetchApi(url, options).catch(() => {});
  const [request] = await bank.requests();
  const names = [...SIGNED, 'idempotency-key'].filter((name) => name in (request?.headers ?? {}));
  expect(names).toEqual(expected);
});

test('every request names its version and sender, and one endpoint can speak another version', async () => {
  await fetchApi('institution');
  await fetchApi('institution', { customHeaders: { 'api-version': '0017' } }).catch(() => {});
  const requests = await bank.requests('institution');
  expect(requests.map(({ headers }) => headers['api-version'])).toEqual(['0016', '0017']);
  expect(requests[0]?.headers['user-agent']).toBe('App/1.0.0 Zos iPhone ios 19.2');
});

test('a refusal rejects with the reply, whose body can be read', async () => {
  await bank.disturb({ path: 'me/', answer: { status: 403, body: { id: 'user_disabled' } } });
  const error = await fetchApi('me/').catch((reason) => reason);
  expect(error).toBeInstanceOf(ResponseError);
  expect(error.message).toBe(`bad response code: ${bank.apiUrl}/me/ (403)`);
  expect(await error.response.json()).toEqual({ id: 'user_disabled' });
});

test('a redirect is refused, because it would hand the token on', async () => {
  const headers = { location: `${bank.apiUrl}/institution` };
  await bank.disturb({ path: 'me/', answer: { status: 302, headers } });
  await expect(fetchApi('me/')).rejects.toMatchObject({ response: { status: 302 } });
  expect(await bank.requests()).toHaveLength(1);
});

test.each(['silent', 'refused'] as const)('a %s connection shows that no reply came', async (connection) => {
  await bank.disturb({ path: 'institution', connection });
  const error = await fetchApi('institution', { timeoutMilliseconds: 100 }).catch((reason) => reason);
  expect(error).toBeInstanceOf(ResponseError);
  expect(getErrorResponse(error)).toBeUndefined();
});

test('a success that is no JSON is reported without its query', async () => {
  const report = jest.spyOn(console, 'warn').mockImplementation();
  await bank.disturb({ path: 'institution?search=rent', answer: { status: 200, body: '<html>' } });
  const reply = await fetchApi('institution?search=rent');
  await expect(reply.json()).rejects.toThrow('Server responded with unexpected data format');
  expect(report.mock.calls[0]).toContainEqual({ url: `${bank.apiUrl}/institution`, statusCode: 200 });
});
