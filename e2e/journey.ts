import { join } from 'node:path';
import { test as base, expect, type Page, type TestInfo } from '@playwright/test';
import { type RunningBank, startBank } from '../practice-bank/startBank.ts';
import { readTenant } from '../tenants/readTenant.ts';
import { serveFolder } from './serveFolder.ts';

/** How long the loading screen shows the logo at least. */
const LOGO_MS = 2000;

/** A person with the application in their hand. */
function createMember(page: Page, appUrl: string, journey: TestInfo) {
  let steps = 0;
  return {
    page,
    async opensTheApp(): Promise<void> {
      await page.goto(appUrl);
    },
    /** Opens the application and finds its loading screen. */
    async startsTheApp(): Promise<void> {
      await page.goto(appUrl);
      await expect(page.getByText('Powered by Velto')).toBeVisible();
    },
    /** Looks at the logo for as long as it is shown, without anybody having to wait. */
    async seesTheLogoGo(): Promise<void> {
      await page.clock.runFor(LOGO_MS);
      await expect(page.getByText('Powered by Velto')).toBeHidden();
    },
    async sees(text: string | RegExp): Promise<void> {
      await expect(page.getByText(text)).toBeVisible();
    },
    async taps(name: string): Promise<void> {
      await page.getByRole('button', { name }).click();
    },
    /** Names the step that has been reached and keeps a picture of it in e2e/pictures. */
    async reaches(step: string): Promise<void> {
      steps += 1;
      const file = `${steps} ${step}.png`;
      await page.screenshot({
        path: join(import.meta.dirname, 'pictures', journey.title, file),
        animations: 'disabled',
      });
    },
  };
}

interface JourneyFixtures {
  bank: RunningBank;
  member: ReturnType<typeof createMember>;
}

/** Every journey has a bank of its own, to which the requests of its browser go. */
export const journey = base.extend<JourneyFixtures, { appUrl: string }>({
  appUrl: [
    // biome-ignore lint/correctness/noEmptyPattern: the runner reads from the pattern what a fixture needs
    async ({}, use) => {
      const app = await serveFolder(join(import.meta.dirname, '../dist'));
      await use(app.url);
      app.close();
    },
    { scope: 'worker' },
  ],
  // biome-ignore lint/correctness/noEmptyPattern: the runner reads from the pattern what a fixture needs
  bank: async ({}, use) => {
    const bank = await startBank();
    await use(bank);
    await bank.close();
  },
  member: async ({ page, context, bank, appUrl }, use, testInfo) => {
    const { API_URL } = readTenant();
    await context.route(`${API_URL}/**`, (route) =>
      route.continue({ url: route.request().url().replace(API_URL, bank.apiUrl) }),
    );
    await page.clock.install();
    await use(createMember(page, appUrl, testInfo));
  },
});

export { expect };
