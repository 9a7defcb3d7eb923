import type { Page } from '@playwright/test';
import { expect, journey, type Member } from '../journey.ts';

const DAYS = 3;
const APPROVED = 'Payment approved. The submitter has been notified.';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

/** Runs in the browser before the app loads. Records all active timers. */
function noteTimers(): void {
  const running = new Set<number>();
  const { setTimeout, setInterval, clearTimeout, clearInterval } = window;
  const clear = (stop: (timer?: number) => void) => (timer?: number) => {
    running.delete(timer ?? 0);
    stop(timer);
  };
  const note = (timer: number) => {
    running.add(timer);
    return timer;
  };
  Object.assign(window, {
    running,
    setInterval: (run: () => void, ms?: number) => note(setInterval(run, ms)),
    setTimeout: (run: (...values: unknown[]) => void, ms?: number, ...values: unknown[]) => {
      const end = () => {
        running.delete(timer);
        run(...values);
      };
      const timer = note(setTimeout(end, ms));
      return timer;
    },
    clearTimeout: clear(clearTimeout),
    clearInterval: clear(clearInterval),
  });
}

/** Returns a function that counts timers, event listeners and DOM nodes, to find memory leaks. */
async function createCounter(page: Page) {
  await page.addInitScript(noteTimers);
  const browser = await page.context().newCDPSession(page);
  await browser.send('Performance.enable');
  return async () => {
    await browser.send('HeapProfiler.collectGarbage');
    const { metrics } = await browser.send('Performance.getMetrics');
    const held = metrics.filter(({ name }) => ['JSEventListeners', 'Nodes', 'Documents'].includes(name));
    const timers = await page.evaluate(() => (Reflect.get(window, 'running') as Set<number>).size);
    return { ...Object.fromEntries(held.map(({ name, value }) => [name, value])), timers };
  };
}

/** Leaves the phone idle until the member is signed out. */
async function isLeftAlone({ page, sees, taps }: Member): Promise<void> {
  await page.clock.fastForward('15:10');
  await sees('Welcome back!');
  // The bank rejects requests with a future date.
  await page.clock.setSystemTime(new Date());
  await taps('Clear username');
}

async function pays(member: Member): Promise<void> {
  const { page } = member;
  await button(page, /^Household Checking/).click();
  await member.taps('Transfer funds');
  await page.getByLabel('Amount', { exact: true }).fill('1.00');
  await button(page, /^To/).click();
  await button(page, /^Everyday Checking/).click();
  await expect(button(page, /^Everyday Checking/)).toHaveCount(0);
  await member.taps('Continue');
  await member.sees('Step 2 of 3');
  await member.taps('Continue');
  await member.taps('Send money');
  await member.sees('Transfer receipt');
  await member.taps('Done');
}

journey('Two members use the same phone in turns without leaking memory', async ({ member, bank }) => {
  journey.slow();
  const { page } = member;
  const count = await createCounter(page);
  await bank.setFeatures({ mobile_transfers_redesign: true });
  // With a low balance, each transfer would need a confirmation.
  await bank.book({ accountId: 'ada-household', amount: 100000, description: 'Salary' });
  await member.startsTheApp();
  await member.seesTheLogoGo();
  let first: object | undefined;
  for (let day = 1; day <= DAYS; day += 1) {
    await member.signsIn('ada');
    await pays(member);
    await page.context().setOffline(true);
    await member.taps('Message center');
    await page.clock.runFor(30_000);
    await page.context().setOffline(false);
    await member.taps('Create new message');
    await member.taps('Attach file');
    await member.sees('Choose from library...');
    await isLeftAlone(member);

    await member.signsIn('carl');
    await member.taps('Review now');
    await expect(page.getByText(/Ada|Household/)).toHaveCount(0);
    await button(page, 'Approve').first().click();
    await member.sees(APPROVED);
    // A toast that wasn't visible long enough is shown again later.
    await page.clock.runFor(5000);
    await expect(page.getByText(APPROVED)).toHaveCount(0);
    await isLeftAlone(member);
    let before: object | undefined;
    await expect(async () => {
      // React keeps the last rendered screen in memory until another one renders.
      await member.taps('CONTACT');
      await member.taps('Back');
      await member.sees('Log in');
      // The app stores changes of its state a second later.
      await page.clock.runFor(2000);
      const now = await count();
      const last = before;
      before = now;
      expect(now).toEqual(first ?? last);
    }).toPass({ timeout: 30_000 });
    first ??= before;
  }
});
