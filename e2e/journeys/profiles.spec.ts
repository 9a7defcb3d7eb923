/*
 * Two journeys on what a device remembers about its members. The first signs in two members in
 * turn, switches between their profiles, removes one and then forgets the whole device; its steps
 * build on each other, as each needs the profiles and tokens left by the ones before. The second
 * moves the page's clock to test the automatic logout. Both sign in through `signIn`, which leaves
 * the tab "More" open, where the logout and profile buttons are tapped.
 */
import type { Page } from '@playwright/test';
import { expect, journey, type Member } from '../journey.ts';

/** Signs in and opens the tab "More". `username` is only needed on a new device. */
async function signIn(member: Member, username?: string): Promise<void> {
  await member.signsIn(username);
  await member.page.getByRole('tab', { name: 'More' }).click();
}

/** Waits until the drawer's animation has ended, and its title is focused. */
async function seesDrawer(page: Page, title: string): Promise<void> {
  await expect(page.getByRole('heading', { name: title, exact: true })).toBeFocused();
}

journey('Members can switch profiles, remove a profile and forget the device', async ({ member, bank }) => {
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await signIn(member, 'ada');
  await member.sees('Ada Lindqvist');
  await member.reaches('signed in');

  await member.taps('Logout');
  await seesDrawer(member.page, 'Log out?');
  await member.sees('Are you sure you want to log out?');
  await member.reaches('asked whether to log out');
  await member.taps('Yes, log out');
  await member.sees('Welcome back!');
  await member.reaches('logged out');

  await member.taps('Clear username');
  await signIn(member, 'carl');
  await member.taps('Logged in as');
  await seesDrawer(member.page, 'Switch profiles');
  await member.reaches('choosing a profile');
  await member.chooses('Ada Lindqvist');
  await member.sees('Welcome back!');
  // No username is passed, because choosing the profile has already put Ada on the sign-in form.
  await signIn(member);
  await member.sees('Ada Lindqvist');

  await member.taps('Logged in as');
  await seesDrawer(member.page, 'Switch profiles');
  await member.taps('Manage profiles on this device');
  await seesDrawer(member.page, 'Manage profiles');
  await member.reaches('managing the profiles');
  await member.taps('Remove profile');
  await seesDrawer(member.page, 'Remove profile');
  await member.sees('Remove Birch & Sons?');
  await member.reaches('removing a profile');
  await member.taps('Confirm removal');
  await member.sees('Your Birch & Sons profile has been removed from this device');
  await member.reaches('removed a profile');

  // The device is forgotten even if the bank can't revoke the token.
  await bank.disturb({ path: 'tokens', answer: { status: 500 } });
  await member.taps('Forget this device');
  await seesDrawer(member.page, 'Forget this device?');
  await member.sees(/Are you sure you want to forget this/);
  await member.reaches('asked whether to forget the device');
  await member.taps('Yes, forget device');
  await member.sees('Welcome!');
  await member.reaches('forgotten');
  await expect(member.page.getByLabel('Username', { exact: true })).toHaveValue('');
  // The first request revoked the token of the removed profile.
  const deletion = { method: 'DELETE' };
  // Arrays must match in length, so exactly two deletions are expected. The sign-ins go to
  // `tokens/`, with a slash, and don't appear in this list.
  await expect.poll(() => bank.requests('tokens')).toMatchObject([deletion, deletion]);
});

journey('After 15 minutes without a tap, a member is signed out but remembered', async ({ member }) => {
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await signIn(member, 'ada');

  // The tap after 14:50 restarts the 15 minutes. After the next 14:50, 29:40 have passed since the
  // sign-in, but only 14:50 since the tap, so the member is still signed in. Ten more seconds
  // complete the 15 minutes.
  await member.page.clock.fastForward('14:50');
  await member.page.getByText('Ada Lindqvist').click();
  await member.page.clock.fastForward('14:50');
  await member.sees('Ada Lindqvist');
  await member.page.clock.fastForward('00:10');
  await member.sees('Welcome back!');
  await member.reaches('signed out');
  await expect(member.page.getByLabel('Username', { exact: true })).toHaveValue(/^ada\*/);
});
