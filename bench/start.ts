import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Browser, Page } from '@playwright/test';
import { type Comparison, listModules, median, openBank, slowDown, withBuild } from './comparison.ts';

const RUNS = 5;

interface Application {
  project: string;
  /** The first text that shows, and the one that shows when the application can be used. */
  firstText: string;
  usableText: string;
}

const OURS: Application = { project: '.', firstText: 'Powered by Velto', usableText: 'Welcome!' };
const EMPTY: Application = { project: 'bench/empty', firstText: 'Ready', usableText: 'Ready' };

type Measures = Record<string, number>;

function getBytecodeSize(build: string): number {
  const folder = join(build, '_expo/static/js/ios');
  return Math.max(...readdirSync(folder).map((file) => statSync(join(folder, file)).size));
}

/** Loads the application once and counts what that took. */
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
  return { 'browser JavaScript, gzipped bytes': javascriptBytes, 'modules evaluated at start': modules.length };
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

function measure(application: Application, browser: Browser): Promise<Measures> {
  return withBuild(browser, { project: application.project, platform: 'all' }, async ({ folder, url, withPage }) => {
    const counts = await withPage((page) => countLoad(page, url, application));
    const times: [number, number][] = [];
    for (let run = 0; run < RUNS; run += 1) {
      times.push(await withPage((page) => timeLoad(page, url, application)));
    }
    return {
      ...counts,
      'phone bytecode, bytes': getBytecodeSize(folder),
      'first text, ms': median(times.map(([first]) => first)),
      'first usable screen, ms': median(times.map(([, usable]) => usable)),
    };
  });
}

/** What it costs to start the application, beside an empty one of the same stack. */
export async function measureStart(browser: Browser): Promise<Comparison[]> {
  const bank = await openBank();
  const ours = await measure(OURS, browser);
  const empty = await measure(EMPTY, browser);
  await bank.close();
  return Object.entries(ours).map(([name, value]) => ({
    measure: name,
    ours: Math.round(value),
    baseline: Math.round(empty[name] ?? 0),
  }));
}
