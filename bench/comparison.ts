import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Browser, Page } from '@playwright/test';
import { serveFolder } from '../e2e/serveFolder.ts';
import { runExpo } from '../scripts/expo.ts';

/** What something costs the application, beside what it would cost at least or in the plainest way. */
export interface Comparison {
  measure: string;
  ours: number;
  baseline: number;
}

/** How much slower a phone is than this machine. */
const SLOW_DOWN = 4;

/** What stands before the function of each module in a build. */
export const MODULE_START = '__d(';

export function median(values: number[]): number {
  return values.toSorted((one, other) => one - other)[Math.floor(values.length / 2)] ?? 0;
}

export async function slowDown(page: Page): Promise<void> {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOW_DOWN });
}

interface EvaluatedModule {
  /** The address of the script that holds it, and where in there it begins. */
  script: string;
  offset: number;
}

/** Lets the page load something, and lists the modules that ran for it. */
export async function listModules(page: Page, load: () => Promise<unknown>): Promise<EvaluatedModule[]> {
  await page.coverage.startJSCoverage();
  await load();
  const scripts = await page.coverage.stopJSCoverage();
  // The bundler wraps each module into a function that runs when the module is first used.
  return scripts.flatMap(({ url, source = '', functions }) =>
    functions.flatMap(({ ranges: [body] }) =>
      body?.count && source.slice(0, body.startOffset).endsWith(MODULE_START)
        ? { script: url, offset: body.startOffset }
        : [],
    ),
  );
}

export async function countModules(page: Page, load: () => Promise<unknown>): Promise<number> {
  return (await listModules(page, load)).length;
}

interface Build {
  folder: string;
  url: string;
  /** Opens an empty page of a browser that knows nothing yet. */
  withPage<Result>(visit: (page: Page) => Promise<Result>): Promise<Result>;
}

/** Builds the application in a folder the way members get it, and serves it while it is used. */
export async function withBuild<Result>(
  browser: Browser,
  { project, platform, options = [] }: { project: string; platform: 'all' | 'web'; options?: string[] },
  use: (build: Build) => Promise<Result>,
): Promise<Result> {
  const folder = mkdtempSync(join(tmpdir(), 'bench-'));
  const words = ['export', '--platform', platform, '--output-dir', folder, ...options];
  await runExpo(words, { cwd: project, isQuiet: true });
  const { url, close } = await serveFolder(folder);
  const result = await use({
    folder,
    url,
    async withPage(visit) {
      const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
      const outcome = await visit(await context.newPage());
      await context.close();
      return outcome;
    },
  });
  close();
  rmSync(folder, { recursive: true });
  return result;
}
