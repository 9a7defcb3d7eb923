/*
 * Takes biometric sign-in through its whole life: enabling it from the home feed, signing in with
 * it after a restart, and losing it through failed scans or an invalidated key. The first journey
 * enables it as tom, who enters a texted code both at sign-in and again for enabling. The grouped
 * journeys share a setup that enables it as ada without a code, then change the simulated sensor
 * and start the app again. The sensor's result lives in localStorage, so it has to be set between
 * those two starts. Besides the screens, the journeys check the requests that the bank has
 * recorded.
 */
import type { Page } from '@playwright/test';
import { expect, journey } from '../journey.ts';

const INITIALIZATION = 'biometrics/initialization/';
const DEVICES = 'biometrics/devices/';

const icon = (page: Page) => page.getByTestId('login-biometrics');

/** Sets the result of all following scans of the simulated biometric sensor. */
function setSensor(page: Page, trouble: 'cancelled' | 'keyInvalidated'): Promise<void> {
  // localStorage belongs to the origin of the open page, so the app must already be loaded when
  // this runs.
  return page.evaluate((name) => localStorage.setItem('sensor', name), trouble);
}

/**
 * No button is pressed after the code is filled in, so the journeys rely on the sixth digit to
 * submit it.
 */
async function choosesTextMessage(page: Page): Promise<void> {
  await page.getByRole('radio', { name: 'Text message' }).click();
  await page.getByRole('button', { name: 'Send code', exact: true }).click();
  await page.getByLabel('6-digit code').fill('314159');
}

/**
 * Needs the home feed with its card, so it only works while biometric sign-in is off. Waiting for
 * focus on the heading also checks that opening the setting moves the focus there.
 */
async function opensSetting(page: Page): Promise<void> {
  await page.getByTestId('feed-biometrics-card').click();
  await expect(page.getByRole('heading', { name: 'Enable biometrics', exact: true })).toBeFocused();
}

/** If biometric sign-in is enabled, the home feed hides its card about biometrics. */
async function seesItEnabled(page: Page): Promise<void> {
  await expect(page.getByTestId('feed-biometrics-card')).toHaveCount(0);
  await expect(page.getByTestId('drawer-modal')).toHaveCount(0);
}

journey('After enabling biometrics, a member signs in without a password', async ({ member, bank }) => {
  const { page } = member;
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('tom');
  await choosesTextMessage(page);
  await member.sees('Skip typing your password.');
  await member.reaches('invited');
  await opensSetting(page);
  await member.reaches('the setting');
  await member.taps('Unlock with biometrics');

  // Enabling biometrics requires re-authentication.
  await member.sees("Let's verify your account");
  await member.reaches('asked who he is');
  await choosesTextMessage(page);
  await seesItEnabled(page);
  await member.reaches('enabled');

  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.sees('Home');
  expect(await bank.requests('tokens/')).toHaveLength(3);
  expect(await bank.requests('biometrics/verification/')).toHaveLength(1);
});

journey.describe('Biometric sign-in', () => {
  journey.beforeEach(async ({ member }) => {
    const { page } = member;
    await member.startsTheApp();
    await member.seesTheLogoGo();
    await member.signsIn('ada');
    await opensSetting(page);
    await member.taps('Unlock with biometrics');
    await seesItEnabled(page);
  });

  journey('biometric sign-in is disabled after four failed scans', async ({ member, bank }) => {
    const { page } = member;
    await setSensor(page, 'cancelled');
    await member.startsTheApp();
    await member.seesTheLogoGo();
    await member.sees('There was a problem scanning your fingerprint. Please try again.');
    await member.reaches('a finger refused');
    // The app starts the first scan automatically.
    for (const count of [1, 2, 3, 4]) {
      await expect.poll(async () => (await bank.requests(INITIALIZATION)).length).toBe(count);
      await member.sees('There was a problem scanning your fingerprint. Please try again.');
      await expect(page.getByTestId('Log in')).toBeEnabled();
      // The automatic scan is request 1, and the taps in rounds 1 to 3 cause requests 2 to 4. The
      // tap in round 4 brings up the message about the maximum instead of a fifth request.
      await icon(page).click();
    }
    await member.sees('You’ve reached the maximum allowed attempts. Please log in and re-enroll in biometrics.');
    await expect(icon(page)).toHaveCount(0);
    await member.reaches('too many');
    await member.taps('Log in');
    // An empty form that complains about its fields shows that signing in with a password still
    // works as a way out.
    await member.sees('Must be filled in');
    expect(await bank.requests(INITIALIZATION)).toHaveLength(4);
  });

  journey('after a change of fingerprints, biometrics can be enabled with a new key', async ({ member, bank }) => {
    const { page } = member;
    // Must come before the restart, because the app scans on its own as soon as it starts.
    await setSensor(page, 'keyInvalidated');
    await member.startsTheApp();
    await member.seesTheLogoGo();
    await member.sees('The biometrics of this phone have changed. Please log in and re-enroll in biometrics.');
    await expect(icon(page)).toHaveCount(0);
    await member.signsIn();
    await opensSetting(page);
    await member.taps('Unlock with biometrics');
    await seesItEnabled(page);

    await member.startsTheApp();
    await member.seesTheLogoGo();
    await member.sees('Home');
    // Leaves only the requests that change something: the POST from enabling in the setup, then
    // the PUT from enabling again.
    const sent = (await bank.requests()).filter(({ path, method }) => path.startsWith(DEVICES) && method !== 'GET');
    expect(sent).toMatchObject([{ method: 'POST' }, { method: 'PUT' }]);
    // The two bodies must differ, or the old key would have been sent again. Object() turns a
    // missing second body into {}, which matches any object, so a PUT without a body fails here
    // too.
    expect(sent[0]?.body).not.toMatchObject(Object(sent[1]?.body));
  });
});
