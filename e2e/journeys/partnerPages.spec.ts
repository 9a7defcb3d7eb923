/*
 * Plays the journeys in which the app shows outside pages in an iframe: legal texts, a partner's
 * app, the sign-in at another bank and the opening of an account. Each one prepares the bank's
 * answers, features or routes before it starts the app. The tests then act inside the frame
 * through frameLocator, and check that the app carries on correctly once the frame is done or
 * closed.
 */
import { expect, journey } from '../journey.ts';

const LEGAL_PAGE = '<h1>Terms of Service</h1><p>You look after the river, and we look after your money.</p>';

journey('A new member can read the terms of service before enrolling', async ({ member }) => {
  const { page } = member;
  // Playwright answers these requests itself, so the frame gets LEGAL_PAGE for every path on this
  // host, without any network.
  await page
    .context()
    .route('https://mapleriver.example/**', (route) => route.fulfill({ contentType: 'text/html', body: LEGAL_PAGE }));
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.taps('Need to enroll?');
  await page.getByRole('link', { name: 'Terms of Service and Privacy Policy' }).click();
  await member.sees('Photo Check Deposit Terms');
  await member.reaches('list');
  // Names match by substring, so the link "Terms of Service and Privacy Policy" on the screen
  // before would fit as well. The filter leaves it out while it is hidden.
  await page.getByRole('link', { name: 'Terms of Service' }).filter({ visible: true }).click();
  await expect(page.frameLocator('iframe').getByText(/You look after the river/)).toBeVisible();
  await member.reaches('page');
  await member.taps('Cancel');
  await member.sees('Photo Check Deposit Terms');
});

journey('A script in a URL from the bank can’t access the app’s window', async ({ member, bank }) => {
  const { page } = member;
  // If this ran in the frame, it would rename the app's window to "taken". With void the
  // expression yields undefined, so the frame wouldn't replace its content with a result.
  const institution = { terms_url: 'javascript:void (parent.name = "taken")' };
  await bank.disturb({ path: 'institution', answer: { status: 200, body: { institution } } });
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.taps('LEGAL');
  await page.getByRole('link', { name: 'Terms of Service' }).click();
  // The name is read only after the frame is there. Read earlier, it would be unchanged simply
  // because nothing had been opened yet.
  await expect(page.locator('iframe')).toBeVisible();
  expect(await page.evaluate(() => window.name)).toBe('');
});

journey('Ada grants a partner’s app access to her accounts, and isn’t asked again', async ({ member, bank }) => {
  const { page } = member;
  // The locator is resolved anew at each use, so it also finds the frame that opens on the second
  // visit.
  const site = page.frameLocator('iframe');
  await bank.describeInstitution({
    banking_menus: { transfer: { options: [{ type: 'funds' }, { type: 'vaf', client_id: 'garden-ledger' }] } },
  });
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('ada');
  await page.getByRole('tab', { name: 'Transfer' }).click();
  await page.getByRole('button', { name: /^Garden Ledger/ }).click();
  await member.sees('Grant "Garden Ledger" permission to access your banking data?');
  await member.reaches('asked');
  await member.taps('Proceed');
  await expect(site.getByText('Hello Ada. Your budget grows well.')).toBeVisible();
  await member.reaches('let in');
  await member.taps('Cancel');
  await page.getByRole('button', { name: /^Garden Ledger/ }).click();
  await expect(site.getByText('Hello Ada. Your budget grows well.')).toBeVisible();
  // The partner's page was opened twice, but the list may hold just one POST. The second visit has
  // to rely on the permission that the first one stored.
  expect((await bank.requests('apps/authorize')).map(({ method }) => method)).toEqual(['POST']);
});

journey('Ada links an external account by signing in at the other bank', async ({ member, bank }) => {
  const { page } = member;
  await bank.describeInstitution({ sudo_mode_required_for_add_external_account: false });
  await bank.setFeatures({ mobile_transfers_redesign: true, instant_account_verification: true });
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('ada');
  await page.getByRole('button', { name: /^Household Checking/ }).click();
  await member.taps('Transfer funds');
  await page.getByRole('button', { name: /^To/ }).click();
  await member.taps('Add an account');
  await page.getByText('Instantly add').click();
  const site = page.frameLocator('iframe');
  await expect(site.getByText('Hello Ada. Where else do you have an account?')).toBeVisible();
  await member.reaches('choosing a bank');
  await site.getByRole('link', { name: '5% & More Bank' }).click();
  await member.sees('Account added');
  await member.reaches('linked');
});

journey('Ada opens a savings account on a partner’s page, and returns to the home feed', async ({ member, bank }) => {
  const { page } = member;
  const site = page.frameLocator('iframe');
  await bank.setFeatures({ dacop: true });
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('ada');
  await page.getByRole('button', { name: /^Open a new account/ }).click();
  await expect(site.getByText('Hello Ada. Which one would you like?')).toBeVisible();
  await member.reaches('choosing');
  // The wait starts before the click, since the popup could otherwise open unnoticed. Closing it
  // leaves the partner's frame in the first window as it was, and the journey goes on there.
  const rates = page.waitForEvent('popup');
  await site.getByRole('link', { name: 'Compare our rates' }).click();
  await (await rates).close();
  await site.getByRole('link', { name: 'Open a savings account' }).click();
  await member.reaches('opened');
  // This button belongs to the partner's page, so its click has to reach the app around the frame
  // for the home feed to return.
  await site.getByRole('button', { name: 'Back to my accounts' }).click();
  await member.sees('Favorite accounts');
});
