/*
 * Opens the card pages by their address, signs in there, and then works with the cards as a member
 * would. One journey locks and unlocks a card, copies its number and swipes to the next card; the
 * other replaces a lost card. Accessibility is inspected at several stops along the way, and the
 * bank is made to refuse a request or is asked what it received.
 */
import { createTouchInput } from '../fingers.ts';
import { inspect } from '../inspection.ts';
import { expect, journey, type Member } from '../journey.ts';

const DEBIT = 'cards/card-ada-debit';
/**
 * The address leads to the cards while nobody is signed in, so the sign-in form has to appear
 * before the member can continue to them.
 */
async function opensCards(member: Member, appUrl: string, username: string): Promise<void> {
  await member.page.goto(`${appUrl}/mobile/card?user=${username}`);
  await member.page.getByLabel('Username', { exact: true }).waitFor();
  await member.signsIn(username);
}

journey('A member locks and unlocks a card, and copies its number', async ({ member, bank, appUrl, context }) => {
  journey.slow();
  const { page } = member;
  await opensCards(member, appUrl, 'ada');
  await member.sees('Debit card');
  expect(await inspect(page)).toEqual([]);
  await member.reaches('cards');

  await page.getByRole('button', { name: 'Everyday debit' }).click();
  const lock = page.getByRole('switch', { name: 'Lock this card' });
  // Set up before the click it should affect. It spoils one request only: the next click on the
  // same switch succeeds without anything being reset.
  await bank.disturb({ path: `${DEBIT}/lock/`, answer: { status: 503, body: { id: 'busy', message: 'Not now.' } } });
  await lock.click();
  await member.sees('Not now.');
  // After a refusal the switch must show the card's real state again, which is unlocked.
  await expect(lock).not.toBeChecked();
  expect(await inspect(page)).toEqual([]);
  await member.reaches('refused');
  await lock.click();
  await expect(lock).toBeChecked();
  await member.reaches('locked');
  await lock.click();
  await expect(lock).not.toBeChecked();
  await expect(lock).toBeEnabled();

  // Reading the clipboard from within the page, as done below, needs this permission.
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await member.taps('Show card information');
  await page.getByTestId('copy-card-number').click();
  await member.sees('Card number copied.');
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('4000 1234 1234 4417');
  expect(await inspect(page)).toEqual([]);
  await member.reaches('turned');
  await member.taps('Hide card information');
  // Counts elements instead of checking visibility, so the number has to leave the page and not
  // just be turned out of sight.
  await expect(page.getByText('4000 1234')).toHaveCount(0);

  await createTouchInput(page).swipesLeft();
  // The locator is evaluated anew and now finds the switch of the next card, which is locked from
  // the start. The first card was left unlocked, so a checked switch proves that the swipe worked.
  await expect(lock).toBeChecked();
  await member.reaches('next card');
});

journey('A member orders a replacement for a lost card', async ({ member, bank, appUrl }) => {
  const { page } = member;
  await opensCards(member, appUrl, 'max');
  // A member with a single card sees its details instead of a list.
  await member.taps('Replace card Lost, stolen, damaged, or not received');
  await page.getByRole('radio', { name: 'My card was lost' }).click();
  expect(await inspect(page)).toEqual([]);
  await member.reaches('reason');
  await member.taps('Continue');
  await member.sees('Only card **9031');
  expect(await inspect(page)).toEqual([]);
  await member.reaches('confirmation');
  // Waits first, because the app ignores a second tap right after "Continue".
  await createTouchInput(page).taps('Submit');
  await member.sees('Your new card will arrive in 5-7 business days.');
  await expect(page.getByRole('switch')).toHaveCount(0);
  await member.reaches('ordered');
  // Matching against an array also compares its length, so a replacement ordered twice would fail.
  expect(await bank.requests('cards/card-max-debit/replace_card/')).toMatchObject([{ body: { reason: 'lost' } }]);
});
