import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import { openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { inEachTimeZone } from 'testing/timeZones';
import { crashReporting } from '@/platform/crashReporting';
import { InsuranceScreen } from './InsuranceScreen';
import { readDay, writeDay } from './quoteDays';

const bank = setupPracticeBank();

let report: jest.SpyInstance;
beforeEach(() => {
  report = jest.spyOn(crashReporting, 'reportError').mockImplementation();
});
afterEach(() => report.mockRestore());

const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));
const write = (field: string, text: string) => fireEvent.changeText(screen.getByLabelText(field), text);

async function askForQuote() {
  const opened = await openScreen('Insurance', InsuranceScreen, undefined, { member: 'ada' });
  await press('Got It');
  await press('OK');
  await press('I rent');
  await press('Continue');
  await write('Date of birth', '01311990');
  await press('I agree');
  await press('Get an instant quote');
  return opened;
}

test('a quote that is refused says why, and is no fault', async () => {
  const body = { message: { message: 'We don’t insure islands.' } };
  await bank.disturb({ path: 'insurance/quote/', answer: { status: 422, body } });
  await askForQuote();
  expect(await screen.findByText('We don’t insure islands.')).toBeOnTheScreen();
  expect(report).not.toHaveBeenCalled();
});

test('a policy whose answer got lost is asked for again as it was, and bought once', async () => {
  await askForQuote();
  await press('Pay $12.50 a Month');
  await write('CARD NUMBER', '4242424242424242');
  await write('EXPIRY', '0935');
  await write('CVC/CVV', '123');
  await bank.disturb({ path: 'insurance/policy/', connection: 'cut' });
  const { onClick } = screen.getByRole('button', { name: 'Activate policy' }).props;
  await act(async () => {
    onClick({ stopPropagation() {} });
    onClick({ stopPropagation() {} });
  });
  await press('Try again');
  expect(await screen.findByText('Congrats, your policy is now active!')).toBeOnTheScreen();
  const [first, second, ...others] = await bank.requests('insurance/policy/');
  expect(second?.body).toEqual(first?.body);
  expect(second?.headers['idempotency-key']).toBe(first?.headers['idempotency-key']);
  expect(others).toEqual([]);
});

test('a cover that could not be changed stays, and so does the price', async () => {
  const { store } = await askForQuote();
  const picker = await screen.findByTestId('loss_of_use', { includeHiddenElements: true });
  const path = `insurance/quote/${store.getState().insuranceQuote.data?.id}/`;
  await bank.disturb({ path, answer: { status: 500 } });
  await fireEvent(picker, 'change', { nativeEvent: { newValue: 600_000, newIndex: 1 } });
  expect(await screen.findByText('We were unable to update your quote. Please try again.')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Loss of use $3,000.00' })).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Pay $12.50 a Month' })).toBeEnabled();
});

inEachTimeZone(() => {
  test('an insurance begins on the day that was chosen', () => {
    expect(readDay(writeDay('2026-12-31') * 1000)).toBe('2026-12-31');
  });
});
