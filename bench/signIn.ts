/*
 * Measures the sign-in of a returning member in two ways: how many modules of each feature it
 * evaluates, and how long it takes to reach the first tab. The source maps of the build assign
 * modules to features, and the names that a sign-in yields are then looked up in that assignment.
 * Both measurements first save a profile, because the later sign-in fills in only the password.
 * The timed runs follow one after another, and their medians are reported.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';
import { join } from 'node:path';
import type { Browser, Page } from '@playwright/test';
import { PRACTICE_PASSWORD } from '../practice-bank/areas/members/records.ts';
import {
  type Comparison,
  getModuleName,
  listModules,
  MODULE_START,
  median,
  slowDown,
  withBuild,
} from './comparison.ts';

const RUNS = 5;
const FEATURE = /\/src\/features\/([^/]+)\//;

/** Returns the modules in a script that belong to a feature. */
function readFeatures(folder: string, script: string): [module: string, feature: string][] {
  // Needs a build with source maps, since a script without a `.map` file beside it makes this
  // throw.
  const sourceMap = new SourceMap(JSON.parse(readFileSync(join(folder, `${script}.map`), 'utf8')));
  const features: [string, string][] = [];
  let start = 0;
  // The bundle contains one module per line.
  for (const [index, line] of readFileSync(join(folder, script), 'utf8').split('\n').entries()) {
    // Looks up the end of the line, which gives the last mapping at or before that position.
    // Without a mapping the result is an empty object, hence the check for `originalSource` below.
    const origin = sourceMap.findEntry(index, line.length);
    const [, feature] = ('originalSource' in origin && FEATURE.exec(origin.originalSource)) || [];
    if (feature && line.startsWith(MODULE_START)) {
      features.push([getModuleName(script, start), feature]);
    }
    // Adds one for the line break that `split` removed: after a first line of 120 characters, the
    // next module starts at offset 121.
    start += line.length + 1;
  }
  return features;
}

async function typePassword(page: Page, url: string): Promise<void> {
  await page.goto(url);
  await page.getByLabel('Password', { exact: true }).fill(PRACTICE_PASSWORD);
}

async function logIn(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Log in', exact: true }).click();
  await page.getByRole('tab', { name: 'Home' }).waitFor();
}

/** Signs in once on a new device, because the first sign-in shows an introduction that isn't measured. */
async function saveProfile(page: Page, url: string): Promise<void> {
  await page.addLocatorHandler(page.getByTestId('Skip'), (skip) => skip.click());
  await typePassword(page, url);
  await page.getByLabel('Username', { exact: true }).fill('ada');
  await logIn(page);
}

/** Returns the time until the first tab is visible, and the time until the bank has responded. */
async function timeSignIn(page: Page, url: string): Promise<[number, number]> {
  await saveProfile(page, url);
  await typePassword(page, url);
  // Comes after the profile has been saved, so that only the measured sign-in is affected.
  await slowDown(page);
  const start = performance.now();
  // Starts to listen before the tap, because the response can arrive while `logIn` is still
  // waiting for the tab.
  const answer = page
    .waitForResponse((response) => response.url().endsWith('/tokens/') && response.ok())
    .then(() => performance.now() - start);
  await logIn(page);
  // The first element is computed before `answer` is awaited, so this wait doesn't add to the time
  // of the tab.
  return [performance.now() - start, await answer];
}

/** Compares the evaluated modules with all modules of each feature, and the sign-in time with the bank's part of it. */
export async function measureSignIn(browser: Browser): Promise<Comparison[]> {
  const build = { project: '.', platform: 'web', options: ['--source-maps'] } as const;
  return withBuild(browser, build, async ({ folder, url, withPage }) => {
    const scripts = join(folder, '_expo/static/js/web');
    const files = readdirSync(scripts).filter((file) => file.endsWith('.js'));
    const features = new Map(files.flatMap((file) => readFeatures(scripts, file)));
    const modules = await withPage(async (page) => {
      await saveProfile(page, url);
      return listModules(page, async () => {
        await typePassword(page, url);
        await logIn(page);
      });
    });
    // Modules outside the features become undefined here and count for none of them.
    const evaluated = modules.map((module) => features.get(module));
    // Holds one entry per module, so a feature's name is repeated. If 3 of 10 modules of a feature
    // are evaluated, its row shows 3 beside 10.
    const all = [...features.values()];
    const times: [number, number][] = [];
    for (let run = 0; run < RUNS; run += 1) {
      times.push(await withPage((page) => timeSignIn(page, url)));
    }
    return [
      ...[...new Set(all)].toSorted().map((feature) => ({
        measure: `modules of features/${feature} evaluated`,
        ours: evaluated.filter((one) => one === feature).length,
        baseline: all.filter((one) => one === feature).length,
      })),
      {
        measure: 'from the tap on "Log in" to the first tab, ms',
        ours: Math.round(median(times.map(([tab]) => tab))),
        baseline: Math.round(median(times.map(([, answer]) => answer))),
      },
    ];
  });
}
