/*
 * Plays one journey through the ATM locator after the phone refuses its location: the error is
 * closed, the branch filter removes and restores a pharmacy, and a branch shows its opening hours.
 */
import { expect, journey } from '../journey.ts';

journey('The ATM locator finds ATMs without access to the phone’s location', async ({ member }) => {
  const { page } = member;
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.taps('LOCATE');
  await member.sees('Failed to access location. You may need to enable location services.');
  await member.reaches('refused');
  await member.taps('Close');
  await member.sees('Bryant Pharmacy');
  await member.reaches('found');
  await page.getByRole('checkbox', { name: 'Shared Branch' }).click();
  await expect(page.getByText('Bryant Pharmacy')).toBeHidden();
  await member.reaches('only branches');
  await page.getByRole('button', { name: /Harbor Teachers/ }).click();
  await member.sees('Monday: 9:00 AM to 5:00 PM');
  await member.reaches('branch');
  await member.taps('List');
  await page.getByRole('checkbox', { name: 'Shared Branch' }).click();
  await member.sees('Bryant Pharmacy');
  // The error was closed once at the start, and switching to the list must not bring it back.
  await expect(page.getByText(/^Failed to access/)).toHaveCount(0);
});
