/*
 * Drives the insurance wizard through its screen against a simulated bank, from the instructions
 * to the bought policy. The helpers askForQuote and payByCard bring the wizard to the quote and to
 * a filled card form, and have to run in that order. Tests then disturb chosen paths of the bank
 * before the tap that sends the request, and check what the member sees and what was sent. A few
 * tests at the level of functions cover dates and texts.
 */
import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { inEachTimeZone } from 'testing/timeZones';
import { translateToEnglish } from 'testing/translateToEnglish';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { crashReporting } from '@/platform/crashReporting';
import { readQuote } from '@/store/older/records';
import { stripeTokenIdByKey } from '@/store/older/selectors';
import { type AppStore, setupStore } from '@/store/setupStore';
import { getPolicyTexts } from './InsuranceConfirm';
import { InsuranceScreen } from './InsuranceScreen';
import { toDay, toTimestamp } from './quoteDays';

const bank = setupPracticeBank();

let report: jest.SpyInstance;
// Silences the reporter for each test and lets a test assert that nothing was reported.
beforeEach(() => {
  report = jest.spyOn(crashReporting, 'reportError').mockImplementation();
});
afterEach(() => report.mockRestore());

/**
 * Waits for the button to appear, so presses can follow one another across steps and requests
 * without explicit waits.
 */
const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));
const write = (field: string, text: string) => fireEvent.changeText(screen.getByLabelText(field), text);

/**
 * Walks through the instructions, the questions and the form. A test that needs control over
 * storage passes its own store; the others take the store from the result.
 */
async function askForQuote(store?: AppStore) {
  const opened = await openScreen('Insurance', InsuranceScreen, undefined, {
    member: 'ada',
    below: ['Billshark'],
    store,
  });
  await press('Got It');
  await press('OK');
  await press('I rent');
  await press('Continue');
  // The field is masked as MM/DD/YYYY, so these digits are January 31, 1990.
  await write('Date of birth', '01311990');
  await press('I agree');
  await press('Get an instant quote');
  return opened;
}

test('a rejected quote shows the insurer’s message and isn’t reported as an error', async () => {
  const body = { message: { message: 'We don’t insure islands.' } };
  // useInsurance leaves status 422 out of its reports, which the last assertion relies on.
  await bank.disturb({ path: 'insurance/quote/', answer: { status: 422, body } });
  await askForQuote();
  expect(await screen.findByText('We don’t insure islands.')).toBeOnTheScreen();
  expect(report).not.toHaveBeenCalled();
});

async function payByCard() {
  await press('Pay $12.50 a Month');
  await write('CARD NUMBER', '4242424242424242');
  await write('EXPIRY', '0935');
  await write('CVC/CVV', '123');
}

test('after a lost response, each retry sends the same request and the policy is bought once', async () => {
  const path = 'insurance/policy/';
  await askForQuote();
  await payByCard();
  // The disturbances are used up one per request, in this order. None of the four answers settles
  // whether the policy was bought, so the wizard keeps offering a retry, even after a 422 or a 200
  // without a policy.
  await bank.disturb({ path, connection: 'cut' });
  await bank.disturb({ path, answer: { status: 404, body: '<h1>No</h1>' } });
  await bank.disturb({ path, answer: { status: 422, body: { message: 'No' } } });
  await bank.disturb({ path, answer: { status: 200, body: { policy: null } } });
  const { onClick } = screen.getByRole('button', { name: 'Activate policy' }).props;
  // Both clicks use the handler of the same render, so disabling the button couldn't stop the
  // second one. The `isBuying` ref does.
  await act(async () => {
    onClick({ stopPropagation() {} });
    onClick({ stopPropagation() {} });
  });
  for (const _answer of ['a gateway', 'another', 'nonsense', 'the first answer']) {
    await press('Try again');
  }
  expect(await screen.findByText('Congrats, your policy is now active!')).toBeOnTheScreen();
  const sent = (await bank.requests(path)).map(({ body, headers }) => ({ body, key: headers['idempotency-key'] }));
  // One activation and four retries make five requests. Equal bodies and idempotency keys are what
  // lets the bank treat them as a single purchase.
  expect(sent).toEqual(Array(5).fill(sent[0]));
});

test('a rejected policy returns to the card form and shows the reason', async () => {
  await askForQuote();
  await payByCard();
  const refusals = [
    { message: 'Your card was declined.' },
    { errors: [{ code: 'card', description: 'It is too old.' }] },
  ];
  // Queues one refusal for each of the first two activations, in two shapes of error body. The
  // third activation meets no disturbance and succeeds.
  for (const body of refusals) {
    await bank.disturb({ path: 'insurance/policy/', answer: { status: 402, body } });
  }
  await press('Activate policy');
  expect(await screen.findByText('Your card was declined.')).toBeOnTheScreen();
  await press('Activate policy');
  expect(await screen.findByText('It is too old.')).toBeOnTheScreen();
  await press('Activate policy');
  expect(await screen.findByText('Congrats, your policy is now active!')).toBeOnTheScreen();
});

test.each([1, 1000])('the effective date of a quote can be a timestamp with %i units per second', async (unit) => {
  const { store } = await askForQuote();
  const quote = store.getState().insuranceQuote.data;
  // Months count from zero in Date.UTC, so 1 is February. The division gives seconds: a unit of 1
  // keeps them, and 1000 turns them back into milliseconds. Both must be read as the same moment.
  const current_value = (Date.UTC(2027, 1, 3, 12) / 1000) * unit;
  const counted = { ...quote, effective_date: { ...quote?.effective_date, current_value } };
  expect(readQuote({ quote: counted }).quote.effective_date.current_value).toBe('2027-02-03T12:00:00.000Z');
});

test('an insurance policy is charged to the card that the member entered last', async () => {
  const storage = { get: () => undefined, remove: () => true, set: jest.fn() };
  const { store } = setupStore(storage);
  await askForQuote(store);
  await payByCard();
  // Storage starts to fail only now, after the quote has been stored, so the purchase can't be
  // written down and isn't sent.
  storage.set.mockImplementation(() => {
    throw new Error('There is no room left.');
  });
  await press('Activate policy');
  await screen.findByText(/^Nothing was sent/);
  // The token of the first card has to be read before the second card is linked, to compare it
  // with the one that is sent.
  const first = stripeTokenIdByKey(store.getState(), String(buildConfiguration.LEMONADE_STRIPE_KEY));
  // Drops the throwing implementation, so the next attempt can be stored.
  storage.set.mockReset();
  await write('CARD NUMBER', '5555555555554444');
  await press('Activate policy');
  expect(await screen.findByText('Congrats, your policy is now active!')).toBeOnTheScreen();
  const [sent] = await bank.requests('insurance/policy/');
  expect(sent?.body).not.toMatchObject({ card_token_id: first });
});

test('a policy that is activated after the member has left the screen shows a toast', async () => {
  await askForQuote();
  await payByCard();
  // Holds the answer back until `goOn`, so it arrives after the member has left the screen.
  await bank.disturb({ path: 'insurance/policy/', isHeld: true });
  await press('Activate policy');
  await act(async () => navigation.goBack());
  await bank.goOn();
  expect(await screen.findByText('Congrats, your policy is now active!')).toBeOnTheScreen();
});

test('after a lost response, a change to the quote is reverted before the payment form opens', async () => {
  const { store } = await askForQuote();
  const picker = await screen.findByTestId('loss_of_use', { includeHiddenElements: true });
  const path = `insurance/quote/${store.getState().insuranceQuote.data?.id}/`;
  await bank.disturb({ path, connection: 'cut' });
  // Amounts are in cents: this asks for $6,000.00 in place of $3,000.00, which is 300_000.
  await fireEvent(picker, 'change', { nativeEvent: { newValue: 600_000, newIndex: 1 } });
  await screen.findByText('We were unable to update your quote. Please try again.');
  await press('Pay $12.50 a Month');
  await screen.findByText('CARD NUMBER');
  // The cut connection leaves open whether the bank applied the first change. The second request
  // restores the old amount, so the member pays for the coverage that is shown.
  expect((await bank.requests(path)).map(({ body }) => body)).toEqual([
    { loss_of_use: 600_000 },
    { loss_of_use: 300_000 },
  ]);
});

test('a failed change to the coverage of a quote keeps the previous coverage and price', async () => {
  const { store } = await askForQuote();
  const picker = await screen.findByTestId('loss_of_use', { includeHiddenElements: true });
  const path = `insurance/quote/${store.getState().insuranceQuote.data?.id}/`;
  await bank.disturb({ path, answer: { status: 500 } });
  await fireEvent(picker, 'change', { nativeEvent: { newValue: 600_000, newIndex: 1 } });
  expect(await screen.findByText('We were unable to update your quote. Please try again.')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Loss of use $3,000.00' })).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Pay $12.50 a Month' })).toBeEnabled();
});

test('the confirmation of a policy without an ID omits the ID', () => {
  // Joins all the texts, so an ID in any of them would fail the test.
  expect(getPolicyTexts({ state: 'active' }, '', translateToEnglish).join()).not.toContain('ID');
});

inEachTimeZone(() => {
  test('converting the start date of a policy to a timestamp and back returns the same date', () => {
    // toTimestamp returns seconds, while toDay takes milliseconds, hence the factor. On the last
    // day of a year, a slip to the next day would change the year too.
    expect(toDay(toTimestamp('2026-12-31') * 1000)).toBe('2026-12-31');
  });
});
