import { mkdir, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { test as base, expect, type Locator, type Page, type TestInfo } from '@playwright/test';
import { PRACTICE_PASSWORD } from '../practice-bank/areas/members/records.ts';
import { type RunningBank, startBank } from '../practice-bank/startBank.ts';
import { readTenant } from '../tenants/readTenant.ts';
import { becomePhoneEngine } from '../testing/phoneEngine.cjs';
import { watchStoredSecrets } from './leftovers.ts';
import { serveFolder } from './serveFolder.ts';
import { stopClock } from './stopClock.ts';

/** How long the loading screen takes to appear, and how long it shows the logo at least. */
const FADE_IN_MS = 300;
const LOGO_MS = 2000;

/** Runs in the page. A person sees what is neither transparent nor behind something else. */
function isInViewport(element: Element): boolean {
  for (let one: Element | null = element; one; one = one.parentElement) {
    if (Number(getComputedStyle(one).opacity) < 0.5) {
      return false;
    }
  }
  const { x, y, width, height } = element.getBoundingClientRect();
  const inFront = document.elementFromPoint(x + width / 2, y + height / 2);
  return inFront !== null && (element.contains(inFront) || inFront.contains(element));
}

async function expectInViewport(found: Locator): Promise<void> {
  const look = async () => {
    try {
      // What loads above it may push it away again.
      await found.scrollIntoViewIfNeeded();
      return await found.evaluate(isInViewport);
    } catch (error) {
      // A notice that comes again fades in while it fades out.
      if (String(error).includes('strict mode violation')) {
        return false;
      }
      throw error;
    }
  };
  await expect.poll(look, { message: `${found} is in sight`, intervals: [50] }).toBe(true);
}

/** Whatever isn't only there to be read out. */
const WRITTEN = ':not(body > [aria-live])';

/** What turns for as long as anybody looks, such as a loader, has its picture taken all the same. */
const LONGEST_MOVE_MS = 3000;

/** Takes a picture once nothing moves any more: two in a row are the same. */
async function takePicture(page: Page): Promise<Buffer> {
  const start = Date.now();
  let before: Buffer | undefined;
  let picture = await page.screenshot({ animations: 'disabled' });
  while (!before?.equals(picture) && Date.now() - start < LONGEST_MOVE_MS) {
    before = picture;
    picture = await page.screenshot({ animations: 'disabled' });
  }
  return picture;
}

/** A person with the application in their hand. */
function createMember(page: Page, appUrl: string, journey: TestInfo) {
  let steps = 0;
  return {
    page,
    async opensTheApp(): Promise<void> {
      await page.goto(appUrl);
    },
    /** Opens the application and finds its loading screen, on which time stands still. */
    async startsTheApp(): Promise<void> {
      await stopClock(page);
      await page.goto(appUrl);
      await page.getByText('Powered by Velto').waitFor();
      await page.clock.runFor(FADE_IN_MS);
      await expectInViewport(page.getByText('Powered by Velto'));
    },
    /** Looks at the logo for as long as it is shown, without anybody having to wait. */
    async seesTheLogoGo(): Promise<void> {
      await page.clock.runFor(LOGO_MS);
      await page.clock.resume();
      await expect(page.getByText('Powered by Velto')).toBeHidden();
    },
    /** The whole of a text, as it is written. A part of one needs a regular expression. */
    async sees(text: string | RegExp): Promise<void> {
      await expectInViewport(page.getByText(text, { exact: true }).and(page.locator(WRITTEN)));
    },
    async seesPicture(name: string): Promise<void> {
      // Inside each picture stands a second one, for the browser's own menu.
      await expectInViewport(page.getByRole('img', { name, exact: true }).first());
    },
    async taps(name: string): Promise<void> {
      await page.getByRole('button', { name, exact: true }).click();
    },
    /** Takes an entry of the open menu by its title, whatever else stands on it. */
    async chooses(title: string): Promise<void> {
      const entry = page.getByRole('menuitem').filter({ has: page.getByText(title, { exact: true }) });
      await entry.click();
    },
    /** Fills in the welcome screen. A member whom the device knows types their password alone. */
    async signsIn(username?: string): Promise<void> {
      if (username) {
        await page.getByLabel('Username', { exact: true }).fill(username);
      }
      await page.getByLabel('Password', { exact: true }).fill(PRACTICE_PASSWORD);
      await page.getByRole('button', { name: 'Log in', exact: true }).click();
    },
    /** Names the step that has been reached and keeps a picture of it, with nothing on the move, in e2e/pictures. */
    async reaches(step: string): Promise<void> {
      steps += 1;
      const path = join(import.meta.dirname, 'pictures', journey.title, `${steps} ${step}.png`);
      await mkdir(dirname(path), { recursive: true });
      await writeFile(path, await takePicture(page));
    },
  };
}

export type Member = ReturnType<typeof createMember>;

/** Makes a page a phone whose requests go to the journey's own bank. */
async function preparePhone(page: Page, bank: RunningBank, readsIntroduction: boolean): Promise<void> {
  const { origin } = new URL(readTenant().API_URL);
  await page
    .context()
    .route(`${origin}/**`, (route) => route.continue({ url: route.request().url().replace(origin, bank.url) }));
  await page.clock.install();
  await page.addInitScript(`(${becomePhoneEngine})()`);
  if (!readsIntroduction) {
    await page.addLocatorHandler(page.getByTestId('Skip'), (skip) => skip.click());
  }
}

interface JourneyFixtures {
  /** Turns the introduction's pages, instead of skipping it wherever it appears. */
  readsIntroduction: boolean;
  bank: RunningBank;
  member: Member;
  /** Somebody else, with a phone of their own. */
  colleague: Member;
}

/**
 * Every journey has a bank of its own, to which the requests of its browser go. It fails when the application throws an
 * error that nobody catches or leaves a secret where others can read it, and when the bank has something to complain of.
 */
export const journey = base.extend<JourneyFixtures, { appUrl: string }>({
  appUrl: [
    // biome-ignore lint/correctness/noEmptyPattern: the runner reads from the pattern what a fixture needs
    async ({}, use) => {
      const app = await serveFolder(process.env.APP_BUILD ?? join(import.meta.dirname, '../dist'));
      await use(app.url);
      app.close();
    },
    { scope: 'worker' },
  ],
  // biome-ignore lint/correctness/noEmptyPattern: the runner reads from the pattern what a fixture needs
  bank: async ({}, use) => {
    const bank = await startBank();
    await use(bank);
    expect(await bank.complaints()).toEqual([]);
    await bank.close();
  },
  readsIntroduction: [false, { option: true }],
  member: async ({ page, bank, appUrl, readsIntroduction }, use, testInfo) => {
    await preparePhone(page, bank, readsIntroduction);
    const uncaught: Error[] = [];
    page.on('pageerror', (error) => uncaught.push(error));
    const findSecrets = watchStoredSecrets(page, bank);
    await use(createMember(page, appUrl, testInfo));
    expect(uncaught).toEqual([]);
    expect(await findSecrets()).toEqual([]);
  },
  colleague: async ({ browser, bank, appUrl, readsIntroduction }, use, testInfo) => {
    const context = await browser.newContext();
    const page = await context.newPage();
    await preparePhone(page, bank, readsIntroduction);
    await use(createMember(page, appUrl, testInfo));
    await context.close();
  },
});

export { expect };
