/*
 * Submits a card's limit form first unchanged, which must produce a visible and announced error,
 * and then with a higher amount, which must reach the bank. Opening the form once more shows that
 * the increase is remembered.
 */
import { inspect } from '../inspection.ts';
import { expect, journey } from '../journey.ts';

journey('A member raises the daily spending limit of a card', async ({ member, bank, appUrl }) => {
  const { page } = member;
  await page.goto(`${appUrl}/mobile/card/card-ada-debit?user=ada`);
  await page.getByLabel('Username', { exact: true }).waitFor();
  await member.signsIn('ada');
  await page.getByRole('button', { name: /^Increase limit/ }).click();
  // On a screen this short, scrolling down to the support text leaves little room above the
  // button, which puts the scrolling to the message to the test.
  await page.setViewportSize({ width: 390, height: 320 });
  await page.getByText(/^Contact Support/).scrollIntoViewIfNeeded();
  await member.taps('Submit');
  // The message is above the button, so it must be announced to screen readers and scrolled into view.
  await expect(page.locator('[aria-live]', { hasText: 'Please enter an updated amount.' })).toBeInViewport();
  await page.setViewportSize({ width: 390, height: 844 });
  expect(await inspect(page)).toEqual([]);
  await member.reaches('unchanged');

  await page.getByLabel('Amount, Spending limit (daily)').fill('$3,000');
  await member.taps('Submit');
  await member.sees('Spending limit increased.');
  await member.reaches('raised');
  // Skips the first recorded request to this path and takes the second. The amount travels in
  // cents: $3,000 becomes 3000 × 100 = 300000.
  const [, raised] = await bank.requests('cards/card-ada-debit/limits/');
  expect(raised).toMatchObject({ body: { pos_limit: 300000 } });

  await page.getByRole('button', { name: /^Increase limit/ }).click();
  await member.sees('Your spending limit has been increased. It will reset at the end of the day.');
  await member.reaches('again');
});
