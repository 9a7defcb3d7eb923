/*
 * Drives the app through two journeys of the member Ada: one filters the statement list, turns the
 * pages of a statement and catches the shared PDF, the other enrols in paperless statements and
 * leaves again. Both act through the `member` fixture and the Playwright page behind it, and
 * `inspect` must return an empty list for the screens on which it is called. The second journey
 * depends on its order, because enrolling is refused until the sample PDF has been opened.
 */
import { inspect } from '../inspection.ts';
import { expect, journey } from '../journey.ts';

journey('Ada filters her statements, reads one and shares it as a PDF', async ({ member }) => {
  const { page } = member;
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('ada');
  await page.getByRole('button', { name: /^Household Checking/ }).click();
  await member.taps('Account services');
  await member.chooses('View statements');
  const cards = page.getByRole('checkbox', { name: 'Cards' });
  await cards.click();
  await expect(page.getByRole('button', { name: /Everyday Checking/ })).toHaveCount(0);
  await member.reaches('cards only');
  // Clears the filter again, because the statement opened below belongs to Everyday Checking,
  // which the filter hides.
  await cards.click();
  expect(await inspect(page)).toEqual([]);

  await page
    .getByRole('button', { name: /Everyday Checking/ })
    .first()
    .click();
  await expect(page.getByRole('img', { name: /Balance at the end/ })).toBeInViewport();
  await member.reaches('first page');
  await member.taps('Next ›');
  await expect(page.getByRole('img', { name: /Sugarhouse School Payroll/ })).toBeInViewport({ ratio: 0.8 });
  await expect(page.getByRole('button', { name: 'Next ›' })).toBeDisabled();
  expect(await inspect(page)).toEqual([]);
  await member.reaches('second page');
  // Starts to listen before the tap, since a download that begins earlier than its listener would
  // be missed. The promise is awaited after the tap, because awaiting it here would block the tap
  // that triggers it.
  const sharing = page.waitForEvent('download');
  await member.taps('Share statement');
  expect((await sharing).suggestedFilename()).toMatch(/^Everyday Checking \w{3} \d{4}\.pdf$/);
});

journey('Ada enrols in paperless statements, and unenrols again', async ({ member, appUrl }) => {
  const { page } = member;
  await page.goto(`${appUrl}/mobile/settings/paperless`);
  await member.signsIn('ada');
  await member.taps('Enroll');
  await member.sees('You must review the sample PDF to enroll.');
  await member.reaches('on paper');
  await page.getByRole('link', { name: 'sample PDF' }).first().click();
  await expect(page.getByRole('img', { name: /^Sample statement/ })).toBeInViewport();
  await member.reaches('sample');
  await member.taps('Back');
  await member.taps('Enroll');
  await member.sees('You’re now enrolled in paperless statements.');
  expect(await inspect(page)).toEqual([]);
  await member.reaches('without paper');
  await member.taps('Unenroll');
  await member.sees('You’ve been unenrolled from paperless statements.');
});
