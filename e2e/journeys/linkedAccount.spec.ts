/*
 * Covers external accounts from linking to unlinking, in the transfer form and in the menu. One
 * member starts without any, so both of his journeys add the same account, and he has to confirm
 * his identity at the sign-in and again before the form. The other member already has a pending
 * account, which she verifies with two small amounts, renames and removes; these steps build on
 * each other.
 */
import { expect, journey, type Member } from '../journey.ts';

/**
 * Asks for a code by text message and types it in. Nothing is pressed afterwards, as the app
 * continues once the sixth digit is entered.
 */
async function confirms({ page, taps }: Member): Promise<void> {
  await page.getByRole('radio', { name: 'Text message' }).click();
  await taps('Send code');
  await page.getByLabel('6-digit code').fill('314159');
}

journey('Tom links an external account from the transfer form', async ({ member, bank }) => {
  const { page } = member;
  await bank.setFeatures({ mobile_transfers_redesign: true });
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('tom');
  await confirms(member);
  await page.getByRole('button', { name: /^Free Checking/ }).click();
  await member.taps('Transfer funds');
  // Without a second account, the drawer opens the form for a new external account.
  await page.getByRole('button', { name: /^To/ }).click();
  await member.sees("Let's verify your account");
  await confirms(member);

  // The transfer form stays on the page behind the drawer, so the fields are looked up within the
  // drawer.
  const form = page.getByTestId('drawer-modal');
  await form.getByLabel('Routing number', { exact: true }).fill('011600062');
  // The confirmation names the last four digits, so 30014425 becomes 4425.
  await form.getByLabel('Account number', { exact: true }).fill('30014425');
  await form.getByRole('radio', { name: 'Savings' }).click();
  await member.reaches('form');
  await member.taps('Add bank account');
  await member.sees(/appear in your account ending in 4425\./);
  await member.reaches('linked');
  await member.taps('Done');
  // The drawer has to be gone, and the member must be back at the first step of the transfer that
  // he had begun.
  await expect(form).toHaveCount(0);
  await member.sees('Step 1 of 3');
  // The form was submitted without another re-authentication.
  expect(await bank.requests('accounts')).toHaveLength(1);
});

journey('Tom adds an external account in "Linked accounts", and it appears in the list', async ({ member }) => {
  const { page } = member;
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('tom');
  // This answers the question after the sign-in. Linking an account asks once more below, although
  // the member has just confirmed.
  await confirms(member);
  await page.getByRole('tab', { name: 'More' }).click();
  await member.taps('Linked accounts');
  // The empty list is the starting point: it shows that the account ending in 4425 was added by
  // this journey.
  await member.sees('No external accounts found');
  await member.reaches('none');
  await member.taps('Link an external account');
  await member.sees("Let's verify your account");
  await confirms(member);
  await page.getByRole('radio', { name: 'Savings' }).click();
  await page.getByLabel('Routing number', { exact: true }).fill('011600062');
  await page.getByLabel('Account number', { exact: true }).fill('30014425');
  await page.getByRole('checkbox').click();
  await member.taps('Add account');
  await member.sees('External account added.');
  await member.sees(/ending in 4425/);
  await member.reaches('linked');
});

journey('Ada verifies an external account, renames it and unlinks it', async ({ member, bank }) => {
  const { page } = member;
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('ada');
  await page.getByRole('tab', { name: 'More' }).click();
  await member.taps('Linked accounts');
  await member.sees('Pending external account');
  await member.reaches('waiting for the amounts');

  // Fills in both amounts and submits them. Filling replaces earlier input, so it can be called
  // again after a wrong attempt.
  const types = async (first: string, second: string) => {
    await page.getByTestId('input-first-amount').fill(first);
    await page.getByTestId('input-second-amount').fill(second);
    await member.taps('Verify');
  };
  await types('11', '34');
  await member.sees('These are not the amounts that we sent.');
  await member.reaches('wrong amounts');
  await types('12', '34');
  await member.sees('External account verified.');
  await member.reaches('verified');
  // The bank must have received both attempts in this order and no others. The typed texts arrive
  // as numbers, so "11" and "34" become 11 and 34.
  expect(await bank.requests('accounts/ada-granite/verify')).toMatchObject([
    { body: { amounts: [11, 34] } },
    { body: { amounts: [12, 34] } },
  ]);

  await page.getByRole('button', { name: /^Granite Savings/ }).click();
  await member.taps('Information & Details');
  // The details are opened under the old name, because the nickname is changed afterwards.
  await member.sees('*8846');
  await member.taps('Account preferences');
  await page.getByLabel('Nickname', { exact: true }).fill('rainy days');
  await member.taps('Change nickname');
  await member.sees('The account has been updated');
  await member.reaches('renamed');

  await member.taps('Unlink account');
  // The button ignores presses for a moment, so that the question can be read.
  await page.getByRole('button', { name: 'Are you sure?' }).click({ delay: 700 });
  await member.sees('External account unlinked.');
  // The account is searched by its new nickname, since the old name has already disappeared with
  // the renaming and would prove nothing.
  await expect(page.getByText('rainy days')).toHaveCount(0);
  await member.reaches('unlinked');
});
