/*
 * Follows the invitation of a colleague to a business, from the form to what the invited person
 * sees after signing in. The first journey taps quickly while the keyboard changes the layout, and
 * checks at the bank that nothing was sent. The second fills in each step, corrects a limit,
 * reopens the invitation, changes another user, and finally signs in as the invited colleague. Its
 * later steps depend on the permissions ticked earlier.
 */
import { createTouchInput } from '../fingers.ts';
import { inspect } from '../inspection.ts';
import { expect, journey } from '../journey.ts';

journey('Quickly selecting an access level doesn’t send the invitation', async ({ member, bank }) => {
  const { page } = member;
  await page.setViewportSize({ width: 375, height: 667 });
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('carl');
  await page.getByRole('tab', { name: 'More' }).click();
  await member.taps('Manage users');
  await member.taps('Add user');
  await page.getByLabel('First name').fill('Ida');
  await page.getByLabel('Last name').fill('Holm');
  await page.getByLabel('Email').fill('ida@birchandsons.example');
  await page.getByLabel('Phone number').fill('8025550160');
  // The phone's keyboard moves the button to the position of the access levels.
  await page.setViewportSize({ width: 375, height: 451 });
  // These taps come from simulated touch input and replace the ones of the member, because the
  // journey is about what happens when fingers are faster than the layout.
  const { taps } = createTouchInput(page);
  await taps('Next');
  // The keyboard disappears right after the tap, without waiting for the next step. The following
  // tap therefore lands while the layout is still changing.
  await page.setViewportSize({ width: 375, height: 667 });
  await taps(page.getByRole('radio', { name: /^Viewer/ }));
  await expect(page.getByRole('radio', { name: /^Viewer/ })).toBeChecked();
  await taps('Next');
  await member.sees('Access');
  // The screen alone can't prove that nothing was sent, so the requests received by the bank are
  // searched for a POST that creates a user.
  expect((await bank.requests()).filter(({ method, path }) => method === 'POST' && path.endsWith('/users'))).toEqual(
    [],
  );
});

journey('Carl invites a colleague, who can only see and do what he has permitted', async ({ member }) => {
  journey.slow();
  const { page } = member;
  // A click toggles the checkbox, so calling this twice with the same name takes the permission
  // away again.
  const tick = (name: string | RegExp) => page.getByRole('checkbox', { name }).click();
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('carl');
  await page.getByRole('tab', { name: 'More' }).click();
  await member.taps('Manage users');
  await member.sees('Bruno Birch');
  await member.taps('Add user');
  await member.sees('User info');
  expect(await inspect(page)).toEqual([]);
  await member.reaches('who');
  await page.getByLabel('First name').fill('Ida');
  await page.getByLabel('Last name').fill('Holm');
  await page.getByLabel('Email').fill('ida@birchandsons.example');
  await page.getByLabel('Phone number').fill('8025550160');
  await member.taps('Next');

  await member.sees('Access level');
  expect(await inspect(page)).toEqual([]);
  await member.reaches('level');
  await page.getByRole('radio', { name: /^Collaborator/ }).click();
  await member.taps('Next');
  await member.sees('Permissions');
  expect(await inspect(page)).toEqual([]);
  await member.reaches('nothing yet');
  await tick(/^Business Operating/);
  await tick('Make internal transfers');
  await tick('Make external transfers');
  await tick(/^Lakeside/);
  // 6000 is above the maximum of 5000 and must be refused in the form. The 250 entered afterwards
  // is the value that the reopened invitation has to show.
  await page.getByLabel('Daily limit').fill('6000.00');
  await member.sees('Cannot exceed $5000');
  expect(await inspect(page)).toEqual([]);
  await member.reaches('too much');
  await page.getByLabel('Daily limit').fill('250.00');
  await member.taps('Send invite');
  await member.sees('Invite sent!');
  // The toast is visible for longer than this timeout, and must not cover the button.
  await page
    .getByRole('button', { name: 'Sort users' })
    .click({ trial: true, timeout: 3000, position: { x: 20, y: 40 } });
  await member.reaches('invited');

  // Opening the invitation again shows whether the account and the limit were stored by the bank,
  // and not just kept in the form.
  await page.getByRole('button', { name: /^Ida Holm/ }).click();
  await member.taps('Next');
  await member.sees('Permissions');
  await expect(page.getByRole('checkbox', { name: /^Lakeside/ })).toBeChecked();
  await expect(page.getByLabel('Daily limit')).toHaveValue('$250.00');
  await tick('Manage bill pay recipients');
  await member.reaches('what she has');
  await member.taps('Resend invite');
  await member.sees('Invite sent.');

  await page.getByRole('button', { name: /^Vera Birch/ }).click();
  await member.taps('Next');
  await tick(/^Business Credit Line/);
  expect(await inspect(page)).toEqual([]);
  await member.reaches('a viewer of two accounts');
  await member.taps('Save');
  await member.sees('Changes saved.');

  await member.taps('Back');
  await member.taps('Logout');
  await member.taps('Yes, log out');
  // The app remembers the last username. It has to be cleared before somebody else can sign in on
  // the same device.
  await member.taps('Clear username');
  await member.signsIn('ida@birchandsons.example');
  await member.sees(/^Business Operating/);
  // The payroll account was not ticked in the invitation. Its absence is checked after the
  // operating account has appeared, because before that the list could simply be empty.
  await expect(page.getByText(/^Business Payroll/)).toBeHidden();
  await member.reaches('what she sees');
  await page.getByRole('tab', { name: 'More' }).click();
  await member.sees('Birch & Sons');
  // The name of the business shows that the menu has been rendered, so the missing button is not
  // just late.
  await expect(page.getByRole('button', { name: 'Manage users' })).toBeHidden();
  await member.reaches('what she can do');
});
