import { mkdir, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { test as base, expect, type Locator, type Page, type TestInfo } from '@playwright/test';
import { PRACTICE_PASSWORD } from '../practice-bank/areas/members/records.ts';
import { type RunningBank, startBank } from '../practice-bank/startBank.ts';
import { readTenant } from '../tenants/readTenant.ts';
import { becomePhoneEngine } from '../testing/phoneEngine.cjs';
import { watchLeakedSecrets } from './leftovers.ts';
import { serveFolder } from './serveFolder.ts';
import { stopClock } from './stopClock.ts';

/** Duration of the loading screen's fade-in, and the minimum time for which the logo is visible. */
const FADE_IN_MS = 300;
const LOGO_MS = 2000;

/** Runs in the browser. True if the element is neither transparent nor covered. */
function isVisibleOnScreen(element: Element): boolean {
  for (let one: Element | null = element; one; one = one.parentElement) {
    if (Number(getComputedStyle(one).opacity) < 0.5) {
      return false;
    }
  }
  const { x, y, width, height } = element.getBoundingClientRect();
  const inFront = document.elementFromPoint(x + width / 2, y + height / 2);
  return inFront !== null && (element.contains(inFront) || inFront.contains(element));
}

async function expectVisibleOnScreen(found: Locator): Promise<void> {
  const look = async () => {
    try {
      // Content that loads above the element can move it out of view again.
      await found.scrollIntoViewIfNeeded();
      return await found.evaluate(isVisibleOnScreen);
    } catch (error) {
      // While a repeated toast fades in, the locator also matches the old toast.
      if (String(error).includes('strict mode violation')) {
        return false;
      }
      throw error;
    }
  };
  await expect.poll(look, { message: `${found} is in sight`, intervals: [50] }).toBe(true);
}

/** Excludes the live region, whose text is only for screen readers. */
const WRITTEN = ':not(body > [aria-live])';

/** Maximum time to wait for animations before a screenshot, because a spinner never stops. */
const LONGEST_MOVE_MS = 3000;

/** Takes screenshots until two in a row are equal, which means that no animation is running. */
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

/** Creates the actions and checks of a journey's member. */
function createMember(page: Page, appUrl: string, journey: TestInfo) {
  let steps = 0;
  return {
    page,
    async opensTheApp(): Promise<void> {
      await page.goto(appUrl);
    },
    /** Opens the app, and stops the clock while the loading screen is visible. */
    async startsTheApp(): Promise<void> {
      await stopClock(page);
      await page.goto(appUrl);
      await page.getByText('Powered by Velto').waitFor();
      await page.clock.runFor(FADE_IN_MS);
      await expectVisibleOnScreen(page.getByText('Powered by Velto'));
    },
    /** Advances the clock until the loading screen closes. */
    async seesTheLogoGo(): Promise<void> {
      await page.clock.runFor(LOGO_MS);
      await page.clock.resume();
      await expect(page.getByText('Powered by Velto')).toBeHidden();
    },
    /** Expects a text to be visible. A string must match the whole text, and a regular expression a part of it. */
    async sees(text: string | RegExp): Promise<void> {
      await expectVisibleOnScreen(page.getByText(text, { exact: true }).and(page.locator(WRITTEN)));
    },
    async seesPicture(name: string): Promise<void> {
      // React Native Web adds a second image for the browser's context menu.
      await expectVisibleOnScreen(page.getByRole('img', { name, exact: true }).first());
    },
    async taps(name: string): Promise<void> {
      await page.getByRole('button', { name, exact: true }).click();
    },
    /** Selects a menu item by its title. The item can contain more text. */
    async chooses(title: string): Promise<void> {
      const entry = page.getByRole('menuitem').filter({ has: page.getByText(title, { exact: true }) });
      await entry.click();
    },
    /** `username` is only needed on a new device. */
    async signsIn(username?: string): Promise<void> {
      if (username) {
        await page.getByLabel('Username', { exact: true }).fill(username);
      }
      await page.getByLabel('Password', { exact: true }).fill(PRACTICE_PASSWORD);
      await page.getByRole('button', { name: 'Log in', exact: true }).click();
    },
    /** Saves a screenshot of the current step in e2e/pictures, after all animations have ended. */
    async reaches(step: string): Promise<void> {
      steps += 1;
      const path = join(import.meta.dirname, 'pictures', journey.title, `${steps} ${step}.png`);
      await mkdir(dirname(path), { recursive: true });
      await writeFile(path, await takePicture(page));
    },
  };
}

export type Member = ReturnType<typeof createMember>;

/** Makes the page behave like a phone, and sends its requests to the journey's own bank. */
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
  /** True to show the introduction. By default, it is skipped when it appears. */
  readsIntroduction: boolean;
  bank: RunningBank;
  member: Member;
  /** A second member, with a phone of their own. */
  colleague: Member;
}

/**
 * A Playwright test with its own practice bank. It fails after an uncaught error, if the app exposes a secret of the
 * member, and if the bank reports a problem, such as an unknown URL.
 */
export const journey = base.extend<JourneyFixtures, { appUrl: string }>({
  appUrl: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the names of required fixtures from this pattern
    async ({}, use) => {
      const app = await serveFolder(process.env.APP_BUILD ?? join(import.meta.dirname, '../dist'));
      await use(app.url);
      app.close();
    },
    { scope: 'worker' },
  ],
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the names of required fixtures from this pattern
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
    const findSecrets = watchLeakedSecrets(page, bank);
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
