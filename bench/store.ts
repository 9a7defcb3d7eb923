import type { Browser } from '@playwright/test';
import { type Comparison, slowDown, withBuild } from './comparison.ts';

/** Compares the app's store with a minimal store that receives the same changes. */
export function measureStore(browser: Browser): Promise<Comparison[]> {
  return withBuild(browser, { project: 'bench/fullStore', platform: 'web' }, ({ url, withPage }) =>
    withPage(async (page) => {
      await page.goto(url);
      await slowDown(page);
      return page.evaluate(() => window.compareStores());
    }),
  );
}
