import { PRACTICE_PASSWORD } from '../../practice-bank/areas/members/records.ts';
import type { RunningBank } from '../../practice-bank/startBank.ts';
import { createFingers, KEY_MS } from '../fingers.ts';
import { expect, journey, type Member } from '../journey.ts';

journey('Every tap of a quick member counts once, and every word stays', async ({ member, bank }) => {
  journey.slow();
  const { page } = member;
  const { taps, tapsTwice, swipesLeft, types } = createFingers(page);
  const tab = (name: string) => page.getByRole('tab', { name });
  const lock = page.getByRole('switch', { name: 'Lock this card' });
  const readSent = async (path: string) => (await bank.requests(path)).filter(({ method }) => method !== 'GET');
  await bank.setFeatures({ mobile_transfers_redesign: true, allow_billpay_from_account: true });
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await types('Username', 'ada');
  await types('Password', PRACTICE_PASSWORD);
  await taps('Log in');

  await taps(/^Household Checking/);
  await taps('Transfer funds');
  await types('Amount', '1234');
  await taps(/^To/);
  await taps(/^Everyday Checking/);
  await taps('Continue');
  await types('Memo (optional)', 'For the groceries');
  await taps('Continue');
  await taps('Send money');
  await member.sees('This leaves $18.56 in Household Checking.');
  await taps('Send money');
  await member.sees('Transfer receipt');
  await taps('Done');
  expect(await bank.transfers()).toMatchObject([{ amount: 1234, memo: 'For the groceries' }]);

  await taps(tab('Transfer'));
  await taps(/^Bill pay/);
  await types('Amount', '510');
  await taps(/^From/);
  await taps(/^Household Checking/);
  await taps(/^To/);
  await taps(page.getByRole('menuitem', { name: 'Maple River Electric-6789' }));
  await taps('Review');
  await taps('Send payment');
  await member.sees('Payment scheduled');
  expect(await readSent('payments/')).toMatchObject([{ body: { amount: 510 } }]);

  await taps(tab('More'));
  await taps('Cards');
  await taps(/^Everyday debit/);
  // What has only just come can be swiped.
  await lock.waitFor();
  await swipesLeft();
  await expect(lock).toBeChecked();
  await taps('Back');
  await taps(/^Everyday debit/);
  await taps(lock);
  await expect(lock).toBeChecked();
  // The switch doesn't wait for the bank.
  await expect.poll(() => readSent('cards/card-ada-debit/lock/')).toHaveLength(1);
  // Whoever wants to go back twice does.
  await tapsTwice('Back', 250);

  await taps('Alerts');
  await taps(/^Balance below/);
  await taps(page.getByRole('switch', { name: 'Balance below' }));
  await taps(/accounts selected/);
  await taps(page.getByRole('checkbox', { name: /Everyday Checking/ }));
  await taps('Close drawer');
  await types('Alert me if my balance falls below', '12015');
  await taps('Back');
  await expect(page.getByRole('button', { name: 'Balance below On' })).toBeVisible();
  await taps('Back');

  await taps('Messages');
  await taps(/^A new card/);
  const reply = page.getByPlaceholder('Reply to message');
  await bank.disturb({ path: 'threads/thread-ada-card/messages/', method: 'POST', delayMs: 2000 });
  await types('Reply to message', 'Page three is missing.');
  await taps('Send message');
  // A phone's keyboard stays, and the member types on.
  await reply.focus();
  await page.keyboard.type('And the cover.', { delay: KEY_MS });
  await expect(
    page.getByText('Page three is missing.', { exact: true }).and(page.locator(':not(textarea)')),
  ).toBeVisible();
  await expect(reply).toHaveValue('And the cover.');
});

/** Carl looks at the payments that wait for his word. */
async function opensApprovals(member: Member) {
  const { taps } = createFingers(member.page);
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('carl');
  await taps('Review now');
  return { taps, approve: member.page.getByRole('button', { name: /^Approve/ }) };
}

async function listDecided(bank: RunningBank): Promise<string[]> {
  return (await bank.requests()).map(({ path }) => path).filter((path) => /approval_requests\/./.test(path));
}

journey('Whoever approves one payment after the other loses no tap', async ({ member, bank }) => {
  const { taps, approve } = await opensApprovals(member);
  for (const count of [3, 2, 1]) {
    await expect(approve).toHaveCount(count);
    await taps(approve.first());
  }
  await expect(approve).toHaveCount(0);
  const decided = await listDecided(bank);
  expect(new Set(decided).size).toBe(3);
  expect(decided).toHaveLength(3);
});

journey('A finger on its way to a payment that moves away approves no other', async ({ member, bank }) => {
  const { page } = member;
  const { taps, approve } = await opensApprovals(member);
  await expect(approve).toHaveCount(3);
  const second = await approve.nth(1).boundingBox();
  await taps(approve.first());
  await page.waitForFunction(() => document.querySelectorAll('[aria-label^="Approve"]').length === 2);
  await page.waitForTimeout(350);
  await page.touchscreen.tap((second?.x ?? 0) + 20, (second?.y ?? 0) + 20);
  await page.waitForTimeout(500);
  expect(await listDecided(bank)).toHaveLength(1);
});

journey('A member who taps everything twice does nothing twice', async ({ member, bank, appUrl }) => {
  const { page } = member;
  const { tapsTwice } = createFingers(page);
  await page.goto(`${appUrl}/mobile/card?user=max`);
  await page.getByLabel('Username', { exact: true }).waitFor();
  await member.signsIn('max');
  await tapsTwice(/^Replace card/);
  await tapsTwice(page.getByRole('radio', { name: 'My card was lost' }));
  await tapsTwice('Continue');
  await member.sees('Only card **9031');
  expect(await bank.requests('cards/card-max-debit/replace_card/')).toEqual([]);
  await tapsTwice('Submit');
  await member.sees('Your new card will arrive in 5-7 business days.');
  expect(await bank.requests('cards/card-max-debit/replace_card/')).toHaveLength(1);
});
