/*
 * Takes Ada through renaming an account, calculating a payoff, requesting a check, stopping checks
 * and hiding accounts. The setup before each journey ends at the sign-in screen, and the journeys
 * sign in themselves. Three of them make the bank fail on purpose. The disturbance has to be in
 * place before the tap that sends the request.
 */
import { inspect } from '../inspection.ts';
import { expect, journey, type Member } from '../journey.ts';

/**
 * Must start on the screen that follows the sign-in. The name of an account's button can contain
 * more than the account's name, so callers only anchor its beginning.
 */
async function opens(member: Member, account: RegExp, service: string): Promise<void> {
  await member.taps('View all accounts');
  await member.page.getByRole('button', { name: account }).click();
  await member.taps('Account services');
  await member.chooses(service);
}

journey.describe('Account services', () => {
  // The fixture gives the journey the same member, so it continues on the page that is left here.
  journey.beforeEach(async ({ member }) => {
    await member.startsTheApp();
    await member.seesTheLogoGo();
  });

  journey('a member renames an account', async ({ member }) => {
    const { page } = member;
    await member.signsIn('ada');
    await opens(member, /^Household Checking/, 'Edit account name');
    // Saving the unchanged name must be refused before a new one is entered.
    await member.taps('Save');
    await member.sees('Must be different');
    await member.reaches('same name');
    await page.getByLabel('Account name').fill('House and garden');
    await member.taps('Save');
    await member.sees('Account name changed');
    await expect(page.getByRole('heading', { name: 'House and garden' })).toBeVisible();
    await member.reaches('renamed');
  });

  journey('a member calculates the payoff amount of a loan', async ({ member }) => {
    const { page } = member;
    await member.signsIn('ada');
    await opens(member, /^Home Mortgage/, 'Calculate loan payoff');
    await member.sees('Choose a date to see what your loan payoff will be.');
    await member.reaches('calendar');
    expect(await inspect(page)).toEqual([]);
    await member.taps('Calculate');
    await member.sees('Total payment');
    await member.reaches('payoff');
    expect(await inspect(page)).toEqual([]);
    await page.getByRole('button', { name: 'Back' }).last().click();
    await member.sees('Choose a date to see what your loan payoff will be.');
  });

  journey('retrying a cashier’s check request after a lost response creates one check', async ({ member, bank }) => {
    const { page } = member;
    await member.signsIn('ada');
    // Starts on the account's screen and enters the same amount each time, so the second run
    // repeats the first.
    const requests = async () => {
      await member.taps('Account services');
      await member.chooses("Request a cashier's check");
      await page.getByLabel('Amount', { exact: true }).pressSequentially('4200');
      await member.taps('Request check');
    };
    // Cuts the connection, so the app gets no answer and can't know whether the check was created.
    await bank.disturb({ path: 'accounts/ada-checking/withdrawals', connection: 'cut' });
    await member.taps('View all accounts');
    await page.getByRole('button', { name: /^Everyday Checking/ }).click();
    await requests();
    await member.sees(/^Your check may have been requested/);
    await member.reaches('unknown');
    await requests();
    // By confirming a retry, the member tells the app that no second check is wanted.
    await page.getByRole('button', { name: /^Yes, I am trying again/ }).click();
    await member.sees("Cashier's check requested");
    await member.reaches('requested');
    const { held, received, faulty } = await bank.books();
    // One comparison covers both rules: the bank holds what it has received, and nothing is
    // faulty.
    expect([held, faulty]).toEqual([received, []]);
    await expect(page.getByText("Cashier's check", { exact: true }).filter({ visible: true })).toHaveCount(1);
  });

  journey('a stop payment can be retried after a rejection and a lost response', async ({ member, bank }) => {
    const { page } = member;
    await member.signsIn('ada');
    await opens(member, /^Everyday Checking/, 'Stop payment on a check');
    await member.sees('From check-1050 to check-1059');
    await member.reaches('single check');
    await page.getByRole('radio', { name: 'Range of checks' }).click();
    await page.getByLabel('First check number in range').fill('1070');
    // The range runs backwards, from 1070 to 1060, so the request is refused.
    await page.getByLabel('Second check number in range').fill('1060');
    await member.taps('Request stop payment');
    await member.sees('Unable to place stop payment.');
    await member.reaches('refused');
    await page.getByLabel('Second check number in range').fill('1079');
    // Only the POST is cut, so requests to this path with another method still get through.
    await bank.disturb({ path: 'accounts/ada-checking/stops', method: 'POST', connection: 'cut' });
    await member.taps('Request stop payment');
    await member.sees(/^Your stop payment may have been placed/);
    // The message of the first attempt must not remain next to that of the second.
    await expect(page.getByText('Unable to place stop payment.')).toBeHidden();
    await member.sees('From check-1070 to check-1079');
    await member.reaches('unknown');
    await member.taps('Request stop payment');
    await member.sees('Stop payment requested.');
    await member.taps('Account services');
    await member.chooses('Stop payment on a check');
    await member.sees('From check-1070 to check-1079');
    expect(await inspect(page)).toEqual([]);
  });

  journey('if one of two accounts can’t be hidden, the other is hidden nevertheless', async ({ member, bank }) => {
    const { page } = member;
    await member.signsIn('ada');
    await member.taps('View all accounts');
    await member.taps('Favorite or hide accounts');
    await page.getByRole('button', { name: /^Hide accounts/ }).click();
    await page.getByRole('checkbox', { name: /^Visa Platinum/ }).click();
    await page.getByRole('checkbox', { name: /^Home Mortgage/ }).click();
    await member.reaches('editing');
    expect(await inspect(page)).toEqual([]);
    // Only the change of the mortgage fails, and the change of the card goes through.
    await bank.disturb({ path: 'accounts/ada-mortgage', method: 'PUT', answer: { status: 500 } });
    await member.taps('Save changes');
    await member.sees(/^Not all changes could be saved\./);
    // The heading of the group goes with the card, while the mortgage, whose change failed, stays
    // in the list.
    await expect(page.getByText('Credit cards', { exact: true })).toBeHidden();
    await expect(page.getByRole('button', { name: /^Home Mortgage/ })).toBeVisible();
    await member.reaches('saved');
  });
});
