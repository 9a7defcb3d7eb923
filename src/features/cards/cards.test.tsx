/*
 * Runs the card screens against a practice bank and checks what the member sees, what the store
 * holds and which requests were sent. A typical test fills the store through given, opens a
 * screen, sets up a disturbance for a path, presses a control and waits for the result. A
 * disturbance has to be in place before the press that triggers its request. Unless times says
 * otherwise it is used up by one request, which is why a second press in the same test can
 * succeed.
 */
import { CommonActions, StackActions } from '@react-navigation/native';
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { installWallet } from 'testing/wallet';
import { withTexts } from 'testing/withTexts';
import { SudoContext } from '@/hooks/session/SudoContext';
import { actions, type CardRecord, selectCards } from '@/store/slices/cardControls';
import { SudoProvider } from '../auth/sudo/SudoProvider';
import { CardDetailsNavigator } from './details/CardDetailsNavigator';
import { CardsScreen } from './list/CardsScreen';
import { CardReplaceConfirmScreen } from './replace/CardReplaceConfirmScreen';
import { CardReplaceReasonScreen } from './replace/CardReplaceReasonScreen';

const bank = setupPracticeBank();

const FEATURES = {
  mobile_card_controls: true,
  mobile_card_controls_replace: true,
  mobile_card_travel_notes: true,
  mobile_enable_card_atm_limit: true,
  mobile_enable_sensitive_card_info: true,
};

const ID = 'card-ada-debit';
/**
 * Has no name, so that tests can check the fallback name or set their own. The bank's version of
 * the same card is called Everyday debit.
 */
const CARD: CardRecord = { id: ID, last_four_digits: '4417', state: 'normal', card_type: 'debit', network: 'Visa' };

function openCard(card: Partial<CardRecord> = {}, features: Record<string, unknown> = FEATURES) {
  // The overrides come last, so a field given as undefined replaces the default too. That is how a
  // card without a type is made.
  const given = [actions.receive([{ ...CARD, ...card }])];
  return openScreen(
    'CardDetails',
    CardDetailsNavigator,
    { id: ID },
    { member: 'ada', institution: { features }, given },
  );
}

/**
 * getByRole fails if several switches match. As the second card below has the same last digits,
 * this also checks that only one card at a time has a switch that can be found.
 */
const getLock = () => screen.getByRole('switch', { name: /^Lock this card, .+ - 4417$/ });

// Each case changes at most one field of CARD, so a difference in rows comes from that field
// alone. The expected rows are in display order.
test.each<[string, Partial<CardRecord>, rows: string[]]>([
  ['an active card has all actions', {}, ['Lock card', 'Replace card', 'Set travel notice', 'Increase limit']],
  ['a locked card can only be unlocked and replaced', { state: 'locked' }, ['Unlock card', 'Replace card']],
  ['a shipped card can only be replaced', { state: 'shipped' }, ['Replace card']],
  ['a damaged card can only be locked and replaced', { state: 'damaged' }, ['Lock card', 'Replace card']],
  ['an ATM card can only be locked and have a travel notice', { card_type: 'atm' }, ['Lock card', 'Set travel notice']],
])('%s', async (_name, card, rows) => {
  await openCard(card);
  // The pattern covers all labels in the table and the whole list is compared, so an extra row
  // fails the test just as a missing one does.
  const labels = screen.getAllByText(/^(Lock card|Unlock card|Replace card|Set travel notice|Increase limit)$/);
  expect(labels.map(({ props }) => props.children)).toEqual(rows);
});

test.each([
  ['atm', 'ATM card'],
  [undefined, 'Card'],
])('a card with the type %s and without a name is called "%s"', async (card_type, name) => {
  await openCard({ card_type });
  expect(screen.getByTestId('card-name')).toHaveTextContent(name);
});

test('the lock switch changes immediately, and changes back after an error response', async () => {
  await openCard();
  const body = { id: 'closed', message: 'Not now.' };
  // The held answer leaves time to look at the switch before the bank has replied. The 503 arrives
  // after goOn.
  await bank.disturb({ path: `cards/${ID}/lock/`, isHeld: true, answer: { status: 503, body } });
  // The list agrees with the failure: the card still has the state normal, so fetching it can't
  // turn the switch on.
  await bank.disturb({ path: 'cards/', answer: { status: 200, body: { results: [CARD] } } });
  await userEvent.press(getLock());
  expect(getLock()).toBeChecked();
  await bank.goOn();
  await waitFor(() => expect(getLock()).not.toBeChecked());
  expect(await screen.findByText('Not now.')).toBeOnTheScreen();
  await userEvent.press(getLock());
  await waitFor(() => expect(screen.queryByText('Not now.')).toBeNull());
});

// In neither case does the lock response say which state the card is in, so the list of cards has
// to confirm it.
test.each([
  ['the response was lost', { connection: 'cut' }],
  ['the response contains only its id', { answer: { status: 200, body: { id: ID } } }],
] as const)('a locked card is shown as locked even if %s', async (_name, disturbance) => {
  const { store } = await openCard();
  await bank.disturb({ path: `cards/${ID}/lock/`, ...disturbance });
  await bank.disturb({ path: 'cards/', answer: { status: 200, body: { results: [{ ...CARD, state: 'locked' }] } } });
  await userEvent.press(getLock());
  await waitFor(() => expect(selectCards(store.getState())[ID]?.state).toBe('locked'));
  // The switch is disabled while its request is in flight. Looking for messages before it is
  // enabled again could miss one that is still to come.
  await waitFor(() => expect(getLock()).toBeEnabled());
  expect(screen.queryByText(/locked\.$|trouble/)).toBeNull();
});

const NEXT = { ...CARD, id: 'card-ada-travel' };

async function openTwoCards() {
  const given = [actions.receive([CARD, NEXT])];
  await openScreen('CardDetails', CardDetailsNavigator, { id: ID }, { member: 'ada', given });
  // Changes the id of the open route instead of pushing a screen, so whatever state the screen
  // holds carries over to the second card.
  return { turn: () => act(async () => navigation.dispatch(CommonActions.setParams({ id: NEXT.id }))) };
}

test('a card can be locked while the lock request of another card is in flight', async () => {
  const { turn } = await openTwoCards();
  await bank.disturb({ path: `cards/${ID}/lock/`, connection: 'silent' });
  await userEvent.press(getLock());
  await turn();
  expect(getLock()).not.toBeChecked();
  await userEvent.press(getLock());
  expect(getLock()).toBeDisabled();
  // Counts the requests for the second card, because a disabled switch alone doesn't prove that
  // one was sent.
  await waitFor(async () => expect(await bank.requests(`cards/${NEXT.id}/lock/`)).toHaveLength(1));
});

test('an error while locking one card stays visible after another card has been locked', async () => {
  const { turn } = await openTwoCards();
  await bank.disturb({ path: `cards/${ID}/lock/`, answer: { status: 403, body: { message: 'Not now.' } } });
  await userEvent.press(getLock());
  await screen.findByText('Not now.');
  await turn();
  const body = { ...NEXT, state: 'locked' };
  await bank.disturb({ path: `cards/${NEXT.id}/lock/`, answer: { status: 200, body } });
  await userEvent.press(getLock());
  // The switch is checked as soon as it's pressed, so only its becoming enabled shows that the
  // second request has finished.
  await waitFor(() => expect(getLock()).toBeEnabled());
  expect(getLock()).toBeChecked();
  expect(screen.getByText('Not now.')).toBeVisible();
});

test('a replacement card doesn’t show the revealed number of the old card', async () => {
  const { store } = await openCard();
  await userEvent.press(screen.getByRole('button', { name: 'Show card information' }));
  await screen.findByText('4000 1234 1234 4417');
  // The replacement keeps the id and changes only the digits. The screen stays open, so a number
  // remembered by id alone would still be shown.
  await act(async () => store.dispatch(actions.receive([{ ...CARD, last_four_digits: '9031' }])));
  expect(screen.getByText('** 9031')).toBeVisible();
  expect(screen.queryByText('4000 1234 1234 4417')).toBeNull();
});

test('after a card is locked, its visible number can be hidden but not revealed again', async () => {
  const { store } = await openCard();
  await userEvent.press(screen.getByRole('button', { name: 'Show card information' }));
  await screen.findByText('4000 1234 1234 4417');
  await act(async () => store.dispatch(actions.receive([{ ...CARD, state: 'locked' }])));
  // The hide button must outlast the lock, or the number would stay on the screen.
  await userEvent.press(screen.getByRole('button', { name: 'Hide card information' }));
  expect(await screen.findByText('** 4417')).toBeVisible();
  // The pattern matches both the show and the hide button, so neither may be left.
  expect(screen.queryByRole('button', { name: /card information$/ })).toBeNull();
});

test('a failed request for the card number shows an error, and a revealed number isn’t used as a testID', async () => {
  await openCard();
  await bank.disturb({ path: `cards/${ID}/sensitive_info/`, answer: { status: 500 } });
  await userEvent.press(screen.getByRole('button', { name: 'Show card information' }));
  expect(await screen.findByText('We could not show your card information. Please try again.')).toBeVisible();
  await userEvent.press(screen.getByRole('button', { name: 'Show card information' }));
  const number = await screen.findByText('4000 1234 1234 4417');
  // A testID derived from the text would contain the number.
  expect(number.props.testID).toBe('sensitive-card-number');
  await waitFor(() => expect(screen.queryByText(/^We could not show/)).toBeNull());
});

test('a deep link to a card loads the cards, and shows "Card not found" for an unknown card', async () => {
  await bank.disturb({ path: 'cards/', answer: { status: 500 } });
  const surroundings = { member: 'ada', institution: { features: FEATURES } };
  // No cards are given, so the screen has to fetch them itself. The first request fails, and
  // pressing the message sends the second.
  await openScreen('CardDetails', CardDetailsNavigator, { id: ID }, surroundings);
  await userEvent.press(await screen.findByText(/^We cannot load your cards/));
  expect(await screen.findByText('Everyday debit')).toBeVisible();
  await screen.unmount();
  // The bank answers normally here, but no card in its list has this id. That separates an unknown
  // card from a failed request.
  await openScreen('CardDetails', CardDetailsNavigator, { id: 'gone' }, surroundings);
  expect(await screen.findByText('Card not found')).toBeVisible();
});

test('a rejected order of a replacement card shows the bank’s reason and returns to the card', async () => {
  await bank.disturb({
    path: `cards/${ID}/replace_card/`,
    answer: { status: 400, body: { id: 'no', message: 'No.' } },
  });
  // The app's reason never-received is sent to the bank as lost, as the request body below shows.
  const params = { id: ID, reason: 'never-received' } as const;
  await openScreen('CardReplaceConfirm', CardReplaceConfirmScreen, params, {
    member: 'ada',
    wrapper: withTexts('step-number = Paso { $current } de { $total }'),
    given: [actions.receive([CARD])],
    below: ['Cards', 'CardDetails', 'CardReplace'],
  });
  expect(screen.getByText('Paso 2 de 2')).toBeVisible();
  await userEvent.press(screen.getByRole('button', { name: 'Submit' }));
  expect(await screen.findByText('No.')).toBeVisible();
  // CardReplace lies between the two screens, so going back by one screen would not be enough.
  await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('CardDetails'));
  const [request] = await bank.requests(`cards/${ID}/replace_card/`);
  expect(request?.body).toEqual({ reason: 'lost' });
  // The order may have succeeded despite the error response, so the cards are fetched again.
  await waitFor(async () => expect(await bank.requests('cards/')).toHaveLength(1));
});

test('a replacement card can be ordered again after a cancelled re-authentication', async () => {
  const path = `cards/${ID}/replace_card/`;
  await bank.disturb({ path, answer: { status: 401, body: { id: 'sudo_authentication_failed' } } });
  // Stands for a member who cancels the re-authentication: establishSudo rejects, and
  // handleCallback passes actions through unchanged.
  const leave = {
    prompting: false,
    handleCallback: (action: () => void) => action,
    establishSudo: () => Promise.reject(),
  };
  await openScreen(
    'CardReplaceConfirm',
    CardReplaceConfirmScreen,
    { id: ID, reason: 'stolen' },
    {
      member: 'ada',
      given: [actions.receive([CARD])],
      below: ['CardDetails', 'CardReplace'],
      wrapper: ({ children }) => <SudoContext value={leave}>{children}</SudoContext>,
    },
  );
  await userEvent.press(screen.getByRole('button', { name: 'Submit' }));
  await waitFor(async () => expect(await bank.requests(path)).toHaveLength(1));
  // Submit must be enabled again after the rejection. The second order isn't disturbed, so it
  // succeeds.
  await waitFor(() => expect(screen.getByRole('button', { name: 'Submit' })).toBeEnabled());
  await userEvent.press(screen.getByRole('button', { name: 'Submit' }));
  expect(await screen.findByText('Card ordered.')).toBeVisible();
});

test('a replacement card is sent to the latest mailing address, and appears in the list', async () => {
  const listCards = (times: number, ...results: CardRecord[]) =>
    bank.disturb({ path: 'cards/', times, answer: { status: 200, body: { results } } });
  // CARD in the store has no address, so 5 Creamery Road can only come from this fresh list.
  await listCards(1, { ...CARD, shipping: { address: { street_address: '5 Creamery Road', city: 'Stowe' } } }, NEXT);
  const screens = {
    Cards: CardsScreen,
    CardReplace: CardReplaceReasonScreen,
    CardReplaceConfirm: CardReplaceConfirmScreen,
  };
  await openScreen(
    'CardDetails',
    CardDetailsNavigator,
    { id: ID },
    {
      member: 'ada',
      institution: { features: FEATURES },
      given: [actions.receive([CARD, NEXT])],
      below: ['Cards'],
      screens,
    },
  );
  await userEvent.press(screen.getByRole('button', { name: /^Replace card/ }));
  await userEvent.press(screen.getByRole('radio', { name: /^My card was lost/ }));
  await userEvent.press(screen.getByRole('button', { name: 'Continue' }));
  expect(await screen.findByText(/5 Creamery Road/)).toBeVisible();
  // The reply to the order is lost, so its success has to be read from the next list, in which
  // card-ada-new with 9031 has replaced the old id.
  await bank.disturb({ path: `cards/${ID}/replace_card/`, connection: 'cut' });
  await listCards(2, { ...CARD, id: 'card-ada-new', last_four_digits: '9031' }, NEXT);
  await userEvent.press(screen.getByRole('button', { name: 'Submit' }));
  expect(await screen.findByText('Card ordered.')).toBeVisible();
  await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('Cards'));
  expect(screen.getByText(/9031/)).toBeVisible();
});

test('a rejected order of a replacement card shows an error even if the card has the state "shipped"', async () => {
  // The state shipped could be taken for a sign that the order succeeded. The bank's 409 has to
  // win over it.
  const shipped = { ...CARD, state: 'shipped' };
  const body = { id: 'already_ordered', message: 'Your new card is on its way.' };
  await bank.disturb({ path: `cards/${ID}/replace_card/`, answer: { status: 409, body } });
  await bank.disturb({ path: 'cards/', answer: { status: 200, body: { results: [shipped] } } });
  const params = { id: ID, reason: 'never-received' } as const;
  await openScreen('CardReplaceConfirm', CardReplaceConfirmScreen, params, {
    member: 'ada',
    given: [actions.receive([shipped])],
    below: ['CardDetails', 'CardReplace'],
  });
  await userEvent.press(screen.getByRole('button', { name: 'Submit' }));
  expect(await screen.findByText(body.message)).toBeVisible();
  expect(screen.queryByText('Card ordered.')).toBeNull();
});

test('going back during re-authentication cancels the order of a replacement card', async () => {
  const { opened } = await openScreen(
    'CardReplace',
    CardReplaceReasonScreen,
    { id: ID },
    { member: 'ada', given: [actions.receive([CARD])], below: ['CardDetails'], wrapper: SudoProvider },
  );
  // Holds the re-authentication request open, so that the member can go back while it is pending.
  await bank.disturb({ path: 'sudo', isHeld: true, answer: { status: 200, body: { status: 'active' } } });
  await userEvent.press(screen.getByRole('radio', { name: /^My card was lost/ }));
  await userEvent.press(screen.getByRole('button', { name: 'Continue' }));
  await waitFor(async () => expect(await bank.requests('sudo')).toHaveLength(1));
  await act(async () => navigation.goBack());
  await bank.goOn();
  // Waits for a fixed time, because the test expects that nothing happens, and waitFor would
  // succeed at once.
  await act(() => new Promise((resolve) => setTimeout(resolve, 1000)));
  expect(opened).toEqual([]);
});

test('a card is added to the wallet with its name and the data from the bank', async () => {
  const wallet = installWallet();
  await openCard({ name: 'Everyday debit' }, { ...FEATURES, mobile_ios_in_app_provisioning: true });
  await userEvent.press(await screen.findByRole('button', { name: 'Add to Wallet' }));
  // The card's name is joined with its last four digits, as in "Everyday debit - 4417". The whole
  // array is compared, so a second wallet entry would fail the test.
  const card = ['Ada Lindqvist', '4417', 'Visa', 'Everyday debit - 4417', {}];
  await waitFor(() => expect(wallet).toEqual([[...card, `${ID}/nonce-1`, 'pass', 'key']]));
});

test('a wallet request is sent for the card on the focused screen, not on the screen below', async () => {
  const wallet = installWallet();
  const { store } = await openCard({}, { ...FEATURES, mobile_ios_in_app_provisioning: true });
  // The card is received before its screen is pushed, so that it exists when the screen opens. The
  // first card's screen stays below in the stack.
  await act(async () => {
    store.dispatch(actions.receive([CARD, NEXT]));
    navigation.dispatch(StackActions.push('CardDetails', { id: NEXT.id }));
  });
  await userEvent.press(await screen.findByRole('button', { name: 'Add to Wallet' }));
  await waitFor(() => expect(wallet).toHaveLength(1));
  expect(wallet[0]).toContain(`${NEXT.id}/nonce-1`);
  expect(await bank.requests(`cards/${ID}/ios_provisioning/`)).toEqual([]);
});

test('without the card controls feature, a failed request for the cards shows an error', async () => {
  // Held first to see the loading text, then failed to see the error. Pressing the error fetches
  // again, this time undisturbed.
  await bank.disturb({ path: 'cards/', isHeld: true, answer: { status: 500 } });
  await openScreen('Cards', CardsScreen, undefined, { member: 'max' });
  expect(screen.getByText('Loading your cards')).toBeVisible();
  await bank.goOn();
  await userEvent.press(await screen.findByText(/^We cannot load your cards/));
  expect(await screen.findByText('Manage cards')).toBeVisible();
});

test('without the card controls feature, a card can be frozen, and stays active after an error response', async () => {
  const features = { deprecated_card_freeze_toggle: true };
  await openScreen('Cards', CardsScreen, undefined, { member: 'max', institution: { features } });
  await bank.disturb({ path: 'cards/card-max-debit', answer: { status: 500 } });
  const freeze = await screen.findByRole('switch', { name: 'Freeze card' });
  // Three presses in order: the first gets the 500 and leaves the card active, the second freezes
  // it, and the third makes it active again.
  for (const [outcome, isFrozen] of [
    ['Could not update card.', false],
    ['Card frozen', true],
    ['Card active', false],
  ] as const) {
    await userEvent.press(freeze);
    expect(await screen.findByText(outcome)).toBeVisible();
    // The next press has to wait until the switch is enabled again, as a press on a disabled
    // switch does nothing.
    await waitFor(() => expect(freeze).toBeEnabled());
    // Matches the whole text "Frozen", so the message "Card frozen" doesn't count.
    expect(screen.queryAllByText('Frozen')).toHaveLength(isFrozen ? 1 : 0);
  }
});
