/*
 * Checks that logging out leaves neither a card number in the clipboard nor cookies of a partner
 * website in the browser. The journey first creates both traces, by copying a number and opening
 * the chat, then logs out, signs in again and looks for them.
 */
import { expect, journey } from '../journey.ts';

/** Partner website that recognises returning visitors by a cookie. */
const SITE = `<p id="greeting"></p><script>
  greeting.textContent = document.cookie ? 'Welcome back, Ada' : 'Who are you?';
  document.cookie = 'member=ada; Secure; SameSite=None; Max-Age=3600';
</script>`;

journey(
  'Logging out clears the copied card number from the clipboard, and the cookies of partner websites',
  async ({ member, bank, appUrl }) => {
    const { page } = member;
    const context = page.context();
    await bank.setFeatures({ mobile_enable_agentiq: true });
    await bank.describeInstitution({ agentiq_chat_domain: 'https://chat.example' });
    // The site reads its cookie before setting it, so a first visit gets the question and a later
    // one the welcome. SameSite=None and Secure are needed because the site runs in a frame of
    // another origin.
    await context.route('https://chat.example/**', (route) => route.fulfill({ contentType: 'text/html', body: SITE }));
    await context.grantPermissions(['clipboard-read', 'clipboard-write']);
    const readClipboard = () => page.evaluate(() => navigator.clipboard.readText());

    await page.goto(`${appUrl}/mobile/card?user=ada`);
    await page.getByLabel('Username', { exact: true }).waitFor();
    await member.signsIn('ada');
    await page.getByRole('button', { name: 'Everyday debit' }).click();
    await member.taps('Show card information');
    await page.getByTestId('copy-card-number').click();
    await member.sees('Card number copied.');
    expect(await readClipboard()).toBe('4000 1234 1234 4417');

    await member.taps('Back');
    // Both screens have a button called Back. Without this wait, the second tap could still hit
    // the one of the card.
    await page.getByRole('button', { name: 'Everyday debit' }).waitFor();
    await member.taps('Back');
    await member.taps('Chat');
    await expect(page.frameLocator('iframe').getByText('Who are you?')).toBeVisible();
    await member.taps('Cancel');
    await member.taps('Log out');
    await member.taps('Yes, log out');
    await member.sees('Welcome back!');
    // The clipboard is cleared asynchronously, so it is polled.
    await expect.poll(readClipboard).toBe('');

    await page.reload();
    // No username is given, because the app still remembers it after the logout.
    await member.signsIn();
    await member.taps('Chat');
    // With a surviving cookie, the site would greet the member by name here.
    await expect(page.frameLocator('iframe').getByText('Who are you?')).toBeVisible();
  },
);
