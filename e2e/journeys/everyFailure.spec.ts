import { readTenant } from '../../tenants/readTenant.ts';
import { expect, journey } from '../journey.ts';
import { createScreenWalker, type OpenedScreen } from '../walk.ts';

// A notice that their place is unknown would cover other screens.
journey.use({ permissions: ['geolocation'], geolocation: { latitude: 44.4759, longitude: -73.2121 } });

/** What nobody misses until it comes with the next refresh. On a holiday that isn't known, the bank itself refuses a bill. */
const NOT_MISSED = /^- (link "Offer|button "(Message center|Date ))/;

/** These come at a pace of their own, so a list ends here with its first page. */
const LATER_PAGE = /[?&]offset=[1-9]/;

const MOST_TAPS = 5;

const TRY_AGAIN = /try again/i;

/** The lines of what a screen reader finds, without the notices that pass. A drawn document enables its buttons late. */
function listLines(snapshot: string): string[] {
  const [, ...blocks] = `\n${snapshot}`.split(/\n(?=- )/);
  return blocks
    .filter((block) => !block.startsWith('- alert') && !NOT_MISSED.test(block))
    .flatMap((block) => block.split('\n').map((line) => line.trim().replace(' [disabled]', '')));
}

for (const username of ['ada', 'carl']) {
  journey(`Every screen of ${username} recovers from requests that fail once`, async ({ member, context, bank }) => {
    // It looks at most screens twice.
    journey.slow();
    const { page } = member;
    const missing: Record<string, string[]> = {};
    // Of the requests that a screen sends when it opens, each fails once. Its later ones are answered.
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
        // On a busy machine an answer may have come and not be drawn yet.
        const read = async () => {
          let [before, now] = ['', await page.locator('body').ariaSnapshot()];
          while (now !== before) {
            await page.waitForTimeout(100);
            [before, now] = [now, await page.locator('body').ariaSnapshot()];
          }
          return listLines(now);
        };
        const seen = new Set<string>();
        // One failure may have hidden the next.
        for (let looks = 0, isWhole = false; looks <= MOST_TAPS && !isWhole; looks += 1) {
          const lines = await read();
          isWhole = !lines.some((line) => TRY_AGAIN.test(line));
          for (const line of lines) {
            seen.add(line);
          }
          if (!isWhole) {
            // A screen that asks every few seconds may have recovered by itself meanwhile.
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
    // What is only spoken comes a while after its screen, and a worker draws documents at a pace of its own.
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
