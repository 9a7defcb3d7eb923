/*
 * Tests the limit increase screen against a simulated bank, from loading the limits to returning
 * to the card's details. Each test opens the screen through one helper and, where needed, first
 * tells the bank how to answer a path. Amounts are typed and displayed in dollars, while the
 * bank's bodies hold cents.
 */
import { StackActions } from '@react-navigation/native';
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { setInstitution } from 'testing/renderApp';
import { actions } from '@/store/slices/cardControls';
import { CardLimitIncreaseScreen } from './CardLimitIncreaseScreen';

const bank = setupPracticeBank();

const path = 'cards/card-ada-debit/limits/';
const CARD = { id: 'card-ada-debit', name: 'Everyday debit', last_four_digits: '4417', state: 'normal' };
/**
 * Both kinds of limit are enabled, so a test that expects only one gets there through the card's
 * own limits. The maximums are in dollars.
 */
const FEATURES = {
  mobile_enable_card_atm_limit: true,
  mobile_enable_card_pos_limit: true,
  card_max_request_limits: { atm: 1000, pos: 5000 },
};

/**
 * Puts the card into the store before opening, because the screen shows "not found" for an unknown
 * id. `CardDetails` lies below it, so that closing the screen has somewhere to go.
 */
function openLimits() {
  return openScreen('CardLimitIncrease', CardLimitIncreaseScreen, CARD, {
    member: 'ada',
    institution: { features: FEATURES },
    given: [actions.receive([CARD])],
    below: ['CardDetails'],
  });
}

test('raising one limit of a card sends only that limit, and an error response keeps the entered value', async () => {
  const { store } = await openLimits();
  const atm = await screen.findByLabelText('Amount, ATM withdrawal limit (daily)');
  const submit = () => userEvent.press(screen.getByRole('button', { name: 'Submit' }));
  await userEvent.clear(atm);
  await userEvent.type(atm, '600');
  // Changing another feature flag must not reset the form.
  await act(async () => setInstitution(store, { features: { ...FEATURES, mobile_card_travel_notes: true } }));
  await bank.disturb({ path, method: 'POST', answer: { status: 503 } });
  await submit();
  await screen.findByText('ATM withdrawal limit could not be increased.');
  expect(screen.getByDisplayValue('$600')).toBeOnTheScreen();
  // The request is sent again, but this time its response is lost. The app still reports success,
  // because the limits it fetches afterwards show the increase.
  await bank.disturb({ path, method: 'POST', connection: 'cut' });
  await submit();
  await screen.findByText('ATM withdrawal limit increased.');
  await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('CardDetails'));
  // After the lost response, the limits are fetched to find out whether the request succeeded.
  const requests = (await bank.requests(path)).map(({ method, body }) => body ?? method);
  // Requests without a body appear as their method. The typed $600 is sent as 60000 cents, and the
  // untouched spending limit is left out. The first GET loads the screen, and each of the two
  // failed responses is followed by another.
  expect(requests).toEqual(['GET', { atm_limit: 60000 }, 'GET', { atm_limit: 60000 }, 'GET']);
});

// The first body lacks `can_user_request_limit_increase`, so the screen stays open with an alert.
// In the second, 0 and null both count as no limit, so the screen closes itself although an
// increase would be allowed.
test.each([
  [
    'a member who can’t request an increase has no submit button',
    { atm_limit: 50000, pos_limit: 250000, has_atm_limit_increased_today: true },
    'Your limits cannot be updated at this time. Reach out to Support for more info.',
    'CardLimitIncrease',
  ],
  [
    'a card without limits shows an error and closes the screen',
    { atm_limit: 0, pos_limit: null, can_user_request_limit_increase: true },
    'We could not open this feature. Please try again.',
    'CardDetails',
  ],
])('%s', async (_name, body, text, route) => {
  await bank.disturb({ path, answer: { status: 200, body } });
  await openLimits();
  await screen.findByText(text);
  await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe(route));
  expect(screen.queryByRole('button', { name: 'Submit' })).toBeNull();
});

// A limit of zero and an absent one must behave alike: no ATM input, and a Support text that
// mentions spending only.
test.each([{ atm_limit: 0 }, {}])('the spending limit can be raised without an ATM limit: %j', async (without) => {
  const limits = { ...without, pos_limit: 250000, can_user_request_limit_increase: true };
  await bank.disturb({ path, method: 'GET', answer: { status: 200, body: limits } });
  await openLimits();
  const pos = await screen.findByLabelText('Amount, Spending limit (daily)');
  expect(screen.queryByLabelText('Amount, ATM withdrawal limit (daily)')).toBeNull();
  expect(screen.getByText('Contact Support to request a spending limit over $5000.')).toBeOnTheScreen();
  await userEvent.clear(pos);
  await userEvent.type(pos, '3000');
  // The answer confirms the typed amount, since $3000 is 300000 cents and lies above the current
  // 250000.
  await bank.disturb({ path, method: 'POST', answer: { status: 200, body: { ...limits, pos_limit: 300000 } } });
  await userEvent.press(screen.getByRole('button', { name: 'Submit' }));
  expect(await screen.findByText('Spending limit increased.')).toBeOnTheScreen();
});

test('opening the limits of another card keeps the values entered for the first card', async () => {
  const { store } = await openLimits();
  const atm = await screen.findByLabelText('Amount, ATM withdrawal limit (daily)');
  await userEvent.clear(atm);
  await userEvent.type(atm, '600');
  const id = 'card-ada-travel';
  const body = { atm_limit: 30000, pos_limit: 90000, can_user_request_limit_increase: true };
  await bank.disturb({ path: `cards/${id}/limits/`, answer: { status: 200, body } });
  await act(async () => {
    // The second card must be in the store before its screen is pushed, or the lookup by id would
    // find nothing.
    store.dispatch(actions.receive([CARD, { ...CARD, id }]));
    navigation.dispatch(StackActions.push('CardLimitIncrease', { id }));
  });
  // 30000 cents of the second card. Going back must then reveal the first screen with its typed
  // $600, which a form shared by both screens would have overwritten.
  expect(await screen.findByDisplayValue('$300')).toBeVisible();
  await act(async () => navigation.goBack());
  expect(await screen.findByDisplayValue('$600')).toBeVisible();
});
