import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { basename, join } from 'node:path';
import type { Browser, Page } from '@playwright/test';
import { serveFolder } from '../e2e/serveFolder.ts';
import { type RunningBank, startBank } from '../practice-bank/startBank.ts';
import { runExpo } from '../scripts/expo.ts';
import { readTenant } from '../tenants/readTenant.ts';

/** What something costs the application, beside what it would cost at least or in the plainest way. */
export interface Comparison {
  measure: string;
  ours: number;
  baseline: number;
}

/** How much slower a phone is than this machine. */
const SLOW_DOWN = 4;

/** The bundler wraps each module into a function that runs when the module is first used. This stands before it. */
export const MODULE_START = '__d(';

export function median(values: number[]): number {
  return values.toSorted((one, other) => one - other)[Math.floor(values.length / 2)] ?? 0;
}

export async function slowDown(page: Page): Promise<void> {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOW_DOWN });
}

/** Runs in the page. Waits for a press, and tells how long after it the element has been drawn. Playwright itself looks only now and then. */
export function timeFromPress(element: string): Promise<number> {
  return new Promise((resolve) => {
    const look = (start: number) => {
      const isThere = document.evaluate(`boolean(${element})`, document, null, XPathResult.BOOLEAN_TYPE).booleanValue;
      // What is there now is seen with the next frame.
      requestAnimationFrame(isThere ? () => resolve(performance.now() - start) : () => look(start));
    };
    addEventListener('pointerup', () => look(performance.now()), { capture: true, once: true });
  });
}

/** Names a module by where it begins in a script of the build. */
export function getModuleName(script: string, start: number): string {
  return `${basename(script)}:${start}`;
}

/** Lets the page load something, and names each module that ran for it. */
export async function listModules(page: Page, load: () => Promise<unknown>): Promise<string[]> {
  await page.coverage.startJSCoverage();
  await load();
  const scripts = await page.coverage.stopJSCoverage();
  return scripts.flatMap(({ url, source = '', functions }) =>
    functions.flatMap(({ ranges: [body] }) => {
      const start = (body?.startOffset ?? 0) - MODULE_START.length;
      return body?.count && source.startsWith(MODULE_START, start) ? getModuleName(url, start) : [];
    }),
  );
}

/** The bank that the builds of this tenant talk to. */
export function openBank(): Promise<RunningBank> {
  return startBank({ port: Number(new URL(readTenant().API_URL).port) });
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
  { project, platform, options = [] }: { project: string; platform: 'all' | 'web'; options?: readonly string[] },
  use: (build: Build) => Promise<Result>,
): Promise<Result> {
  const folder = mkdtempSync(join(tmpdir(), 'bench-'));
  const words = ['export', '--platform', platform, '--output-dir', folder, ...options];
  await runExpo(words, { cwd: project, isQuiet: true });
  const { url, close } = await serveFolder(folder);
  try {
    return await use({
      folder,
      url,
      async withPage(visit) {
        const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
        const page = await context.newPage();
        // What a broken page fails to show would be waited for until the time is up.
        const thrown = new Promise<never>((_resolve, reject) => page.on('pageerror', reject));
        const outcome = await Promise.race([visit(page), thrown]);
        await context.close();
        return outcome;
      },
    });
  } finally {
    close();
    rmSync(folder, { recursive: true });
  }
}
