/*
 * Follows a member who sets up direct deposit and then shares a referral code. The provider search
 * in the embedded frame fails, so she falls back to the form, whose entries must show up in the
 * finished document. Sharing is observed through the console, because the browser's share function
 * is replaced before the app loads.
 */
import { inspect } from '../inspection.ts';
import { expect, journey } from '../journey.ts';

journey('Ada creates a direct deposit form, and shares her referral code', async ({ member, bank }) => {
  const { page } = member;
  // Set before the app starts, so that the menu already offers these features when she signs in.
  await bank.setFeatures({ direct_deposit: true, refer_a_member: true, zelle: true });
  // Init scripts run when a page loads, so this must precede the start of the app. The replacement
  // writes the shared text to the console, where the journey can read it.
  await page.addInitScript(() => {
    Object.assign(navigator, { share: async ({ text = '' }: ShareData) => console.info(`Shared: ${text}`) });
  });
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('ada');
  await page.getByRole('tab', { name: 'Transfer' }).click();
  await member.sees('Get set up in under 5 minutes.');
  await member.reaches('menu');
  await page.getByRole('button', { name: /Get paid into your Maple River account/ }).click();

  await member.sees('Set up direct deposit');
  expect(await inspect(page)).toEqual([]);
  await member.reaches('both ways');
  await member.taps('Find your provider');
  await page.frameLocator('iframe').getByRole('button', { name: 'An old employer' }).click();
  await member.sees(/^We encountered an issue/);
  await member.reaches('partner out of order');
  await member.taps('Continue with form');
  await member.sees('Additional information');
  await member.reaches('form');
  await page.getByLabel('Employer', { exact: true }).fill('Sugarhouse School');
  await page.getByRole('radio', { name: 'Percentage (%)' }).click();
  const percentage = page.getByLabel('Percentage allocation');
  // Waits until a single field has this label, because filling in fails while a locator matches
  // several.
  await expect(percentage).toHaveCount(1);
  await percentage.fill('40');
  expect(await inspect(page)).toEqual([]);
  await member.reaches('filled in');
  await member.taps('View form');
  await member.sees('Your direct deposit form is ready');
  // The 40 typed into the form must reappear in the description of the document.
  await page.getByRole('img', { name: /40 % of each paycheck/ }).waitFor();
  expect(await inspect(page)).toEqual([]);
  await member.reaches('ready');
  // Several buttons can have this name, so the last one is taken.
  await page.getByRole('button', { name: 'View form' }).last().click();
  await expect(page.getByRole('img', { name: /^Direct deposit To the payroll/ }).last()).toBeInViewport();
  await member.reaches('document');
  await member.taps('Back');
  await member.taps('Close');

  await page.getByRole('button', { name: /^Refer a member/ }).click();
  await member.sees('ADA-RIVER');
  expect(await inspect(page)).toEqual([]);
  await member.reaches('referral');
  // Starts listening before the tap, or the message could pass unnoticed.
  const shared = page.waitForEvent('console', (message) => message.text().startsWith('Shared'));
  await member.taps('Share your code');
  // The code must appear in the text and again at the very end, as the parameter of the link.
  expect((await shared).text()).toMatch(/My code is ADA-RIVER\. .*code=ADA-RIVER$/);
});
