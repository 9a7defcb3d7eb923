/*
 * Checks the app's components in its catalogue, apart from the screens that use them. The first
 * journey runs once per entry in READERS, photographs and inspects the tabs, drawers and toasts,
 * and gathers the faults to report them together at the end. Two more journeys cover how a drawer
 * behaves: which events it emits for each way of closing it, and how it handles the keyboard.
 * Drawers are animated, so the helpers and journeys wait for them to settle before they measure or
 * touch anything.
 */
import type { Page } from '@playwright/test';
import { changeBuildConfiguration, openCatalogue, openTab, showWholeTab, TABS } from '../catalogue.ts';
import { inspect } from '../inspection.ts';
import { expect, journey } from '../journey.ts';
import { stopClock } from '../stopClock.ts';

// Browsers only apply the phone's font size if `isMobile` is true.
journey.use({ isMobile: true, deviceScaleFactor: 1 });

const PLUM_HOLLOW = { name: 'Plum Hollow', long_name: 'Plum Hollow Bank', deposit_insurer: 'FDIC' };

/**
 * Each entry becomes a journey of its own. An institution is given only where the look belongs to
 * another tenant, so that the bank's answer fits the colours.
 */
const READERS = [
  { reader: 'in the colours of Maple River', width: 390, look: {} },
  {
    reader: 'in the colours of Plum Hollow',
    width: 390,
    look: { tenant: 'plum_hollow_local' },
    institution: PLUM_HOLLOW,
  },
  { reader: 'on a small phone with a large font size', width: 320, look: { textScale: 2 } },
  { reader: 'on a tablet', width: 768, look: {} },
];

for (const { reader, width, look, institution } of READERS) {
  journey(`Components have no layout or accessibility errors ${reader}`, async ({ member, context, bank, appUrl }) => {
    journey.setTimeout(180_000);
    const { page } = member;
    // The look and the bank's answer have to be in place before the catalogue is opened.
    await changeBuildConfiguration(context, look);
    if (institution) {
      const answer = { status: 200, body: { institution } };
      await bank.disturb({ path: 'institution', answer, times: 100 });
    }
    // Keyed by tab or drawer. Collecting the faults lets a single run report all of them instead
    // of stopping at the first.
    const faults: Record<string, string[]> = {};
    await page.setViewportSize({ width, height: 844 });
    await openCatalogue(page, appUrl);
    for (const tab of TABS) {
      // Gives each tab the same starting height, whatever happened to the viewport during the
      // previous one.
      await page.setViewportSize({ width, height: 844 });
      await openTab(page, tab);
      await showWholeTab(page, tab);
      await member.reaches(tab);
      faults[tab] = await inspect(page);
    }
    await page.setViewportSize({ width, height: 844 });
    // The second value names the drawer and is also its key in the faults, so it must differ from
    // the names of the tabs, or it would overwrite their results.
    for (const [tab, drawer, opener] of [
      ['Selectors', 'Accounts', page.getByTestId('transfer-source-account')],
      ['Selectors', 'Days', page.getByTestId('select-date-dropdown')],
      ['Selectors', 'Frequencies', page.getByRole('button', { name: /^Frequency/ })],
      ['Drawers', 'Details', page.getByRole('button', { name: 'Read details' })],
      ['Drawers', 'Question', page.getByRole('button', { name: 'Confirm something' })],
    ] as const) {
      await openTab(page, tab);
      await opener.first().click();
      await seeDrawerRise(page);
      await member.reaches(drawer);
      faults[drawer] = await inspect(page);
      // Clicks just below the top edge, outside the drawer, to close it. The next round needs it
      // gone before it can reach its own opener.
      await page.mouse.click(width / 2, 5);
      await expect(page.getByTestId('drawer-content')).toBeHidden();
    }
    await openTab(page, 'Notices');
    // Scrolls before the toast appears, because scrolling changes its position.
    const another = page.getByRole('button', { name: 'Throw a toast (error)' });
    await another.scrollIntoViewIfNeeded();
    await member.taps('Throw a long toast');
    const toast = page.getByRole('alert').filter({ hasText: 'already been posted' });
    await toast.waitFor();
    await member.reaches('long toast');
    const { y = 0, height = 0 } = (await toast.boundingBox()) ?? {};
    // A long message may take up less than half of the screen, here less than 422 pixels.
    expect(height).toBeLessThan(844 / 2);
    // A second toast must not move the first one, which the member may be about to tap.
    await another.click();
    await page.getByRole('alert').filter({ hasText: 'is on its way' }).waitFor();
    await member.reaches('two toasts');
    expect(await toast.boundingBox()).toMatchObject({ y, height });
    expect(Object.entries(faults).filter(([, found]) => found.length > 0)).toEqual([]);
  });
}

/** Waits until the bottom of the drawer has reached the bottom of the screen. */
async function seeDrawerRise(page: Page): Promise<void> {
  const content = page.getByTestId('drawer-content');
  await expect
    .poll(async () => {
      // Without a box the sum is 0, which never equals the height of the screen, so polling goes
      // on. On a screen of 844, a drawer 500 high has arrived once y is 344.
      const { y, height } = (await content.boundingBox()) ?? { y: 0, height: 0 };
      return Math.round(y + height);
    })
    .toBe(page.viewportSize()?.height);
}

/** Closes the drawer with a fast swipe. The simulated clock keeps its speed constant. */
async function throwDown(page: Page): Promise<void> {
  await stopClock(page);
  const { x, y } = (await page.getByTestId('drawer-handle').boundingBox()) ?? { x: 0, y: 0 };
  await page.mouse.move(x + 100, y + 20);
  await page.mouse.down();
  // Eight steps of 20 pixels, each 10 simulated milliseconds long, move the pointer 160 pixels in
  // 80 ms, which is 2 pixels per millisecond however slow the machine is.
  for (let distance = 20; distance <= 160; distance += 20) {
    await page.clock.runFor(10);
    await page.mouse.move(x + 100, y + 20 + distance);
  }
  // Releases before the clock resumes, so that no pause after the last movement can turn the swipe
  // into a slow drag.
  await page.mouse.up();
  await page.clock.resume();
}

journey('A closing drawer emits one "choose" or "cancel" event, then "close"', async ({ member, appUrl }) => {
  const { page } = member;
  await openCatalogue(page, appUrl);
  await openTab(page, 'Drawers');
  // The page keeps listing the events of earlier rounds, so the expected list grows along with it
  // and is never reset.
  const told: string[] = [];
  for (const [close, events] of [
    [() => member.taps('Choose maple'), ['choose {"tree":"maple"}', 'close']],
    [() => member.taps('Close drawer'), ['cancel {"mode":"x"}', 'close']],
    [() => page.mouse.click(195, 20), ['cancel {"mode":"scrim"}', 'close']],
    [() => throwDown(page), ['cancel {"mode":"drag"}', 'close']],
  ] as const) {
    await member.taps('Open drawer');
    await member.sees('The sheet is as tall as its page.');
    if (told.length === 0) {
      await member.reaches('open');
      // The part of the sheet below the screen must not make the page scrollable.
      expect(await page.evaluate(() => document.documentElement.scrollHeight - innerHeight)).toBe(0);
    }
    // The drawer ignores touches while it opens.
    await page.getByTestId('drawer-handle').click({ trial: true });
    await close();
    await expect(page.getByTestId('drawer-title')).toBeHidden();
    told.push(...events);
    // An array demands the exact number and order of entries. After the second round these are
    // choose, close, cancel, close; a repeated or late event from an earlier round would fail too.
    await expect(page.getByTestId('drawer-events').locator('> *')).toHaveText(told);
  }
});

journey('Tab stays in an open drawer, Escape closes it, and Space ticks a checkbox', async ({ member, appUrl }) => {
  const { page } = member;
  await openCatalogue(page, appUrl);
  await openTab(page, 'Drawers');
  // The second click follows while the drawer is opening and must not upset it.
  await page.getByRole('button', { name: 'Open drawer' }).dblclick();
  await member.sees('The sheet is as tall as its page.');
  for (let presses = 0; presses < 8; presses += 1) {
    await page.keyboard.press('Tab');
    // closest() returns null as soon as the focus is on an element outside the drawer.
    expect(await page.evaluate(() => document.activeElement?.closest('[data-testid="drawer-modal"]'))).toBeTruthy();
  }
  await page.keyboard.press('Escape');
  await expect(page.getByTestId('drawer-title')).toBeHidden();
  // Keyboard users must get back to where they were before the drawer opened.
  await expect(page.getByRole('button', { name: 'Open drawer' })).toBeFocused();

  await openTab(page, 'Choices');
  const box = page.getByRole('checkbox', { checked: false }).first();
  await box.focus();
  // Asks the focused element, because the locator above only matches unticked checkboxes and would
  // move on to another one after the key press.
  const isTicked = () => page.evaluate(() => document.activeElement?.ariaChecked);
  await page.keyboard.press('Space');
  await expect.poll(isTicked).toBe('true');
});
