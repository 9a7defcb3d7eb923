import { readdirSync, readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';
import { join } from 'node:path';
import type { Browser, Page } from '@playwright/test';
import { PRACTICE_PASSWORD } from '../practice-bank/areas/members/records.ts';
import { startBank } from '../practice-bank/startBank.ts';
import { readTenant } from '../tenants/readTenant.ts';
import { type Comparison, listModules, MODULE_START, median, slowDown, withBuild } from './comparison.ts';

const RUNS = 5;
const SCRIPTS = '_expo/static/js/web';
const FEATURES = 'src/features';

/** Tells for each module of a build which feature it belongs to, if any. */
function readFeatures(build: string): Map<string, string> {
  const features = new Map<string, string>();
  const folder = join(build, SCRIPTS);
  for (const script of readdirSync(folder).filter((file) => file.endsWith('.js'))) {
    const source = readFileSync(join(folder, script), 'utf8');
    const map = new SourceMap(JSON.parse(readFileSync(join(folder, `${script}.map`), 'utf8')));
    let lineStart = 0;
    for (const [line, text] of source.split('\n').entries()) {
      const column = text.indexOf(MODULE_START) + MODULE_START.length;
      // The end of the line is certainly the module's own.
      const entry = text.startsWith(MODULE_START) ? map.findEntry(line, text.length) : {};
      const [, feature] = ('originalSource' in entry && entry.originalSource.match(`${FEATURES}/([^/]+)/`)) || [];
      if (feature) {
        features.set(`${script}:${lineStart + column}`, feature);
      }
      lineStart += text.length + 1;
    }
  }
  return features;
}

async function typePassword(page: Page, url: string): Promise<void> {
  await page.addLocatorHandler(page.getByTestId('Skip'), (skip) => skip.click());
  await page.goto(url);
  await page.getByLabel('Username', { exact: true }).fill('ada');
  await page.getByLabel('Password', { exact: true }).fill(PRACTICE_PASSWORD);
}

async function logIn(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Log in', exact: true }).click();
  await page.getByRole('tab', { name: 'Home' }).waitFor();
}
