import type { Page, Request } from '@playwright/test';
import { PRACTICE_PASSWORD } from '../practice-bank/areas/members/records.ts';
import { readTenant } from '../tenants/readTenant.ts';
import { timeFromPress } from './comparison.ts';

// Shared by the benchmarks that sign in as Rita, the member with the most accounts and transactions.

const { API_URL } = readTenant();
export const ROWS_PER_PAGE = 40;
export const HISTORY = 'accounts/rita-01/transactions/?q=+is%3Asettled';

export const BALANCE = '//*[@data-testid="feed-accounts-card"]//*[@data-testid="account-card-row-header-right"]';
const PLAIN_AMOUNT = '//*[@data-testid="amount"]';

export function isFor(path: string) {
  return (request: Request) => request.method() !== 'OPTIONS' && request.url().startsWith(`${API_URL}/${path}`);
}

/** Signs in as Rita. Only a new device requires the username. */
export async function logIn(page: Page): Promise<void> {
  const username = page.getByLabel('Username', { exact: true });
  await username.waitFor();
  if (await username.isEditable()) {
    await username.fill('rita');
  }
  await page.getByLabel('Password', { exact: true }).fill(PRACTICE_PASSWORD);
  await page.getByRole('button', { name: 'Log in' }).click();
}

export async function signInOnNewDevice(page: Page, url: string): Promise<void> {
  await page.addLocatorHandler(page.getByTestId('Skip'), (skip) => skip.click());
  await page.goto(url);
  await logIn(page);
  await page.locator(BALANCE).first().waitFor();
}

export type Headers = Record<string, string>;

/**
 * Lists the records at `path` on the plain page, with the member's credentials. Returns the time until they are
 * visible.
 */
export async function fetchAndListPlainly(page: Page, path: string, headers: Headers): Promise<number> {
  const names = ['authorization', 'signature', 'x-practice-date', 'api-version'];
  const credentials = Object.fromEntries(names.map((name) => [name, headers[name] ?? '']));
  const time = page.evaluate(timeFromPress, PLAIN_AMOUNT);
  const press = ([url, given]: readonly [url: string, given: Headers]) => {
    dispatchEvent(new Event('pointerup'));
    return window.list(url, given);
  };
  await page.evaluate(press, [`${API_URL}/${path}`, credentials] as const);
  return time;
}

/** Lists the first page of the transaction history, with as many rows as in the app. */
export function listHistoryPlainly(page: Page, headers: Headers): Promise<number> {
  return fetchAndListPlainly(page, `${HISTORY}&per_page=${ROWS_PER_PAGE}`, headers);
}
