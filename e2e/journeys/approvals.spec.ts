/*
 * Lets Carl and Bruno decide on payments that wait for approval, and checks that messages on the
 * screen don't get in the way. The number of pending approvals must fall with each decision, but
 * not after a refused attempt. Two journeys replace the bank's list of requests with their own,
 * which gives them control over the order of the payments and the moment at which one appears.
 */
import { inspect } from '../inspection.ts';
import { expect, journey } from '../journey.ts';
import { inspectNotice } from '../reach.ts';

journey('Carl approves and rejects payments that Bruno has submitted', async ({ member, bank }) => {
  journey.slow();
  const { page } = member;
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  const pendingTab = page.getByTestId('tab-label-Pending approvals').last();
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('carl');
  await member.taps('Review now');

  await expect(pendingTab).toContainText('Pending approvals (4)');
  await expect(button('Approve')).toHaveCount(3);
  expect(await inspect(page)).toEqual([]);
  await member.reaches('pending');

  // The error toast must not cover payments that can be approved.
  await bank.disturb({ path: 'approval_requests/approval-mill', method: 'POST', answer: { status: 400 } });
  await button(/^Approve: \$312\.50/).click();
  await member.sees('Could not approve payment.');
  await member.sees('$312.50');
  // Looks 4 pixels above the bottom edge for a button, and returns its text. Without a button
  // there, the result is `undefined`.
  const below = await page.evaluate(
    () => document.elementFromPoint(60, innerHeight - 4)?.closest('[role=button]')?.textContent,
  );
  expect(below, 'stands out below the notice').toBeUndefined();
  await member.reaches('refused');

  await button(/^\$.*Wire to Kingdom Timber/).click();
  await member.sees('Invoice 2217 paid in full');
  await member.reaches('a wire');
  expect(await inspectNotice(page)).toEqual([]);
  await member.taps('Approve');
  await member.sees('Payment approved. The submitter has been notified.');
  await member.reaches('approved');
  await member.taps('Not now');
  // Three of four are left, because the refused attempt with $312.50 didn't count as a decision.
  await expect(pendingTab).toContainText('(3)');

  await button(/^\$.*ACH to Addison Printing/).click();
  await member.sees('After 6 times');
  await member.reaches('a monthly payment');
  await member.taps('Reject');
  await expect(pendingTab).toContainText('(2)');

  await page.getByRole('tab', { name: 'Tab label: History' }).click();
  await expect(button(/Kingdom Timber.*Approved/)).toBeVisible();
  await expect(button(/Addison Printing.*Rejected/)).toBeVisible();
  await member.reaches('history');
  expect(await inspect(page)).toEqual([]);
  expect(await bank.requests('approval_requests/approval-timber')).toHaveLength(1);
});

journey('"Show" in the toast about a new approval request scrolls to the new payment', async ({ member, bank }) => {
  const { page } = member;
  // On a screen this low, the list has to scroll, so the new payment and the last one aren't in
  // view together.
  await page.setViewportSize({ width: 390, height: 600 });
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('carl');
  await member.taps('Review now');
  const lastPayment = page.getByText('Wire to Addison Saw Works');
  await lastPayment.scrollIntoViewIfNeeded();
  const wire = { id: 'wire-glass', beneficiary_name: 'Shelburne Glass', amount: 99_000, state: 'awaiting_approval' };
  // The date lies far in the future, which makes this the newest request.
  const request = {
    uuid: 'approval-glass',
    created_at: '2099-01-01T12:00:00Z',
    requester: { id: 'member-bruno' },
    wire,
  };
  // Has to follow the first load of the list, so that the payment arrives as a new one.
  await bank.disturb({ path: 'approval_requests/', answer: { status: 200, body: { approval_requests: [request] } } });
  // Runs 31 seconds of timers, in which the app asks for the requests again.
  await page.clock.runFor(31_000);
  await member.sees('A colleague has asked for another approval.');
  await page.getByRole('link', { name: 'Show' }).click();
  await expect(page.getByText('Wire to Shelburne Glass')).toBeInViewport();
  await expect(lastPayment).not.toBeInViewport();
  await member.reaches('new');
});

journey('the notice of a changed account doesn’t cover "Approve" of the last payment', async ({ member, bank }) => {
  const { page } = member;
  await page.setViewportSize({ width: 360, height: 640 });
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('carl');
  await member.sees('Review now');
  // Creates payments of $1.00, $2.00 and $3.00, dated 3, 2 and 1 January. Newer requests come
  // first, so "approval-mill" with $3.00 is the last one.
  const approval_requests = ['one', 'two', 'approval-mill'].map((uuid, index) => {
    const ach_payment = {
      id: uuid,
      institution_account: 'birch-operating',
      recipient: 'recipient-mill',
      amount: 100 * (index + 1),
      state: 'awaiting_approval',
    };
    return { uuid, created_at: `2099-01-0${3 - index}T12:00:00Z`, requester: { id: 'member-bruno' }, ach_payment };
  });
  await bank.disturb({ path: 'approval_requests/', answer: { status: 200, body: { approval_requests } } });
  await member.taps('Review now');
  const approve = page.getByRole('button', { name: /^Approve: \$3\.00/ });
  await approve.scrollIntoViewIfNeeded();
  const ach_destination = { account_number: '5512009123', routing_number: '211670110' };
  const results = [{ id: 'recipient-mill', name: 'Winooski Mill', ach_destination }];
  // From now on, the bank reports other account details than the app has loaded, so the next tap
  // on "Approve" brings up a notice instead of an approval.
  await bank.disturb({ path: 'recipients/', times: 2, answer: { status: 200, body: { results } } });
  await approve.click();
  await member.sees(/^Somebody else has just changed/);
  await page.clock.runFor(1100);
  // The wheel scrolls what is under the mouse, so the pointer first moves over the list.
  await page.mouse.move(180, 200);
  await page.mouse.wheel(0, 2000);
  await member.reaches('changed account');
  // A click fails while another element covers the button, so this step checks that the notice
  // leaves it free.
  await approve.click();
  // One request in total means that the first tap sent no approval.
  await expect.poll(() => bank.requests('approval_requests/approval-mill')).toHaveLength(1);
});

journey('Bruno can reject Carl’s wire, but can’t approve a wire of his own', async ({ member, bank }) => {
  const { page } = member;
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  // Switched off before the app starts, so that the app doesn't see it on at first.
  await bank.setFeatures({ mobile_ach_dual_approvals: false });
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('bruno');
  await page.getByRole('tab', { name: 'More' }).click();
  await member.taps('Dual approvals');
  await member.sees('Pending approvals (2)');
  await member.reaches('wires');
  await button(/^Kingdom Timber/).click();
  await expect(page.getByRole('heading', { name: 'Wire details' })).toBeFocused();
  await member.reaches('his own wire');
  expect(await inspectNotice(page)).toEqual([]);
  // The focused heading above shows that the drawer is open. Before that, a count of 0 would prove
  // nothing.
  await expect(button('Approve')).toHaveCount(0);
  await button('Close drawer').click();
  await button(/^Addison Saw Works/).click();
  await button('Reject').click();
  await member.sees('Payment rejected. The submitter has been notified.');
  await member.taps('Not now');
  // Bruno's own wire is the one that is left.
  await member.sees('Pending approvals (1)');
  await member.reaches('answered');
});
