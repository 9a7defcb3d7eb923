import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import type { InstitutionRecord } from '@/library';
import { readClipboard } from '@/platform/clipboard';
import { crashReporting } from '@/platform/crashReporting';
import { DirectDeposit } from './DirectDeposit';
import { DirectDepositManual } from './DirectDepositManual';
import { DirectDepositSSO } from './DirectDepositSSO';

const bank = setupPracticeBank();

afterEach(() => jest.restoreAllMocks());

const INSTITUTION = { direct_deposit_eligible_product_types: ['savings'] };
const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));

const openLanding = (institution: InstitutionRecord = INSTITUTION) =>
  openScreen('DirectDeposit', DirectDeposit, undefined, {
    member: 'ada',
    institution,
    screens: { DirectDepositManual },
  });

test('a member copies the whole number of an account that is shown in part', async () => {
  await openLanding();
  await press('Copy account number');
  expect(await screen.findByText('Account number copied.')).toBeOnTheScreen();
  const number = await readClipboard();
  expect(number).toMatch(/^\d{8,}$/);
  expect(screen.queryByText(number)).toBeNull();
  await press('Show numbers');
  expect(screen.getByText(number)).toBeOnTheScreen();
});

test('without a partner and without a fitting account, there is the form alone', async () => {
  const { opened } = await openLanding({ direct_deposit_provider: 'none' });
  expect(screen.queryByRole('button', { name: 'Find your provider' })).toBeNull();
  expect(screen.queryByText('Routing number')).toBeNull();
  await press('Fill out direct deposit form');
  await press('View form');
  expect(await screen.findByText('Account required')).toBeOnTheScreen();
  expect(opened).toEqual([]);
});

test('a partner whom the bank didn’t let the member see at first opens at the next try', async () => {
  await bank.disturb({ path: 'direct_deposit/pinwheel_token/', answer: { status: 500 } });
  const { opened } = await openLanding();
  await press('Find your provider');
  await waitFor(() => expect(opened).toMatchObject([{ params: { token: expect.stringMatching(/^http/) } }]));
});

test('the form survives a failure, and opens as a document', async () => {
  const { opened } = await openLanding();
  await press('Fill out direct deposit form');
  await userEvent.type(await screen.findByLabelText('Employer'), 'Sugarhouse School');
  await userEvent.press(screen.getByRole('radio', { name: 'Value ($)' }));
  await userEvent.type(screen.getByLabelText('Amount allocation'), '5');
  await bank.disturb({ path: 'direct_deposit/enrollment_document/', answer: { status: 500 } });
  await press('View form');
  expect(await screen.findByText('Unable to generate your form. Please try again later.')).toBeOnTheScreen();
  await waitFor(() => expect(screen.getByRole('button', { name: 'View form' })).toBeEnabled());
  await press('View form');
  const params = { pdfDataString: expect.stringMatching(/^data:application\/pdf;base64,/) };
  await waitFor(() => expect(opened).toMatchObject([{ name: 'DirectDepositManualSuccess', params }]));
  const [, sent] = await bank.requests('direct_deposit/enrollment_document/');
  expect(sent?.body).toMatchObject({ employer: 'Sugarhouse School', allocation_method: 'cents', value_cents: 5 });
});

test('a form that comes late opens nothing over where the member is by then', async () => {
  const path = 'direct_deposit/enrollment_document/';
  const { opened } = await openLanding();
  await press('Fill out direct deposit form');
  await userEvent.type(await screen.findByLabelText('Employer'), 'Sugarhouse School');
  await bank.disturb({ path, isHeld: true });
  await press('View form');
  await act(async () => navigation.goBack());
  await bank.goOn();
  await act(async () => new Promise((resolve) => setTimeout(resolve, 500)));
  expect(await bank.requests(path)).toHaveLength(1);
  expect(opened).toEqual([]);
});

/** A drawer may lie above the partner's page. */
const HIDDEN = { includeHiddenElements: true };

async function openPartner() {
  const { opened } = await openScreen(
    'DirectDepositSSO',
    DirectDepositSSO,
    { token: 'https://pinwheel.example/' },
    { below: ['DirectDeposit'] },
  );
  const tell = (message: object) =>
    act(async () => {
      screen.getByTestId('pinwheel', HIDDEN).props.onMessage({ nativeEvent: { data: JSON.stringify(message) } });
    });
  return { opened, tell };
}

test('a deposit that was switched ends at home, whatever goes wrong after it', async () => {
  const { opened, tell } = await openPartner();
  await tell({ event: 'success' });
  await tell({ event: 'error', code: 'invalidCredentials', message: '' });
  await tell({ event: 'exit' });
  expect(await screen.findByText('Direct deposit complete.')).toBeOnTheScreen();
  expect(opened).toMatchObject([{ name: 'BottomTabNavigator', params: { screen: 'FeedTab' } }]);
});

test('a member who leaves before the deposit was switched is back where they came from', async () => {
  const { opened, tell } = await openPartner();
  await tell({ event: 'exit' });
  await waitFor(() => expect(screen.queryByTestId('pinwheel')).toBeNull());
  expect(opened).toEqual([]);
});

test('when the partner fails, the form takes over', async () => {
  const report = jest.spyOn(crashReporting, 'reportError').mockImplementation();
  const { opened, tell } = await openPartner();
  await tell({ event: 'error', code: 'systemError', message: 'Out of order' });
  await press('Continue with form');
  await waitFor(() => expect(opened).toHaveLength(2));
  expect(opened).toMatchObject([{ params: { screen: 'MoreModalTab' } }, { name: 'DirectDepositManual' }]);
  expect(report.mock.calls).toMatchObject([[{}, { extra: { code: 'systemError', message: 'Out of order' } }]]);
});

test('a partner that fails and closes at once leaves the choice to the member', async () => {
  jest.spyOn(crashReporting, 'reportError').mockImplementation();
  const { tell } = await openPartner();
  await tell({ event: 'error', code: 'systemError', message: 'Out of order' });
  await tell({ event: 'exit' });
  await press('Exit setup');
  await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('DirectDeposit'));
});

test.each([
  ['before', false],
  ['after', true],
])(
  'who puts the question aside by the phone’s own way back %s the partner closes isn’t kept',
  async (_name, isClosedFirst) => {
    jest.spyOn(crashReporting, 'reportError').mockImplementation();
    const { tell } = await openPartner();
    await tell({ event: 'error', code: 'systemError', message: 'Out of order' });
    const steps = [() => act(async () => navigation.goBack()), () => tell({ event: 'exit' })];
    for (const step of isClosedFirst ? steps.reverse() : steps) {
      await step();
    }
    await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('DirectDeposit'));
  },
);
