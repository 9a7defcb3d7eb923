/*
 * Plays how members change their own data on the profile page: Tom's contact details and password,
 * and Ada's memberships. opensProfile goes straight to the page and fills in the username, so
 * signsIn is called without one. Tom's journey depends on its order: the code he enters for the
 * email also covers the phone, the addresses and the password, but the new password brings a new
 * session that needs another code.
 */
import type { Page } from '@playwright/test';
import { inspect } from '../inspection.ts';
import { expect, journey, type Member } from '../journey.ts';

const NEW_PASSWORD = 'sugar-on-snow-27';

async function opensProfile({ page }: Member, appUrl: string, username: string): Promise<void> {
  await page.goto(`${appUrl}/mobile/profile`);
  await page.getByLabel('Username', { exact: true }).fill(username);
}

async function confirms(page: Page): Promise<void> {
  await page.getByRole('radio', { name: 'Text message' }).click();
  await page.getByRole('button', { name: 'Send code', exact: true }).click();
  // No button is tapped after this, so entering the sixth digit has to submit the code.
  await page.getByLabel('6-digit code').fill('314159');
}

/** Opens the drawer for a field, and waits until its animation has ended. */
async function edits({ page }: Member, field: string, title: string): Promise<void> {
  await page.getByRole('button', { name: `Edit this field: ${field}`, exact: true }).click();
  await expect(page.getByRole('heading', { name: title, exact: true })).toBeFocused();
}

journey('Tom changes his contact details and password after re-authentication', async ({ member, bank, appUrl }) => {
  const { page } = member;
  const saves = () => member.taps('Save your changes');
  await opensProfile(member, appUrl, 'tom');
  await member.signsIn();
  await confirms(page);
  await member.sees('Edit profile');
  await member.sees('31 Orchard Street, Apt 4, Maple River, VT 05401');
  await member.reaches('profile');
  expect(await inspect(page)).toEqual([]);

  await edits(member, 'Email', 'Edit email');
  await saves();
  await member.sees('Value must be different from initial value');
  await page.getByLabel('Email', { exact: true }).fill('tom@okafor.example');
  await member.reaches('email');
  expect(await inspect(page)).toEqual([]);
  await saves();
  // The key press must wait for the second drawer. Pressed too early, Tab would only move the
  // focus within the email drawer.
  await page.getByRole('radio', { name: 'Text message' }).waitFor();
  // The drawer below must not keep the keyboard focus.
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: 'Cancel', exact: true })).toBeFocused();
  await confirms(page);
  await member.sees(/^We’ve sent an email to tom@okafor.example/);
  // The old address is still shown, because saving has so far only sent an email to the new one.
  await member.sees('tom@mapleriver.example');

  await edits(member, 'Phone number', 'Edit phone number');
  await page.getByLabel('Phone number', { exact: true }).fill('802 555 0142');
  await member.reaches('phone');
  await saves();
  await member.sees(/^Phone updated/);
  await member.sees('(802) 555-0142');

  await edits(member, 'Residential address', 'Edit address');
  await member.reaches('addresses');
  expect(await inspect(page)).toEqual([]);
  await page.getByTestId('primary-street-input').fill('5 Creamery Road');
  await page.getByTestId('mailing-street-input').fill('PO Box 200');
  await saves();
  await member.sees('Addresses updated.');
  // Only the street was replaced, so "Apt 4" from the untouched second line has to remain.
  await member.sees('5 Creamery Road, Apt 4, Maple River, VT 05401');
  await member.sees('PO Box 200, Maple River, VT 05401');

  await edits(member, 'Password', 'Edit password');
  await page.getByLabel('Current password', { exact: true }).fill('not-my-password');
  await page.getByLabel('New password', { exact: true }).fill('maple');
  await page.clock.runFor(1500);
  await expect(page.getByLabel('Use at least one digit.')).toBeVisible();
  await page.getByLabel('New password', { exact: true }).fill(NEW_PASSWORD);
  await page.getByLabel('Confirm new password', { exact: true }).fill(NEW_PASSWORD);
  await saves();
  await member.sees('Your old password was entered incorrectly.');
  await member.reaches('wrong password');
  expect(await inspect(page)).toEqual([]);
  // Only the current password is filled in again. The drawer has to stay open after the error and
  // keep both entries of the new one.
  await page.getByLabel('Current password', { exact: true }).fill('maple-syrup-26');
  await saves();
  await member.sees('Your password has been changed.');

  // The new session requires re-authentication again.
  await edits(member, 'Residential address', 'Edit address');
  await page.getByRole('checkbox', { name: 'Same as residential address' }).click();
  await saves();
  // The first click closes the request for a code. The second must not close the address drawer
  // below, because the next step saves from it again.
  await page.getByRole('button', { name: 'Cancel', exact: true }).dblclick();
  await saves();
  await confirms(page);
  await member.sees('Mailing address updated.');
  await expect(page.getByText('PO Box 200, Maple River, VT 05401')).toHaveCount(0);
  await member.reaches('one address');
  const sent = (await bank.requests('users/member-tom/address')).map(({ body }) => body);
  // The first save sent both addresses. The three entries after them come from the second edit:
  // the save that was cancelled, the save after it, and the repeat once the code was entered. The
  // residential address had not changed, so it isn't sent again.
  expect(sent).toMatchObject([
    { type: 'primary', street_address: '5 Creamery Road', street_address_2: 'Apt 4' },
    { type: 'mailing', street_address: 'PO Box 200', street_address_2: '' },
    { type: 'mailing', street_address: '5 Creamery Road' },
    { type: 'mailing', street_address: '5 Creamery Road' },
    { type: 'mailing', street_address: '5 Creamery Road' },
  ]);
});

journey('Ada links another membership, and unlinks an old one', async ({ member, appUrl }) => {
  const { page } = member;
  await opensProfile(member, appUrl, 'ada');
  await member.signsIn();
  await page.getByRole('tab', { name: 'Tab label: Membership' }).click();
  await member.sees('100482');
  await member.reaches('memberships');
  expect(await inspect(page)).toEqual([]);
  await member.taps('Tap to link another account');
  await page.getByLabel('Account number', { exact: true }).fill('200731');
  await page.getByLabel('Social security number/ITIN', { exact: true }).fill('900123456');
  // The date is entered as digits only, with the month first: 02281990 stands for February 28,
  // 1990.
  await page.getByLabel('Date of birth', { exact: true }).fill('02281990');
  await member.reaches('link');
  expect(await inspect(page)).toEqual([]);
  await member.taps('Tap to link this account');
  await member.sees('Your account has been linked.');
  await member.sees('200731');

  await member.taps('Unlink account: Account number 98214');
  await member.taps('Yes, unlink');
  await member.sees('Account successfully unlinked.');
  // Matches any text that contains the number, so neither the entry nor the question about
  // unlinking it may remain on the page.
  await expect(page.getByText('98214')).toHaveCount(0);
  await member.reaches('unlinked');
});
