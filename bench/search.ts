/*
 * Measures how long a submitted search takes to show its first row in a web build, next to the
 * part spent on the bank's response. Every run logs in, fills the search field and then starts a
 * timer inside the page before pressing the return key. Both durations come from the browser's own
 * clock, and their medians over all runs become one comparison.
 */
import type { Browser, Page } from '@playwright/test';
import { PRACTICE_PASSWORD } from '../practice-bank/areas/members/records.ts';
import { type Comparison, median, slowDown, withBuild } from './comparison.ts';

const RUNS = 5;

const FIELD = 'Search by name, amount, or tags';

async function openSearch(page: Page, url: string): Promise<void> {
  await page.addLocatorHandler(page.getByTestId('Skip'), (skip) => skip.click());
  await page.goto(url);
  await page.getByLabel('Username', { exact: true }).fill('rita');
  await page.getByLabel('Password', { exact: true }).fill(PRACTICE_PASSWORD);
  await page.getByRole('button', { name: 'Log in', exact: true }).click();
  await page.getByRole('button', { name: /^Bakery Checking/ }).click();
  await page.getByRole('button', { name: 'Search transactions', exact: true }).click();
  await page.getByLabel(FIELD).fill('flour');
  // Lets the requests of the login and the account finish first, so that they don't compete with
  // the measured search.
  await page.waitForLoadState('networkidle');
}

/** Runs in the browser. Returns the time from the return key to the first visible row, and the bank's share of it. */
function timeFromReturnKey(): Promise<[firstRow: number, bank: number]> {
  return new Promise((resolve) => {
    // Checks once per frame and passes `start` on unchanged, so the result covers the whole wait.
    const look = (start: number) => {
      const rows = [...document.querySelectorAll('[data-testid=transaction-row]')];
      const isThere = rows.some((row) => row.checkVisibility());
      const getBankTime = () => {
        const [search] = performance.getEntriesByType('resource').filter(({ name }) => name.includes('q=flour'));
        return search?.duration ?? 0;
      };
      // A row that exists now is visible in the next frame.
      requestAnimationFrame(isThere ? () => resolve([performance.now() - start, getBankTime()]) : () => look(start));
    };
    // The capture phase on the window comes before the handlers of the page's elements, so their
    // work is part of the measured time.
    addEventListener('keydown', () => look(performance.now()), { capture: true, once: true });
  });
}

async function timeSearch(page: Page, url: string): Promise<[firstRow: number, bank: number]> {
  await openSearch(page, url);
  await slowDown(page);
  // Not awaited yet: the promise resolves only after the key press below, so waiting here would
  // never end.
  const time = page.evaluate(timeFromReturnKey);
  await page.getByLabel(FIELD).press('Enter');
  return time;
}

/** Compares the duration of a search with the bank's part of it. */
export async function measureSearch(browser: Browser): Promise<Comparison[]> {
  const times: [number, number][] = [];
  await withBuild(browser, { project: '.', platform: 'web' }, async ({ url, withPage }) => {
    for (let run = 0; run < RUNS; run += 1) {
      times.push(await withPage((page) => timeSearch(page, url)));
    }
  });
  return [
    {
      measure: 'from a submitted search to its first row with 20,000 transactions, ms, beside the bank alone',
      ours: Math.round(median(times.map(([firstRow]) => firstRow))),
      baseline: Math.round(median(times.map(([, answer]) => answer))),
    },
  ];
}
