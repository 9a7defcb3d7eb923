/*
 * Measures two moments of a money transfer in the web build: opening the first step, and the wait
 * for the receipt after sending. Every run walks through the whole form on one page, opening the
 * first step twice so that the second opening serves as the baseline. The receipt is compared with
 * the time of the bank's requests, read from the browser's resource timings. The bank must be
 * prepared before the runs, which all share its state.
 */
import type { Browser, Page } from '@playwright/test';
import { PRACTICE_PASSWORD } from '../practice-bank/areas/members/records.ts';
import type { RunningBank } from '../practice-bank/startBank.ts';
import { type Comparison, median, slowDown, timeFromPress, withBuild } from './comparison.ts';

const RUNS = 5;

/**
 * XPath strings rather than locators, because `press` hands them to a function that runs in the
 * browser.
 */
const AMOUNT = '//input[@aria-label="Amount"]';
const RECEIPT = '//*[text()="Transfer receipt"]';

async function press(page: Page, button: string, element: string): Promise<number> {
  // Starts the timer without awaiting it, so that it is already requested when the click follows.
  const time = page.evaluate(timeFromPress, element);
  await page.getByRole('button', { name: button, exact: true }).click();
  return time;
}

/** Runs in the browser. Returns the duration of the transfer request, including its CORS preflight request. */
function getBankTime(): number {
  const requests = performance.getEntriesByType('resource').filter(({ name }) => name.endsWith('/transfers/'));
  // Adds up the matching requests: a preflight of 12 ms and a transfer of 80 ms give 92. Without a
  // match the sum is 0.
  return requests.reduce((sum, { duration }) => sum + duration, 0);
}

async function openAccount(page: Page, url: string): Promise<void> {
  await page.addLocatorHandler(page.getByTestId('Skip'), (skip) => skip.click());
  await page.goto(url);
  await page.getByLabel('Username', { exact: true }).fill('ada');
  await page.getByLabel('Password', { exact: true }).fill(PRACTICE_PASSWORD);
  await page.getByRole('button', { name: 'Log in', exact: true }).click();
  await page.getByRole('button', { name: /^Household Checking/ }).click();
  await page.getByRole('button', { name: 'Transfer funds', exact: true }).waitFor();
  await page.waitForLoadState('networkidle');
}

/** Sends one cent, and returns the duration of each step. */
async function sendMoney(page: Page, url: string) {
  await openAccount(page, url);
  await slowDown(page);
  const firstStep = await press(page, 'Transfer funds', AMOUNT);
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  // The page hasn't been reloaded since the first press, so the difference between both times is
  // the cost of opening the step for the first time.
  const firstStepAgain = await press(page, 'Transfer funds', AMOUNT);

  await page.getByLabel('Amount', { exact: true }).fill('0.01');
  await page.getByRole('button', { name: /^To/ }).click();
  await page.getByRole('button', { name: /^Everyday Checking/ }).click();
  // Continues only when the list of accounts is gone, so that the next click meets the form
  // itself.
  await page.getByRole('button', { name: /^Everyday Checking/ }).waitFor({ state: 'detached' });
  await page.getByRole('button', { name: 'Continue', exact: true }).click();
  await page.getByText('Step 2 of 3').waitFor();
  await page.getByRole('button', { name: 'Continue', exact: true }).click();
  await page.getByText('Review your transfer').waitFor();
  const receipt = await press(page, 'Send money', RECEIPT);
  // Read after the receipt has appeared, because the browser records a request's timing only once
  // it has ended.
  return { firstStep, firstStepAgain, receipt, bank: await page.evaluate(getBankTime) };
}

/**
 * Changes the given bank and doesn't undo it, so whatever uses the same bank afterwards finds the
 * feature switched on and the extra booking.
 */
export async function measureTransfers(browser: Browser, bank: RunningBank): Promise<Comparison[]> {
  await bank.setFeatures({ mobile_transfers_redesign: true });
  // With a low balance, the bank would require a confirmation.
  await bank.book({ accountId: 'ada-household', amount: 100000, description: 'Salary' });
  const runs: Awaited<ReturnType<typeof sendMoney>>[] = [];
  await withBuild(browser, { project: '.', platform: 'web' }, async ({ url, withPage }) => {
    for (let run = 0; run < RUNS; run += 1) {
      runs.push(await withPage((page) => sendMoney(page, url)));
    }
  });
  // Takes the median of each step on its own, so the values of one comparison can come from
  // different runs.
  const middle = (name: keyof (typeof runs)[number]) => Math.round(median(runs.map((run) => run[name])));
  return [
    {
      measure: 'from "Transfer" to a usable first step, ms, beside the second time',
      ours: middle('firstStep'),
      baseline: middle('firstStepAgain'),
    },
    {
      measure: 'from "Send money" to the receipt before it rises, ms, beside the bank alone',
      ours: middle('receipt'),
      baseline: middle('bank'),
    },
  ];
}
