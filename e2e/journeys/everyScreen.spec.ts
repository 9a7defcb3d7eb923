/*
 * Walks through the screens of the app in six combinations of user, width, font size, language and
 * colours, and collects what is wrong instead of stopping at the first fault. The walker moves
 * from screen to screen and calls back; the callbacks fill one shared record of faults by screen
 * name, which must have no entries with faults at the end. One walk happens before the sign-in and
 * one after it, with the introduction inspected in between. A last journey spoils the contrast of
 * a text on purpose, to prove that the inspection can find something.
 */
import { PRACTICE_PASSWORD } from '../../practice-bank/areas/members/records.ts';
import { changeBuildConfiguration } from '../catalogue.ts';
import { inspect } from '../inspection.ts';
import { expect, journey } from '../journey.ts';
import { inspectDrawers, inspectNotice } from '../reach.ts';
import { watchLayoutShifts } from '../shifts.ts';
import { createScreenWalker } from '../walk.ts';

// Browsers only apply the phone's font size if `isMobile` is true.
journey.use({ isMobile: true, deviceScaleFactor: 1, readsIntroduction: true });
// Without this permission, a toast about the unknown location would cover other screens.
journey.use({ permissions: ['geolocation'], geolocation: { latitude: 44.4759, longitude: -73.2121 } });

/** White text is unreadable on these colours, and vice versa. */
const LIGHT_COLORS = { PRIMARY_COLOR: '#FFC72C', SECONDARY_COLOR: '#8FD3F0', TERTIARY_COLOR: '#BFE3B4' };

// Each combination becomes its own journey. Several share the group title en-US, so the reader
// text must stay unique, because Playwright rejects two tests with the same full title in a file.
for (const { reader, username, width, textScale, locale = 'en-US', colors } of [
  { reader: 'on a small phone with a large font size', username: 'ada', width: 320, textScale: 2 },
  {
    reader: 'in Spanish on a small phone with a large font size',
    username: 'ada',
    width: 320,
    textScale: 2,
    locale: 'es-US',
  },
  { reader: 'on a tablet', username: 'ada', width: 768, textScale: 1 },
  { reader: 'in light brand colours', username: 'ada', width: 390, textScale: 1, colors: LIGHT_COLORS },
  { reader: 'for a business on a small phone with a large font size', username: 'carl', width: 320, textScale: 2 },
  { reader: 'for a business', username: 'carl', width: 390, textScale: 1 },
]) {
  // The locale belongs to the browser context, which exists before the test body runs, so it is
  // set for a group and not inside the journey.
  journey.describe(locale, () => {
    journey.use({ locale });
    journey(`No screen has layout or accessibility errors ${reader}`, async ({ member, context, bank }) => {
      // The test opens about a hundred screens.
      journey.slow();
      const { page } = member;
      const faults: Record<string, string[]> = {};
      const untranslated: string[] = [];
      page.on('console', (message) => {
        if (message.text().startsWith('Translations:')) {
          untranslated.push(message.text());
        }
      });
      // This has to be in place before the app starts, or shifts during the first load would be
      // missed.
      const takeShifts = await watchLayoutShifts(page, textScale);
      const look = async (name: string) => {
        await member.reaches(name);
        // The error screen would hide all following screens.
        await expect(page.getByText('We cannot open the app'), `${name} can be opened`).toHaveCount(0);
        // A look replaces the list under its name, so two screens with the same name would lose
        // faults. The drawer number added in lookAround keeps the names apart.
        faults[name] = [...(await takeShifts()), ...(await inspect(page))];
      };
      await bank.setFeatures({ cards: true, enable_subscription_management: true });
      await page.setViewportSize({ width, height: 640 });
      await changeBuildConfiguration(context, { colors, textScale, isRelease: true });
      await member.startsTheApp();
      await member.seesTheLogoGo();
      const knownComponents = await page.evaluateHandle(() => new Set<unknown>());
      const lookAround = async (name: string) => {
        await look(name);
        const lost = await inspectDrawers(page, knownComponents, (position) => look(`${name}, drawer ${position + 1}`));
        // The look at the start of this function has created the list, so these findings are
        // appended to it. Shifts are taken once more because the drawers were opened after that
        // look.
        faults[name]?.push(...(await inspectNotice(page)), ...lost, ...(await takeShifts()));
      };
      const walk = createScreenWalker(page, lookAround, username);
      await walk();
      // Labels depend on the language, test ids don't.
      await page.getByTestId('login-screen-username').fill(username);
      await page.getByTestId('login-screen-password').fill(PRACTICE_PASSWORD);
      await page.getByTestId('Log in').click();
      await page.getByTestId('Skip').waitFor();
      await look('Introduction');
      await page.getByTestId('Skip').click();
      await page.getByRole('tab').first().waitFor();
      await walk();
      // Screens without faults are dropped first, so a failure message lists just the faulty
      // screens with their faults.
      expect(Object.entries(faults).filter(([, found]) => found.length > 0)).toEqual([]);
      expect(untranslated).toEqual([]);
    });
  });
}

journey('The accessibility check reports low contrast, even of text below transparent elements', async ({ member }) => {
  const { page } = member;
  await member.opensTheApp();
  await page.getByText('Welcome!').evaluate((text) => {
    text.style.color = '#DDDDDD';
  });
  // The list must hold exactly this one fault, so an additional finding on the welcome screen
  // fails the journey too.
  expect(await inspect(page)).toEqual([expect.stringMatching(/^color-contrast .*Welcome!/)]);
});
