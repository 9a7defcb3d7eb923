import { mkdtempSync, readdirSync, rmSync, statSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { type Browser, chromium, type Page } from '@playwright/test';
import { serveFolder } from '../e2e/serveFolder.ts';
import { startBank } from '../practice-bank/startBank.ts';
import { runExpo } from '../scripts/expo.ts';
import { findChromium } from '../scripts/findChromium.mjs';
import { readTenant } from '../tenants/readTenant.ts';

const RUNS = 5;
const SLOW_DOWN = 4;

interface Application {
  folder: string;
  /** The first text that shows, and the one that shows when the application can be used. */
  firstText: string;
  usableText: string;
}

const OURS: Application = { folder: '.', firstText: 'Powered by Velto', usableText: 'Credit Union' };
const EMPTY: Application = { folder: 'bench/empty', firstText: 'Ready', usableText: 'Ready' };

type Measures = Record<string, number>;

function median(values: number[]): number {
  return values.toSorted((one, other) => one - other)[Math.floor(values.length / 2)] ?? 0;
}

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
  await page.coverage.startJSCoverage();
  await page.goto(url);
  await page.getByText(usableText).waitFor();
  const scripts = await page.coverage.stopJSCoverage();
  // The bundler wraps each module into a function that runs when the module is first used.
  const modules = scripts.flatMap(({ source = '', functions }) =>
    functions.filter(({ ranges: [body] }) => body?.count && source.slice(0, body.startOffset).endsWith('__d(')),
  );
  return { 'browser JavaScript, gzipped bytes': javascriptBytes, 'modules evaluated at start': modules.length };
}

async function timeLoad(page: Page, url: string, { firstText, usableText }: Application): Promise<[number, number]> {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOW_DOWN });
  const start = performance.now();
  await page.goto(url, { waitUntil: 'commit' });
  await page.getByText(firstText).waitFor();
  const first = performance.now() - start;
  await page.getByText(usableText).waitFor();
  return [first, performance.now() - start];
}

async function measure(application: Application, browser: Browser): Promise<Measures> {
  const build = mkdtempSync(join(tmpdir(), 'bench-'));
  await runExpo(['export', '--platform', 'all', '--output-dir', build], { cwd: application.folder, isQuiet: true });
  const { url, close } = await serveFolder(build);
  const withPage = async <Result>(use: (page: Page) => Promise<Result>): Promise<Result> => {
    const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
    const result = await use(await context.newPage());
    await context.close();
    return result;
  };
  const counts = await withPage((page) => countLoad(page, url, application));
  const times: [number, number][] = [];
  for (let run = 0; run < RUNS; run += 1) {
    times.push(await withPage((page) => timeLoad(page, url, application)));
  }
  const bytecode = getBytecodeSize(build);
  close();
  rmSync(build, { recursive: true });
  return {
    ...counts,
    'phone bytecode, bytes': bytecode,
    'first text, ms': median(times.map(([first]) => first)),
    'first usable screen, ms': median(times.map(([, usable]) => usable)),
  };
}

const bank = await startBank({ port: Number(new URL(readTenant().API_URL).port) });
const browser = await chromium.launch({ executablePath: findChromium() });
const ours = await measure(OURS, browser);
const empty = await measure(EMPTY, browser);
await browser.close();
await bank.close();

const results = Object.entries(ours).map(([name, value]) => {
  const baseline = empty[name] ?? 0;
  return {
    measure: name,
    ours: Math.round(value),
    empty: Math.round(baseline),
    ratio: Number((value / baseline).toFixed(2)),
  };
});
console.table(results);
console.log(JSON.stringify(results));
