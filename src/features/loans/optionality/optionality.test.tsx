/*
 * Tests loan payments from the form to the request, against a practice bank and with the accounts
 * of the member "ada". Some tests use the full screen as a member would, and compare the props
 * that the review screen was opened with. Others mount a component that calls a payment hook from
 * an effect, which skips the form and its validation. The last group also opens the real review
 * screen and confirms there, in order to count the requests that follow a payment.
 */
import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { useEffect, useEffectEvent } from 'react';
import { openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { TransferReview } from '@/features/transfers/review/TransferReview';
import { accountsActions, cents, formatUtils } from '@/library';
import { fetchAccounts } from '@/store/thunks/fetches';
import { days } from '@/ui/drawers';
import { LoanPaymentScreen } from '../payment/LoanPaymentScreen';
import { useReviewLoanPayment } from '../payment/useReviewLoanPayment';
import { useReviewLoanTransfer } from '../payment/useReviewLoanTransfer';
import { LoanPaymentOptionalityScreen } from './LoanPaymentOptionalityScreen';
import { useNonPrincipalContainer } from './useNonPrincipalContainer';

const bank = setupPracticeBank();

const LOAN = {
  source: 'institution',
  state: 'active',
  verified: true,
  product: { type: 'loan' },
  features: ['transfer_destination'],
};
/**
 * The minimum payment of 9900 cents makes "Amount due" available, and is the amount that the first
 * test expects in the payload.
 */
const BOAT = { ...LOAN, id: 'boat', name: 'Boat Loan', number: '5501', loan_details: { minimum_payment: 9900 } };
/**
 * Without a minimum payment, the loan offers "Custom amount" and "Principal only", but not "Amount
 * due".
 */
const VAN = { ...LOAN, id: 'van', name: 'Van Loan', loan_details: { minimum_payment: null } };

const press = async (name: string | RegExp) => userEvent.press(await screen.findByRole('button', { name }));
const picks = async (name: RegExp) => userEvent.press(await screen.findByRole('radio', { name }));

async function choosesLoan(name: RegExp) {
  await press('Loan');
  await press(name);
  // The next query must not find the buttons of a drawer that is still closing.
  await waitFor(() => expect(screen.queryByTestId('drawer-modal')).toBeNull());
}

test('the amount due is paid to the loan that was selected last', async () => {
  // Starts with the mortgage, so that a value kept from it would show up in the review or the
  // payload for the boat loan.
  const { opened } = await openScreen(
    'LoanOptionality',
    LoanPaymentOptionalityScreen,
    { toAccount: { id: 'ada-mortgage' } },
    { member: 'ada', given: [fetchAccounts(), accountsActions.receive({ accounts: [BOAT, VAN] }, false)] },
  );
  await picks(/^Amount due/);
  await press('From');
  await press(/^Emergency Savings/);
  await choosesLoan(/^Boat Loan/);
  await press('Review');
  await waitFor(() => expect(opened).toHaveLength(1));
  const [{ params }] = opened as [{ params: object }];
  expect(params).toMatchObject({
    review: { amount: 9900, sections: [{ rows: expect.arrayContaining([['To', 'Boat Loan - 5501']]) }] },
    runProps: {
      action: {
        url: 'internal_loan_payments/',
        options: {
          payload: { from_account: 'ada-savings', to_account: 'boat', amount: 9900, payment_type: 'default' },
        },
      },
    },
  });

  // The selected type "Amount due" isn't offered for this loan, so the form drops it and goes back
  // from step 3 to step 2.
  await choosesLoan(/^Van Loan/);
  expect(screen.queryByText(/^Amount due/)).toBeNull();
  expect(screen.getByText('Step 2 of 3')).toBeOnTheScreen();
});

test('a line of credit can’t be paid from itself', async () => {
  const features = ['transfer_source', 'transfer_destination'];
  // Has both features, so that the same account can be selected as the source and as the
  // destination.
  const credit = { ...BOAT, id: 'credit', name: 'Line of Credit', product: { type: 'line_of_credit' }, features };
  const { opened } = await openScreen(
    'LoanOptionality',
    LoanPaymentOptionalityScreen,
    { toAccount: { id: 'credit' } },
    { member: 'ada', given: [fetchAccounts(), accountsActions.receive({ accounts: [credit] }, false)] },
  );
  await picks(/^Amount due/);
  await press('From');
  await press(/^Line of Credit/);
  await waitFor(() => expect(screen.queryByTestId('drawer-modal')).toBeNull());
  await press('Review');
  // The drawer lets the member pick the account. It is the validation on "Review" that rejects it.
  expect(await screen.findByText('Choose a different account')).toBeOnTheScreen();
  expect(opened).toEqual([]);
});

test.each([
  ['LoanOptionality', LoanPaymentOptionalityScreen],
  ['LoanPayByCard', LoanPaymentScreen],
] as const)('a monthly payment on the screen %s starts tomorrow by default', async (route, Screen) => {
  await openScreen(route, Screen, { toAccount: { id: 'ada-mortgage' } }, { member: 'ada', given: [fetchAccounts()] });
  // This screen asks for the payment type before the other fields. The other screen has no such
  // step.
  if (route === 'LoanOptionality') {
    await picks(/^Custom amount/);
  }
  await press(/^Frequency/);
  await userEvent.press(await screen.findByRole('menuitem', { name: 'Monthly' }));
  // The test doesn't touch the date, so tomorrow must come from the change of the frequency.
  const tomorrow = formatUtils.americanDate(days.tomorrow());
  await waitFor(() => expect(screen.getByTestId('select-date-dropdown')).toHaveTextContent(tomorrow, { exact: false }));
});

interface Timing {
  frequency: string;
  date: string;
}

/**
 * Submits in the first effect after mounting, without waiting for any input. The values that
 * `onSubmit` takes from the hook must be complete by then.
 */
function Hasty({ route }: { route: { params: Timing & { toAccount: { id: string } } } }) {
  const { toAccount, ...timing } = route.params;
  const { onSubmit } = useNonPrincipalContainer(toAccount.id, 'custom-amount');
  // An effect event reads the latest `onSubmit` without being a dependency, so the effect with the
  // empty list runs on mounting and not again when `onSubmit` changes.
  const submit = useEffectEvent(() => onSubmit({ sourceAccountId: 'ada-savings', amount: cents(500), ...timing }));
  useEffect(() => submit(), []);
  return null;
}

function submits(timing: Timing) {
  const params = { toAccount: { id: 'ada-mortgage' }, ...timing };
  return openScreen('LoanOptionality', Hasty, params, { member: 'ada', given: [fetchAccounts()] });
}

test.each(['ONCE', 'WEEKLY'])('a %s loan payment with yesterday’s date starts today', async (frequency) => {
  // "WEEKLY" repeats and therefore takes the scheduled branch of `onSubmit`, which has to correct
  // the date as well.
  const { opened } = await submits({ frequency, date: days.add(days.today(), -1, 'day') });
  const rows = expect.arrayContaining([['Date', 'Today']]);
  expect(opened).toMatchObject([{ params: { review: { sections: [{ rows }] } } }]);
});

test('a loan payment that is submitted right after mounting the form contains all values', async () => {
  const { opened } = await submits({ frequency: 'WEEKLY', date: days.tomorrow() });
  const rows = expect.arrayContaining([
    ['From', expect.stringContaining('Emergency Savings')],
    ['Frequency', 'Weekly'],
  ]);
  // Matches only a part of the rule, as the rest of it doesn't matter to this test.
  const payload = { recurring_rule: expect.stringContaining('FREQ=WEEKLY') };
  expect(opened).toMatchObject([
    { params: { review: { sections: [{ rows }] }, runProps: { action: { options: { payload } } } } },
  ]);
});

/**
 * Holds the fields of all three kinds of payment, so one value fits each hook under test: the card
 * hook reads `cardId`, the others `sourceAccountId`. "MONTHLY" makes `useNonPrincipalContainer`
 * schedule the payment instead of sending it at once.
 */
const PAYMENT = {
  amount: cents(500),
  sourceAccountId: 'ada-savings',
  cardId: 'funding-ada-debit',
  destinationAccountId: 'ada-mortgage',
  frequency: 'MONTHLY',
  date: days.tomorrow(),
  memo: '',
};

/**
 * A hook that returns the function for submitting. `Payer` calls it while rendering, so each case
 * can bring its own hook without breaking the rules of hooks.
 */
type UsePay = () => (payment: typeof PAYMENT) => void;

function Payer({ usePay }: { usePay: UsePay }) {
  const pay = usePay();
  const submit = useEffectEvent(() => pay(PAYMENT));
  useEffect(() => submit(), []);
  return null;
}

test.each<[string, usePay: UsePay]>([
  ['a transfer', useReviewLoanTransfer],
  ['a scheduled payment', () => useNonPrincipalContainer('ada-mortgage', 'custom-amount').onSubmit],
  ['a debit card', () => useReviewLoanPayment().goToReview],
])('paying a loan with %s refreshes balances, limits and scheduled payments once', async (_name, usePay) => {
  // Registers the real review screen, as the data is refreshed only after its button has sent the
  // payment.
  const surroundings = {
    member: 'ada',
    given: [fetchAccounts()],
    below: ['Account' as const],
    screens: { TransferReview },
  };
  await openScreen('LoanPayByCard', () => <Payer usePay={usePay} />, undefined, surroundings);
  await press('Make payment');
  // Each count must be exactly one. None would leave outdated balances on the screen, and two
  // would mean that the same data is refreshed in two places.
  await waitFor(async () => {
    expect(await bank.requests('accounts/?force_update=true')).toHaveLength(1);
    expect(await bank.requests('limits')).toHaveLength(1);
    const plans = await bank.requests('transfers/scheduled');
    // Scheduling a payment may use the same path with another method, so only the requests that
    // read the list count.
    expect(plans.filter(({ method }) => method === 'GET')).toHaveLength(1);
    expect(await bank.requests('payments/?category=scheduled')).toHaveLength(1);
  });
});
