/*
 * Tests `fetchApi` with real requests to the practice bank, a local server that records what it
 * receives. Some tests check the result that the caller gets. Others read the recorded requests,
 * to see which headers left the app. With `disturb`, a test makes the bank answer a path with an
 * error, a redirect, broken content or nothing at all.
 */
import { passwordGrant, setupPracticeBank } from 'testing/practiceBank';
import { getErrorResponse, ResponseError } from '@/library';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { type FetchApiOptions, fetchApi } from './fetchApi';

const bank = setupPracticeBank();

/**
 * Gets credentials that the bank has issued, for tests in which it must accept the signature.
 */
async function signIn(): Promise<{ token: string; secret: string }> {
  const reply = await fetchApi('tokens/', { method: 'POST', payload: passwordGrant('ada') });
  const { access_token: token, secret } = (await reply.json()) as { access_token: string; secret: string };
  return { token, secret };
}

test('the server accepts a signed request, but not a signature with the wrong secret', async () => {
  const { token, secret } = await signIn();
  const reply = await fetchApi('me/', { token, secret });
  expect(await reply.json()).toMatchObject({ users: [{ username: 'ada' }] });
  // Uses the valid token, so that the 401 can only be due to the secret.
  await expect(fetchApi('me/', { token, secret: 'guessed' })).rejects.toMatchObject({ response: { status: 401 } });
});

test("requests are signed with the server's time if the phone's clock is wrong", async () => {
  const tomorrow = new Date(Date.now() + 24 * 60 * 60 * 1000);
  // The bank is now 24 hours ahead of the phone. Signing in afterwards gives the app a response
  // from the bank before it has to sign a request.
  await bank.setClock(tomorrow);
  const { token, secret } = await signIn();
  await fetchApi('me/', { token, secret });
  const [request] = await bank.requests('me/');
  // Allows a minute for the duration of the test. With the phone's own time, the difference would
  // be about a day.
  expect(Math.abs(Date.parse(String(request?.headers.date)) - tomorrow.getTime())).toBeLessThan(60_000);
});

const CREDENTIALS = { token: 'T', secret: 'S' };
const SIGNED = ['authorization', 'date', 'signature'];
/**
 * Another name for the same machine: the host differs from that of the API, but the request still
 * reaches the bank, which can show its headers.
 */
const OTHER_HOST = buildConfiguration.API_URL?.replace('127.0.0.1', 'localhost');

// Each row has a description, a URL, options, and the names of the expected headers. These must be
// in the order of `SIGNED`, followed by the idempotency key, because the test filters the names in
// that order.
test.each<[string, string, FetchApiOptions, string[]]>([
  ['a request with a token and a secret is signed', 'me/', CREDENTIALS, SIGNED],
  ['a request with a token but no secret is authorised but not signed', 'me/', { token: 'T' }, ['authorization']],
  ['a request with empty credentials has no authorisation headers', 'me/', { token: '', secret: '' }, []],
  ['a request with `disableAuth` has no authorisation headers', 'me/', { ...CREDENTIALS, disableAuth: true }, []],
  ['a request to another host never contains the token', `${OTHER_HOST}/me/`, CREDENTIALS, []],
  [
    'a request to another host never contains a custom authorisation header',
    `${OTHER_HOST}/me/`,
    { customHeaders: { authorization: 'Bearer T' } },
    [],
  ],
  [
    'a request to the token endpoint has no authorisation headers',
    'tokens',
    { ...CREDENTIALS, method: 'delete', payload: {} },
    [],
  ],
  [
    'a POST request contains its idempotency key',
    'tokens/',
    { method: 'post', payload: {}, idempotencyKey: 'K' },
    ['idempotency-key'],
  ],
  [
    'a DELETE request never contains an idempotency key',
    'tokens',
    { method: 'DELETE', payload: {}, idempotencyKey: 'K' },
    [],
  ],
])('%s', async (_name, url, options, expected) => {
  // The made-up credentials may be rejected. The outcome doesn't matter, because the bank has
  // recorded the request by then.
  await fetchApi(url, options).catch(() => {});
  const [request] = await bank.requests();
  const names = [...SIGNED, 'idempotency-key'].filter((name) => name in (request?.headers ?? {}));
  expect(names).toEqual(expected);
});

test('requests contain the API version and the user agent, and custom headers can change the version', async () => {
  await fetchApi('institution');
  // The bank's answer to version 0017 is irrelevant here, so a rejection is ignored.
  await fetchApi('institution', { customHeaders: { 'api-version': '0017' } }).catch(() => {});
  const requests = await bank.requests('institution');
  expect(requests.map(({ headers }) => headers['api-version'])).toEqual(['0016', '0017']);
  expect(requests[0]?.headers['user-agent']).toBe('App/1.0.0 Zos iPhone ios 19.2');
});

test('an error response rejects with a `ResponseError` that contains the readable response', async () => {
  await bank.disturb({ path: 'me/', answer: { status: 403, body: { id: 'user_disabled' } } });
  // Turns the rejection into a value that can be examined. If the request succeeded, `error` would
  // be the response and the next line would fail.
  const error = await fetchApi('me/').catch((reason) => reason);
  expect(error).toBeInstanceOf(ResponseError);
  expect(error.message).toBe(`bad response code: ${bank.apiUrl}/me/ (403)`);
  expect(await error.response.json()).toEqual({ id: 'user_disabled' });
});

test("a redirect isn't followed, because its target would receive the token", async () => {
  const headers = { location: `${bank.apiUrl}/institution` };
  await bank.disturb({ path: 'me/', answer: { status: 302, headers } });
  await expect(fetchApi('me/')).rejects.toMatchObject({ response: { status: 302 } });
  // A followed redirect would appear as a second request, to `institution`.
  expect(await bank.requests()).toHaveLength(1);
});

test.each(['silent', 'refused'] as const)(
  'a request without a response (%s connection) rejects with an error that contains no response',
  async (connection) => {
    await bank.disturb({ path: 'institution', connection });
    // The short timeout ends the wait for the silent connection. A refused one fails by itself.
    const error = await fetchApi('institution', { timeoutMilliseconds: 100 }).catch((reason) => reason);
    expect(error).toBeInstanceOf(ResponseError);
    expect(getErrorResponse(error)).toBeUndefined();
  },
);

test('a successful response with invalid JSON is reported, without the query of its URL', async () => {
  const report = jest.spyOn(console, 'warn').mockImplementation();
  await bank.disturb({ path: 'institution?search=rent', answer: { status: 200, body: '<html>' } });
  // The request itself succeeds, since the status is 200. The error appears only when the body is
  // read as JSON.
  const reply = await fetchApi('institution?search=rent');
  await expect(reply.json()).rejects.toThrow('Server responded with unexpected data format');
  // Looks for the object among the arguments of the first warning, at any position. Its URL must
  // lack `?search=rent`, which could reveal what a member searched for.
  expect(report.mock.calls[0]).toContainEqual({ url: `${bank.apiUrl}/institution`, statusCode: 200 });
});
