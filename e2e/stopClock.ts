import type { Page } from '@playwright/test';

/** The clock can't be stopped in the past, and a busy machine takes its time to stop it. */
const AHEAD_MS = 5000;

/** Lets time stand still in the page, until its clock resumes. */
export async function stopClock(page: Page): Promise<void> {
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + AHEAD_MS);
}
