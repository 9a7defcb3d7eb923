/*
 * Follows a monthly transfer from the form through the list of scheduled transactions to its
 * change and deletion. `planned` finds the list entry by its destination and is looked up anew
 * each time, so the same locator shows the old amount, the new one and finally that the entry is
 * gone.
 */
import { expect, journey } from '../journey.ts';

journey('Ada schedules a monthly transfer, changes its amount and deletes it', async ({ member, bank }) => {
  journey.slow();
  const { page } = member;
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  const planned = button(/^Transfer to Emergency Savings/);

  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('ada');
  await button(/^Household Checking/).click();
  await member.taps('Transfer funds');
  await page.getByLabel('Amount', { exact: true }).fill('12.00');
  await button(/^To/).click();
  await button(/^Emergency Savings/).click();
  // Waits until the form shows the chosen account before the next field is opened.
  await expect(button(/^To\s*Emergency Savings/)).toBeVisible();
  await button(/^Frequency/).click();
  await member.chooses('Monthly');
  await expect(button(/^Frequency\s*Monthly/)).toBeVisible();
  await member.taps('Review');
  await member.taps('Send money');
  await member.taps('Not now');
  await member.sees('Transfer scheduled');
  // The toast covers the next button until it disappears.
  await expect(page.getByText('Transfer scheduled')).toBeHidden();

  await button(/^Scheduled transactions/).click();
  await expect(planned).toContainText('-$12.00');
  await member.reaches('planned');
  await planned.click();
  await member.sees('Edit transfer');
  await member.reaches('opened');

  // This change is not saved yet, so "Back" must ask instead of leaving.
  await page.getByLabel('Amount', { exact: true }).fill('29.29');
  await button('Back').last().click();
  await member.sees('Are you sure you want to go back without saving changes?');
  await member.reaches('asked');
  // "Cancel" must close only the question. The new amount isn't typed again before it is saved, so
  // the form has to keep it.
  await member.taps('Cancel');
  await member.taps('Save changes');
  await member.sees('Transfer updated.');
  await expect(planned).toContainText('-$29.29');
  await member.reaches('changed');

  await planned.click();
  await member.taps('Delete');
  await member.sees('Are you sure you want to delete your recurring transfer?');
  await member.reaches('about to delete');
  await member.taps('Yes, delete');
  await member.sees('Transfer deleted.');
  await expect(planned).toHaveCount(0);
  await member.reaches('deleted');
  // The empty list on the screen isn't enough: the bank must have no transfer left either.
  expect(await bank.transfers()).toEqual([]);
});
