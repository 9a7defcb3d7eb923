/*
 * Opens a link to a card while signed out, and checks that the app remembers the destination
 * without keeping it in the address.
 */
import { PRACTICE_PASSWORD } from '../../practice-bank/areas/members/records.ts';
import { expect, journey } from '../journey.ts';

journey('A deep link opens after the sign-in, and is removed from the address bar', async ({ member, appUrl }) => {
  const { page } = member;
  await page.goto(`${appUrl}/mobile/card/7?user=ada`);
  await page.getByLabel('Username', { exact: true }).fill('ada');
  // Filling in the username waited for the sign-in screen, so the app has started and must have
  // removed the path and the query by now.
  expect(page.url()).toBe(`${appUrl}/`);
  await page.getByLabel('Password', { exact: true }).fill(PRACTICE_PASSWORD);
  await member.taps('Log in');
  // This message belongs to the screen of the card, so it proves that the link was followed after
  // the sign-in.
  await member.sees('Card not found');
  await member.reaches('linked screen');
  expect(page.url()).toBe(`${appUrl}/`);

  await member.taps('Back');
  await member.sees('Home');
  await member.reaches('home');
});
