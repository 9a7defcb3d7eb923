/*
 * Enrolls new members and expects them to end up signed in on the home screen. The first journey
 * runs into the form's errors one after another, correcting a single field each time, and finally
 * overrides a warning. The second gets the form right at once but has to enter a code before
 * signing in.
 */
import type { Page } from '@playwright/test';
import { expect, journey } from '../journey.ts';

/**
 * Overwrites only the fields it is given, so a correction leaves the others as they are. Labels
 * must match exactly, since "Email Address" is also part of "Confirm Email Address". Hidden fields
 * with the same label are passed over.
 */
async function fillsIn(page: Page, form: Record<string, string>) {
  for (const [label, text] of Object.entries(form)) {
    await page.getByLabel(label, { exact: true }).filter({ visible: true }).fill(text);
  }
}

journey('A new member is signed in after enrolling with a corrected form', async ({ member, bank }) => {
  const { page } = member;
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.taps('Need to enroll?');
  await member.sees('Create Mobile Account');
  await member.taps('Enroll Now');
  await expect(page.getByText('Must be filled in')).toHaveCount(5);
  await member.reaches('nothing filled in');

  // Contains two mistakes, a confirmation that differs and a username that is taken. They surface
  // one at a time, because the first keeps the form from being sent.
  await fillsIn(page, {
    'Social Security or Tax Id Number': '123456789',
    'Date of Birth': '03051990',
    Username: 'ada',
    'Email Address': 'ada@mapleriver.example',
    'Confirm Email Address': 'ivy@mapleriver.example',
    'Create a Password': 'river-birch-84',
  });
  await member.taps('Enroll Now');
  await member.sees('Email address confirmation must match');
  await fillsIn(page, { 'Confirm Email Address': 'ada@mapleriver.example' });
  await member.taps('Enroll Now');
  await member.sees('This username is taken.');
  await member.reaches('username taken');
  await fillsIn(page, { Username: 'ivy' });
  await member.taps('Enroll Now');
  await member.sees('Another member has the same email address.');
  await member.reaches('warned');
  await member.taps('Ignore Warnings - Enroll Now');
  await member.sees('Home');
  await expect(page.getByText(/^Mobile account created!/)).toHaveCount(0);
  await member.reaches('signed in');
  // The form is submitted five times, but the empty one and the one with the wrong confirmation
  // never reach the bank, which leaves three requests. The date typed as 03051990, month first, is
  // sent as 1990-03-05. The last request names the warning that the member chose to ignore.
  expect((await bank.requests('enroll')).map(({ body }) => body)).toMatchObject([
    { dob: '1990-03-05', username: 'ada' },
    { username: 'ivy' },
    { username: 'ivy', ignore_warnings: [{ code: 'email_in_use' }] },
  ]);
});

journey('A new member whose phone number is known to the bank must enter a code to enrol', async ({ member }) => {
  const { page } = member;
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.taps('Need to enroll?');
  await fillsIn(page, {
    'Social Security or Tax Id Number': '987654321',
    'Date of Birth': '12311984',
    Username: 'omar',
    'Email Address': 'omar@mapleriver.example',
    'Confirm Email Address': 'omar@mapleriver.example',
    'Create a Password': 'river-birch-84',
  });
  await member.reaches('filled in');
  // Submits with the Enter key instead of the button, which the other journey uses.
  await page.getByLabel('Create a Password', { exact: true }).press('Enter');
  // Unlike in the first journey, the account exists now but the member is not signed in yet, so
  // this message stays until the code is entered.
  await expect(page.getByText(/^Mobile account created!/)).toBeVisible();
  await member.sees('Finalize Your Account');
  await member.sees(/Enter the code from/);
  await member.reaches('asked for a code');
  await fillsIn(page, { 'Two-factor authentication challenge': '662607' });
  await member.taps('Login');
  await member.sees('Home');
});
