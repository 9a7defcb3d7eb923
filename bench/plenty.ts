/*
 * Measures how long the app's longest lists take to open, and how long the main thread stands
 * still meanwhile. For each list, a run signs in on a fresh page, opens the list, leaves it and
 * opens it again, then lets the plain page list the same rows with the headers of the app's own
 * request. A watcher inside the page records blocked time, and medians over the runs become the
 * comparisons. The plain page is reused throughout, but loaded anew before each measurement.
 */
import type { Browser, Page } from '@playwright/test';
import { fetchAndListPlainly, type Headers, isFor, signInOnNewDevice } from './busiestMember.ts';
import { type Comparison, median, slowDown, timeFromPress, withBuild } from './comparison.ts';

const RUNS = 3;
/** Time after which the rest of the screen has rendered. */
const SETTLED_MS = 3000;

interface LongList {
  name: string;
  /** URL from which the plain list fetches the same rows. */
  path: string;
  /** Opens the screen with the button that opens the list. */
  goThere(page: Page): Promise<void>;
  button: string | RegExp;
  row: string;
  /** Action of the member before the list is closed. */
  read?(page: Page): Promise<void>;
  leave: string;
}

const OPTION = '//*[@role="menuitem"]';

async function openTransfer(page: Page, kind: RegExp): Promise<void> {
  await page.getByRole('tab', { name: 'Transfer' }).click();
  await page.getByRole('button', { name: kind }).click();
}

async function chooseFromMore(page: Page, name: string): Promise<void> {
  await page.getByRole('tab', { name: 'More' }).click();
  // Several elements may have this name, and a click on more than one match would fail, so the
  // last one is taken.
  await page.getByRole('button', { name, exact: true }).last().click();
}

/** Scrolls to older messages until 50 pages have loaded. */
async function scrollBack(page: Page): Promise<void> {
  const PAGES = 50;
  let pages = 0;
  page.on('requestfinished', (request) => {
    pages += isFor('threads/')(request) && request.url().includes('/messages/') ? 1 : 0;
  });
  // Wheel events go to the element under the pointer. 195 is the middle of the page, which is 390
  // pixels wide.
  await page.mouse.move(195, 400);
  while (pages < PAGES) {
    // The list is inverted, so older messages are at the top.
    await page.mouse.wheel(0, -20000);
    await page.waitForTimeout(50);
  }
}

const LONG_LISTS: LongList[] = [
  {
    name: '300 payees to choose from',
    path: 'payees/?',
    goThere: (page) => openTransfer(page, /^Bill pay/),
    button: /^To/,
    row: OPTION,
    leave: 'Close drawer',
  },
  {
    name: '300 members to choose from',
    path: 'm2m',
    goThere: (page) => openTransfer(page, /^Member to member/),
    button: /^To/,
    row: OPTION,
    leave: 'Close drawer',
  },
  {
    name: '400 custom alerts',
    path: 'saved_searches/',
    goThere: (page) => chooseFromMore(page, 'Alerts'),
    button: 'Custom alerts',
    row: '//*[@aria-label="Delete this alert"]',
    leave: 'Back',
  },
  {
    name: 'a conversation of 2,000 messages',
    path: 'threads/thread-rita-orders/messages/?limit=2000',
    goThere: (page) => chooseFromMore(page, 'Messages'),
    button: /Coins for the till/,
    row: '//*[starts-with(text(), "Order ")]',
    read: scrollBack,
    leave: 'Back',
  },
];

/** Runs in the browser. Returns the longest time for which the main thread was blocked since the last call. */
function getLongestBlockedTime(): number {
  // The observer and its maximum live on the window, because they must outlast one call. A fresh
  // document starts without them.
  const shared = window as { longTasks?: PerformanceObserver; longest?: number };
  const watch = (entries: PerformanceEntry[]) => {
    shared.longest = Math.max(shared.longest ?? 0, ...entries.map(({ duration }) => duration));
  };
  if (!shared.longTasks) {
    shared.longTasks = new PerformanceObserver((list) => watch(list.getEntries()));
    // The browser reports only tasks longer than 50 ms, so a result of 0 means there were none of
    // that length.
    shared.longTasks.observe({ type: 'longtask' });
  }
  // Takes entries that the browser has recorded but not yet delivered, which would otherwise be
  // counted in the next call.
  watch(shared.longTasks.takeRecords());
  const longest = shared.longest ?? 0;
  shared.longest = 0;
  return longest;
}

interface Opening {
  /** Time until the first rows are visible. */
  rows: number;
  standstill: number;
}

async function watchOpening(page: Page, open: () => Promise<number>): Promise<Opening> {
  // Starts the observer if needed, and discards what was blocked before the opening.
  await page.evaluate(getLongestBlockedTime);
  const rows = await open();
  await page.waitForTimeout(SETTLED_MS);
  return { rows, standstill: await page.evaluate(getLongestBlockedTime) };
}

async function openList(page: Page, { button, row }: LongList): Promise<Opening> {
  const opener = page.getByRole('button', { name: button, exact: typeof button === 'string' }).last();
  // Waits for the end of all animations, and then for pending requests and writes to storage.
  await opener.click({ trial: true });
  await page.waitForTimeout(SETTLED_MS);
  return watchOpening(page, async () => {
    // Must start before the click, as it waits for the release of the pointer. Awaiting it here
    // would wait for a press that never comes.
    const time = page.evaluate(timeFromPress, row);
    await opener.click();
    return time;
  });
}

async function openTwice(page: Page, url: string, list: LongList): Promise<[first: Opening, again: Opening, Headers]> {
  // Registered before signing in, or the request could be over before anyone waits for it.
  const asked = page.waitForRequest(isFor('accounts/'));
  await signInOnNewDevice(page, url);
  await list.goThere(page);
  // Signing in and navigating run at full speed; opening, reading and closing are slowed down.
  await slowDown(page);
  const first = await openList(page, list);
  await list.read?.(page);
  await page.getByRole('button', { name: list.leave, exact: true }).last().click();
  return [first, await openList(page, list), await (await asked).allHeaders()];
}

/** Compares the app's longest lists with plain lists of the same rows. */
export async function measureLongLists(browser: Browser): Promise<Comparison[]> {
  return withBuild(browser, { project: '.', platform: 'web' }, ({ url, withPage }) =>
    withBuild(browser, { project: 'bench/plainLists', platform: 'web' }, (plain) =>
      plain.withPage(async (plainPage) => {
        await slowDown(plainPage);
        const found: Comparison[] = [];
        for (const list of LONG_LISTS) {
          const runs: Record<'first' | 'again' | 'plainly', Opening>[] = [];
          for (let run = 0; run < RUNS; run += 1) {
            const [first, again, headers] = await withPage((page) => openTwice(page, url, list));
            // Loading again removes the previous list and the observer on the window. The slowdown
            // set above stays with the page.
            await plainPage.goto(plain.url);
            const plainly = await watchOpening(plainPage, () => fetchAndListPlainly(plainPage, list.path, headers));
            runs.push({ first, again, plainly });
          }
          // For first openings of 410, 395 and 430 ms this gives 410.
          const middle = (which: keyof (typeof runs)[number], what: keyof Opening) =>
            Math.round(median(runs.map((run) => run[which][what])));
          // The plain list is opened once per run, so both openings of the app share its value.
          // The standstill is the worse of the two medians: 120 and 180 ms give 180.
          found.push(
            { measure: `${list.name}, ms`, ours: middle('first', 'rows'), baseline: middle('plainly', 'rows') },
            { measure: '  opened again, ms', ours: middle('again', 'rows'), baseline: middle('plainly', 'rows') },
            {
              measure: '  longest standstill meanwhile, ms',
              ours: Math.max(middle('first', 'standstill'), middle('again', 'standstill')),
              baseline: middle('plainly', 'standstill'),
            },
          );
        }
        return found;
      }),
    ),
  );
}
