/*
 * Tests signing in with a password, a code or a backup code, and what happens when a token, the
 * time or the username changes before it is complete. `fillsIn` and `choosesDevice` cover the two
 * steps that recur. Except for the last journey, the tests fill in the form themselves instead of
 * calling `member.signsIn`, so that they can stop at the screens in between. A second
 * `startsTheApp` in a journey keeps what the device has stored, and so shows the app to a
 * returning member.
 */
import type { Page } from '@playwright/test';
import { PRACTICE_PASSWORD } from '../../practice-bank/areas/members/records.ts';
import { expect, journey } from '../journey.ts';

/** `username` is only needed on a new device. */
async function fillsIn(
  page: Page,
  { username, password = PRACTICE_PASSWORD }: { username?: string; password?: string },
) {
  // Without a username, the field isn't touched, so a remembered name stays in place. An empty
  // object therefore fills in the password only.
  if (username) {
    await page.getByLabel('Username', { exact: true }).fill(username);
  }
  await page.getByLabel('Password', { exact: true }).fill(password);
}

/**
 * The device must be chosen first, since "Send code" alone only leads to a request to select one.
 * `name` may be a part of the label.
 */
async function choosesDevice(page: Page, name: string) {
  await page.getByRole('radio', { name }).click();
  await page.getByRole('button', { name: 'Send code', exact: true }).click();
}

journey('A member signs in with a code on a new device, and later with the password only', async ({ member, bank }) => {
  const { page } = member;
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.sees('Welcome!');
  await member.reaches('welcome');
  await fillsIn(page, { username: 'tom', password: 'maple' });
  await member.taps('Log in');
  await member.sees('The username or password is not right.');
  await member.reaches('wrong password');

  await fillsIn(page, {});
  await member.taps('Log in');
  await member.sees("Let's verify your account");
  // Tapped without a chosen device on purpose, to see the message.
  await member.taps('Send code');
  await member.sees('Please select a device');
  await choosesDevice(page, 'Text message');
  await member.sees(/Enter the code from/);
  // No button is tapped after this: the app submits the code as soon as it is complete.
  await page.getByLabel('6-digit code').fill('123456');
  await member.sees('That code is not right. Please try again.');
  await member.reaches('wrong code');
  await page.getByLabel('6-digit code').fill('314159');
  await member.sees('Home');

  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.sees('Welcome back!');
  // The remembered name is shown masked, but the request must still contain the real one, as
  // `username: 'tom'` in the list below shows.
  await expect(page.getByLabel('Username', { exact: true })).toHaveValue('tom*******');
  await member.reaches('known');
  await fillsIn(page, {});
  await member.taps('Log in');
  await member.sees('Home');
  // The whole exchange in order: wrong password, right password, request for a code, wrong code,
  // right code. After the restart, the password alone is enough, and the stored refresh token is
  // exchanged instead of a new code. The length must match too, so an additional request fails.
  expect((await bank.requests('tokens/')).map(({ body }) => body)).toMatchObject([
    { device_id: 'skip_challenge' },
    { device_id: 'skip_challenge' },
    { device_id: 'SMSDevice/1' },
    { device_id: 'SMSDevice/1', one_time_password: '123456' },
    { device_id: 'SMSDevice/1', one_time_password: '314159' },
    { device_id: 'skip_challenge', username: 'tom' },
    { grant_type: 'refresh_token' },
  ]);
});

journey('A member without their phone signs in with a backup code', async ({ member }) => {
  const { page } = member;
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await fillsIn(page, { username: 'bea' });
  await member.taps('Log in');
  await choosesDevice(page, 'Backup codes');
  await member.sees('Please enter your backup code.');
  await page.getByLabel('Backup code', { exact: true }).fill('maple-1111');
  await member.reaches('backup code');
  // Unlike the 6-digit code, a backup code has to be submitted with the button.
  await member.taps('Log in');
  await member.sees('Home');
});

journey('A member whose refresh token is no longer valid must enter a code again', async ({ member, bank }) => {
  const { page } = member;
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await fillsIn(page, { username: 'tom' });
  await member.taps('Log in');
  await choosesDevice(page, 'Phone call');
  // The wait begins before the code is entered, because the response could otherwise arrive
  // unnoticed. Responses with an error status are passed over, since the refresh token is read
  // from this one.
  const tokens = page.waitForResponse((response) => response.url().endsWith('/tokens/') && response.ok());
  await page.getByLabel('6-digit code').fill('271828');
  await member.sees('Home');

  // A refresh token can only be used once, so this request invalidates the app's token.
  const { refresh_token } = await (await tokens).json();
  await fetch(`${bank.apiUrl}/tokens/`, {
    method: 'POST',
    headers: { 'api-version': '0016', 'content-type': 'application/json' },
    body: JSON.stringify({ grant_type: 'refresh_token', client_id: 'quelm-practice', refresh_token }),
  });

  await member.startsTheApp();
  await member.seesTheLogoGo();
  await fillsIn(page, {});
  await member.taps('Log in');
  await member.sees('Please sign in again.');
  // The remembered username is gone as well, so the device counts as new, and the next sign-in has
  // to be verified again.
  await expect(page.getByLabel('Username', { exact: true })).toHaveValue('');
  await member.reaches('start anew');
  await fillsIn(page, { username: 'tom' });
  await member.taps('Log in');
  await member.sees("Let's verify your account");
});

journey('A disabled member can’t sign in', async ({ member }) => {
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await fillsIn(member.page, { username: 'dan' });
  await member.taps('Log in');
  await member.sees("We're having trouble completing your request. Please try again later.");
  await member.reaches('refused');
});

journey('The username and password are cleared after 15 minutes without a sign-in', async ({ member, bank }) => {
  const { page } = member;
  const password = page.getByLabel('Password', { exact: true });
  await member.startsTheApp();
  await member.seesTheLogoGo();
  // The failed connection leaves both fields filled in without a sign-in, which is the state that
  // has to expire.
  await bank.disturb({ path: 'tokens/', connection: 'refused' });
  await fillsIn(page, { username: 'tom' });
  await member.taps('Log in');
  await member.sees(/^We're having trouble/);
  await page.clock.fastForward('14:50');
  await expect(password).toHaveValue(PRACTICE_PASSWORD);
  // Together with the 14:50 before, this makes 15:10, just past the limit.
  await page.clock.fastForward('00:20');
  await expect(password).toHaveValue('');
  await expect(page.getByLabel('Username', { exact: true })).toHaveValue('');

  // The connection was refused only once, so this attempt gets as far as the code. The same limit
  // must apply on that screen.
  await fillsIn(page, { username: 'tom' });
  await member.taps('Log in');
  await choosesDevice(page, 'Text message');
  await member.sees(/Enter the code from/);
  await page.clock.fastForward('15:10');
  await member.sees('Welcome!');
  await expect(page.getByLabel('6-digit code')).toHaveCount(0);
  await expect(password).toHaveValue('');
  await member.reaches('as new');
});

journey('A sign-in response is ignored if the username has changed meanwhile', async ({ member, bank }) => {
  const { page } = member;
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await bank.disturb({ path: 'tokens/', isHeld: true });
  await fillsIn(page, { username: 'ada' });
  await member.taps('Log in');
  // The disabled button shows that Ada's sign-in is under way. Only then is the username changed.
  await expect(page.getByRole('button', { name: 'Log in', exact: true })).toBeDisabled();
  await fillsIn(page, { username: 'carl' });
  // Created before `goOn` releases the held response, which could otherwise arrive before anyone
  // waits for it.
  const answer = page.waitForResponse((response) => response.url().endsWith('/tokens/'));
  await bank.goOn();
  await answer;
  // Ada's response has arrived by now, but must not have signed her in: the form has to be there
  // still, and ready for Carl.
  await member.taps('Log in');
  await member.sees('Home');
  await member.reaches('own accounts');
});

journey('The password field can be tapped immediately after an automatic logout', async ({ member }) => {
  const { page } = member;
  const password = page.getByLabel('Password', { exact: true });
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('ada');
  await member.sees('Home');
  await page.clock.fastForward('15:10');
  await member.sees('Welcome back!');
  // Tapped before the logout message is awaited, because waiting for it first would no longer test
  // an immediate tap.
  await password.click();
  await expect(password).toBeFocused();
  await member.sees("You've been logged out.");
  await member.reaches('back');
});
