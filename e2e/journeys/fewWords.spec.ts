/*
 * Finds screens that lose content when the bank leaves optional fields out of its responses. A
 * first walk counts headings, fields and rows of each screen while the responses are complete.
 * Then the bank is told to say less, the app is opened again, and a second walk compares each
 * screen with the counts under the same name. Differences are gathered in a list that is checked
 * at the end, so one poor screen doesn't hide the others.
 */
import type { Page } from '@playwright/test';
import { numberIds } from '../../practice-bank/control/fewWords.ts';
import { expect, journey } from '../journey.ts';
import { SHOWN } from '../screens.ts';
import { createScreenWalker } from '../walk.ts';

// Lists only render visible rows, so the screen is taller than usual.
journey.use({ deviceScaleFactor: 1, viewport: { width: 390, height: 1600 } });
journey.use({ permissions: ['geolocation'], geolocation: { latitude: 44.4759, longitude: -73.2121 } });

/**
 * The word boundaries let longer words such as "annulled" or "nullify" pass. The text "[object "
 * stands outside of them, because a bracket is not a word character.
 */
const NONSENSE = /\b(undefined|null|NaN|Invalid Date)\b|\[object /;

/**
 * Joining without an argument puts commas between the selectors, so the result matches an element
 * with one of these roles.
 */
const PRESSABLE = ['button', 'link', 'checkbox', 'radio', 'tab'].map((role) => `[role=${role}]`).join();

/** Runs in the browser. Counts visible elements, except toasts and list filters, whose number varies. */
function countShown(selector: string): number {
  // Playwright sends this function to the browser as text, so it can't use constants of this
  // module. That is why the selector is passed as an argument.
  const isShown = (element: Element) =>
    element.checkVisibility({ visibilityProperty: true }) &&
    !element.closest('[inert], [aria-hidden=true], [role=alert], [data-testid=filter-bar]');
  return [...document.querySelectorAll(selector)].filter(isShown).length;
}

async function readScreen(page: Page) {
  // The value of a field is not part of the text of the page, so it is read separately and
  // searched for nonsense below. Hidden fields are counted too, unlike headings and rows.
  const fields = await page.locator('input, textarea').evaluateAll((all) => all.map((field) => Object(field).value));
  return {
    headings: await page.evaluate(countShown, '[role=heading]'),
    fields: fields.length,
    rows: await page.evaluate(countShown, `button, a[href], ${PRESSABLE}`),
    nonsense: [...(await page.getByText(NONSENSE).allTextContents()), ...fields].filter((text) => NONSENSE.test(text)),
  };
}

type Screen = Awaited<ReturnType<typeof readScreen>>;

for (const { person, username } of [
  { person: 'a member', username: 'ada' },
  { person: 'a business', username: 'carl' },
]) {
  journey(`Screens of ${person} show all rows if responses lack optional fields`, async ({ member, context, bank }) => {
    // The test opens all screens twice.
    journey.slow();
    const { page } = member;
    const usual = new Map<string, Screen>();
    const faults: string[] = [];
    // The pattern covers both "record arrived" and "record that arrived", in upper or lower case.
    // Such messages count as faults in both walks.
    page.on('console', (message) => {
      if (/record (that )?arrived/i.test(message.text())) {
        faults.push(message.text());
      }
    });
    const signIn = async () => {
      await member.opensTheApp();
      await member.signsIn(username);
      await page.getByRole('tab').first().waitFor();
    };
    const remember = async (name: string) => {
      usual.set(name, await readScreen(page));
    };
    const compare = async (name: string) => {
      // A screen that the first walk didn't reach is compared with zeros, so it can fail for
      // nonsense but not for lost rows.
      const { headings = 0, fields = 0, rows = 0 } = usual.get(name) ?? {};
      // Describes what is missing now: with 5 rows before and 3 now, it returns "3 of 5 rows".
      // More rows than before are no loss.
      const findLosses = async () => {
        const now = await readScreen(page);
        return [
          ...now.nonsense,
          ...(now.headings < headings ? [`${now.headings} of ${headings} headings`] : []),
          ...(now.fields < fields ? [`${now.fields} of ${fields} fields`] : []),
          ...(now.rows < rows ? [`${now.rows} of ${rows} rows`] : []),
        ];
      };
      // Some lists are paginated, and load further rows while they are visible.
      await expect
        .poll(findLosses)
        .toEqual([])
        .catch(async () => faults.push(`${name} shows ${await findLosses()}`));
    };

    // Documents render slowly, and their content isn't tested here.
    await context.route('**/drawPages-*.js', (route) => route.abort());
    await bank.setFeatures({ cards: true, enable_subscription_management: true, onboarding_prompts: true });
    await signIn();
    await createScreenWalker(page, remember, username)();
    // The order matters: the complete responses must have been counted before the bank changes,
    // and the storage is cleared before the app opens again, so that records saved there by the
    // first run can't fill the gaps.
    await bank.speakLess();
    await page.evaluate(() => localStorage.clear());
    await signIn();
    await createScreenWalker(page, compare, username, numberIds(SHOWN))();
    expect(faults).toEqual([]);
  });
}
