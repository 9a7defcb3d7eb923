import { expect, journey } from '../journey.ts';

journey('Tom links an account at another bank on his way to a transfer', async ({ member, bank }) => {
  const { page } = member;
  const confirms = async () => {
    await page.getByRole('radio', { name: 'Text message' }).click();
    await member.taps('Send code');
    await page.getByLabel('6-digit code').fill('314159');
  };
  await bank.setFeatures({ mobile_transfers_redesign: true });
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('tom');
  await confirms();
  await page.getByRole('button', { name: /^Free Checking/ }).click();
  await member.taps('Transfer funds');
  // He has no second account to choose, so that the drawer begins with a new one.
  await page.getByRole('button', { name: /^To/ }).click();
  await member.sees("Let's verify your account");
  await confirms();

  const form = page.getByTestId('drawer-modal');
  await form.getByLabel('Routing number', { exact: true }).fill('011600062');
  await form.getByLabel('Account number', { exact: true }).fill('30014425');
  await form.getByRole('radio', { name: 'Savings' }).click();
  await member.reaches('form');
  await member.taps('Add bank account');
  await member.sees(/appear in your account ending in 4425\./);
  await member.reaches('linked');
  await member.taps('Done');
  await expect(form).toHaveCount(0);
  await member.sees('Step 1 of 3');
  // He was asked before the form, and not again after it.
  expect(await bank.requests('accounts')).toHaveLength(1);
});
