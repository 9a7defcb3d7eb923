import { createHmac } from 'node:crypto';
import { ApiHttpClass, apiHttpClient, type ClientOptions } from './ApiHttpClass';
import { deserialize, serialize } from './applicationRecords';
import { FailedReplyError } from './customFetch';

type Answer = [status: number, body: unknown, headers?: Record<string, string>];

const CSRF = '/v1/csrf';
const apiUrl = 'https://bank.example/v1/';

/** Answers each path with its answers in turn, the last one over and over, and keeps what was sent. */
function serve(answers: Record<string, Answer[]>) {
  const left = structuredClone({ [CSRF]: [[200, {}, { 'x-csrftoken': 'first' }]], ...answers }) as typeof answers;
  const sent: { path: string; method?: string; headers: Headers; body: unknown }[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (input, { method, headers, body } = {}) => {
    const url = new URL(String(input));
    sent.push({ path: url.pathname + url.search, method, headers: new Headers(headers), body });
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

test('only the first write asks for a token, and a GET needs none', async () => {
  const sent = serve({ '/v1/things': [[200, { id: 1 }]] });
  await apiHttpClient.fetch('things', { apiUrl, params: { page: 2 } }, { state: 'a b', page: 1, none: null });
  expect(await post({}, { amount: 5 })).toEqual({ id: 1 });
  await post();
  expect(sent.map(({ path }) => path)).toEqual(['/v1/things?state=a+b&page=2', CSRF, '/v1/things', '/v1/things']);
  expect(sent[0]?.body).toBeUndefined();
  expect(sent[2]?.body).toBe('{"amount":5}');
  expect(sent[3]?.headers.get('x-csrftoken')).toBe('first');
});

test('a secret signs the time of the request', async () => {
  const sent = serve({ '/v1/things': [[200, {}]] });
  await apiHttpClient.fetch('things', { apiUrl, token: 'T', secret: 'S' });
  const headers = Object.fromEntries(sent[0]?.headers ?? []);
  const signature = createHmac('sha256', 'S').update(`created: ${headers.created}`).digest('base64');
  expect(headers).toMatchObject({
    authorization: 'Bearer T',
    signature: `keyId="T",algorithm="hmac-sha256",signature="${signature}",headers="created"`,
  });
});

test('a refused CSRF token is replaced, at most three times', async () => {
  const refusal: Answer = [403, { message: 'CSRF Failed' }];
  const sent = serve({
    [CSRF]: ['a', 'b', 'c', 'd'].map((token): Answer => [200, {}, { 'x-csrftoken': token }]),
    '/v1/things': [refusal],
  });
  await expect(post({ csrfToken: 'stale' })).rejects.toBeInstanceOf(FailedReplyError);
  const tokens = sent.filter(({ path }) => path !== CSRF).map(({ headers }) => headers.get('x-csrftoken'));
  expect(tokens).toEqual(['stale', 'a', 'b', 'c']);
});

test('an ended session is renewed, and the answer is that of the write itself', async () => {
  const sent = serve({
    '/v1/things': [
      [401, { message: 'Token has expired' }],
      [200, { id: 'booked' }],
    ],
    '/v1/session': [[200, { id: 'session' }]],
  });
  expect(await post()).toEqual({ id: 'booked' });
  expect(sent.map(({ path }) => path)).toEqual([CSRF, '/v1/things', '/v1/session', '/v1/things']);
});

const CHALLENGE = { id: 'two_factor_authentication_required', message: 'Code?', seed: 's', devices: [], device: 'd' };

test.each<[string, Answer, unknown]>([
  ['a fault of the server', [500, { message: 'x' }], expect.stringMatching(/^A server error occurred/)],
  ['an unknown address', [404, { message: 'x' }], expect.stringMatching(/^A permissions error occurred/)],
  ['no readable body', [400, null], 'Request failed with status code 400'],
  ['a message', [400, { message: 'Too much.' }], 'Too much.'],
  ['a message for the whole form', [400, { message: { non_field_errors: ['Too much.'] } }], ['Too much.']],
  ['messages for its fields', [400, { amount: ['Too much.'] }], { amount: ['Too much.'] }],
  ['errors with warnings', [400, { errors: [1], warnings: [1] }], expect.any(FailedReplyError)],
  ['a payment token', [400, { message: 'invalid OTS token' }], expect.objectContaining({ name: 'OtsTokenError' })],
  [
    'an application to go on with',
    [400, { id: 'email_verification', message: 'Mail' }],
    expect.objectContaining({ id: 'email_verification', message: 'Mail' }),
  ],
  ['a challenge', [401, CHALLENGE], { ...CHALLENGE, error: expect.any(Error) }],
])('is rejected with what a form can show: %s', async (_name, answer, expected) => {
  serve({ '/v1/things': [answer] });
  await expect(post()).rejects.toEqual(expected);
});

test('a write without a token to carry is not sent', async () => {
  const sent = serve({ [CSRF]: [[200, {}]] });
  await expect(post()).rejects.toBe('No csrf token from server');
  expect(sent).toHaveLength(1);
});

test('a file comes as the whole reply', async () => {
  serve({ '/v1/things': [[200, 'text', { 'content-disposition': 'attachment; filename=a' }]] });
  await expect(apiHttpClient.fetch('things', { apiUrl })).resolves.toMatchObject({ status: 200, data: 'text' });
});

test.each([
  ['soon over', { exp: 59 }, true],
  ['good for a while', { exp: 90 }, false],
  ['without an end', {}, false],
])('a token that is %s', (_name, { exp }: { exp?: number }, expected) => {
  const claims = { exp: exp && Date.now() / 1000 + exp };
  expect(ApiHttpClass.isJWTExpired(`a.${Buffer.from(JSON.stringify(claims)).toString('base64url')}.c`)).toBe(expected);
  expect(ApiHttpClass.isJWTExpired('no web token')).toBe(false);
});

test('an application is written as the server reads it, and shown as the forms do', () => {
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
  deserialize(sent);
  expect(sent).toEqual({ ...shown, funding: { amount: 1999 } });
  expect(serialize({ selected_products: [{ amount: '12.34' }] }, true)).toEqual({
    selected_products: [{ amount: '12.34' }],
  });
});

test('members without a value are culled at every depth', () => {
  const record = { a: null, b: { c: null, d: 0 }, e: [{ f: null }, null, 1] };
  expect(ApiHttpClass.cullNullValues(record)).toEqual({ b: { d: 0 }, e: [{}, null, 1] });
});
