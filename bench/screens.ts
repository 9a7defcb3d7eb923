import type { Browser, Page } from '@playwright/test';
import { isFor, listHistoryPlainly, signInOnNewDevice } from './busiestMember.ts';
import { type Comparison, median, slowDown, timeFromPress, withBuild } from './comparison.ts';

const RUNS = 3;
/** Screens in the tab "More", except web pages. */
const SCREENS = [
  'Accounts',
  'Linked accounts',
  'Cards',
  'Recipients',
  'Deposit history',
  'Statements',
  'Trends',
  'Two-factor authentication',
  'Profile',
  'Alerts',
  'Paperless statements',
  'Messages',
  'Help center',
  'Legal',
];
const HEADING = '//*[@role="heading" or self::h1]';

/** Opens a screen for the first time, and returns the time until its title is visible. */
async function timeOpening(page: Page, name: string): Promise<number> {
  await page.getByRole('tab', { name: 'More' }).click();
  const button = page.getByRole('button', { name, exact: true }).last();
  // Waits for the end of all animations, and then for pending requests.
  await button.click({ trial: true });
  await page.waitForTimeout(1500);
  await slowDown(page);
  const known = await page.locator(HEADING).count();
  const time = page.evaluate(timeFromPress, `(${HEADING})[${known + 1}]`);
  await button.click();
  return time;
}

/** Compares the time to open each screen with the time to open a plain list. */
export async function measureScreens(browser: Browser): Promise<Comparison[]> {
  return withBuild(browser, { project: '.', platform: 'web' }, ({ url, withPage }) =>
    withBuild(browser, { project: 'bench/plainLists', platform: 'web' }, (plain) =>
      plain.withPage(async (plainPage) => {
        await slowDown(plainPage);
        const found: [name: string, ms: number][] = [];
        const plainTimes: number[] = [];
        for (const name of SCREENS) {
          const times: number[] = [];
          for (let run = 0; run < RUNS; run += 1) {
            await withPage(async (page) => {
              const asked = page.waitForRequest(isFor('accounts/'));
              await signInOnNewDevice(page, url);
              times.push(await timeOpening(page, name));
              await plainPage.goto(plain.url);
              plainTimes.push(await listHistoryPlainly(plainPage, await (await asked).allHeaders()));
            });
          }
          found.push([name, median(times)]);
        }
        return found.map(([name, ms]) => ({
          measure: `opening "${name}" for the first time, ms`,
          ours: Math.round(ms),
          baseline: Math.round(median(plainTimes)),
        }));
      }),
    ),
  );
}
