/*
 * Takes a transfer of $10.00 through the older form, from an empty submission to the updated
 * balance. The bank's list of transfers is read twice: it must be empty while the warning is
 * unanswered, and hold one entry after the confirmation.
 */
import { expect, journey } from '../journey.ts';

journey('Ada confirms a warning in the older transfer form, and the money is sent once', async ({ member, bank }) => {
  const { page } = member;
  // Turns the field's name into a pattern for the start of a button's name, such as ^From. The
  // options passed in are anchored too, so the field's own button, which begins with "From", can't
  // be mistaken for an entry of the list.
  const chooses = async (field: string, option: RegExp) => {
    await page.getByRole('button', { name: new RegExp(`^${field}`) }).click();
    await page.getByRole('button', { name: option }).click();
    // Waits until the list has closed.
    await expect(page.getByRole('button', { name: option })).toHaveCount(0);
  };
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('ada');
  await page.getByRole('tab', { name: 'Transfer' }).click();
  await member.sees(/^How do you want/);
  await member.reaches('menu');
  await page.getByRole('button', { name: /^Transfer/ }).click();
  await expect(page.getByLabel('Amount', { exact: true })).toHaveValue('$0.00');

  await member.taps('Review');
  await member.sees('Enter an amount');
  await member.reaches('nothing filled in');
  await page.getByLabel('Amount', { exact: true }).fill('10.00');
  await chooses('From', /^Household Checking/);
  await chooses('To', /^Everyday Checking/);
  await page.getByRole('button', { name: /limits and/ }).click();
  await member.sees('• $5,000 per business day');
  await member.reaches('limits');
  await page.getByRole('button', { name: /close|hide/i }).click();
  await member.taps('Review');
  await member.sees('Review your transfer');
  await member.reaches('review');
  // On a small screen, the warning must not push the button out of view.
  await page.setViewportSize({ width: 390, height: 480 });
  // The second click of the double click must not count as a confirmation of the warning. The
  // empty list of transfers below proves it.
  await page.getByRole('button', { name: 'Send money' }).dblclick();
  await page.getByText('This leaves $20.90 in Household Checking.').waitFor();
  await expect(page.getByRole('button', { name: 'Send money' })).toBeInViewport({ ratio: 1 });
  await page.setViewportSize({ width: 390, height: 844 });
  await member.sees('This leaves $20.90 in Household Checking.');
  await member.reaches('warned');
  expect(await bank.transfers()).toEqual([]);

  // Holds back the bank's answer until goOn, so the progress bar and the message for long waits
  // can be checked while the request is still open.
  await bank.disturb({ path: 'transfers', method: 'POST', isHeld: true });
  await member.taps('Send money');
  await expect(page.getByRole('progressbar', { name: 'Sending' })).toBeVisible();
  await page.clock.runFor(10_000);
  await member.sees("Hang tight, we're still working...");
  await member.reaches('long wait');
  await bank.goOn();
  await member.sees('Transfer sent');
  await member.taps('Not now');
  await expect(page.getByRole('button', { name: /^Household Checking.*\$20\.90/ })).toBeVisible();
  await member.reaches('home');
  expect(await bank.transfers()).toHaveLength(1);
});
