import { setupPracticeBank } from 'testing/practiceBank';
import type { Area } from './server/area';
import { type RunningBank, startBank } from './startBank';

const HEADERS = { 'api-version': '0016', 'content-type': 'application/json' };

/** An area that books every amount it is sent, and refuses nothing but nothing. */
function createLedger() {
  const booked: number[] = [];
  const area: Area = (api) => {
    api.post<{ Body: { amount: number } }>('/payments/', { config: { access: 'anyone' } }, async ({ body }, reply) => {
      if (!body.amount) {
        return reply.code(400).send({ id: 'no_amount', message: 'How much?' });
      }
      return { balance: booked.push(body.amount) };
    });
  };
  return { booked, area };
}

describe('a payment', () => {
  const ledger = createLedger();
  let bank: RunningBank;
  beforeEach(async () => {
    ledger.booked.length = 0;
    bank = await startBank({ areas: [ledger.area] });
  });
  afterEach(() => bank.close());

  function pay(amount: number, key: string, timeoutMs = 2000) {
    const headers = { ...HEADERS, 'idempotency-key': key };
    const signal = AbortSignal.timeout(timeoutMs);
    return fetch(`${bank.apiUrl}/payments/`, { method: 'POST', headers, body: JSON.stringify({ amount }), signal });
  }

  test('that is sent again gets the first answer and is booked once', async () => {
    const replies = await Promise.all([pay(500, 'a'), pay(500, 'a')]);
    const answers = await Promise.all([...replies, await pay(500, 'a')].map((reply) => reply.json()));
    expect(answers).toEqual([{ balance: 1 }, { balance: 1 }, { balance: 1 }]);
    expect(ledger.booked).toEqual([500]);
  });

  test('can not spend the key of another', async () => {
    await pay(500, 'a');
    const reply = await pay(700, 'a');
    expect([reply.status, await reply.json()]).toMatchObject([409, { errors: [{ code: 'idempotency_key_reused' }] }]);
  });

  test('that was refused leaves its key free', async () => {
    expect((await pay(0, 'a')).status).toBe(400);
    expect((await pay(500, 'a')).status).toBe(200);
  });

  test('whose answer is lost has been booked, and one whose connection is refused has not', async () => {
    await bank.disturb({ path: 'payments/', connection: 'silent' });
    await expect(pay(500, 'a', 100)).rejects.toThrow();
    await bank.disturb({ path: 'payments/', connection: 'refused' });
    await expect(pay(700, 'b')).rejects.toThrow();
    expect(ledger.booked).toEqual([500]);
    expect(await (await pay(500, 'a')).json()).toEqual({ balance: 1 });
    expect(await bank.requests('payments/')).toHaveLength(2);
  });
});

describe('signing in', () => {
  const bank = setupPracticeBank();

  test.each([
    ['a member', { username: 'ada' }, 200, undefined],
    ['a wrong password', { username: 'ada', password: 'guess' }, 401, 'invalid_grant'],
    ['a disabled user', { username: 'dan' }, 403, 'user_disabled'],
    [
      'a member with devices',
      { username: 'tom', device_id: 'skip_challenge' },
      401,
      'two_factor_authentication_required',
    ],
    [
      'a wrong code',
      { username: 'tom', device_id: 'SMSDevice/1', one_time_password: '000000' },
      401,
      'invalid_one_time_password',
    ],
    [
      'the code of a device',
      { username: 'tom', device_id: 'SMSDevice/1', one_time_password: '314159' },
      200,
      undefined,
    ],
    [
      'a backup code',
      { username: 'bea', device_id: 'StaticDevice/2', one_time_password: 'maple-1111' },
      200,
      undefined,
    ],
  ])('%s', async (_name, fields, status, id) => {
    const grant = { grant_type: 'password', client_id: 'quelm-practice', password: 'maple-syrup-26', ...fields };
    const reply = await fetch(`${bank.apiUrl}/tokens/`, {
      method: 'POST',
      headers: HEADERS,
      body: JSON.stringify(grant),
    });
    expect([reply.status, (await reply.json()).id]).toEqual([status, id]);
  });
});
