/*
 * Sends transfers between accounts and checks the screens against what the bank has booked. Every
 * journey starts on step 1 of a transfer from Household Checking, and ends with a comparison of
 * the bank's books. Two of them cut the connection after the bank has booked a transfer, so that
 * the app can't know its outcome, and check that trying again doesn't pay twice. The balance
 * starts at $30.90, from which the expected amounts follow.
 */
import type { Page } from '@playwright/test';
import type { RunningBank } from '../../practice-bank/startBank.ts';
import { expect, journey, type Member } from '../journey.ts';

const HOUSEHOLD = 'Household Checking';
const WEEK_MS = 7 * 24 * 60 * 60 * 1000;

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

/**
 * Opens the list of a field and picks an option from it. `field` goes into the pattern unescaped,
 * so it must not contain characters with a special meaning in regular expressions.
 */
async function chooses(page: Page, field: string, option: RegExp): Promise<void> {
  await button(page, new RegExp(`^${field}`)).click();
  await button(page, option).click();
  // Waits until the list has closed.
  await expect(button(page, option)).toHaveCount(0);
}

async function typesAmount(page: Page, amount: string): Promise<void> {
  await page.getByLabel('Amount', { exact: true }).fill(amount);
}

/**
 * Goes from step 1 to the first tap on "Send money" and returns without waiting for an outcome,
 * because its callers expect different ones: a warning about the balance or a question about an
 * earlier payment. The account to pay from keeps its preset, Household Checking.
 */
async function sendsFiveDollars(member: Member, memo = ''): Promise<void> {
  await typesAmount(member.page, '5.00');
  await chooses(member.page, 'To', /^Everyday Checking/);
  await member.taps('Continue');
  await member.sees('Step 2 of 3');
  await member.page.getByLabel('Memo (optional)').fill(memo);
  await member.taps('Continue');
  await member.taps('Send money');
}

/** Sends a transfer that the bank books, but whose response is lost. */
async function losesTheAnswer(member: Member, bank: RunningBank): Promise<void> {
  await sendsFiveDollars(member);
  await member.sees('This leaves $25.90 in Household Checking.');
  // Set between the warning and the confirming tap, so that the cut hits the request that books
  // the transfer.
  await bank.disturb({ path: 'transfers/', method: 'POST', connection: 'cut' });
  await member.taps('Send money');
  await member.sees(/may have already been posted/);
}

journey.describe('Transfers', () => {
  journey.beforeEach(async ({ member, bank }) => {
    const { page } = member;
    await bank.setFeatures({ mobile_transfers_redesign: true });
    await member.startsTheApp();
    await member.seesTheLogoGo();
    await member.signsIn('ada');
    await button(page, new RegExp(HOUSEHOLD)).click();
    await member.taps('Transfer funds');
    await member.sees('Step 1 of 3');
  });

  // Runs after every journey of this group, so a transfer that leaves the books uneven fails even
  // where the screens looked right.
  journey.afterEach(async ({ bank }) => {
    const { held, received, faulty } = await bank.books();
    expect([held, faulty]).toEqual([received, []]);
  });

  journey('a transfer is sent after a confirmed warning, and updates the balance', async ({ member, bank }) => {
    const { page } = member;
    await member.taps('Continue');
    await member.sees('Please enter a positive amount.');
    await member.reaches('nothing filled in');
    const amount = page.getByLabel('Amount', { exact: true });
    // Reads where the selection starts: 0 while the whole amount is selected, and 5, the length of
    // "$0.00", once the cursor is behind the last digit.
    const caret = () => amount.evaluate((input: HTMLInputElement) => input.selectionStart);
    // The first tap selects the whole amount. After later taps, the cursor always moves behind the last digit.
    await amount.click();
    await expect.poll(caret).toBe(0);
    await page.waitForTimeout(600);
    for (const key of ['Home', 'ArrowLeft']) {
      await amount.click();
      await expect.poll(caret).toBe('$0.00'.length);
      await amount.press(key);
      await expect.poll(caret).toBe('$0.00'.length);
    }
    // Digits enter from the right and count as cents, so 1234 turns $0.00 into $12.34.
    await page.keyboard.type('1234');
    await expect(amount).toHaveValue('$12.34');
    await chooses(page, 'To', /^Everyday Checking/);
    await member.reaches('accounts');
    await member.taps('Continue');
    await member.sees('Step 2 of 3');
    await page.getByLabel('Memo (optional)').fill('For the groceries');
    await member.reaches('details');
    await member.taps('Continue');
    await member.sees('Review your transfer');
    await member.sees('$12.34');
    await member.reaches('review');
    // The second click of the pair must not confirm the warning that the first one raises. The
    // warning therefore has to be on show with nothing booked: $30.90 less $12.34 leaves $18.56.
    await button(page, 'Send money').dblclick();
    await member.sees('This leaves $18.56 in Household Checking.');
    await member.reaches('warned');
    expect(await bank.transfers()).toEqual([]);
    // Now the warning is confirmed, again with a double click. The list at the end must still hold
    // a single transfer.
    await button(page, 'Send money').dblclick();
    await member.sees('Transfer receipt');
    await member.reaches('receipt');
    await member.taps('Done');
    await expect(button(page, new RegExp(`${HOUSEHOLD}.*\\$18\\.56`))).toBeVisible();
    await member.reaches('home');
    expect(await bank.transfers()).toMatchObject([
      { amount: 1234, from_account_id: 'ada-household', to_account_id: 'ada-checking', memo: 'For the groceries' },
    ]);
  });

  journey('an instant transfer shows whether the other bank has accepted it', async ({ member, bank }) => {
    const { page } = member;
    // Fills in step 1 and chooses the speed in step 2, where it stops. The account to pay from is
    // changed, because the transfer was opened from Household Checking.
    const fillsIn = async (amount: string) => {
      await typesAmount(page, amount);
      await chooses(page, 'From', /^Everyday Checking/);
      await chooses(page, 'To', /^Champlain Bank Checking/);
      await member.taps('Continue');
      await page.getByRole('radio', { name: 'Arrives instantly' }).click();
    };
    await fillsIn('100.00');
    // 1.50% of $100.00 is $1.50, which lies between the minimum of $0.50 and the maximum of $5.00
    // and so applies as it is.
    await member.sees('$1.50 fee');
    await member.reaches('speed');
    await member.taps('View pricing and fees');
    await member.sees('Fee of 1.50% of transfer amount with a minimum of $0.50 and maximum of $5.00.');
    await member.reaches('fees');
    await member.taps('Close drawer');
    await member.taps('Continue');
    await member.sees('Instant transfer');
    await member.reaches('review');
    await member.taps('Send money');
    await member.sees('Transfer receipt');
    await member.sees('Payment ID');
    await member.reaches('accepted');
    await member.taps('Done');

    await button(page, new RegExp(HOUSEHOLD)).click();
    await member.taps('Transfer funds');
    // A new transfer must not begin with the amount of the one just finished.
    await expect(page.getByLabel('Amount', { exact: true })).toHaveValue('$0.00');
    await fillsIn('600.00');
    await member.taps('Continue');
    await member.taps('Send money');
    await member.sees('Transfer rejected');
    await member.reaches('declined');
    // The rejected $600.00 leaves no transfer behind, so the $100.00 stands alone, in cents.
    expect(await bank.transfers()).toMatchObject([{ amount: 10000 }]);
  });

  journey(
    'retrying a transfer after a lost response shows a receipt, and books the transfer only once',
    async ({ member, bank }) => {
      const { page } = member;
      await losesTheAnswer(member, bank);
      await member.reaches('answer lost');
      // Repeats the payment from the same screen, without any change. The bank must take it for
      // the one it has already booked and answer with its receipt.
      await member.taps('Send money');
      await member.sees('Transfer receipt');
      expect(await bank.transfers()).toHaveLength(1);
      await member.taps('Done');
      // $30.90 less $5.00 is $25.90, so the amount has been deducted once.
      await expect(button(page, new RegExp(`${HOUSEHOLD}.*\\$25\\.90`))).toBeVisible();
    },
  );

  journey(
    'after a lost response, an edited transfer is either recognised as a retry or sent as a new payment',
    async ({ member, bank }) => {
      const { page } = member;
      // The reload discards what the page held in memory. For the question below, the app must
      // still know about the lost payment after that and after a new sign-in.
      const comesBack = async () => {
        await page.reload();
        await member.signsIn();
        await button(page, new RegExp(`^${HOUSEHOLD}`)).click();
        await member.taps('Transfer funds');
      };
      const listMemos = async () => (await bank.transfers()).map(({ memo }) => memo);
      await losesTheAnswer(member, bank);

      await comesBack();
      // The lost payment had an empty memo. With "Lunch" this is no exact repeat, so the app can't
      // settle the matter itself and has to ask.
      await sendsFiveDollars(member, 'Lunch');
      await member.sees(/^Your earlier payment of \$5\.00 may have gone out\./);
      await member.reaches('trying again');
      // Cancelling closes the question without sending anything, and the next tap must raise it
      // again.
      await member.taps('Cancel');
      await expect(page.getByTestId('payment-question')).toBeHidden();
      await member.taps('Send money');
      await button(page, /^Yes, I am trying again/).click();
      await member.sees(/^The bank already knows your earlier try\. Nothing was sent now\./);
      await member.reaches('known');
      // The empty memo belongs to the first payment. "Lunch" is missing, because the answer
      // "trying again" led to the earlier payment instead of a new one.
      expect(await listMemos()).toEqual(['']);

      // Moves the bank's clock a week ahead. The question is then worded differently and gives the
      // day of the earlier payment.
      await bank.setClock(new Date(Date.now() + WEEK_MS));
      await comesBack();
      await sendsFiveDollars(member, 'Lunch');
      await member.sees(/^Your payment of \$5\.00 on .* may have gone out or been scheduled\./);
      await member.reaches('a week later');
      await button(page, /^Send this payment/).click();
      // $30.90 less two payments of $5.00 leaves $20.90, so this is treated as a second payment.
      await member.sees('This leaves $20.90 in Household Checking.');
      await member.taps('Send money');
      await member.sees('Transfer receipt');
      expect(await listMemos()).toEqual(['', 'Lunch']);
    },
  );
});
