/*
 * Pays a mortgage in three ways: from a savings account, with a debit card, and as an extra
 * payment on the principal. The features and the card fee are set before the sign-in, since they
 * decide which form the app offers. The journeys fill in the form through drawers, review it and
 * send it, and then compare the request that reached the bank with what was chosen on the screen.
 */
import { expect, journey, type Member } from '../journey.ts';

/**
 * Ends on the loan form, before a loan has been selected. The features must have been set by the
 * caller.
 */
async function opensLoans(member: Member): Promise<void> {
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('ada');
  await member.page.getByRole('tab', { name: 'Transfer' }).click();
  await member.page.getByRole('button', { name: /^Loan/ }).click();
  await member.sees('Select loan');
}

/** Selects an option in a drawer, and waits until the drawer has closed. */
async function chooses({ page }: Member, field: RegExp, option: string | RegExp): Promise<void> {
  // Options are buttons in some drawers and menu items in others, so both roles are accepted. The
  // option must match a single element, because a click on several is an error in Playwright.
  await page.getByRole('button', { name: field }).click();
  const drawer = page.getByTestId('drawer-modal');
  await drawer
    .getByRole('button', { name: option })
    .or(drawer.getByRole('menuitem', { name: option }))
    .click();
  // While it closes, the drawer still covers the form, and the next call would find it instead of
  // its own.
  await expect(drawer).toHaveCount(0);
}

journey('Ada pays her mortgage from a savings account and with a debit card', async ({ member, bank }) => {
  const { page } = member;
  await bank.setFeatures({ mobile_loan_payments: true });
  await bank.describeInstitution({ loan_pay_by_card_fee: '2.5' });
  await opensLoans(member);
  await member.reaches('menu');
  await chooses(member, /^Loan/, /^Home Mortgage/);
  await member.sees('Step 2 of 2');
  await member.reaches('loan chosen');
  // Nothing but the loan has been chosen, so this press must stay on the form. The drawers below
  // open from the same screen.
  await member.taps('Review');
  await member.reaches('nothing filled in');
  await chooses(member, /^Account/, /^Emergency Savings/);
  await chooses(member, /^Amount/, /Minimum payment/);
  await member.taps('Review');
  await member.sees('Review your payment');
  await member.reaches('transfer review');
  await member.taps('Make payment');
  await member.sees('Payment sent');
  // The minimum payment is sent in cents, so 141250 stands for $1,412.50. The list must contain
  // exactly this one transfer.
  expect(await bank.transfers()).toMatchObject([{ amount: 141250, to_account_id: 'ada-mortgage' }]);

  await page.getByRole('tab', { name: 'Transfer' }).click();
  await page.getByRole('button', { name: /^Loan/ }).click();
  await chooses(member, /^Loan/, /^Home Mortgage/);
  await page.getByRole('radio', { name: 'Debit card' }).click();
  // The fee was configured as the text 2.5 and has to be displayed with two decimals, as $2.50.
  await member.sees(/will be charged a \$2\.50 fee/);
  await page.getByRole('button', { name: /^Debit card/ }).click();
  await member.reaches('cards');
  await member.taps('Add a debit card');
  await page.frameLocator('iframe').getByRole('link', { name: 'Lakeside Bank Debit 7731' }).waitFor();
  await member.reaches('adding a card');
  // The link is on the page inside the frame. Following it has to close the frame and bring the
  // member back to the form with the new card.
  await page.frameLocator('iframe').getByRole('link', { name: 'Lakeside Bank Debit 7731' }).click();
  await member.sees('Card added!');
  await chooses(member, /^Amount/, 'Custom amount');
  await page.getByLabel('Custom amount', { exact: true }).fill('100.00');
  await member.reaches('card form');
  await member.taps('Review');
  await member.sees('Debit card fee');
  await member.reaches('card review');
  await member.taps('Make payment');
  await member.sees('Payment sent');
  const [payment] = await bank.requests('users/member-ada/payment');
  // The 100.00 from the form arrives as 10000 cents. The fee of $2.50 is not added to this amount,
  // which would otherwise be 10250.
  expect(payment?.body).toMatchObject({ amount: 10000, account_uuid: 'ada-mortgage' });
});

journey('Ada makes a principal-only payment on her mortgage', async ({ member, bank }) => {
  const { page } = member;
  // With these features, the form has a field called From and a choice of payment types, unlike in
  // the journey above.
  await bank.setFeatures({ mobile_loan_payment_optionality: true, loan_principal_payment: true });
  await opensLoans(member);
  await member.reaches('menu');
  await chooses(member, /^Loan/, /^Home Mortgage/);
  await member.taps('Learn more about payment types');
  await member.sees(/^You can make an additional/);
  await member.reaches('types');
  await page.getByRole('button', { name: /close|hide/i }).click();
  // The first type is chosen just to see its form. The next choice has to replace it, which the
  // payment type in the request confirms at the end.
  await page.getByRole('radio', { name: /^Amount due/ }).click();
  await member.reaches('amount due');
  await page.getByRole('radio', { name: 'Principal only' }).click();
  await chooses(member, /^From/, /^Emergency Savings/);
  await page.getByLabel('Amount', { exact: true }).fill('250.00');
  await member.reaches('principal');
  await member.taps('Review');
  await member.sees('Review your principal payment');
  await member.reaches('review');
  await member.taps('Make payment');
  await member.sees('Payment sent');
  const [payment] = await bank.requests('internal_loan_payments/');
  // The 250.00 is sent as 25000 cents. The type matters as much as the amount, because it tells
  // the bank to reduce the principal.
  expect(payment?.body).toMatchObject({ amount: 25000, payment_type: 'principal' });
});
