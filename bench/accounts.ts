import type { Browser, Page, Request } from '@playwright/test';
import {
  BALANCE,
  fetchAndListPlainly,
  type Headers,
  HISTORY,
  isFor,
  listHistoryPlainly,
  logIn,
  ROWS_PER_PAGE,
  signInOnNewDevice,
} from './busiestMember.ts';
import { type Comparison, median, slowDown, timeFromPress, withBuild } from './comparison.ts';

const RUNS = 7;
const SCROLL_RUNS = 3;
const ROWS = 2000;
/** Maximum speed of a fling on Android, in points per second. */
const FASTEST_THROW = 8000;
const POLLED_MINUTES = 10;
/** The feed polls the most frequently changing data every 13 seconds. */
const TICKS_PER_MINUTE = 4;

const ACCOUNT_BALANCE = '//*[@data-testid="headline-value"]';
const TRANSACTION = '//*[@data-testid="transaction-row"]';
/** Runs in the browser. Returns the duration of the sign-in request. */
function getSignInTime(): number {
  return performance.getEntriesByType('resource').find(({ name }) => name.endsWith('/tokens/'))?.duration ?? 0;
}

async function timeApplication(page: Page, url: string) {
  const asked = page.waitForRequest(isFor('accounts/'));
  await page.goto(url);
  const feed = page.evaluate(timeFromPress, BALANCE);
  await logIn(page);
  const balance = (await feed) - (await page.evaluate(getSignInTime));
  const busiestAccount = page.getByTestId('feed-accounts-card').getByRole('button', { name: /^Bakery Checking/ });
  // Waits for the end of all animations.
  await busiestAccount.click({ trial: true });
  const account = page.evaluate(timeFromPress, ACCOUNT_BALANCE);
  const history = page.evaluate(timeFromPress, TRANSACTION);
  await busiestAccount.click();
  return { balance, account: await account, history: await history, headers: await (await asked).allHeaders() };
}

interface List {
  testId: string;
  rowTestId: string;
}

declare global {
  interface Window {
    stopWatching?(): number;
  }
}

/** Runs in the browser. Counts the frames in which the rows don't fill the list. */
function watchForGaps({ testId, rowTestId }: List): void {
  const LARGEST_SEPARATOR = 50;
  const list = document.querySelector(`[data-testid=${testId}]`);
  const { top = 0, bottom = 0 } = list?.getBoundingClientRect() ?? {};
  let gaps = 0;
  let isWatching = true;
  const look = () => {
    const rows = [...(list?.querySelectorAll(`[data-testid=${rowTestId}]`) ?? [])];
    const places = rows.map((row) => row.getBoundingClientRect());
    const isFilled =
      places.some((place) => place.top < top + LARGEST_SEPARATOR) &&
      places.some((place) => place.bottom > bottom - LARGEST_SEPARATOR);
    gaps += isFilled ? 0 : 1;
    if (isWatching) {
      requestAnimationFrame(look);
    }
  };
  requestAnimationFrame(look);
  window.stopWatching = () => {
    isWatching = false;
    return gaps;
  };
}

/**
 * Scrolls through the list, and counts dropped frames and frames with gaps. The browser scrolls independently of
 * JavaScript, as phones do, so slow rendering causes gaps.
 */
async function countDroppedFrames(page: Page, list: List): Promise<number> {
  await page.bringToFront();
  // Excludes the content above and below the rows.
  const distance = await page.getByTestId(list.testId).evaluate((element) => {
    element.scrollTop = element.clientHeight;
    return element.scrollHeight - 3 * element.clientHeight;
  });
  // Waits until the rows at the new position have rendered.
  await page.waitForTimeout(1000);
  const phone = await page.context().newCDPSession(page);
  let lost = 0;
  phone.on(
    'Tracing.dataCollected',
    ({ value }: { value: { name?: string; args?: { hasPartialUpdate?: boolean } }[] }) => {
      // A partial update scrolls the list in time, but shows new content only in the next frame.
      lost += value.filter(({ name, args }) => name === 'DroppedFrame' && !args?.hasPartialUpdate).length;
    },
  );
  const recorded = new Promise((resolve) => phone.once('Tracing.tracingComplete', resolve));
  await phone.send('Tracing.start', { traceConfig: { includedCategories: ['devtools.timeline.frame'] } });
  await page.evaluate(watchForGaps, list);
  await phone.send('Input.synthesizeScrollGesture', {
    x: 195,
    y: 600,
    yDistance: -distance,
    speed: FASTEST_THROW,
    gestureSourceType: 'mouse',
    preventFling: true,
  });
  lost += await page.evaluate(() => window.stopWatching?.() ?? Number.NaN);
  await phone.send('Tracing.end');
  await recorded;
  await phone.detach();
  return lost;
}

/** Scrolls to the end repeatedly until `ROWS` rows are loaded. */
async function loadRows(page: Page): Promise<void> {
  let pages = 1;
  page.on('requestfinished', (request) => {
    pages += isFor(HISTORY)(request) && request.url().includes('after=') ? 1 : 0;
  });
  await page.getByTestId('transactions-list').hover();
  while (pages < ROWS / ROWS_PER_PAGE) {
    await page.mouse.wheel(0, ROWS * 100);
    await page.waitForTimeout(50);
  }
}

async function measureLists(ours: Page, url: string, plain: Page): Promise<Comparison[]> {
  await signInOnNewDevice(ours, url);
  await slowDown(ours);
  await slowDown(plain);
  const balances: [number, number][] = [];
  const openings: [number, number][] = [];
  const histories: [number, number][] = [];
  let headers: Headers = {};
  for (let run = 0; run < RUNS; run += 1) {
    const times = await timeApplication(ours, url);
    headers = times.headers;
    await plain.reload();
    balances.push([times.balance, await fetchAndListPlainly(plain, 'accounts/', headers)]);
    await plain.reload();
    const plainHistory = await listHistoryPlainly(plain, headers);
    openings.push([times.account, plainHistory]);
    histories.push([times.history, plainHistory]);
  }
  await plain.reload();
  await fetchAndListPlainly(plain, `${HISTORY}&per_page=${ROWS}`, headers);
  await loadRows(ours);
  const lost: [number, number][] = [];
  for (let run = 0; run < SCROLL_RUNS; run += 1) {
    lost.push([
      await countDroppedFrames(ours, { testId: 'transactions-list', rowTestId: 'transaction-row' }),
      await countDroppedFrames(plain, { testId: 'list', rowTestId: 'amount' }),
    ]);
  }
  const compare = (measure: string, pairs: [number, number][]) => ({
    measure,
    ours: Math.round(median(pairs.map(([one]) => one))),
    baseline: Math.round(median(pairs.map(([, other]) => other))),
  });
  return [
    compare('from "Log in" to the first balance without the sign-in itself, ms', balances),
    compare('opening the busiest account, ms', openings),
    compare('opening the busiest account with its history, ms', histories),
    compare(`frames lost while ${ROWS} rows go by as fast as a finger can throw them`, lost),
  ];
}

async function countHeap(page: Page): Promise<number> {
  const session = await page.context().newCDPSession(page);
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  await session.detach();
  return usedSize;
}

/**
 * Measures the polling of the home feed. Compares the requests with a feed that fetches everything at each interval,
 * and the memory usage with that right after opening the feed.
 */
async function measurePolling(page: Page, url: string): Promise<Comparison[]> {
  let requests: Request[] = [];
  page.on('request', (request) => {
    if (isFor('')(request)) {
      requests.push(request);
    }
  });
  const passSeconds = async (seconds: number) => {
    for (let second = 0; second < seconds; second += 1) {
      await page.clock.runFor(1000);
      await Promise.all(requests.map((request) => request.response()));
    }
    // The bank rejects requests with an incorrect time.
    await page.clock.setSystemTime(Date.now());
  };
  const takeRequests = async () => {
    const bodies = await Promise.all(requests.map(async (request) => (await request.response())?.body()));
    requests = [];
    return { count: bodies.length, bytes: bodies.reduce((sum, body) => sum + (body?.length ?? 0), 0) };
  };

  await page.clock.install();
  page.on('response', (response) => {
    if (isFor('tokens/')(response.request())) {
      requests = [];
    }
  });
  await signInOnNewDevice(page, url);
  await page.clock.pauseAt(Date.now() + 1000);
  await passSeconds(1);
  const load = await takeRequests();
  const heapAtFirst = await countHeap(page);
  await passSeconds(60);
  const minute = await takeRequests();
  for (let minutes = 1; minutes < POLLED_MINUTES; minutes += 1) {
    await passSeconds(60);
    requests = [];
  }
  return [
    { measure: 'a minute on the feed, requests', ours: minute.count, baseline: load.count * TICKS_PER_MINUTE },
    { measure: 'a minute on the feed, bytes', ours: minute.bytes, baseline: load.bytes * TICKS_PER_MINUTE },
    {
      measure: `memory after ${POLLED_MINUTES} minutes on the feed, bytes`,
      ours: await countHeap(page),
      baseline: heapAtFirst,
    },
  ];
}

/** Compares the accounts and their transactions in the app with a plain list of the same records. */
export async function measureAccounts(browser: Browser): Promise<Comparison[]> {
  return withBuild(browser, { project: '.', platform: 'web' }, async ({ url, withPage }) => [
    ...(await withBuild(browser, { project: 'bench/plainLists', platform: 'web' }, (plain) =>
      withPage((page) =>
        plain.withPage(async (plainPage) => {
          await plainPage.goto(plain.url);
          return measureLists(page, url, plainPage);
        }),
      ),
    )),
    ...(await withPage((page) => measurePolling(page, url))),
  ]);
}
