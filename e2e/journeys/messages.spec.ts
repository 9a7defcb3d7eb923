/*
 * Plays the message center from a member's side: a conversation with a photo and its reply, a
 * search for an old thread, and a failed send at a large font size, plus the contact screen
 * without a sign-in. Journeys that need a signed-in member go through opensMessages, which returns
 * once a message is listed. Time is moved on two sides, with bank.setClock for the bank and
 * page.clock for the browser.
 */
import { changeBuildConfiguration } from '../catalogue.ts';
import { expect, journey, type Member } from '../journey.ts';

/** Interval at which an open conversation fetches new messages. */
const POLL_MS = 5000;

async function opensMessages(member: Member) {
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('ada');
  await member.taps('Message center');
  await member.sees('A new card');
}

journey('A member sends a message with a photo, and the reply appears without a reload', async ({ member, bank }) => {
  const { page } = member;
  const loaded: string[] = [];
  // Registered before the app starts, so that the first storage request is already recorded. The
  // push runs only if the URL contains /storage/.
  page.on('request', (request) => request.url().includes('/storage/') && loaded.push(request.url()));
  await opensMessages(member);
  await member.reaches('message center');
  await member.taps('Create new message');
  await page.getByLabel('Subject', { exact: true }).fill('My check book');
  await page.getByLabel('Message', { exact: true }).fill('Page three is missing.\nSee the photo.');

  await member.taps('Attach file');
  // Taking the screenshot waits until the menu accepts taps.
  await member.reaches('ways to a photo');
  // The wait has to begin before the tap. A chooser that opens earlier would be missed, and the
  // await below would run into its timeout.
  const chooser = page.waitForEvent('filechooser');
  await member.taps('Choose from library...');
  await (await chooser).setFiles('practice-bank/areas/promotions/banner.png');
  await expect(page.getByLabel('Remove attachment')).toBeVisible();
  await member.reaches('written');

  await member.taps('Send message');
  await member.sees(/Page three is missing/);
  await expect(page.getByLabel('Attached image')).toBeVisible();
  await member.reaches('sent');
  // Browsers scroll to a focused element, which must not move the reply field.
  const field = page.getByLabel('Reply to message');
  const place = await field.boundingBox();
  await page.getByLabel('Send message').evaluate((button) => button.scrollIntoView());
  expect(await field.boundingBox()).toEqual(place);

  // The photo must have been requested at least once before the count is taken. One poll later the
  // count has to be the same, which shows that fetching new messages doesn't load the photo again.
  await expect.poll(() => loaded.length).toBeGreaterThan(0);
  const loadedBefore = loaded.length;
  await bank.setClock(new Date(Date.now() + 60_000));
  await page.clock.runFor(POLL_MS);
  await member.sees('Thank you for your message. We are looking into it.');
  await member.reaches('answered');
  expect(loaded).toHaveLength(loadedBefore);

  await page.getByLabel('Attached image').click();
  await member.reaches('photo');
  await member.taps('Close');
  await member.taps('Back');
  await member.sees('My check book');
  await member.reaches('listed');
});

journey('A member finds an old conversation with the search', async ({ member }) => {
  const { page } = member;
  await opensMessages(member);
  await page.getByRole('tab', { name: 'Tab label: older' }).click();
  await member.sees('Mortgage rate');
  await member.taps('Search messages');
  await page.getByLabel('Search messages', { exact: true }).last().fill('yacht');
  await member.sees(/We couldn't find any messages/);
  await page.getByLabel('Search messages', { exact: true }).last().fill('mort');
  // A click needs exactly one match, so "mort" has to narrow the search to a single row.
  await page.getByTestId('thread-row-search').click();
  await member.sees(/Shall we call you/);
  await member.reaches('old conversation');
});

journey('The contact screen shows the routing number before the sign-in', async ({ member }) => {
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.taps('CONTACT');
  await member.sees('Routing number');
  await member.reaches('contact');
});

journey.describe('on a small phone', () => {
  journey.use({ isMobile: true, viewport: { width: 375, height: 667 } });

  journey(
    'With a large font size, the error of an unsent message is visible above the keyboard',
    async ({ member, bank, context }) => {
      const { page } = member;
      // Must come before opensMessages, which starts the app, so that the app loads with the
      // doubled text.
      await changeBuildConfiguration(context, { textScale: 2 });
      await opensMessages(member);
      await member.taps('Create new message');
      // The keyboard covers the rest of the screen.
      await page.setViewportSize({ width: 375, height: 407 });
      await page.getByLabel('Subject', { exact: true }).fill('A payment that I made twice');
      await page.getByLabel('Message', { exact: true }).fill('One was meant\nfor my neighbor.\nPlease help.');
      // Set up after the conversations are listed and limited to POST, so that only the sending is
      // answered with 503.
      await bank.disturb({ path: 'threads/', method: 'POST', answer: { status: 503 } });
      await member.taps('Send message');
      await member.sees('Message failed to send. Please try again.');
      await member.reaches('not sent');
    },
  );
});
