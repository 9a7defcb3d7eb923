/*
 * Places a travel notice for a card and deletes it again. The journey first submits the empty form
 * to see its complaints, then picks countries and dates, and compares the request with what was
 * picked. The same button opens the form or the active notice, depending on whether a notice
 * exists, which is how the journey tells that placing and deleting worked.
 */
import { inspect } from '../inspection.ts';
import { expect, journey } from '../journey.ts';

const NOTICE = 'cards/card-ada-debit/travel_note/';

journey('A member adds a travel notice for a card, and deletes it', async ({ member, bank, appUrl }) => {
  journey.slow();
  const { page } = member;
  await page.goto(`${appUrl}/mobile/card/card-ada-debit?user=ada`);
  await page.getByLabel('Username', { exact: true }).waitFor();
  await member.signsIn('ada');
  const opensNotice = () => page.getByRole('button', { name: /^Set travel notice/ }).click();
  await opensNotice();
  await member.taps('Submit travel note');
  await member.sees('Destination required.');
  await member.sees('Start date required.');
  expect(await inspect(page)).toEqual([]);
  await member.reaches('nothing filled in');

  await page.getByText('Country', { exact: true }).click();
  // Jumps to the end of the list by its letter. Zambia in view shows that the jump worked, and the
  // "A" below leads back to the countries to be ticked.
  await page.getByTestId('Z').click();
  await expect(page.getByRole('checkbox', { name: 'Zambia' })).toBeInViewport();
  await page.getByTestId('A').first().click();
  await page.getByRole('checkbox', { name: 'Argentina' }).click();
  await page.getByRole('checkbox', { name: 'Albania' }).click();
  expect(await inspect(page)).toEqual([]);
  await member.reaches('countries');
  await member.taps('Done');
  // Formats the date inside the page, so that it follows the page's clock, time zone and calendar
  // day, not those of the test process.
  const today = await page.evaluate(() =>
    new Intl.DateTimeFormat('en', { weekday: 'long', month: 'long', day: 'numeric' }).format(),
  );
  // Needs an exact match, because "January 1" is also the beginning of "January 15".
  const day = page.getByRole('button', { name: today, exact: true });
  // Picks today for both dates, so a trip that starts and ends on the same day must be accepted.
  // The day has to disappear before the next round, because the second calendar contains a button
  // of the same name.
  for (const date of ['Start date', 'End date']) {
    await page.getByRole('button', { name: date }).click();
    await day.click();
    await expect(day).toHaveCount(0);
  }
  expect(await inspect(page)).toEqual([]);
  await member.reaches('filled in');
  await member.taps('Submit travel note');
  await member.sees('Travel notice placed.');
  // Expects two requests for this path, of which just the second is examined. The codes follow the
  // order of ticking, Argentina before Albania, and not the alphabet.
  expect(await bank.requests(NOTICE)).toMatchObject([{}, { body: { travel_destination_codes: ['AR', 'AL'] } }]);

  await opensNotice();
  await member.sees('You have an active travel notice. To make changes, please reach out to Support.');
  expect(await inspect(page)).toEqual([]);
  await member.reaches('placed');
  await member.taps('Delete');
  await page.getByTestId('confirmation-drawer-confirm').click();
  await member.sees('Travel notice deleted.');
  // The form with its destinations shows up again, where the active notice was shown before the
  // deletion.
  await opensNotice();
  await member.sees('Destinations');
});
