import { readTenant } from '../../tenants/readTenant.ts';
import { expect, journey } from '../journey.ts';
import { createScreenWalker, type OpenedScreen } from '../walk.ts';

// Without this permission, a toast about the unknown location would cover other screens.
journey.use({ permissions: ['geolocation'], geolocation: { latitude: 44.4759, longitude: -73.2121 } });

/**
 * Elements that may differ until the next refresh. A wrong date is harmless, because the bank rejects payments on
 * holidays.
 */
const NOT_MISSED = /^- (link "Offer|button "(Message center|Date ))/;

/** Requests for later pages always fail, because the number of pages that a list loads varies. */
const LATER_PAGE = /[?&]offset=[1-9]/;

const MOST_TAPS = 5;

const TRY_AGAIN = /try again/i;

/** Returns the lines of an accessibility snapshot. Ignores toasts and the disabled state, which change at any time. */
function listLines(snapshot: string): string[] {
  const [, ...blocks] = `\n${snapshot}`.split(/\n(?=- )/);
  return blocks
    .filter((block) => !block.startsWith('- alert') && !NOT_MISSED.test(block))
    .flatMap((block) => block.split('\n').map((line) => line.trim().replace(' [disabled]', '')));
}

for (const username of ['ada', 'carl']) {
  journey(`Screens of ${username} are complete after a retry of failed requests`, async ({ member, context, bank }) => {
    // The test opens most screens twice.
    journey.slow();
    const { page } = member;
    const missing: Record<string, string[]> = {};
    // Requests that have failed since the screen was opened. Each fails only once. Undefined if no requests fail.
    let struck: Set<string> | undefined;
    await context.route(`${new URL(readTenant().API_URL).origin}/**`, (route) => {
      const method = route.request().method();
      const request = `${method} ${route.request().url()}`;
      const isAnswered = !struck || struck.has(request) || method === 'OPTIONS' || request.endsWith('/tokens/');
      if (isAnswered && !LATER_PAGE.test(request)) {
        return route.fallback();
      }
      struck?.add(request);
      return route.fulfill({ status: 503, headers: { 'access-control-allow-origin': '*' }, json: {} });
    });

    const retry = page.getByRole('button', { name: TRY_AGAIN }).first();
    const look = async (name: string, { settle, reopen }: OpenedScreen) => {
      const hasFailed = struck && struck.size > 0;
      struck = undefined;
      if (hasFailed) {
        // On a busy machine, the latest response may not have rendered yet.
        const read = async () => {
          let [before, now] = ['', await page.locator('body').ariaSnapshot()];
          while (now !== before) {
            await page.waitForTimeout(100);
            [before, now] = [now, await page.locator('body').ariaSnapshot()];
          }
          return listLines(now);
        };
        const seen = new Set<string>();
        // A retry can reveal the error of another request.
        for (let looks = 0, isWhole = false; looks <= MOST_TAPS && !isWhole; looks += 1) {
          const lines = await read();
          isWhole = !lines.some((line) => TRY_AGAIN.test(line));
          for (const line of lines) {
            seen.add(line);
          }
          if (!isWhole) {
            // A screen that polls may already have recovered, so the retry button can be missing.
            const isAsked = page.waitForRequest(() => true, { timeout: 1000 }).catch(() => {});
            await retry.click({ timeout: 3000 }).catch(() => {});
            await isAsked;
            await settle();
          }
        }
        await reopen();
        missing[name] = (await read()).filter((line) => !seen.has(line));
      }
      struck = new Set();
    };

    await bank.setFeatures({ cards: true, enable_subscription_management: true });
    await member.opensTheApp();
    await page.getByLabel('Password', { exact: true }).waitFor();
    // Hides screen reader announcements and documents, which appear with a variable delay.
    await page.addStyleTag({ content: 'body > [aria-live], [role=document] > * { display: none !important }' });
    struck = new Set();
    await member.signsIn(username);
    await retry.waitFor();
    await member.reaches('no tabs');
    await retry.click();
    await page.getByRole('tab').first().waitFor();
    await createScreenWalker(page, look, username)();
    expect(Object.entries(missing).filter(([, lines]) => lines.length > 0)).toEqual([]);
  });
}
