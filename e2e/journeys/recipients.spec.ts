/*
 * Adds a business as an ACH recipient, first with a routing number that the bank refuses and then
 * with an accepted one, and finds it by its nickname in the payment form. The feature and its menu
 * entry are set before the app starts. Three of the screens on the way are passed to `inspect`,
 * which must report nothing.
 */
import { inspect } from '../inspection.ts';
import { expect, journey } from '../journey.ts';

journey('Carl adds an ACH recipient, and finds it by its nickname', async ({ member, bank }) => {
  journey.slow();
  const { page } = member;
  const field = (name: string) => page.getByLabel(name, { exact: true });
  await bank.setFeatures({ ach_payments: true });
  await bank.describeInstitution({ banking_menus: { transfer: { options: [{ type: 'ach_payments' }] } } });
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('carl');
  await page.getByRole('tab', { name: 'Transfer' }).click();
  await page.getByRole('button', { name: /^ACH payment/ }).click();

  await member.taps('Add a recipient');
  await expect(page.getByRole('heading', { name: 'Add new recipient' })).toBeFocused();
  await page.getByRole('radio', { name: 'Business' }).click();
  await field('Recipient name').fill('Otter Creek Boats');
  await field('Nickname (optional)').fill('Ferry');
  await member.reaches('a new recipient');
  expect(await inspect(page)).toEqual([]);
  await member.taps('Create recipient');

  await member.sees('Please add ACH account details.');
  await field('Account number').fill('5512009');
  // The check digit of this number is valid: 3 × 3 + 7 × 3 + 0 = 30, a multiple of ten. So a check
  // of the digits alone wouldn't refuse it.
  await field('Routing number').fill('210000120');
  await page.getByRole('radio', { name: 'Business checking' }).click();
  await member.taps('Save');
  await member.sees('No bank has this routing number.');
  await member.reaches('refused details');
  expect(await inspect(page)).toEqual([]);
  // Only this field is filled in again, so the form must have kept the other details after the
  // refusal.
  await field('Routing number').fill('011600062');
  await member.taps('Save');

  // Saving opens the payment form automatically.
  await expect(page.getByText('Select a recipient')).toBeHidden();
  await page.getByRole('button', { name: 'Back' }).last().click();
  await page.getByRole('button', { name: /^To/ }).click();
  // These letters occur in "Ferry" but not in "Otter Creek Boats", so only the nickname can match.
  await field('Search recipients').fill('ferr');
  await expect(page.getByRole('menuitem')).toHaveText('Otter Creek BoatsFerry');
  await member.reaches('found again');
  expect(await inspect(page)).toEqual([]);
});
