/*
 * Tests the optional cards of the home feed and the support chat, which depend on features of the
 * bank and on websites of partners. Each journey switches on the features it needs, replaces
 * partner websites with a small local page where one is embedded, and signs in last, so that the
 * feed finds everything prepared.
 */
import { renderPage } from '../../practice-bank/partnerPages/renderPage.ts';
import { expect, journey, type Member } from '../journey.ts';

/** Serves the website of a partner, reduced to a single page. */
async function serveSite({ page }: Member, address: string, title: string, content: string) {
  // The same body answers all paths below the address, so a link within the page, such as /report,
  // leads to the same content again. The route is set on the context and therefore also applies to
  // pages opened later.
  const body = renderPage(title, content);
  await page.context().route(`${address}/**`, (route) => route.fulfill({ contentType: 'text/html', body }));
}

async function signsIn(member: Member) {
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('ada');
}

journey('The home feed shows onboarding steps, a credit score and services', async ({ member, bank }) => {
  const { page } = member;
  await bank.setFeatures({
    onboarding_prompts: true,
    mobile_credit_monitor: true,
    mobile_marketing_banners: true,
    dacop: true,
    refer_a_member: true,
    billshark: true,
  });
  await serveSite(member, 'https://credit.example', '742, very good', '<a href="/report">See why</a>');
  await signsIn(member);
  await member.sees('Make yourself at home');
  await member.reaches('first steps');

  await member.sees('Verify your linked account');
  await page.getByLabel('First amount').fill('12');
  await page.getByLabel('Second amount').fill('34');
  await member.reaches('verifying');
  await member.taps('Verify');
  await member.sees('External account verified.');

  // A frame locator is resolved anew at each use, so it can be created before the frame has
  // loaded.
  const score = page.frameLocator('[data-testid=feed-credit-score]');
  // Browsers pause frames outside the viewport.
  await page.getByTestId('feed-credit-score').scrollIntoViewIfNeeded();
  await score.getByText('742, very good').scrollIntoViewIfNeeded();
  await member.reaches('score');
  // The link must not navigate inside the small card. It opens a view of its own, which has a
  // title and can be cancelled.
  await score.getByRole('link', { name: 'See why' }).click();
  await member.sees('Credit score');
  await member.taps('Cancel');

  await page.getByLabel('Promotional image').scrollIntoViewIfNeeded();
  await member.sees('Refer a member');
  await member.reaches('services');
});

journey('The home feed is displayed even if some of its cards can’t be loaded', async ({ member, bank }) => {
  const { page } = member;
  await bank.setFeatures({ onboarding_prompts: true, mobile_credit_monitor: true });
  // Nine failures per path leave room for repeated requests, so that a retry doesn't make a card
  // appear after all.
  for (const path of ['prompts/onboarding/', 'offers/', 'signed_urls/savvymoney_mobile_widget/savvymoney']) {
    await bank.disturb({ path, answer: { status: 500 }, times: 9 });
  }
  await signsIn(member);
  await member.sees('We could not load your credit report');
  await member.sees('Household Checking');
  await member.reaches('failing');
  // A missing element also counts as hidden, so these two checks would pass on an empty page. They
  // come after the account and the credit message are visible, when the feed has been rendered.
  await expect(page.getByTestId('onboarding-card')).toBeHidden();
  await expect(page.getByText('Bring a neighbor')).toBeHidden();
});

journey('A member opens the support chat, and the URL doesn’t contain the access token', async ({ member, bank }) => {
  const { page } = member;
  await bank.setFeatures({ mobile_enable_agentiq: true });
  await bank.describeInstitution({ agentiq_chat_domain: 'https://chat.example' });
  // Imitates the script of the chat provider. The app registers a listener through the on method,
  // the page keeps it in a variable, and the button calls it as if the member had sent a message.
  const chat = `<button onclick="heard()">Send</button><script>
    let heard;
    window.__aiq = { on: (_event, listener) => { heard = listener; } };
  </script>`;
  await serveSite(member, 'https://chat.example', 'How can we help?', chat);
  await signsIn(member);
  await member.taps('Chat');
  await page.frameLocator('iframe').getByRole('button', { name: 'Send' }).click();
  await member.reaches('chat');
  expect(page.url()).not.toContain('access_token');
  await page.clock.runFor(1500);
  // Pressing Send has called the listener of the app. After 1.5 seconds on the clock of the page,
  // exactly two token requests must have reached the bank; polling allows for the time they need
  // to get there.
  await expect.poll(async () => (await bank.requests('tokens/')).length).toBe(2);
});
