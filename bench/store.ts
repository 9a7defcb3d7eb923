import type { Browser } from '@playwright/test';
import { type Comparison, slowDown, withBuild } from './comparison.ts';

/** What a full store costs while it is used, beside the same work done in the plainest way. */
export function measureStore(browser: Browser): Promise<Comparison[]> {
  return withBuild(browser, { project: 'bench/fullStore', platform: 'web' }, ({ url, withPage }) =>
    withPage(async (page) => {
      await page.goto(url);
      await slowDown(page);
      return page.evaluate(() => window.compareStores());
    }),
  );
}
