/*
 * Tests what appears between opening the app and the first usable screen: the logo, stored data,
 * notices about the version, the introduction and the instructions for a locked keychain. Where a
 * journey needs a failing or changed response, it calls `bank.disturb` before the start that it
 * affects, because the app requests this data while it loads. Some journeys move the page's clock
 * instead of waiting, or start the app twice to see what the device has kept.
 */
import { expect, journey } from '../journey.ts';

/**
 * The high number makes repeated attempts fail too, where a single refusal could be overcome by a
 * retry. `as const` keeps "refused" as a literal type when the object is spread into other
 * arguments.
 */
const OFFLINE = { connection: 'refused', times: 100 } as const;

journey('The loading screen shows the institution’s logo before the sign-in screen', async ({ member, bank }) => {
  await member.startsTheApp();
  await member.seesPicture('Maple River');
  await member.reaches('loading');
  await expect.poll(() => bank.requests('translations/app/default')).toHaveLength(1);
  await member.sees('Powered by Velto');
  await member.seesTheLogoGo();
  await member.sees('Federally insured by NCUA');
  await member.reaches('ready');
});

journey('The loading screen waits up to 30 seconds for a response of the bank', async ({ member, bank }) => {
  await bank.disturb({ path: 'institution', connection: 'silent' });
  await member.startsTheApp();
  // The clock may only move once the request is under way. Otherwise, part of the 30 seconds could
  // pass before the app has begun to wait.
  await expect.poll(() => bank.requests('institution')).toHaveLength(1);
  await member.page.clock.runFor(20_000);
  await member.sees('Powered by Velto');
  // After 20 seconds the loading screen must still be there; these 10 complete the 30.
  await member.page.clock.runFor(10_000);
  await member.sees('Log in');
});

journey('The institution’s data is stored encrypted, and available without a connection', async ({ member, bank }) => {
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.sees('Federally insured by NCUA');

  const readStored = () => member.page.evaluate(() => JSON.stringify(localStorage));
  // Polls, because the data may be written some time after the screen appears. Finding this key
  // first also matters for the next check, which would pass trivially with an empty storage.
  await expect.poll(readStored).toContain('persist:root');
  expect(await readStored()).not.toMatch(/Maple|credit_union/);

  // The second start can't load the institution, so the insurance notice below must come from the
  // stored data.
  await bank.disturb({ path: 'institution', ...OFFLINE });
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.sees('Federally insured by NCUA');
});

for (const [bankState, misbehaviour] of [
  ['is unreachable', OFFLINE],
  ['responds with errors', { answer: { status: 500 }, times: 100 }],
] as const) {
  journey(`The first start shows the sign-in screen even if the bank ${bankState}`, async ({ member, bank }) => {
    // All three requests fail, so that none of them can help the app past the loading screen.
    for (const path of ['institution', 'app_version/1/', 'translations/app/default']) {
      await bank.disturb({ path, ...misbehaviour });
    }
    await member.startsTheApp();
    await member.seesTheLogoGo();
    await member.sees('Log in');
  });
}

journey('A deprecated version of the app shows a notice that can be closed', async ({ member, bank }) => {
  const answer = { status: 200, body: { app_version: { status: 'deprecated' } } };
  await bank.disturb({ path: 'app_version/1/', answer });
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.sees(/going to be retired soon/);
  await member.reaches('told');
  await member.taps('Close');
  await expect(member.page.getByText(/going to be retired soon/)).toBeHidden();
});

journey('A retired version of the app only offers an update', async ({ member, bank }) => {
  const answer = { status: 200, body: { app_version: { status: 'force_upgrade' } } };
  await bank.disturb({ path: 'app_version/1/', answer });
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.sees('Update available');
  await expect(member.page.getByRole('button', { name: 'Update now' })).toBeVisible();
  // Unlike the notice for a deprecated version, this one must leave no way to sign in.
  await expect(member.page.getByTestId('login-screen')).toBeHidden();
  await member.reaches('stopped');
});

journey.describe(() => {
  // Applies within this `describe` block only, so the other journeys keep their default.
  journey.use({ readsIntroduction: true });

  journey('A new member reads the introduction, and must accept the terms to continue', async ({ member, bank }) => {
    const { page } = member;
    await member.startsTheApp();
    await member.seesTheLogoGo();
    await member.signsIn('nora');
    await member.sees('Banking in a blink');
    await member.reaches('first page');
    await member.taps('Next');
    await member.sees('Get financially fit');
    await member.reaches('second page');
    await member.taps('Transact transparently');
    await member.sees('Transact transparently');
    await expect(page.getByTestId('Skip')).toBeHidden();
    await member.reaches('last page');
    await member.taps('Get started');

    await member.sees('Review updated disclosures');
    const size = page.viewportSize();
    // In this small window, the checkbox lies outside the visible part. Tapping the button without
    // ticking it must scroll the box into view and mark it as required.
    await page.setViewportSize({ width: 320, height: 400 });
    await expect(page.getByRole('checkbox')).not.toBeInViewport();
    await member.taps('Accept the updated disclosures');
    await expect(page.getByRole('checkbox')).toBeInViewport();
    await member.sees('Required');
    await member.reaches('pointed to the box');
    // `viewportSize` can return null, hence the fallback.
    await page.setViewportSize(size ?? { width: 390, height: 844 });
    await member.reaches('terms');
    await page.getByRole('checkbox').click();
    await member.taps('Accept the updated disclosures');
    await member.sees('Home');
    // The button was tapped twice, but the first tap, without the tick, must not have sent
    // anything.
    expect(await bank.requests('terms/')).toHaveLength(1);

    await member.startsTheApp();
    await member.seesTheLogoGo();
    // On the second start, neither the introduction nor the terms may come between the sign-in and
    // "Home".
    await member.signsIn();
    await member.sees('Home');
  });
});

journey('If the keychain can’t be read, the app shows instructions', async ({ member }) => {
  // An init script runs before the scripts of the page, so the app meets the failing `open` from
  // its very first access.
  await member.page.addInitScript(() => {
    indexedDB.open = () => {
      throw new Error('The keychain is locked.');
    };
  });
  await member.opensTheApp();
  await member.sees('We cannot open the app');
  await member.reaches('told what to do');
});
