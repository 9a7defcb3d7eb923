import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { basename, join } from 'node:path';
import type { Browser, Page } from '@playwright/test';
import { serveFolder } from '../e2e/serveFolder.ts';
import { type RunningBank, startBank } from '../practice-bank/startBank.ts';
import { runExpo } from '../scripts/expo.ts';
import { readTenant } from '../tenants/readTenant.ts';

/** Measured value of the app, and the value of a minimal implementation. */
export interface Comparison {
  measure: string;
  ours: number;
  baseline: number;
}

/** Factor by which the CPU is slowed down to the speed of a phone. */
const SLOW_DOWN = 4;

/** Beginning of the function in which the bundler wraps each module. */
export const MODULE_START = '__d(';

export function median(values: number[]): number {
  return values.toSorted((one, other) => one - other)[Math.floor(values.length / 2)] ?? 0;
}

export async function slowDown(page: Page): Promise<void> {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOW_DOWN });
}

/**
 * Runs in the browser. Returns the time from the next press until an element is visible. Playwright polls too rarely.
 */
export function timeFromPress(element: string): Promise<number> {
  return new Promise((resolve) => {
    const look = (start: number) => {
      const isThere = document.evaluate(`boolean(${element})`, document, null, XPathResult.BOOLEAN_TYPE).booleanValue;
      // An element that exists now is visible in the next frame.
      requestAnimationFrame(isThere ? () => resolve(performance.now() - start) : () => look(start));
    };
    addEventListener('pointerup', () => look(performance.now()), { capture: true, once: true });
  });
}

/** Identifies a module by its position in a script of the build. */
export function getModuleName(script: string, start: number): string {
  return `${basename(script)}:${start}`;
}

/** Returns the names of the modules that are evaluated during `load`. */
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

export function openBank(): Promise<RunningBank> {
  return startBank({ port: Number(new URL(readTenant().API_URL).port) });
}

interface Build {
  folder: string;
  url: string;
  /** Opens an empty page in a new browser context without stored data. */
  withPage<Result>(visit: (page: Page) => Promise<Result>): Promise<Result>;
}

/** Creates a production build in a temporary folder, and serves it until `use` has ended. */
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
        // Without this promise, an uncaught error on the page would only cause a timeout.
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
