/*
 * Deposits checks through the form and follows them to the receipt, the history and the account.
 * Both journeys start on the deposit tab as ada, with the terms still to be accepted. One goes
 * through the entire form with a large check, including its error, photo options and warning; the
 * other loses the bank's answer and sends the deposit again. After each journey the bank's books
 * are compared, so money booked wrongly fails even if the screens look right.
 */
import type { Page } from '@playwright/test';
import { inspect } from '../inspection.ts';
import { expect, journey, type Member } from '../journey.ts';

/**
 * A string matches any part of a button's name regardless of case, while a pattern can tie it to
 * the beginning.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

/** Fills in the deposit form. A sample check replaces both photos. */
async function fillsIn(member: Member, amount: string): Promise<void> {
  const { page } = member;
  await member.taps('Scan front of check');
  await expect(button(page, 'Edit scan of back of check')).toBeVisible();
  await button(page, /^Deposit to/).click();
  await button(page, /^Household Checking/).click();
  // Waits for the list of accounts to close. The button that opened it starts with "Deposit to",
  // so it isn't counted.
  await expect(button(page, /^Household Checking/)).toHaveCount(0);
  await member.taps('Enter amount');
  await page.getByLabel('Amount', { exact: true }).fill(amount);
}

journey.describe('Check deposits', () => {
  journey.beforeEach(async ({ member }) => {
    await member.startsTheApp();
    await member.seesTheLogoGo();
    await member.signsIn('ada');
    await member.page.getByRole('tab', { name: 'Deposit', exact: true }).click();
    await member.sees('Photo check deposit');
  });

  journey.afterEach(async ({ bank }) => {
    const { held, received, faulty } = await bank.books();
    // The money held must equal the money received, and no entry may be faulty. Comparing both in
    // one step shows both when either is wrong.
    expect([held, faulty]).toEqual([received, []]);
  });

  journey('a large check is deposited after a confirmation, and appears in the deposit history', async ({ member }) => {
    const { page } = member;
    await member.sees('Your deposit limits are:');
    await member.reaches('terms');
    await member.taps('Got it');
    await member.reaches('empty form');
    expect(await inspect(page)).toEqual([]);
    await member.taps('More info');
    await member.sees('Prepare the check');
    await member.reaches('instructions');
    await member.taps('Close drawer');
    // Sent while empty on purpose, to see the form ask for an amount.
    await member.taps('Deposit');
    await member.sees('Enter an amount');
    await member.reaches('nothing filled in');
    // Large enough to require the confirmation below. The 20.00 of the other journey goes straight
    // to the receipt.
    await fillsIn(member, '1250.00');
    await member.reaches('filled in');
    await member.taps('Edit scan of front of check');
    await member.reaches('options');
    await page.getByRole('menuitem', { name: 'View larger' }).click();
    await member.seesPicture('Front of check');
    await member.reaches('enlarged');
    await member.taps('Close');
    await member.taps('Deposit');
    await member.sees(/This is a large check/);
    await member.reaches('warning');
    await member.taps('Confirm');
    await member.sees('Deposit receipt');
    await member.reaches('receipt');
    expect(await inspect(page)).toEqual([]);
    await member.taps('Make another deposit');
    await expect(button(page, 'Scan front of check')).toBeVisible();
    await member.reaches('another');
    await member.taps('View history');
    await member.sees('$1,250.00');
    await member.reaches('history');
    expect(await inspect(page)).toEqual([]);
    await button(page, /\$1,250\.00/).click();
    await member.seesPicture('Front of check');
    await member.reaches('detail');
    expect(await inspect(page)).toEqual([]);
  });

  journey('retrying a check deposit after a lost response books it only once', async ({ member, bank }) => {
    await member.taps('Got it');
    await fillsIn(member, '20.00');
    // Cuts the connection for the first POST only, so the app cannot know whether the deposit was
    // made. The second attempt gets its answer.
    await bank.disturb({ path: 'deposits/', method: 'POST', connection: 'cut' });
    await member.taps('Deposit');
    await member.sees(/may have already been posted/);
    await member.reaches('answer lost');
    // The form is sent again without being filled in anew, so it must have kept its contents after
    // the error.
    await member.taps('Deposit');
    await member.sees('Deposit receipt');
    await member.taps('Done');
    await button(member.page, /^Household Checking/).click();
    // The list of the account is where a second booking would show: a retry treated as a new
    // deposit would give two entries of $20.00.
    await expect(button(member.page, /^Mobile check deposit \+\$20\.00/)).toHaveCount(1);
    await member.reaches('on the account');
  });
});
