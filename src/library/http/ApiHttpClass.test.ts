/*
 * Runs `apiHttpClient` against a mocked `fetch` and checks which requests it sends, in which
 * order, and what it resolves or rejects with. `serve` supplies the answers and returns a list
 * that grows with each request, so tests read it after the calls. The CSRF token is static and
 * outlives a test, so it is cleared before each one. The last tests call the token check and the
 * record converters directly, without requests.
 */
import { createHmac } from 'node:crypto';
import { ApiHttpClass, apiHttpClient, type ClientOptions } from './ApiHttpClass';
import { deserialize, serialize } from './applicationRecords';
import { FailedReplyError } from './customFetch';

type Answer = [status: number, body: unknown, headers?: Record<string, string>];

const CSRF = '/v1/csrf';
/**
 * Ends with the version, which `getApiRoot` strips before `API_VERSION` is added. The recorded
 * paths therefore contain it once.
 */
const apiUrl = 'https://bank.example/v1/';

/** Mocks `fetch` and records the requests. Each path has a list of responses, of which the last one repeats. */
function serve(answers: Record<string, Answer[]>) {
  // Cloned because `shift` below empties the lists. `answers` is spread last, so a test can
  // replace the default CSRF response.
  const left = structuredClone({ [CSRF]: [[200, {}, { 'x-csrftoken': 'first' }]], ...answers }) as typeof answers;
  const sent: { path: string; method?: string; headers: Headers; body: unknown }[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (input, { method, headers, body } = {}) => {
    const url = new URL(String(input));
    sent.push({ path: url.pathname + url.search, method, headers: new Headers(headers), body });
    // Responses are looked up without the query, while the recorded path includes it. A path
    // without a list gets a 404 response.
    const forPath = left[url.pathname] ?? [];
    const [status, reply, replyHeaders] = (forPath.length > 1 ? forPath.shift() : forPath[0]) ?? [404, {}];
    return Response.json(reply, { status, headers: replyHeaders });
  });
  return sent;
}

const post = (options: ClientOptions = {}, payload = {}) =>
  apiHttpClient.fetch('things', { method: 'POST', apiUrl, ...options }, payload);

beforeEach(() => {
  ApiHttpClass.csrfToken = null;
});
afterEach(() => jest.restoreAllMocks());

test('only the first write request fetches a CSRF token', async () => {
  const sent = serve({ '/v1/things': [[200, { id: 1 }]] });
  // A GET request sends its payload in the query: `params` win over it, so `page` is 2, and null
  // values are left out.
  await apiHttpClient.fetch('things', { apiUrl, params: { page: 2 } }, { state: 'a b', page: 1, none: null });
  expect(await post({}, { amount: 5 })).toEqual({ id: 1 });
  await post();
  expect(sent.map(({ path }) => path)).toEqual(['/v1/things?state=a+b&page=2', CSRF, '/v1/things', '/v1/things']);
  expect(sent[0]?.body).toBeUndefined();
  expect(sent[2]?.body).toBe('{"amount":5}');
  expect(sent[3]?.headers.get('x-csrftoken')).toBe('first');
});

test('a request with a secret contains a signature of its creation time', async () => {
  const sent = serve({ '/v1/things': [[200, {}]] });
  await apiHttpClient.fetch('things', { apiUrl, token: 'T', secret: 'S' });
  // `Headers` returns its names in lower case. The signature is computed from the time that was
  // sent, so a clock that moves on can't break the comparison.
  const headers = Object.fromEntries(sent[0]?.headers ?? []);
  const signature = createHmac('sha256', 'S').update(`created: ${headers.created}`).digest('base64');
  expect(headers).toMatchObject({
    authorization: 'Bearer T',
    signature: `keyId="T",algorithm="hmac-sha256",signature="${signature}",headers="created"`,
  });
});

test('a rejected CSRF token is replaced up to three times', async () => {
  const refusal: Answer = [403, { message: 'CSRF Failed' }];
  const sent = serve({
    [CSRF]: ['a', 'b', 'c', 'd'].map((token): Answer => [200, {}, { 'x-csrftoken': token }]),
    '/v1/things': [refusal],
  });
  // The given token is tried first, without a CSRF request. Each refusal discards the current
  // token and uses up one of three retries, so "a", "b" and "c" follow and "d" is never fetched.
  await expect(post({ csrfToken: 'stale' })).rejects.toBeInstanceOf(FailedReplyError);
  const tokens = sent.filter(({ path }) => path !== CSRF).map(({ headers }) => headers.get('x-csrftoken'));
  expect(tokens).toEqual(['stale', 'a', 'b', 'c']);
});

test('a write request is retried after its expired session has been renewed', async () => {
  const sent = serve({
    '/v1/things': [
      [401, { message: 'Token has expired' }],
      [200, { id: 'booked' }],
    ],
    '/v1/session': [[200, { id: 'session' }]],
  });
  expect(await post()).toEqual({ id: 'booked' });
  // Renewing the session keeps the CSRF token, so the repeated request needs no second one.
  expect(sent.map(({ path }) => path)).toEqual([CSRF, '/v1/things', '/v1/session', '/v1/things']);
});

const CHALLENGE = { id: 'two_factor_authentication_required', message: 'Code?', seed: 's', devices: [], device: 'd' };

// Each row holds a name, the response to the POST request and the expected reason, which may be a
// text, a list, a record of fields or an error object.
test.each<[string, Answer, unknown]>([
  ['a server error', [500, { message: 'x' }], expect.stringMatching(/^A server error occurred/)],
  ['a 404 response', [404, { message: 'x' }], expect.stringMatching(/^A permissions error occurred/)],
  ['an error without a readable body', [400, null], 'Request failed with status code 400'],
  ['an error with a message', [400, { message: 'Too much.' }], 'Too much.'],
  ['an error message for the whole form', [400, { message: { non_field_errors: ['Too much.'] } }], ['Too much.']],
  ['error messages for single fields', [400, { amount: ['Too much.'] }], { amount: ['Too much.'] }],
  ['errors with warnings', [400, { errors: [1], warnings: [1] }], expect.any(FailedReplyError)],
  [
    'an invalid payment token',
    [400, { message: 'invalid OTS token' }],
    expect.objectContaining({ name: 'OtsTokenError' }),
  ],
  [
    'an incomplete account application',
    [400, { id: 'email_verification', message: 'Mail' }],
    expect.objectContaining({ id: 'email_verification', message: 'Mail' }),
  ],
  ['a two-factor challenge', [401, CHALLENGE], { ...CHALLENGE, error: expect.any(Error) }],
])('after %s, a request rejects with a reason that a form can show', async (_name, answer, expected) => {
  serve({ '/v1/things': [answer] });
  await expect(post()).rejects.toEqual(expected);
});

test('a write request is not sent if the server returns no CSRF token', async () => {
  const sent = serve({ [CSRF]: [[200, {}]] });
  // `getCsrfToken` throws an `Error` inside the `try` block of `fetch`, so the caller receives
  // only its message. The single request is the one for the token.
  await expect(post()).rejects.toBe('No csrf token from server');
  expect(sent).toHaveLength(1);
});

test('a file download resolves with the complete response', async () => {
  // The attachment header alone selects the complete response, since `rawResponse` isn't set.
  serve({ '/v1/things': [[200, 'text', { 'content-disposition': 'attachment; filename=a' }]] });
  await expect(apiHttpClient.fetch('things', { apiUrl })).resolves.toMatchObject({ status: 200, data: 'text' });
});

// `exp` is given in seconds from now. The margin is 60 seconds, so 59 counts as expired and 90
// doesn't.
test.each([
  ['expires within a minute counts as expired', { exp: 59 }, true],
  ['expires later is still valid', { exp: 90 }, false],
  ['has no expiry date is always valid', {}, false],
])('a token that %s', (_name, { exp }: { exp?: number }, expected) => {
  // Without `exp` the result is undefined, which `JSON.stringify` omits, so the claims are an
  // empty object.
  const claims = { exp: exp && Date.now() / 1000 + exp };
  expect(ApiHttpClass.isJWTExpired(`a.${Buffer.from(JSON.stringify(claims)).toString('base64url')}.c`)).toBe(expected);
  // Text without dots has no claims to parse. The failure counts as not expired, so a CSRF token
  // that isn't a web token stays in use.
  expect(ApiHttpClass.isJWTExpired('no web token')).toBe(false);
});

test('an account application is converted to the format of the server and back', () => {
  // Only the first applicant is primary, as `serialize` sets this flag itself. In floating point,
  // 4.35 * 100 is slightly below 435, so the expected cents also depend on rounding. A balance of
  // 0 must survive as an amount.
  const shown = {
    applicants: [{ date_of_birth: '04/07/1990', is_primary: true }, { date_of_birth: '12/31/2001' }],
    selected_products: [{ amount: 4.35, minimum_balance: 0 }],
    funding: { amount: 19.99 },
  };
  const sent = serialize(shown);
  expect(sent).toEqual({
    applicants: [{ date_of_birth: '1990-04-07', is_primary: true }, { date_of_birth: '2001-12-31' }],
    selected_products: [{ amount: 435, minimum_balance: 0 }],
    funding: { amount: 1999 },
  });
  // Changes `sent` in place. `shown` is unaffected, because `serialize` returned a copy. Funding
  // isn't converted back and stays at 1999 cents.
  deserialize(sent);
  expect(sent).toEqual({ ...shown, funding: { amount: 1999 } });
  // With the second argument, `amount` keeps its value and type instead of becoming 1234.
  expect(serialize({ selected_products: [{ amount: '12.34' }] }, true)).toEqual({
    selected_products: [{ amount: '12.34' }],
  });
});

test('cullNullValues removes null properties at every depth', () => {
  // Null members of an array stay, so the other members keep their positions. Zero isn't null and
  // stays too.
  const record = { a: null, b: { c: null, d: 0 }, e: [{ f: null }, null, 1] };
  expect(ApiHttpClass.cullNullValues(record)).toEqual({ b: { d: 0 }, e: [{}, null, 1] });
});
