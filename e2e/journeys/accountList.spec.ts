/*
 * Adds up the balances on the account list and compares the sums with the total that is shown for
 * each group.
 */
import type { Page } from '@playwright/test';
import { expect, journey } from '../journey.ts';

const GROUPS = ['Favorites', 'Checking', 'Savings', 'Credit cards', 'Loans', 'CDs', 'Hidden'];

/** Returns the amounts of each group in cents, as shown on the screen. The first amount is the total. */
async function readGroups(page: Page): Promise<Record<string, number[]>> {
  const groups: Record<string, number[]> = {};
  // Amounts above the first heading end up in this array, which belongs to no group.
  let amounts: number[] = [];
  for (const text of await page.getByTestId('account-list').locator(':text-matches(".")').allInnerTexts()) {
    if (GROUPS.includes(text)) {
      amounts = [];
      groups[text] = amounts;
    } else if (/^-?\$[\d,.]+$/.test(text)) {
      // Whole cents keep the sums exact: "-$1,234.56" becomes -123456.
      amounts.push(Math.round(Number(text.replace(/[$,]/g, '')) * 100));
    }
  }
  return groups;
}

journey('The total of each account group is the sum of its balances', async ({ member }) => {
  const { page } = member;
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('ada');
  await member.taps('View all accounts');
  await member.sees('My accounts');
  await member.sees('Growth Certificate - 0013');
  await member.reaches('all accounts');

  const { Hidden: hidden, ...groups } = await readGroups(page);
  // The keys keep the order in which the headings were read, so this also checks the order of the
  // groups.
  expect(Object.keys(groups)).toEqual(GROUPS.slice(0, -1));
  for (const [group, [total, ...balances]] of Object.entries(groups)) {
    // Without a start value, `reduce` throws on an empty array, so a group without balances fails
    // too.
    expect(total, group).toBe(balances.reduce((sum, balance) => sum + balance));
  }

  await page.getByRole('button', { name: 'Hidden' }).click();
  await member.sees('Holiday Club - 7710');
  await member.reaches('hidden accounts');
  await page.getByRole('button', { name: /^Home Mortgage/ }).click();
  await expect(page.getByTestId('headline-value').first()).toHaveText('$240,384.21');
});
