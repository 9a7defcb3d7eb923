/*
 * Tests how the role of a business colleague limits what she can do. Carl, whose role permits
 * everything, changes Noor's role through the API, and Noor sends requests in her own session. The
 * first group tries payments from an account that she may only view. The last test deactivates her
 * and looks at which scheduled transfers remain.
 */
import { openSession } from 'testing/openSession';
import { setupPracticeBank } from 'testing/practiceBank';
import { ORGANISATION } from '../members/records';

setupPracticeBank();

const NOOR = `organizations/${ORGANISATION.org_uuid}/user/colleague-noor`;

/** Signs Noor in. She may pay from every account except payroll, which she may only view. */
async function openRestrictedSession() {
  const models = ['AchTransfer', 'ACHPayment', 'IntraInstitutionTransfer', 'WireTransaction', 'ExternalAccount'];
  const permissions = [
    ...models.map((model) => ({ model_str: `merlow.${model}`, operation: 'write', uuid: '*' })),
    { model_str: 'merlow.Account', operation: '*', uuid: '*' },
    { model_str: 'merlow.Account', operation: 'read', uuid: 'birch-payroll' },
  ];
  // Amounts are dollars per day. For `wire` this lowers the bank's own limit, from 2500000 cents
  // to 500000.
  const limits = { wire: { 1: 5000 }, unverified_ach_push: { 1: 5000 } };
  // The role has to be saved before Noor signs in, because applying it sets her permissions and
  // creates her member record if she has none yet.
  await (await openSession('carl'))(NOOR, 'PUT', { role: { permissions, limits } });
  return openSession('noor@birchandsons.example');
}

const RULE = 'DTSTART:20990101\nRRULE:FREQ=WEEKLY;INTERVAL=1';
const transfer = (from_account_id: string, to_account_id: string) => ({
  amount: 100,
  from_account_id,
  to_account_id,
  agreement: true,
});
const achPayment = (institution_account: string) => ({
  amount: 100,
  institution_account,
  ach_company: 'company-birch',
  std_ent_cls_code: 'CCD',
  entry_desc: '',
  recipient: 'recipient-mill',
  description: '',
  memo: '',
});

// Each case is a function of the source account, so the same kind of request can be sent from both
// accounts.
test.each<[string, send: (from: string) => [url: string, body: object]]>([
  ['a transfer', (from) => ['transfers', transfer(from, 'birch-credit')]],
  [
    'a scheduled transfer',
    (from) => ['transfers/scheduled', { ...transfer(from, 'birch-credit'), recurring_rule: RULE }],
  ],
  ['a cashier’s check', (from) => [`accounts/${from}/withdrawals`, { amount: 100 }]],
  ['an ACH payment', (from) => ['ach_payments/', achPayment(from)]],
  [
    'a scheduled ACH payment',
    (from) => ['ach_payments/scheduled', { ...achPayment(from), transaction_type: 'credit', recurring_rule: RULE }],
  ],
])('%s from a view-only account is rejected', async (_name, describe) => {
  const noor = await openRestrictedSession();
  const send = (from: string) => {
    const [url, body] = describe(from);
    return noor(url, 'POST', body);
  };
  expect(await send('birch-payroll')).toEqual([400, expect.stringContaining('view_only')]);
  // The same request from another account succeeds, which shows that the account and not the body
  // caused the rejection.
  expect(await send('birch-operating')).toEqual([200, expect.anything()]);
  const [, account] = await noor('accounts/birch-payroll/');
  expect(account).not.toContain('transfer_source');
});

test('deactivating a colleague cancels scheduled transfers to her external account, but not between business accounts', async () => {
  const noor = await openRestrictedSession();
  const numbers = { account_number: '555000111', routing_number: '011600033' };
  const form = { ...numbers, product_type: 'checking', account_purpose: 'personal', agreement: true };
  const [, linked] = await noor('accounts', 'POST', form);
  const { id } = JSON.parse(linked).account;
  await noor(`accounts/${id}/verify`, 'POST', { amounts: [12, 34] });
  for (const to of [id, 'birch-payroll']) {
    await noor('transfers/scheduled', 'POST', { ...transfer('birch-operating', to), recurring_rule: RULE });
  }
  const carl = await openSession('carl');
  const listDestinations = async () =>
    JSON.parse((await carl('transfers/scheduled'))[1]).scheduled_transfers.map(
      ({ to_account_id }: { to_account_id: string }) => to_account_id,
    );
  // Both transfers have to exist at first, or the check after the deactivation would prove
  // nothing.
  expect(await listDestinations()).toEqual([id, 'birch-payroll']);
  await carl(NOOR, 'DELETE');
  // No active member holds the external account any more, so its transfer is cancelled. The one to
  // payroll stays, because `isOnlyUser` is false for accounts at the bank itself.
  expect(await listDestinations()).toEqual(['birch-payroll']);
});
