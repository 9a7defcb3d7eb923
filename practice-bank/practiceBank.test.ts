import { createHmac } from 'node:crypto';
import { setTimeout as wait } from 'node:timers/promises';
import { members, tokens, transfers } from './areas';
import { PRACTICE_PASSWORD } from './areas/members/records';
import { FULL_SCOPE } from './areas/tokens/records';
import type { Area } from './server/area';
import { PAGE, paginate } from './server/pages';
import { pay } from './server/pay';
import { createRecords } from './server/records';
import { requireAcceptedWarning } from './server/refusals';
import { BY_ID, CENTS, fields, ID, IGNORE_WARNINGS } from './server/schemas';
import { type RunningBank, startBank } from './startBank';

const booked: number[] = [];
/** How the next payments are refused. */
const refusals: number[] = [];

/** Books every amount it is sent, after a moment, unless it has a refusal left. */
const ledger: Area = (api) => {
  api.post('/payments/', { schema: { body: fields({ amount: CENTS }) } }, async ({ body }, reply) => {
    await wait(20);
    const status = refusals.shift();
    if (status) {
      return reply.code(status).send({ id: 'refused' });
    }
    return { balance: booked.push(body.amount) };
  });
};

/** An area as the README describes it. */
const loans: Area = (api, bank) => {
  const book = createRecords(bank, 'loan', { 'member-ada': [{ id: 'loan-boat', owed: 9000 }] });
  const payment = fields({ from_account: ID, amount: CENTS }, { ignore_warnings: IGNORE_WARNINGS });

  api.get('/loans/', { schema: { querystring: fields({}, PAGE) } }, async ({ memberId, query }) => ({
    loans: paginate(book.list(memberId), query),
  }));
  api.post(
    '/loans/:id/payments',
    { config: { right: 'send money' }, schema: { params: BY_ID, body: payment } },
    async ({ params, body, memberId }) => {
      const loan = book.get(memberId, params.id);
      if (body.amount > loan.owed) {
        requireAcceptedWarning(body.ignore_warnings, 'overpaid', 'You owe less than that.');
      }
      pay(bank, memberId, { from: body.from_account, amount: body.amount, description: 'Boat loan' });
      loan.owed -= body.amount;
      return { loan };
    },
  );
};

let bank: RunningBank;
beforeEach(async () => {
  booked.length = 0;
  bank = await startBank({ areas: [tokens, members, transfers, loans, ledger] });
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
    scope: FULL_SCOPE,
    password: PRACTICE_PASSWORD,
    ...fields,
  });
}

/** The headers of a request that the bank accepts, made without the application's own code. */
async function signAs(
  username: string,
  date = new Date().toISOString(),
  scope = FULL_SCOPE,
): Promise<Record<string, string>> {
  const { access_token: token, secret } = await (await signIn({ username, scope })).json();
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
  ['a member who asks for more than there is', { username: 'ada', scope: 'read admin' }, 400, 'invalid_scope'],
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

const KEY = '0b6e7c1e-3f0a-4d52-9c11-7a5b2f1e8d90';
const TRANSFER = { amount: 500, from_account_id: 'ada-checking', to_account_id: 'ada-savings', agreement: true };
const PLAN = { ...TRANSFER, recurring_rule: 'DTSTART:20990101\nRRULE:FREQ=DAILY;COUNT=1' };

test.each<[string, path: string, body: object, status: number, { key?: string; username?: string; scope?: string }?]>([
  ['a transfer', 'transfers', TRANSFER, 200],
  ['a planned transfer', 'transfers/scheduled', PLAN, 200],
  ['a planned transfer at the address of the others', 'transfers', PLAN, 400],
  ['a transfer at the address of planned ones', 'transfers/scheduled', TRANSFER, 400],
  ['a field that nobody knows', 'transfers', { ...TRANSFER, colour: 'red' }, 400],
  ['a query that nobody knows', 'transfers?colour=red', TRANSFER, 400],
  ['money without a key', 'transfers', TRANSFER, 400, { key: '' }],
  ['money with a key that is not random', 'transfers', TRANSFER, 400, { key: KEY.replace('-4', '-1') }],
  ['money from somebody who may only look', 'transfers', TRANSFER, 403, { username: 'vera' }],
  ['money under a token made for reading', 'transfers', TRANSFER, 403, { scope: 'openid read' }],
])('sent: %s', async (_name, path, body, status, { key = KEY, username = 'ada', scope } = {}) => {
  const headers = { ...(await signAs(username, undefined, scope)), 'idempotency-key': key };
  expect((await post(path, body, headers)).status).toBe(status);
  expect(await bank.transfers()).toHaveLength(status === 200 && path === 'transfers' ? 1 : 0);
});

const OVERPAID = { code: 'overpaid', description: 'You owe less than that.' };

test.each<[string, body: object, answer: object, username?: string]>([
  ['of what is owed', { amount: 4000 }, { loan: { owed: 5000 } }],
  ['of more than is owed', { amount: 9500 }, { errors: [], warnings: [OVERPAID] }],
  [
    'of more than is owed, by a member who is sure',
    { amount: 9500, ignore_warnings: [OVERPAID] },
    { loan: { owed: -500 } },
  ],
  [
    'of more than there is',
    { amount: 99999999, ignore_warnings: [OVERPAID] },
    { errors: [{ code: 'insufficient_funds' }], warnings: [] },
  ],
  ["from another member's account", { amount: 1, from_account: 'tom-checking' }, { id: 'account_not_found' }],
  ["for another member's loan", { amount: 1, from_account: 'tom-checking' }, { id: 'loan_not_found' }, 'carl'],
])('paying off a loan: %s', async (_name, body, answer, username = 'ada') => {
  const headers = { ...(await signAs(username)), 'idempotency-key': KEY };
  const reply = await post('loans/loan-boat/payments', { from_account: 'ada-checking', ...body }, headers);
  expect(await reply.json()).toMatchObject(answer);
  const { held, received, faulty } = await bank.books();
  expect([held, faulty]).toEqual([received, []]);
  const { loans } = await (await fetch(`${bank.apiUrl}/loans/?offset=0`, { headers })).json();
  expect(loans).toHaveLength(username === 'ada' ? 1 : 0);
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

  test('is another one under a key of the day before', async () => {
    await pay(500, 'a');
    await bank.setClock(new Date(Date.now() + 25 * 60 * 60 * 1000));
    await pay(500, 'a');
    expect(booked).toEqual([500, 500]);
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
