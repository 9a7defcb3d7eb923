/*
 * Tests approval requests from the view of several members of one business. Bruno schedules and
 * deletes payments, Carl sees and approves the requests, and Noor has access to one account only.
 * The tests go through sessions, as the application would, and move the bank's clock to make dates
 * pass. They cover what ACH payments and approvals share: requests, daily limits and expiry.
 */
import { openSession } from 'testing/openSession';
import { setupPracticeBank } from 'testing/practiceBank';
import { DAY_MS, formatDay } from '../../server/clock';
import { ORGANISATION } from '../members/records';

const bank = setupPracticeBank();

test('deleting a scheduled payment removes its approval request, and a deactivated member sees no approval requests', async () => {
  const [carl, bruno] = [await openSession('carl'), await openSession('bruno')];
  expect(await carl('approval_requests/')).toEqual([200, expect.stringContaining('ach-scheduled-printer')]);
  // Bruno requested this payment, and deleting it has to change the list that Carl sees, because
  // both read the same records.
  await bruno('ach_payments/scheduled/ach-scheduled-printer', 'DELETE');
  expect(await carl('approval_requests/')).toEqual([200, expect.not.stringContaining('ach-scheduled-printer')]);
  await bruno(`organizations/${ORGANISATION.org_uuid}/user/colleague-carl`, 'DELETE');
  expect(await carl('approval_requests/')).toEqual([403, expect.stringContaining('user_disabled')]);
});

test('a member sees no approval requests for accounts that they cannot access', async () => {
  const grant = { model_str: 'merlow.DualApprovalRequest', operation: 'write', uuid: '*' };
  // Keeps the `write` operation of the first grant but names a single account. Noor may therefore
  // deal with requests, yet none of the pending ones belongs to a payment from this account.
  const payroll = { ...grant, model_str: 'merlow.Account', uuid: 'birch-payroll' };
  const carl = await openSession('carl');
  const role = { permissions: [grant, payroll], limits: {} };
  await carl(`organizations/${ORGANISATION.org_uuid}/user/colleague-noor`, 'PUT', { role });
  const noor = await openSession('noor@birchandsons.example');
  expect(await noor('approval_requests/')).toEqual([200, '{"approval_requests":[]}']);
});

/**
 * Counts from the present time, so the dates in these tests are never fixed.
 */
const daysFromNow = (days: number) => new Date(Date.now() + days * DAY_MS);

/** Returns a scheduled ACH payment of $3,000. The daily limit is $5,000. */
const schedulePayment = (days: number, rule: string) => ({
  amount: 300000,
  institution_account: 'birch-operating',
  ach_company: 'company-birch',
  std_ent_cls_code: 'CCD',
  entry_desc: '',
  recipient: 'recipient-mill',
  description: '',
  memo: '',
  transaction_type: 'credit',
  recurring_rule: `DTSTART:${formatDay(daysFromNow(days)).replaceAll('-', '')}\nRRULE:${rule}`,
});

// The first $3,000 leaves $2,000 of the $5,000 for day 2, so the same amount is refused there but
// fits on day 3, which has its own limit. After the first payment is deleted, day 2 accepts it
// again.
test('a scheduled ACH payment counts against the daily limit of its date until it is deleted', async () => {
  const bruno = await openSession('bruno');
  const schedule = (days: number) =>
    bruno('ach_payments/scheduled', 'POST', schedulePayment(days, 'FREQ=DAILY;COUNT=1'));
  const [, first] = await schedule(2);
  const refusal = [400, expect.stringContaining('remaining limit of $2,000.00')];
  expect(await schedule(2)).toEqual(refusal);
  expect(await schedule(3)).toEqual([200, expect.anything()]);
  await bruno(`ach_payments/scheduled/${JSON.parse(first).id}`, 'DELETE');
  expect(await schedule(2)).toEqual([200, expect.anything()]);
  await bank.setClock(daysFromNow(2));
  const [, limits] = await (await openSession('bruno'))('limits?type=unverified_ach_push');
  // Limits are reported in dollars, while payments are given in cents. Now that the clock shows
  // day 2, the $3,000 scheduled for it appears as used.
  expect(JSON.parse(limits).limits.unverified_ach_push[1]).toEqual({ amount: 5000, amount_available: 2000 });
});

// The weekly payment starts on day 1 and the clock moves to day 4, so its next date is day 1 + 7 =
// day 8. The one-time payment of day 2 has no later date and expires.
test('a weekly payment whose first date has passed must be approved twice, and an expired one-time payment is not listed', async () => {
  const bruno = await openSession('bruno');
  const [, weekly] = await bruno('ach_payments/scheduled', 'POST', schedulePayment(1, 'FREQ=WEEKLY'));
  const [, single] = await bruno('ach_payments/scheduled', 'POST', schedulePayment(2, 'FREQ=DAILY;COUNT=1'));
  await bank.setClock(daysFromNow(4));
  const carl = await openSession('carl');
  const [, pending] = await carl('approval_requests/');
  expect(pending).not.toContain(JSON.parse(single).id);
  const requests: { uuid: string; scheduled_ach_payment?: { id: string } }[] = JSON.parse(pending).approval_requests;
  // The request has its own id, so it is found through the id of the payment inside it.
  const { uuid } = requests.find((each) => each.scheduled_ach_payment?.id === JSON.parse(weekly).id) ?? {};
  const approve = () => carl(`approval_requests/${uuid}`, 'POST', { action: 'approve' });
  // The first attempt only moves the start and reports the new date. The request stays open, so
  // the same call succeeds the second time.
  expect(await approve()).toEqual([400, expect.stringContaining('The first day of this payment has passed.')]);
  const start = formatDay(daysFromNow(8)).replaceAll('-', '');
  expect(await approve()).toEqual([200, expect.stringContaining(`DTSTART:${start}`)]);
});
