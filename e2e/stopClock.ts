import type { Page } from '@playwright/test';

/** The clock can only be stopped at a future time, and a busy machine needs a few seconds to do so. */
const AHEAD_MS = 5000;

/** Stops the page's clock until `page.clock.resume()` is called. */
export async function stopClock(page: Page): Promise<void> {
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + AHEAD_MS);
}
