import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Browser, Page } from '@playwright/test';
import { type Comparison, listModules, median, slowDown, withBuild } from './comparison.ts';

const RUNS = 5;

interface Application {
  project: string;
  /** Text that appears first, and text that appears when the app can be used. */
  firstText: string;
  usableText: string;
}

const OURS: Application = { project: '.', firstText: 'Powered by Velto', usableText: 'Welcome!' };
const EMPTY: Application = { project: 'bench/empty', firstText: 'Ready', usableText: 'Ready' };

type Measures = Record<string, number>;

function getBytecodeSize(build: string): number {
  const folder = join(build, '_expo/static/js/ios');
  const files = readdirSync(folder).filter((file) => file.endsWith('.hbc'));
  return files.reduce((sum, file) => sum + statSync(join(folder, file)).size, 0);
}

/** Counts the modules needed for the first text. The clock is stopped, so that timers don't load further modules. */
async function measureFirstText(page: Page, url: string, { firstText }: Application): Promise<Measures> {
  await page.clock.install();
  await page.clock.pauseAt(Date.now() + 1000);
  const modules = await listModules(page, async () => {
    await page.goto(url);
    await page.getByText(firstText).waitFor();
  });
  return { 'modules before the first text': modules.length };
}

/** Measures the JavaScript that is loaded before the app can be used. */
async function countLoad(page: Page, url: string, { usableText }: Application): Promise<Measures> {
  let javascriptBytes = 0;
  page.on('response', async (response) => {
    if (response.request().resourceType() === 'script') {
      javascriptBytes += gzipSync(await response.body()).length;
    }
  });
  const modules = await listModules(page, async () => {
    await page.goto(url);
    await page.getByText(usableText).waitFor();
  });
  return {
    'browser JavaScript, gzipped bytes': javascriptBytes,
    'modules before the first usable screen': modules.length,
  };
}

async function timeLoad(page: Page, url: string, { firstText, usableText }: Application): Promise<[number, number]> {
  await slowDown(page);
  const start = performance.now();
  await page.goto(url, { waitUntil: 'commit' });
  await page.getByText(firstText).waitFor();
  const first = performance.now() - start;
  await page.getByText(usableText).waitFor();
  return [first, performance.now() - start];
}

/** Builds an app, and calls `use` with functions that measure the build. */
function withApplication<Result>(
  browser: Browser,
  application: Application,
  use: (measures: { count(): Promise<Measures>; time(): Promise<[number, number]> }) => Promise<Result>,
): Promise<Result> {
  // Without source maps, the bytecode would contain additional tables of line numbers.
  const build = { project: application.project, platform: 'all', options: ['--source-maps'] } as const;
  return withBuild(browser, build, ({ folder, url, withPage }) =>
    use({
      count: async () => ({
        ...(await withPage((page) => measureFirstText(page, url, application))),
        ...(await withPage((page) => countLoad(page, url, application))),
        'phone bytecode, bytes': getBytecodeSize(folder),
      }),
      time: () => withPage((page) => timeLoad(page, url, application)),
    }),
  );
}

/** Compares the start of the app with that of an empty app with the same libraries. */
export async function measureStart(browser: Browser): Promise<Comparison[]> {
  const [ours, empty] = await withApplication(browser, OURS, (own) =>
    withApplication(browser, EMPTY, async (other) => {
      const ownTimes: [number, number][] = [];
      const otherTimes: [number, number][] = [];
      // Alternates between both apps, so that a busy machine slows down both equally.
      for (let run = 0; run < RUNS; run += 1) {
        ownTimes.push(await own.time());
        otherTimes.push(await other.time());
      }
      const summarize = async ({ count }: typeof own, loads: [number, number][]): Promise<Measures> => ({
        ...(await count()),
        'first text, ms': median(loads.map(([first]) => first)),
        'first usable screen, ms': median(loads.map(([, usable]) => usable)),
      });
      return [await summarize(own, ownTimes), await summarize(other, otherTimes)] as const;
    }),
  );
  return Object.entries(ours).map(([name, value]) => ({
    measure: name,
    ours: Math.round(value),
    baseline: Math.round(empty[name] ?? 0),
  }));
}
