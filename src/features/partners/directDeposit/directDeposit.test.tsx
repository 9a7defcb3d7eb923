/*
 * Drives the direct deposit screens through their visible buttons and fields against a practice
 * bank. The bank can be told to fail or hold a request, which lets the tests check retries and
 * late responses. The tests of the partner's page replace the page itself: they pass its messages
 * straight to the web view's handler, in the order under test. Most outcomes are read from
 * `opened`, the screens a flow has opened, or from the current route.
 */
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

// Some tests replace `reportError` with a silent mock; restoring it keeps that from leaking into
// the next test.
afterEach(() => jest.restoreAllMocks());

const INSTITUTION = { direct_deposit_eligible_product_types: ['savings'] };
/**
 * Finds the button by its accessible name and waits until it appears, so the tests need no
 * separate wait after a screen change.
 */
const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));

/**
 * `DirectDepositManual` is registered as well, so that the button on the landing screen leads to
 * the real form.
 */
const openLanding = (institution: InstitutionRecord = INSTITUTION) =>
  openScreen('DirectDeposit', DirectDeposit, undefined, {
    member: 'ada',
    institution,
    screens: { DirectDepositManual },
  });

test('copying a masked account number copies the whole number', async () => {
  await openLanding();
  await press('Copy account number');
  expect(await screen.findByText('Account number copied.')).toBeOnTheScreen();
  const number = await readClipboard();
  expect(number).toMatch(/^\d{8,}$/);
  // Checked before "Show numbers" is pressed: the whole number is in the clipboard although the
  // screen doesn't show it yet. Only the press afterwards reveals it.
  expect(screen.queryByText(number)).toBeNull();
  await press('Show numbers');
  expect(screen.getByText(number)).toBeOnTheScreen();
});

test('without a partner for direct deposit, only the manual form is offered, which requires an account', async () => {
  // This argument replaces `INSTITUTION` entirely, so no eligible product types are passed either.
  // No account is selected, which is why the routing number is absent and the form demands an
  // account.
  const { opened } = await openLanding({ direct_deposit_provider: 'none' });
  expect(screen.queryByRole('button', { name: 'Find your provider' })).toBeNull();
  expect(screen.queryByText('Routing number')).toBeNull();
  await press('Fill out direct deposit form');
  await press('View form');
  expect(await screen.findByText('Account required')).toBeOnTheScreen();
  expect(opened).toEqual([]);
});

test('if prefetching the token of the direct deposit partner fails, the button requests another one', async () => {
  // Has to be set up before the screen opens, because the token is prefetched on mount. That
  // request gets the 500, and the press then finds no token and asks again.
  await bank.disturb({ path: 'direct_deposit/pinwheel_token/', answer: { status: 500 } });
  const { opened } = await openLanding();
  await press('Find your provider');
  await waitFor(() => expect(opened).toMatchObject([{ params: { token: expect.stringMatching(/^http/) } }]));
});

test('the direct deposit form keeps its values after a failed request, and opens the PDF on the next try', async () => {
  const { opened } = await openLanding();
  await press('Fill out direct deposit form');
  await userEvent.type(await screen.findByLabelText('Employer'), 'Sugarhouse School');
  await userEvent.press(screen.getByRole('radio', { name: 'Value ($)' }));
  await userEvent.type(screen.getByLabelText('Amount allocation'), '5');
  await bank.disturb({ path: 'direct_deposit/enrollment_document/', answer: { status: 500 } });
  await press('View form');
  expect(await screen.findByText('Unable to generate your form. Please try again later.')).toBeOnTheScreen();
  // The button is busy while the first request runs, so the second press has to wait until it is
  // enabled again.
  await waitFor(() => expect(screen.getByRole('button', { name: 'View form' })).toBeEnabled());
  await press('View form');
  const params = { pdfDataString: expect.stringMatching(/^data:application\/pdf;base64,/) };
  await waitFor(() => expect(opened).toMatchObject([{ name: 'DirectDepositManualSuccess', params }]));
  // Skips the first request, the one that failed, and looks at the retry. Its body shows that the
  // typed values survived the failure.
  const [, sent] = await bank.requests('direct_deposit/enrollment_document/');
  expect(sent?.body).toMatchObject({ employer: 'Sugarhouse School', allocation_method: 'cents', value_cents: 5 });
});

test('the PDF for direct deposit doesn’t open after the member has left the form', async () => {
  const path = 'direct_deposit/enrollment_document/';
  const { opened } = await openLanding();
  await press('Fill out direct deposit form');
  await userEvent.type(await screen.findByLabelText('Employer'), 'Sugarhouse School');
  // Holding the request keeps it pending while the member leaves the form; `goOn` then lets the
  // answer through.
  await bank.disturb({ path, isHeld: true });
  await press('View form');
  await act(async () => navigation.goBack());
  await bank.goOn();
  // `waitFor` can't prove that nothing opens, since it would pass at once. The pause gives the
  // late answer time to take effect, and the request count confirms that there was one to answer.
  await act(async () => new Promise((resolve) => setTimeout(resolve, 500)));
  expect(await bank.requests(path)).toHaveLength(1);
  expect(opened).toEqual([]);
});

/** Also finds the partner's page behind an open drawer. */
const HIDDEN = { includeHiddenElements: true };

async function openPartner() {
  const { opened } = await openScreen(
    'DirectDepositSSO',
    DirectDepositSSO,
    { token: 'https://pinwheel.example/' },
    { below: ['DirectDeposit'] },
  );
  // Delivers an event as the partner's page would, as JSON text in a web view message. `act` lets
  // the resulting state changes settle before the test continues.
  const tell = (message: object) =>
    act(async () => {
      screen.getByTestId('pinwheel', HIDDEN).props.onMessage({ nativeEvent: { data: JSON.stringify(message) } });
    });
  return { opened, tell };
}

test('after direct deposit is set up, closing the partner’s page opens the feed despite a later error', async () => {
  const { opened, tell } = await openPartner();
  await tell({ event: 'success' });
  // Comes after the success on purpose: the exit must still count as successful.
  await tell({ event: 'error', code: 'invalidCredentials', message: '' });
  await tell({ event: 'exit' });
  expect(await screen.findByText('Direct deposit complete.')).toBeOnTheScreen();
  expect(opened).toMatchObject([{ name: 'BottomTabNavigator', params: { screen: 'FeedTab' } }]);
});

test('closing the partner’s page before direct deposit is set up returns to the previous screen', async () => {
  const { opened, tell } = await openPartner();
  await tell({ event: 'exit' });
  await waitFor(() => expect(screen.queryByTestId('pinwheel')).toBeNull());
  expect(opened).toEqual([]);
});

test('after an error of the direct deposit partner, the member can continue with the manual form', async () => {
  const report = jest.spyOn(crashReporting, 'reportError').mockImplementation();
  const { opened, tell } = await openPartner();
  await tell({ event: 'error', code: 'systemError', message: 'Out of order' });
  await press('Continue with form');
  // Two entries, although the code navigates three times: going to `DirectDeposit` adds none here,
  // because that screen already lies below the partner's page.
  await waitFor(() => expect(opened).toHaveLength(2));
  expect(opened).toMatchObject([{ params: { screen: 'MoreModalTab' } }, { name: 'DirectDepositManual' }]);
  expect(report.mock.calls).toMatchObject([[{}, { extra: { code: 'systemError', message: 'Out of order' } }]]);
});

test('the drawer that offers the manual form stays open if the partner’s page closes after an error', async () => {
  jest.spyOn(crashReporting, 'reportError').mockImplementation();
  const { tell } = await openPartner();
  await tell({ event: 'error', code: 'systemError', message: 'Out of order' });
  // The page exits while the drawer is still open. The drawer must stay, and pressing "Exit setup"
  // then leaves the screen.
  await tell({ event: 'exit' });
  await press('Exit setup');
  await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('DirectDeposit'));
});

test.each([
  ['before', false],
  ['after', true],
])(
  'closing the drawer with the system’s back button %s the partner’s page has closed leaves the screen',
  async (_name, isClosedFirst) => {
    jest.spyOn(crashReporting, 'reportError').mockImplementation();
    const { tell } = await openPartner();
    await tell({ event: 'error', code: 'systemError', message: 'Out of order' });
    // The first step is the system's back button, which closes the drawer; the second is the exit
    // of the partner's page. In the "before" case they run in this order and the exit event leaves
    // the screen. In the "after" case they are reversed, and the screen leaves when it regains
    // focus.
    const steps = [() => act(async () => navigation.goBack()), () => tell({ event: 'exit' })];
    for (const step of isClosedFirst ? steps.reverse() : steps) {
      await step();
    }
    await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('DirectDeposit'));
  },
);
