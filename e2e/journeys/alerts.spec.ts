/*
 * Changes a low-balance alert as Ada and creates a custom alert as Bea. Both journeys go straight
 * to the alert settings and sign in there, without the steps for the loading screen.
 */
import { inspect } from '../inspection.ts';
import { expect, journey } from '../journey.ts';

journey('A low-balance alert keeps its account and amount after Ada leaves its screen', async ({ member, appUrl }) => {
  const { page } = member;
  await page.goto(`${appUrl}/mobile/settings/alerts`);
  await member.signsIn('ada');
  await member.sees('BALANCE ALERTS');
  expect(await inspect(page)).toEqual([]);
  await member.reaches('overview');
  await member.taps('Balance below');
  await page.getByRole('switch', { name: 'Balance below' }).click();
  await member.sees('Choose an account, or this alert has nothing to watch.');
  await page.getByRole('button', { name: /accounts selected/ }).click();
  await page.getByRole('checkbox', { name: /Everyday Checking/ }).click();
  await member.reaches('accounts');
  // Closes the selection of accounts, so that the amount can be filled in.
  await page.keyboard.press('Escape');
  await page.getByLabel('Alert me if my balance falls below').fill('300.00');
  // Leaves the field, so that the tap below focuses it anew.
  await page.keyboard.press('Tab');
  // After a tap on the field, the first digit replaces the existing amount.
  await page.getByLabel('Alert me if my balance falls below').tap();
  // The last two digits are the cents: 12015 becomes $120.15, in place of the $300.00 entered
  // above.
  await page.keyboard.type('12015');
  expect(await inspect(page)).toEqual([]);
  await member.reaches('rule');
  await member.taps('Back');
  // The screen of the alert fades out on top of the previous screen.
  await page.getByLabel('Alert me if my balance falls below').waitFor({ state: 'hidden' });
  // The name of the button includes the state of the switch, so this also checks that the alert
  // stayed on.
  await page.getByRole('button', { name: 'Balance below On' }).click();
  await expect(page.getByLabel('Alert me if my balance falls below')).toHaveValue('$120.15');
  await page.getByRole('button', { name: /Everyday Checking/ }).waitFor();
});

journey('Bea creates a custom alert, which requires re-authentication', async ({ member, appUrl }) => {
  const { page } = member;
  // Needed twice: after the sign-in, and again when the alert is saved.
  const confirms = async () => {
    await page.getByRole('radio', { name: 'Text message' }).click();
    await member.taps('Send code');
    await page.getByLabel('6-digit code').fill('161803');
  };
  await page.goto(`${appUrl}/mobile/settings/alerts`);
  await member.signsIn('bea');
  await confirms();
  await member.taps('Custom alerts');
  await member.sees('No custom alerts created.');
  await member.taps('Create an alert');
  // The first tap opens the form, and this one submits it while it is still empty.
  await member.taps('Create an alert');
  await member.sees('Please select a valid account.');
  await page.getByRole('button', { name: /No accounts selected/ }).click();
  await page.getByTestId('account-selection-option-row').click();
  await page.getByLabel('Amount greater than').fill('20');
  // The comma separates two keywords, which the finished sentence quotes one by one.
  await page.getByLabel('Contains the following keywords').last().fill('coffee, tea');
  expect(await inspect(page)).toEqual([]);
  await member.reaches('form');
  await member.taps('Create an alert');
  await confirms();
  await member.sees(/^Email me when a transaction is greater than \$20\.00 and contains the keywords "coffee", "tea"/);
  expect(await inspect(page)).toEqual([]);
  await member.reaches('sentence');
});
