/*
 * Follows two payments from the form to the decision. Carl submits a monthly and a single payment
 * and logs out, then Bruno rejects the first and approves the second on the same page. The helpers
 * cover steps that both payments share, and wait until a menu or list has closed before they go
 * on. The amounts depend on each other: after $120.50, a limit of $5,000.00 leaves $4,879.50.
 */
import type { Page } from '@playwright/test';
import { inspect } from '../inspection.ts';
import { expect, journey, type Member } from '../journey.ts';

/**
 * A string matches a part of the name here, unlike in `taps`, which needs the whole name.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

/**
 * The methods can be taken out of the member because they don't use `this`.
 */
async function choosesTheMill({ page, taps, sees }: Member): Promise<void> {
  await page.getByTestId('select-recipient-dropdown').click();
  await page.getByRole('menuitem', { name: /^Winooski Mill/ }).click();
  await expect(page.getByRole('menuitem')).toHaveCount(0);
  await taps('Continue');
  await sees('Payment details');
}

async function choosesType(page: Page): Promise<void> {
  await button(page, /^SEC Code/).click();
  await page.getByRole('menuitem', { name: 'CCD' }).click();
  await expect(page.getByRole('menuitem')).toHaveCount(0);
}

async function choosesAccount(page: Page): Promise<void> {
  await button(page, /^From/).click();
  await button(page, /^Business Operating/).click();
  // The button that opens the list has a name that starts with "From", so no match means that the
  // list has closed.
  await expect(button(page, /^Business Operating/)).toHaveCount(0);
}

journey('Carl submits two ACH payments, and Bruno rejects one and approves the other', async ({ member, bank }) => {
  journey.slow();
  const { page } = member;
  // Needs the exact label, because "Amount" would otherwise also match longer labels that contain
  // it.
  const field = (name: string) => page.getByLabel(name, { exact: true });
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('carl');
  await page.getByRole('tab', { name: 'Transfer' }).click();
  await button(page, /^ACH payment/).click();
  await choosesTheMill(member);
  await member.reaches('details');
  await member.taps('Continue');
  await member.sees('Please enter a positive amount.');
  await member.reaches('nothing filled in');
  await choosesAccount(page);
  await field('Amount').fill('120.50');
  await field('Memo (optional)').fill('Sawdust briquettes');
  await page.getByRole('switch', { name: 'Repeat payment' }).click();
  await member.reaches('repeated');
  await button(page, /^Frequency/).click();
  await member.reaches('frequencies');
  await page.getByRole('menuitem', { name: 'Monthly' }).click();
  await page.getByRole('radio', { name: 'On' }).click();
  await member.reaches('until a day');
  await page.getByRole('radio', { name: 'After' }).click();
  // Six payments of $120.50 make the $723.00 expected below.
  await field('Payments').fill('6');
  await member.sees('6 payments total');
  await member.sees('$723.00');
  await member.reaches('six times');
  expect(await inspect(page)).toEqual([]);
  await member.taps('Continue');

  await member.sees('Step 3 of 4');
  // The SEC code is still missing here, so the form must not continue.
  await member.taps('Continue');
  await member.sees('Required');
  await member.reaches('type missing');
  await member.taps('Learn more');
  await member.sees('CCD payment');
  await member.reaches('types explained');
  await member.taps('Close drawer');
  await choosesType(page);
  await field('Note (optional)').fill('Heating');
  await member.reaches('additional details');
  expect(await inspect(page)).toEqual([]);
  await member.taps('Continue');

  await member.sees('Review your payment');
  await member.reaches('review');
  expect(await inspect(page)).toEqual([]);
  // The second click of the pair must not submit the payment again, so the bank may receive only
  // one request.
  await button(page, 'Make payment').dblclick();
  await member.sees('Payment submitted for approval');
  await member.reaches('receipt');
  expect(await inspect(page)).toEqual([]);
  expect(await bank.requests('ach_payments/scheduled')).toHaveLength(1);
  await member.taps('Make another payment');
  await member.sees('Select a recipient');
  await member.reaches('another payment');

  await choosesTheMill(member);
  // The amount of the first payment must not remain in the form.
  await expect(field('Amount')).toHaveValue('$0.00');
  await choosesAccount(page);
  await field('Amount').fill('5000.00');
  await member.taps('Continue');
  // The first monthly payment is due today, so it counts towards the limit.
  await member.sees("This amount exceeds your company's remaining ACH payment limit of $4,879.50.");
  await member.reaches('above the limit');
  // An amount of exactly the remaining limit is still allowed.
  await field('Amount').fill('4879.50');
  await member.taps('Continue');
  await choosesType(page);
  await member.taps('Continue');
  await member.sees('Review your payment');
  await member.reaches('review of a single payment');
  await member.taps('Make payment');
  await member.sees('Payment submitted for approval');
  // The repeated payment went to `ach_payments/scheduled`, so only the single payment is counted
  // here.
  expect(await bank.requests('ach_payments/')).toHaveLength(1);
  await member.taps('Done');
  await member.sees('Accounts');

  await member.taps('Log out');
  await member.taps('Yes, log out');
  await member.sees('Welcome back!');
  // The app still knows Carl's username, which has to be cleared before Bruno can enter his.
  await member.taps('Clear username');
  await member.signsIn('bruno');
  await member.taps('Review now');
  // Both payments go to the same recipient, and "Monthly" picks out the repeated one.
  await button(page, /^\$.*ACH to Winooski Mill.*Monthly/).click();
  await member.sees('After 6 times');
  await member.taps('Reject');
  await member.sees('Payment rejected. The submitter has been notified.');
  await member.taps('Not now');
  // The toast moves, so that it doesn't cover the controls below.
  await member.reaches('rejected');
  await button(page, /^\$4,879\.50.*ACH to Winooski Mill/).click();
  await member.taps('Approve');
  await member.sees('Payment approved. The submitter has been notified.');
  await page.getByRole('tab', { name: 'Tab label: History' }).click();
  await expect(button(page, /\$4,879\.50.*Approved/)).toBeVisible();
  await expect(button(page, /\$120\.50.*Rejected/)).toBeVisible();
  await member.reaches('decided');
});
