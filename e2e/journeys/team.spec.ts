/*
 * Manages the users of an organisation, first as a single administrator and then as two people who
 * edit the same colleague at once. The first journey filters, sorts and searches the team, then
 * edits, deactivates and reactivates one user. The second keeps two sessions open, `member` for
 * Bruno and `colleague` for Carl, and lets Carl save while Bruno's form still holds an unsaved
 * change. Its order matters, since the conflict arises only if Bruno opens the form before Carl
 * saves.
 */
import type { PermissionGrant } from '@/library';
import { ORGANISATION } from '../../practice-bank/areas/members/records.ts';
import { BOOKKEEPER } from '../../practice-bank/areas/organizations/records.ts';
import { inspect } from '../inspection.ts';
import { expect, journey, type Member } from '../journey.ts';

journey('Carl edits, deactivates and reactivates a colleague', async ({ member }) => {
  // Triples Playwright's time limit, because this journey passes through many screens.
  journey.slow();
  const { page } = member;
  const phone = page.getByRole('textbox', { name: 'Phone number' });
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('carl');
  await member.taps('Close');
  await page.getByRole('tab', { name: 'More' }).click();
  await member.taps('Manage users');
  await member.sees('Bruno Birch');
  expect(await inspect(page)).toEqual([]);
  await member.reaches('team');

  await button('Filters').click();
  await member.reaches('filters');
  await member.chooses('Status');
  await member.chooses('Pending');
  await member.reaches('status');
  await button('Close drawer').click();
  await member.sees('Filters (5)');
  await member.reaches('filtered');
  await button('Sort users').click();
  await member.reaches('sort');
  await member.chooses('Last login: least recent to most');
  await expect(button('Close drawer')).toBeHidden();

  await member.taps('Search users');
  await page.getByLabel('Search members').fill('nobody');
  await member.sees('No results found');
  await member.reaches('nobody');
  await page.getByLabel('Search members').fill('vera');
  await member.reaches('found');
  await button(/^Vera Birch/).click();
  await member.sees('Edit user info');
  await member.taps('Back');
  await member.sees('Team');
  await button(/^Vera Birch/).click();
  await member.sees('Edit user info');
  expect(await inspect(page)).toEqual([]);
  await member.reaches('her info');
  // Three digits are too few for a phone number, so "Next" must stay on this step, where the same
  // field is filled in again below.
  await phone.fill('802');
  await member.taps('Next');
  await member.reaches('a wrong number');
  // The field reformats its number when it is focused, which would clear the selection made by `fill`.
  await phone.focus();
  await phone.fill('8025550199');
  await member.taps('Next');
  await member.sees('Edit access level');
  expect(await inspect(page)).toEqual([]);
  await member.reaches('a viewer');
  // Going back must not lose the number, which now appears formatted: 8025550199 has become (802)
  // 555-0199.
  await member.taps('Back');
  await expect(phone).toHaveValue('(802) 555-0199');
  await member.taps('Next');
  await page.getByRole('radio', { name: /^Admin/ }).click();
  await member.reaches('an administrator');
  await member.taps('Save');
  await member.sees('Changes saved.');
  await member.reaches('saved');

  // The pattern includes the new role, so this also checks that the list shows the change that was
  // just saved.
  await button(/^Vera Birch Admin/).click();
  await member.taps('Deactivate user');
  await member.reaches('to be deactivated');
  await member.taps('Deactivate');
  await member.sees('User deactivated');
  await expect(button(/^Vera Birch.*Deactivated/)).toBeVisible();
  await member.reaches('deactivated');
  await button(/^Vera Birch/).click();
  await member.reaches('to be reactivated');
  await member.taps('Yes, reactivate');
  // The pattern is case-sensitive, so a row that still says "Deactivated" can't match it.
  await expect(button(/^Vera Birch.*Active/)).toBeVisible();
});

/**
 * Signs a user in and ends on the list of users. It takes the member as a parameter, so that the
 * same steps can prepare both sessions of the journey below.
 */
async function findsTheTeam(member: Member, username: string): Promise<void> {
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn(username);
  await member.taps('Close');
  await member.page.getByRole('tab', { name: 'More' }).click();
  await member.taps('Manage users');
}

/** Opens the permissions of the bookkeeper Ines. */
async function findsInes({ page, taps }: Member) {
  // The list of users must be open on this member's page, as `findsTheTeam` leaves it.
  await page.getByRole('button', { name: /^Ines Falk/ }).click();
  // `taps` is called here without its member, so it must not rely on `this`.
  await taps('Next');
  // Returns a finder that is tied to this member's page. This keeps `box` for Bruno and
  // `boxOfCarl` for Carl apart, although both look for the same names.
  return (name: string | RegExp) => page.getByRole('checkbox', { name });
}

journey(
  'If Bruno and Carl edit the permissions of the same colleague, neither overwrites the other’s changes',
  async ({ member, colleague, bank }) => {
    journey.slow();
    const { page } = member;
    await findsTheTeam(member, 'bruno');
    await findsTheTeam(colleague, 'carl');
    await bank.changeOrder();
    const box = await findsInes(member);
    await expect(box(/^Business Payroll.*view only/)).toBeChecked();
    await expect(box('Make external transfers')).not.toBeChecked();
    await member.reaches('a bookkeeper');
    await box('Add external accounts').scrollIntoViewIfNeeded();
    await member.reaches('what she may do');
    // Bruno's change stays unsaved while Carl edits and saves, so Bruno's form rests on
    // permissions that are soon out of date.
    await box(/^Business Credit Line/).click();

    const boxOfCarl = await findsInes(colleague);
    await boxOfCarl(/^Business Payroll/).click();
    // Without this permission, she can only use the external account that Carl has linked himself.
    await boxOfCarl('Add external accounts').click();
    await colleague.taps('Save');
    await colleague.sees('Changes saved.');

    // This save is turned down because Carl was faster. The form takes over his changes, and Bruno
    // has to look at them and save a second time.
    await member.taps('Save');
    await member.sees(/^Somebody else has just changed/);
    await expect(box(/^Business Payroll/)).not.toBeChecked();
    await expect(box('Another external account')).toBeChecked();
    await member.reaches('changed by Carl');
    await box('Another external account').scrollIntoViewIfNeeded();
    await member.reaches('an account that only Carl sees');
    await member.taps('Save');
    await member.sees('Changes saved.');
    // Takes the last request for this colleague, which is the save that was just confirmed.
    // Earlier saves went to the same path.
    const sent = (await bank.requests(`organizations/${ORGANISATION.org_uuid}/user/colleague-ines`)).at(-1);
    // `Object` gives the untyped body a type that allows access to `role`. If there were no
    // request, it would yield an empty object, and the destructuring would throw.
    const { permissions, limits } = Object(sent?.body).role;
    // Writes each grant as one line of operation, model and id, and sorts the lines, so that the
    // order in which they were sent doesn't matter. The result must combine both edits:
    // birch-credit comes from Bruno's click, while the payroll account that Carl cleared is gone.
    expect(
      permissions.map((grant: PermissionGrant) => `${grant.operation} ${grant.model_str} ${grant.uuid}`).sort(),
    ).toEqual([
      'read integrations.taxForms *',
      'read merlow.WireTransaction *',
      'write merlow.ACHPayment *',
      'write merlow.Account birch-credit',
      'write merlow.Account birch-operating',
      'write merlow.ExternalAccount birch-lakeside',
    ]);
    // Neither of them touched the limits, so saving the permissions must send them back unchanged.
    expect(limits).toEqual(BOOKKEEPER.limits);

    await page.getByRole('button', { name: /^Ines Falk/ }).click();
    await member.taps('Next');
    const limit = page.getByRole('textbox', { name: 'Daily limit, Send ACH Payments' });
    // A tap on the field ends the double-tap protection of "Save".
    await limit.click();
    // The digits count as cents. 600000 therefore means 6,000.00 and exceeds the maximum of 5000,
    // while 25000 means 250.00 and can be saved.
    await limit.fill('600000');
    await member.sees('Cannot exceed 5000');
    await member.reaches('too much');
    await expect(page.getByRole('button', { name: 'Save' })).toBeDisabled();
    await limit.fill('25000');
    await member.taps('Save');
    await member.sees('Changes saved.');
  },
);
