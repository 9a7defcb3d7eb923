/*
 * Runs a practice bank and checks over HTTP how it handles signatures, sign-in, transfers,
 * warnings, idempotency keys and simulated faults. Two small areas defined here, loans and a
 * payment ledger, are registered next to three real ones. A test usually signs in, builds signed
 * headers and posts a request, then compares the reply with the bank's state. The ledger shares
 * two module-level arrays with the tests: one steers its next error replies, the other records
 * what was booked. The bank is started anew before each test and closed after it.
 */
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

/**
 * Amounts in the order of booking. The array outlives the bank of a single test, so `beforeEach`
 * has to empty it.
 */
const booked: number[] = [];
/** Status codes of the next error responses to payments. */
const refusals: number[] = [];

/** Books each payment after a short delay, or returns the next status code in `refusals`. */
const ledger: Area = (api) => {
  api.post('/payments/', { schema: { body: fields({ amount: CENTS }) } }, async ({ body }, reply) => {
    // The delay keeps the first request in progress while its retries arrive, which the tests with
    // `Promise.all` depend on.
    await wait(20);
    // Each refusal is used once, and a refused payment returns before it is booked.
    const status = refusals.shift();
    if (status) {
      return reply.code(status).send({ id: 'refused' });
    }
    // `push` returns the new length, so the first payment answers `{ balance: 1 }`. A retry that
    // was booked again would answer 2, which reveals a double booking.
    return { balance: booked.push(body.amount) };
  });
};

/** The example area from the README. */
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
      // The lookup is limited to the member's own loans and comes before the payment. Carl
      // therefore gets `loan_not_found`, although the account he names isn't his either.
      const loan = book.get(memberId, params.id);
      if (body.amount > loan.owed) {
        // Throws unless the request already lists this warning as accepted. It has to run before
        // `pay`, so that no money moves while the member is still being asked.
        requireAcceptedWarning(body.ignore_warnings, 'overpaid', 'You owe less than that.');
      }
      // `pay` throws if the account is unknown or lacks the money, so the debt must be reduced
      // after it. In the opposite order, a failed payment would still lower the debt.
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

/**
 * Headers of the caller come last and can replace the defaults. When the time is up, the returned
 * promise rejects, which is how a test notices a silent connection.
 */
function post(path: string, body: object, headers: Record<string, string> = {}, timeoutMs = 2000): Promise<Response> {
  return fetch(`${bank.apiUrl}/${path}`, {
    method: 'POST',
    headers: { 'api-version': '0016', 'content-type': 'application/json', ...headers },
    body: JSON.stringify(body),
    signal: AbortSignal.timeout(timeoutMs),
  });
}

/**
 * The given fields come last, so a test can replace a default, such as the password, or add
 * `device_id`.
 */
function signIn(fields: object): Promise<Response> {
  return post('tokens/', {
    grant_type: 'password',
    client_id: 'quelm-practice',
    scope: FULL_SCOPE,
    password: PRACTICE_PASSWORD,
    ...fields,
  });
}

/** Returns the headers of a signed request, created without the application's code. */
async function signAs(
  username: string,
  date = new Date().toISOString(),
  scope = FULL_SCOPE,
): Promise<Record<string, string>> {
  const { access_token: token, secret } = await (await signIn({ username, scope })).json();
  // The signed text must match what the bank rebuilds from the `date` header, character for
  // character, including the `date: ` prefix.
  const signature = createHmac('sha256', secret).update(`date: ${date}`).digest('base64');
  return {
    'api-version': '0016',
    authorization: `Bearer ${token}`,
    date,
    signature: `keyId="${token}",algorithm="hmac-sha256",signature="${signature}",headers="date"`,
  };
}

// Each row changes valid headers in one respect, so that only this can cause the status. A date 1
// ms ahead is still within the tolerance of five minutes, so its signature must be what fails. The
// last two rows sign their own dates correctly, which leaves only the age (six minutes) or the
// format as the reason. The `é` replaces one character but takes two bytes, so the signature has
// the expected number of characters and a different number of bytes.
test.each<[string, (headers: Record<string, string>) => Promise<object> | object, status: number]>([
  ['valid credentials is accepted', (headers) => headers, 200],
  ['an unsupported API version is rejected', (headers) => ({ ...headers, 'api-version': '0017' }), 400],
  ['no access token is rejected', ({ authorization, ...headers }) => headers, 401],
  ['no signature is rejected', ({ signature, ...headers }) => headers, 401],
  [
    'the signature for another date is rejected',
    (headers) => ({ ...headers, date: new Date(Date.now() + 1).toISOString() }),
    401,
  ],
  [
    'the key id of another token is rejected',
    ({ signature = '', ...headers }) => ({ ...headers, signature: signature.replace('keyId="', 'keyId="x') }),
    401,
  ],
  [
    'a non-ASCII signature is rejected',
    ({ signature = '', ...headers }) => ({ ...headers, signature: signature.replace(/.",h/, 'é",h') }),
    401,
  ],
  ['an outdated date is rejected', () => signAs('ada', new Date(Date.now() - 6 * 60 * 1000).toISOString()), 401],
  ['a date in another format is rejected', () => signAs('ada', new Date().toUTCString()), 401],
])('a request with %s', async (_name, change, status) => {
  // `change` may return headers or a promise of them, and `await` accepts both.
  const headers = (await change(await signAs('ada'))) as Record<string, string>;
  expect((await fetch(`${bank.apiUrl}/me/`, { headers })).status).toBe(status);
});

test.each([
  ['with a username and password succeeds', { username: 'ada' }, 200, undefined],
  ['with a wrong password is rejected', { username: 'ada', password: 'guess' }, 401, 'invalid_grant'],
  [
    'with an unknown grant type is rejected',
    { username: 'ada', grant_type: 'friendship' },
    400,
    'unsupported_grant_type',
  ],
  ['with an unknown scope is rejected', { username: 'ada', scope: 'read admin' }, 400, 'invalid_scope'],
  ['as a disabled user is rejected', { username: 'dan' }, 403, 'user_disabled'],
  [
    'without a code is rejected if the member has two-factor devices',
    { username: 'tom', device_id: 'skip_challenge' },
    401,
    'two_factor_authentication_required',
  ],
  [
    'with a wrong two-factor code is rejected',
    { username: 'tom', device_id: 'SMSDevice/1', one_time_password: '000000' },
    401,
    'invalid_one_time_password',
  ],
  [
    'with the code of a two-factor device succeeds',
    { username: 'tom', device_id: 'SMSDevice/1', one_time_password: '314159' },
    200,
    undefined,
  ],
  [
    'with a backup code succeeds',
    { username: 'bea', device_id: 'StaticDevice/2', one_time_password: 'maple-1111' },
    200,
    undefined,
  ],
])('signing in %s', async (_name, fields, status, id) => {
  const reply = await signIn(fields);
  // A successful reply has no `id`, hence the `undefined` in the rows that expect 200.
  expect([reply.status, (await reply.json()).id]).toEqual([status, id]);
});

/**
 * The third group starts with 4, which marks a random UUID. Replacing the first `-4` with `-1`
 * turns `4d52` into `1d52`, a version that the bank refuses for payments.
 */
const KEY = '0b6e7c1e-3f0a-4d52-9c11-7a5b2f1e8d90';
const TRANSFER = { amount: 500, from_account_id: 'ada-checking', to_account_id: 'ada-savings', agreement: true };
/**
 * One occurrence in 2099 is far enough ahead that no transfer is made during the test.
 */
const PLAN = { ...TRANSFER, recurring_rule: 'DTSTART:20990101\nRRULE:FREQ=DAILY;COUNT=1' };

test.each<[string, path: string, body: object, status: number, { key?: string; username?: string; scope?: string }?]>([
  ['is accepted', 'transfers', TRANSFER, 200],
  ['with a schedule is accepted', 'transfers/scheduled', PLAN, 200],
  ['with a schedule is rejected by the URL for immediate transfers', 'transfers', PLAN, 400],
  ['without a schedule is rejected by the URL for scheduled transfers', 'transfers/scheduled', TRANSFER, 400],
  ['with an unknown field is rejected', 'transfers', { ...TRANSFER, colour: 'red' }, 400],
  ['with an unknown query parameter is rejected', 'transfers?colour=red', TRANSFER, 400],
  ['without an idempotency key is rejected', 'transfers', TRANSFER, 400, { key: '' }],
  [
    'with an idempotency key that is not random is rejected',
    'transfers',
    TRANSFER,
    400,
    { key: KEY.replace('-4', '-1') },
  ],
  ['by a member with read-only permissions is rejected', 'transfers', TRANSFER, 403, { username: 'vera' }],
  ['with a read-only access token is rejected', 'transfers', TRANSFER, 403, { scope: 'openid read' }],
])('a transfer %s', async (_name, path, body, status, { key = KEY, username = 'ada', scope } = {}) => {
  // Passing `undefined` selects the default of `signAs`: the current date, and the full scope if
  // the row has none.
  const headers = { ...(await signAs(username, undefined, scope)), 'idempotency-key': key };
  expect((await post(path, body, headers)).status).toBe(status);
  // Only an accepted immediate transfer shows up here. A scheduled one is accepted with 200, but
  // moves nothing yet.
  expect(await bank.transfers()).toHaveLength(status === 200 && path === 'transfers' ? 1 : 0);
});

/**
 * Serves both as the warning that the bank is expected to return and as the one that the member
 * sends back to confirm it.
 */
const OVERPAID = { code: 'overpaid', description: 'You owe less than that.' };

// Ada owes 9000 for the boat at the start of each row, so paying 4000 leaves 5000, and a confirmed
// payment of 9500 leaves -500.
test.each<[string, body: object, answer: object, username?: string]>([
  ['reduces the debt', { amount: 4000 }, { loan: { owed: 5000 } }],
  ['above the debt returns a warning', { amount: 9500 }, { errors: [], warnings: [OVERPAID] }],
  [
    'above the debt is accepted after the member has confirmed the warning',
    { amount: 9500, ignore_warnings: [OVERPAID] },
    { loan: { owed: -500 } },
  ],
  [
    'above the available balance is rejected',
    { amount: 99999999, ignore_warnings: [OVERPAID] },
    { errors: [{ code: 'insufficient_funds' }], warnings: [] },
  ],
  [
    "from another member's account is rejected",
    { amount: 1, from_account: 'tom-checking' },
    { id: 'account_not_found' },
  ],
  [
    "for another member's loan is rejected",
    { amount: 1, from_account: 'tom-checking' },
    { id: 'loan_not_found' },
    'carl',
  ],
])('a loan payment %s', async (_name, body, answer, username = 'ada') => {
  const headers = { ...(await signAs(username)), 'idempotency-key': KEY };
  const reply = await post('loans/loan-boat/payments', { from_account: 'ada-checking', ...body }, headers);
  expect(await reply.json()).toMatchObject(answer);
  const { held, received, faulty } = await bank.books();
  // Must hold after rejected payments too: the money held equals the money received, and no
  // account is faulty.
  expect([held, faulty]).toEqual([received, []]);
  const { loans } = await (await fetch(`${bank.apiUrl}/loans/?offset=0`, { headers })).json();
  // The list is limited to the signed-in member, so Carl doesn't see Ada's loan.
  expect(loans).toHaveLength(username === 'ada' ? 1 : 0);
});

describe('idempotency keys', () => {
  // Signs in again on each call, so a retry has the same key but new credentials. The bank has to
  // recognise it by member and key.
  async function pay(amount: number, key: string, { username = 'ada', timeoutMs = 2000 } = {}): Promise<Response> {
    return post('payments/', { amount }, { ...(await signAs(username)), 'idempotency-key': key }, timeoutMs);
  }

  test('a retried payment returns the first response and is booked once', async () => {
    // The first two requests overlap, and the third is sent after both have finished, so this
    // covers a retry during processing and one after it.
    const replies = await Promise.all([pay(500, 'a'), pay(500, 'a')]);
    const answers = await Promise.all([...replies, await pay(500, 'a')].map((reply) => reply.json()));
    expect(answers).toEqual([{ balance: 1 }, { balance: 1 }, { balance: 1 }]);
    expect(booked).toEqual([500]);
  });

  test('a rejected payment stays rejected when it is retried with the same key', async () => {
    refusals.push(400);
    // The calls run one after another. Only one refusal is queued, so the second 400 must be the
    // stored answer: processing the retry would have booked it. A new key starts a new payment.
    const statuses = [(await pay(500, 'a')).status, (await pay(500, 'a')).status, (await pay(500, 'b')).status];
    expect([statuses, booked]).toEqual([[400, 400, 200], [500]]);
  });

  test('after a 503 response, only one of the waiting retries is processed', async () => {
    refusals.push(503);
    // The request that is processed first uses up the 503, which is not kept as the final answer.
    // One waiting request is then booked, and the other two receive its reply. The statuses are
    // sorted because any of the four may come first.
    const replies = await Promise.all([pay(500, 'a'), pay(500, 'a'), pay(500, 'a'), pay(500, 'a')]);
    expect(replies.map(({ status }) => status).sort()).toEqual([200, 200, 200, 503]);
    expect(booked).toEqual([500]);
  });

  test('an idempotency key expires after a day, so that its payment is booked again', async () => {
    await pay(500, 'a');
    // 25 hours is just beyond the day for which a key is remembered.
    await bank.setClock(new Date(Date.now() + 25 * 60 * 60 * 1000));
    await pay(500, 'a');
    expect(booked).toEqual([500, 500]);
  });

  test('an idempotency key cannot be reused for a different payment, but two members can use the same key', async () => {
    await pay(500, 'a');
    const reply = await pay(700, 'a');
    expect([reply.status, await reply.json()]).toMatchObject([409, { errors: [{ code: 'idempotency_key_reused' }] }]);
    // Carl's payment has the same key and amount as the one just refused for Ada, but is booked
    // because keys are separate for each member.
    await pay(700, 'a', { username: 'carl' });
    expect(booked).toEqual([500, 700]);
  });

  test('a payment is booked if its response is lost, but not if the connection is refused', async () => {
    // With `silent`, the bank processes the payment but never answers, so the request ends by its
    // timeout of 200 ms. With `refused`, the payment doesn't reach the ledger.
    await bank.disturb({ path: 'payments/', connection: 'silent' });
    await expect(pay(500, 'a', { timeoutMs: 200 })).rejects.toThrow();
    await bank.disturb({ path: 'payments/', connection: 'refused' });
    await expect(pay(700, 'b')).rejects.toThrow();
    expect(booked).toEqual([500]);
    expect(await (await pay(500, 'a')).json()).toEqual({ balance: 1 });
    // Three payments were attempted, but the refused one isn't counted: only the lost one and its
    // retry are.
    expect(await bank.requests('payments/')).toHaveLength(2);
  });
});

test('the test is notified of requests to unknown URLs, and of simulated faults that no request has triggered', async () => {
  // Keeps the expected error output of this test out of the log.
  jest.spyOn(console, 'error').mockImplementation();
  // No request goes to `paymants/`, so this fault is left over and reported.
  await bank.disturb({ path: 'paymants/', answer: { status: 500 } });
  await post('nowhere/', {});
  expect(await bank.complaints()).toEqual(['has no POST /v1/nowhere/', 'was never asked for paymants/']);
});
