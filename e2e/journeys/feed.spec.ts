/*
 * Checks what a member sees on the home feed: new transactions, brand colours, a sticky heading
 * and the recovery from a failed request. The journeys prepare the bank or the build first and
 * then sign in through a shared helper, because the feed loads its data after that. Waiting for a
 * refresh is done by advancing the clock of the page, so the tests needn't wait in real time.
 */
import { changeBuildConfiguration } from '../catalogue.ts';
import { expect, journey, type Member } from '../journey.ts';

/**
 * Goes from a fresh start to the submitted sign-in. It doesn't wait for the feed, so callers have
 * to look for its content themselves.
 */
async function signsIn(member: Member, username = 'ada') {
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn(username);
}

/** Maximum time until the home feed shows a change at the bank. */
const REFRESH_MS = 13_000;

journey('The home feed shows the accounts, and new transactions appear without a reload', async ({ member, bank }) => {
  const { page } = member;
  await signsIn(member);
  await member.sees(/^Good \w+, Ada$/);
  await member.sees('Household Checking');
  await member.sees('Corner Coffee');
  await member.reaches('feed');

  // Amounts are in cents, and negative for money that leaves the account: -2500 is displayed as
  // -$25.00.
  await bank.book({ description: 'Bicycle Repair', amount: -2500 });
  await page.clock.runFor(REFRESH_MS);
  await member.sees('Bicycle Repair');
  await member.sees('-$25.00');
  await member.reaches('arrived');
});

journey('The header of the home feed has dark text on a light brand colour', async ({ member, context }) => {
  const yellow = '#FFD100';
  await changeBuildConfiguration(context, {
    colors: { PRIMARY_COLOR: yellow, SECONDARY_COLOR: yellow, TERTIARY_COLOR: yellow },
  });
  await signsIn(member);
  await member.sees(/^Good \w+, Ada$/);
  await expect(member.page.getByTestId('feed-blob-svg').locator('path')).toHaveAttribute('fill', yellow);
  // This is the dark grey #4C4C4C. White would be hard to read on the yellow shape behind the
  // greeting.
  await expect(member.page.getByTestId('greeting')).toHaveCSS('color', 'rgb(76, 76, 76)');
  await member.reaches('yellow');
});

journey('The heading "Accounts" stays visible when the home feed scrolls to the last account', async ({ member }) => {
  const { page } = member;
  await page.setViewportSize({ width: 320, height: 568 });
  await signsIn(member, 'rita');
  const accounts = page.getByTestId('feed-accounts-card').getByRole('button');
  // The accounts must have loaded before the last one is picked, otherwise the scroll could stop
  // at an earlier row.
  await expect(accounts).toHaveCount(5);
  await accounts.last().evaluate((row) => row.scrollIntoView());
  await expect(page.getByRole('heading', { name: 'Accounts' })).toBeInViewport();
  await member.reaches('scrolled');
});

journey('The home feed recovers automatically after the accounts failed to load', async ({ member, bank }) => {
  const { page } = member;
  // The accounts are requested at the sign-in and again by the feed, unless the first request is still in flight.
  await bank.disturb({ path: 'accounts/', answer: { status: 500 }, times: 2 });
  await signsIn(member);
  await member.sees('We cannot load your accounts. Please tap to try again.');
  await member.reaches('failing');
  // One interval may not be enough. If the feed shared the request of the sign-in, one of the two
  // failures is still left and hits the first refresh, so the accounts arrive with the second.
  await page.clock.runFor(REFRESH_MS);
  await page.clock.runFor(REFRESH_MS);
  await member.sees('Household Checking');
  await expect(page.getByText(/We cannot load/)).toBeHidden();
});
