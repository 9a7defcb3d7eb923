/*
 * Removes and adds phones for two-factor authentication, and checks both what the member sees and
 * which requests reached the bank. A first removal is refused until the member has confirmed who
 * he is, and is then sent again, so the number of requests per phone tells whether that detour
 * took place. The removal journeys share a `beforeEach` that signs tom in and opens his devices.
 * The journey that adds a phone signs in ada instead, who starts without devices.
 */
import type { Page } from '@playwright/test';
import { NEW_PHONE_CODE } from '../../practice-bank/areas/mfa/records.ts';
import { inspect } from '../inspection.ts';
import { expect, journey } from '../journey.ts';

/**
 * The slash within the device's id is written as %2F, which keeps the id a single segment of the
 * path.
 */
const MOBILE = 'mfa/SMSDevice%2F1';
const LANDLINE = 'mfa/PhoneDevice%2F1';

/**
 * Matches the full name, including its case. Without `exact`, Playwright would also accept buttons
 * whose names merely contain the text.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

async function opensDevices(page: Page): Promise<void> {
  await page.getByRole('tab', { name: 'More' }).click();
  await button(page, 'Two-factor authentication').click();
}

/**
 * Passes the identity check by text message. It serves the sign-in of tom as well as the
 * re-authentication before a removal, so both must offer the same controls. Nothing is pressed
 * after the code is filled in: the callers rely on the form going on by itself once it has six
 * digits.
 */
async function confirms(page: Page): Promise<void> {
  await page.getByRole('radio', { name: 'Text message' }).click();
  await button(page, 'Send code').click();
  await page.getByLabel('6-digit code').fill('314159');
}

/** Waits until the drawer has opened, because a tap during its animation would scroll it. */
async function seesDrawer(page: Page, title: string): Promise<void> {
  await expect(page.getByRole('heading', { name: title, exact: true })).toBeFocused();
}

/**
 * Needs two presses, because the first one turns the button into a question about the same phone
 * and the second one answers it. The `delay` of 700 is the time in milliseconds for which the
 * second press is held down before its release.
 */
async function removes(page: Page, phone: string): Promise<void> {
  await button(page, `Remove ${phone}`).click();
  // The button ignores presses for a moment, so that the question can be read.
  await button(page, `Are you sure? ${phone}`).click({ delay: 700 });
}

journey.describe('Removal of a phone for two-factor authentication', () => {
  // Tom already confirms himself with a code while signing in. That doesn't cover a removal, so
  // the journeys below are still asked once more.
  journey.beforeEach(async ({ member }) => {
    const { page } = member;
    await member.startsTheApp();
    await member.seesTheLogoGo();
    await member.signsIn('tom');
    await confirms(page);
    await member.sees('Home');
    await opensDevices(page);
    await member.sees('(802) 555-0186');
  });

  journey('the first removal of a phone requires re-authentication, the second doesn’t', async ({ member, bank }) => {
    const { page } = member;
    await member.reaches('his devices');
    await removes(page, '(802) 555-0186');
    await member.sees("Let's verify your account");
    await member.reaches('asked who he is');
    await confirms(page);
    await member.sees('Successfully removed device.');
    await expect(page.getByText('(802) 555-0186')).toHaveCount(0);
    await member.reaches('removed');
    // One removal takes two requests: the first is refused, and the second repeats it after the
    // confirmation. The lists must have the same length, so a third request would fail here.
    expect(await bank.requests(LANDLINE)).toMatchObject([{ method: 'DELETE' }, { method: 'DELETE' }]);

    // The re-authentication is still valid.
    await removes(page, '(802) 555-0142');
    await expect(page.getByText('(802) 555-0142')).toHaveCount(0);
    expect(await bank.requests(MOBILE)).toHaveLength(1);
    await expect(page.getByRole('button', { name: /^Remove/ })).toHaveCount(0);
  });

  journey('a phone isn’t removed without confirmation and re-authentication', async ({ member, bank }) => {
    const { page } = member;
    // The second click of the pair falls into the time in which the question ignores presses, so
    // the question must stay open and unanswered.
    await button(page, 'Remove (802) 555-0186').dblclick();
    await expect(page.getByText('Are you sure?')).toBeVisible();
    // Moves the page's clock on by 5 seconds and fires its timers, instead of waiting for real. By
    // then the question must have withdrawn itself.
    await page.clock.runFor(5000);
    await expect(page.getByText('Are you sure?')).toHaveCount(0);
    expect(await bank.requests(LANDLINE)).toEqual([]);

    await removes(page, '(802) 555-0186');
    await member.taps('Cancel');
    await expect(button(page, 'Remove (802) 555-0186')).toBeEnabled();
    await member.sees('(802) 555-0186');
    // Gives a repeated request 2 more seconds on the page's clock to show up. After "Cancel", the
    // refused request must remain the only one.
    await page.clock.runFor(2000);
    expect(await bank.requests(LANDLINE)).toHaveLength(1);
  });

  journey('two simultaneous phone removals require re-authentication only once', async ({ member, bank }) => {
    const { page } = member;
    // Both requests are in flight when the first is rejected.
    await bank.disturb({ path: LANDLINE, isHeld: true });
    await bank.disturb({ path: MOBILE, isHeld: true });
    await removes(page, '(802) 555-0186');
    await removes(page, '(802) 555-0142');
    // Makes sure that the second removal has reached the bank before `goOn` releases the requests.
    // Otherwise the first could be refused before the second was sent, and the two would no longer
    // overlap.
    await expect.poll(() => bank.requests(MOBILE)).toHaveLength(1);
    await bank.goOn();
    await confirms(page);
    // The pattern fits both phones, (802) 555-0186 and (802) 555-0142, so a count of 0 means that
    // neither is left.
    await expect(page.getByText(/555-01/)).toHaveCount(0);
    await member.sees('tom@mapleriver.example');
    // Each phone was requested once before the confirmation and once after it, although `confirms`
    // ran a single time.
    expect(await bank.requests(LANDLINE)).toHaveLength(2);
    expect(await bank.requests(MOBILE)).toHaveLength(2);
  });
});

journey('A member adds a first phone number for two-factor authentication', async ({ member, bank }) => {
  const { page } = member;
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('ada');
  await member.sees('Home');
  await opensDevices(page);
  await member.sees('No devices added');
  await member.reaches('no devices');

  await member.taps('Add phone number');
  await seesDrawer(page, 'Add phone number');
  const number = page.getByLabel('Phone number', { exact: true });
  // The 155 after the area code can't occur in a North American number, where that part never
  // begins with 0 or 1. The number is still sent, as the first entry of the list at the end shows.
  await number.fill('(802) 155-0199');
  await member.taps('Send code');
  await member.sees('The phone number entered is not valid.');
  await member.reaches('refused number');
  await number.fill('802 555-0198');
  await member.taps('Send code');
  await seesDrawer(page, 'Enter verification code');
  await member.sees('Enter the code that we sent to (802) 555-0198.');

  // Closing the drawer doesn't discard the number that awaits its code. Opening it again leads
  // straight to the code, and "Use another number" is the way back to the first step.
  await member.taps('Close drawer');
  await member.taps('Add phone number');
  await seesDrawer(page, 'Enter verification code');
  await member.taps('Use another number');
  await seesDrawer(page, 'Add phone number');
  // The leading 1 is the country code, which is dropped along with the punctuation: the bank
  // receives 8025550199.
  await number.fill('1 (802) 555-0199');
  await member.taps('Send code');
  await seesDrawer(page, 'Enter verification code');
  await member.sees('Enter the code that we sent to (802) 555-0199.');
  expect(await inspect(page)).toEqual([]);
  const code = page.getByLabel('Verification code', { exact: true });
  await code.fill('000000');
  await member.taps('Confirm phone');
  await member.sees('That code is not right. Please try again.');
  await member.reaches('wrong code');
  await code.fill(NEW_PHONE_CODE);
  await member.taps('Confirm phone');
  await member.sees('Successfully added phone.');
  await member.sees('(802) 555-0199');
  await member.reaches('added');
  // Collects the bodies in the order of arrival. An entry without a token asks for a code, and one
  // with a token tries to confirm the phone, so the wrong code and the right one both appear for
  // the last number.
  const numbers = (await bank.requests('users/member-ada/mfa_devices')).map(({ body }) => body);
  expect(numbers).toMatchObject([
    { phone_number: '8021550199' },
    { phone_number: '8025550198' },
    { phone_number: '8025550199' },
    { phone_number: '8025550199', token: '000000' },
    { phone_number: '8025550199', token: NEW_PHONE_CODE },
  ]);
});
