import { createHmac } from 'node:crypto';
import { setTimeout as wait } from 'node:timers/promises';
import { PRACTICE_PASSWORD } from './areas/members/records';
import { members } from './areas/members/routes';
import { tokens } from './areas/tokens/routes';
import type { Area } from './server/area';
import { type RunningBank, startBank } from './startBank';

const booked: number[] = [];
/** How the next payments are refused. */
const refusals: number[] = [];

/** Books every amount it is sent, after a moment, unless it has a refusal left. */
const ledger: Area = (api) => {
  api.post<{ Body: { amount: number } }>('/payments/', async ({ body }, reply) => {
    await wait(20);
    const status = refusals.shift();
    if (status) {
      return reply.code(status).send({ id: 'refused' });
    }
    return { balance: booked.push(body.amount) };
  });
};

let bank: RunningBank;
beforeEach(async () => {
  booked.length = 0;
  bank = await startBank({ areas: [tokens, members, ledger] });
});
afterEach(() => bank.close());

function post(path: string, body: object, headers: Record<string, string> = {}, timeoutMs = 2000): Promise<Response> {
  return fetch(`${bank.apiUrl}/${path}`, {
    method: 'POST',
    headers: { 'api-version': '0016', 'content-type': 'application/json', ...headers },
    body: JSON.stringify(body),
    signal: AbortSignal.timeout(timeoutMs),
  });
}

function signIn(fields: object): Promise<Response> {
  return post('tokens/', {
    grant_type: 'password',
    client_id: 'quelm-practice',
    password: PRACTICE_PASSWORD,
    ...fields,
  });
}

/** The headers of a request that the bank accepts, made without the application's own code. */
async function signAs(username: string, date = new Date().toISOString()): Promise<Record<string, string>> {
  const { access_token: token, secret } = await (await signIn({ username })).json();
  const signature = createHmac('sha256', secret).update(`date: ${date}`).digest('base64');
  return {
    'api-version': '0016',
    authorization: `Bearer ${token}`,
    date,
    signature: `keyId="${token}",algorithm="hmac-sha256",signature="${signature}",headers="date"`,
  };
}

test.each<[string, (headers: Record<string, string>) => Promise<object> | object, status: number]>([
  ['proper credentials', (headers) => headers, 200],
  ['another version', (headers) => ({ ...headers, 'api-version': '0017' }), 400],
  ['no token', ({ authorization, ...headers }) => headers, 401],
  ['no signature', ({ signature, ...headers }) => headers, 401],
  ['the signature of another moment', (headers) => ({ ...headers, date: new Date(Date.now() + 1).toISOString() }), 401],
  [
    'the key id of another token',
    ({ signature = '', ...headers }) => ({ ...headers, signature: signature.replace('keyId="', 'keyId="x') }),
    401,
  ],
  [
    'a signature that is no ASCII',
    ({ signature = '', ...headers }) => ({ ...headers, signature: signature.replace(/.",h/, 'é",h') }),
    401,
  ],
  ['an old date', () => signAs('ada', new Date(Date.now() - 6 * 60 * 1000).toISOString()), 401],
  ['a date in another form', () => signAs('ada', new Date().toUTCString()), 401],
])('a request with %s', async (_name, change, status) => {
  const headers = (await change(await signAs('ada'))) as Record<string, string>;
  expect((await fetch(`${bank.apiUrl}/me/`, { headers })).status).toBe(status);
});

test.each([
  ['a member', { username: 'ada' }, 200, undefined],
  ['somebody with a wrong password', { username: 'ada', password: 'guess' }, 401, 'invalid_grant'],
  ['a friend', { username: 'ada', grant_type: 'friendship' }, 400, 'unsupported_grant_type'],
  ['a disabled user', { username: 'dan' }, 403, 'user_disabled'],
  [
    'a member with devices',
    { username: 'tom', device_id: 'skip_challenge' },
    401,
    'two_factor_authentication_required',
  ],
  [
    'a member with a wrong code',
    { username: 'tom', device_id: 'SMSDevice/1', one_time_password: '000000' },
    401,
    'invalid_one_time_password',
  ],
  [
    'a member with the code of a device',
    { username: 'tom', device_id: 'SMSDevice/1', one_time_password: '314159' },
    200,
    undefined,
  ],
  [
    'a member with a backup code',
    { username: 'bea', device_id: 'StaticDevice/2', one_time_password: 'maple-1111' },
    200,
    undefined,
  ],
])('signing in as %s', async (_name, fields, status, id) => {
  const reply = await signIn(fields);
  expect([reply.status, (await reply.json()).id]).toEqual([status, id]);
});

describe('a payment', () => {
  async function pay(amount: number, key: string, { username = 'ada', timeoutMs = 2000 } = {}): Promise<Response> {
    return post('payments/', { amount }, { ...(await signAs(username)), 'idempotency-key': key }, timeoutMs);
  }

  test('that is sent again gets the first answer and is booked once', async () => {
    const replies = await Promise.all([pay(500, 'a'), pay(500, 'a')]);
    const answers = await Promise.all([...replies, await pay(500, 'a')].map((reply) => reply.json()));
    expect(answers).toEqual([{ balance: 1 }, { balance: 1 }, { balance: 1 }]);
    expect(booked).toEqual([500]);
  });

  test('that was refused for good stays so under its key, also when a late copy arrives', async () => {
    refusals.push(400);
    const statuses = [(await pay(500, 'a')).status, (await pay(500, 'a')).status, (await pay(500, 'b')).status];
    expect([statuses, booked]).toEqual([[400, 400, 200], [500]]);
  });

  test('that nobody judged leaves its key to one of those who waited', async () => {
    refusals.push(503);
    const replies = await Promise.all([pay(500, 'a'), pay(500, 'a'), pay(500, 'a'), pay(500, 'a')]);
    expect(replies.map(({ status }) => status).sort()).toEqual([200, 200, 200, 503]);
    expect(booked).toEqual([500]);
  });

  test('can not spend the key of another payment, but that of another member', async () => {
    await pay(500, 'a');
    const reply = await pay(700, 'a');
    expect([reply.status, await reply.json()]).toMatchObject([409, { errors: [{ code: 'idempotency_key_reused' }] }]);
    await pay(700, 'a', { username: 'carl' });
    expect(booked).toEqual([500, 700]);
  });

  test('whose answer is lost has been booked, and one whose connection is refused has not', async () => {
    await bank.disturb({ path: 'payments/', connection: 'silent' });
    await expect(pay(500, 'a', { timeoutMs: 200 })).rejects.toThrow();
    await bank.disturb({ path: 'payments/', connection: 'refused' });
    await expect(pay(700, 'b')).rejects.toThrow();
    expect(booked).toEqual([500]);
    expect(await (await pay(500, 'a')).json()).toEqual({ balance: 1 });
    expect(await bank.requests('payments/')).toHaveLength(2);
  });
});

test('the bank complains of what a test would otherwise miss', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  await bank.disturb({ path: 'paymants/', answer: { status: 500 } });
  await post('nowhere/', {});
  expect(await bank.complaints()).toEqual(['has no POST /v1/nowhere/', 'was never asked for paymants/']);
});
