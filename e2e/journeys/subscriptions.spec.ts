/*
 * Follows the recurring payments of a card from the newest month to the month before, and from
 * there to the payment history of one merchant.
 */
import { inspect } from '../inspection.ts';
import { expect, journey } from '../journey.ts';

journey('A member views the recurring payments of a card by month and by merchant', async ({ member, bank }) => {
  const { page } = member;
  // Set before the app is opened, so that its first screens already come with both features.
  await bank.setFeatures({ enable_subscription_management: true, cards: true });
  await member.opensTheApp();
  await member.signsIn('ada');
  await page.getByRole('button', { name: /^Card subscriptions/ }).click();
  await member.sees('over the last 12 months');
  expect(await inspect(page)).toEqual([]);
  await member.reaches('newest month');
  await member.taps('Previous month');
  await member.reaches('month before');
  await page.getByRole('button', { name: /^Lantern Films/ }).click();
  await member.sees('Payment History');
  expect(await inspect(page)).toEqual([]);
  await member.reaches('one merchant');
});
