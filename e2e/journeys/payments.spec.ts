/*
 * Plays two payments that start from the Transfer tab: a bill payment to a new payee, and a
 * transfer to a member who is added on the way. The hook before each journey sets the features,
 * starts the app and signs Ada in, so both begin with the tab open. Both double-click the last
 * button and then compare the bank's records, where a second payment would fail the test. Amounts
 * are typed in dollars and recorded in cents, so 45.10 becomes 4510.
 */
import { expect, journey } from '../journey.ts';

journey.beforeEach(async ({ member, bank }) => {
  await bank.setFeatures({ allow_billpay_from_account: true, olb_allow_add_member: true });
  await member.startsTheApp();
  await member.seesTheLogoGo();
  await member.signsIn('ada');
  await member.page.getByRole('tab', { name: 'Transfer' }).click();
});

journey('Ada adds a payee, schedules a payment and deletes the payment', async ({ member, bank }) => {
  journey.slow();
  const { page } = member;
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  // Labels match by substring unless exact is set. "Name" would otherwise also fit any longer
  // label that contains it.
  const types = (label: string, text: string) => page.getByLabel(label, { exact: true }).fill(text);

  await button(/^Bill pay/).click();
  await member.sees(/^How much would you like/);
  await member.taps('Review');
  await member.sees('Enter an amount');
  await member.reaches('nothing filled in');
  await types('Amount', '45.10');
  await button(/^From/).click();
  await button(/^Household Checking/).click();
  await expect(button(/^From\s*Household Checking/)).toBeVisible();

  await button(/^To/).click();
  await expect(page.getByRole('menuitem', { name: 'Maple River Electric-6789' })).toBeVisible();
  await member.reaches('payees');
  await member.taps('Add a payee');
  await member.sees('Send a payment to a business using their address.');
  await member.reaches('kinds of payees');
  await button(/^Person/).click();
  await member.sees(/^Create a secret phrase/);
  await member.reaches('person');
  await member.taps('Close drawer');
  // Waits until the drawer is gone. Its entries could otherwise still be found when the list of
  // payees is opened again.
  await expect(button('Close drawer')).toHaveCount(0);
  await button(/^To/).click();
  await member.taps('Add a payee');
  await button(/^Business/).click();
  await member.sees(/^Make sure to enter/);
  await member.reaches('business');
  await member.taps('Add payee');
  // Passes with one or more of these hints, so it doesn't depend on the number of required fields.
  await expect(page.getByText('Required')).not.toHaveCount(0);
  await member.reaches('business without anything');
  await types('Name', 'Winooski Water Works');
  await types('Description (e.g. utilities)', 'Water');
  await types('Account number', '55201234');
  await types('Phone', '18025550123');
  await types('Street address', '8 Sugarhouse Lane');
  await types('City', 'Winooski');
  await button(/^State/).click();
  await page.getByTestId('state-VT').click();
  await types('Zip code', '05404');
  await member.taps('Add payee');
  await member.sees('Payee added');
  // The new payee is already chosen in the form, and its name ends with the last four digits of
  // the account number: 55201234 becomes 1234.
  await expect(button(/^To\s*Winooski Water Works-1234/)).toBeVisible();
  await expect(button(/^Date\s*\d/)).toBeVisible();
  await member.reaches('filled in');

  await member.taps('Review');
  await member.sees('Review your payment');
  await member.reaches('review');
  await button('Send payment').dblclick();
  await member.sees('Payment scheduled');
  await member.reaches('sent');
  // The same path is also used with other methods, so only POST requests count as payments. The
  // comparison below includes the length of the list.
  const sent = (await bank.requests('payments/')).filter(({ method }) => method === 'POST');
  expect(sent).toMatchObject([{ body: { amount: 4510, from_account_id: 'ada-household' } }]);

  await button(/^Household Checking/).click();
  await button(/^Scheduled transactions/).click();
  await button(/^Bill pay to Winooski Water Works-1234/).click();
  await member.reaches('scheduled');
  await member.taps('Delete scheduled bill pay');
  await member.taps('Yes, delete');
  await member.sees('Scheduled bill pay successfully deleted');
  await expect(button(/^Bill pay to Winooski Water Works-1234/)).toHaveCount(0);
});

journey('Ada adds another member as a recipient, and sends him money', async ({ member, bank }) => {
  const { page } = member;
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  const types = (label: string, text: string) => page.getByLabel(label, { exact: true }).fill(text);
  /** Types slowly, so that the text is entered during the animations of screens and drawers. */
  const writesMemo = async (text: string) => {
    await page.getByLabel('Memo').click();
    // The click can put the cursor anywhere in the text. End moves it behind the last character,
    // so that the second call appends: "Concert" and " tickets" become "Concert tickets".
    await page.keyboard.press('End');
    await page.keyboard.type(text, { delay: 180 });
  };

  await button(/^Member to member/).click();
  await member.sees(/^How much would you like/);
  // The memo is begun before a member is added and finished afterwards, so the form has to keep
  // its text while the other drawers open and close.
  await writesMemo('Concert');
  await types('Amount', '12.00');
  await button(/^From/).click();
  await button(/^Everyday Checking/).click();
  await expect(button(/^From\s*Everyday Checking/)).toBeVisible();
  await button(/^To/).click();
  await expect(page.getByRole('menuitem', { name: 'Bea Marsh' })).toBeVisible();
  await member.reaches('members');
  await member.taps('Add a member');
  await types('First name', 'Tom');
  await types('Last name', 'Okafor');
  await types('Account number', '4410051120');
  await types('Relationship (i.e. Landlord)', 'Brother');
  await member.reaches('new member');
  await member.taps('Add member');
  await member.sees('Member added');
  await expect(button(/^To\s*Tom/)).toBeVisible();
  await writesMemo(' tickets');
  await member.reaches('filled in');
  await member.taps('Review');
  await member.sees('Review your transfer');
  await member.reaches('review');
  await button('Send money').dblclick();
  await member.sees('Transfer sent');
  expect(await bank.transfers()).toMatchObject([
    { amount: 1200, to_account_id: 'tom-checking', memo: 'Concert tickets' },
  ]);
  const { held, received, faulty } = await bank.books();
  // After the transfer, the money held must still equal the money received, and no entry may be
  // listed as faulty.
  expect([held, faulty]).toEqual([received, []]);
});
