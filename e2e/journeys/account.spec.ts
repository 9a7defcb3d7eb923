/*
 * Checks that an account shows its balance while the request for its history fails, and that the
 * list keeps its scroll position after a visit to one of its entries.
 */
import { inspect } from '../inspection.ts';
import { expect, journey } from '../journey.ts';

const HISTORY = 'accounts/ada-checking/transactions/?q=+is%3Asettled&per_page=40';

journey('An account shows its balance even if its history loads later', async ({ member, bank }) => {
  journey.slow();
  const { page } = member;
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('ada');
  await bank.disturb({ path: HISTORY, answer: { status: 503 } });
  await member.taps('View all accounts');
  await page.getByRole('button', { name: /^Everyday Checking/ }).click();

  // The balance must be visible even if the history can't be loaded.
  await expect(page.getByRole('heading', { name: '$13,507.13' })).toBeVisible();
  await expect.poll(() => bank.requests(HISTORY)).toHaveLength(1);
  await member.reaches('history missing');
  // Runs 13 seconds of the page's timers at once, by which time the app must have recovered from
  // the 503 and loaded the history.
  await page.clock.runFor(13_000);
  await expect(page.getByText('Sugarhouse School Payroll').first()).toBeVisible();
  expect(await inspect(page)).toEqual([]);
  await member.reaches('opened');

  const opening = page.getByText('Opening balance');
  await page.getByTestId('transactions-list').hover();
  // One turn of the wheel may not reach the end of the list, so it is repeated until the opening
  // balance is in view.
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await expect(opening).toBeInViewport({ timeout: 100 });
  }).toPass({ intervals: [50] });
  await member.reaches('the beginning');

  await opening.click();
  await page.getByRole('button', { name: 'Back' }).last().click();
  await expect(opening).toBeInViewport();
});
