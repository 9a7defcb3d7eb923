/*
 * Runs the subscription screens against a practice bank whose answers can be replaced per path.
 * The tests cover the redirects, the recovery from failed requests and the rounding of the yearly
 * savings. The list of opened screens shows whether a redirect took place.
 */
import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { entities } from '@/library';
import { SubscriptionDetails } from './SubscriptionDetails';
import { SubscriptionManagement } from './SubscriptionManagement';

const bank = setupPracticeBank();

/**
 * Both flags are required for the feature, so leaving out one is enough to turn it off.
 */
const FEATURES = { enable_subscription_management: true, cards: true };

function openSubscriptions(features: object) {
  // Opened without parameters, like a deep link, so the screen falls back to its defaults and
  // requests the cards.
  return openScreen('SubscriptionManagement', SubscriptionManagement, undefined, {
    member: 'ada',
    institution: { features: { ...features } },
  });
}

test.each<[string, features: object, cards: unknown[] | undefined]>([
  ['the institution doesn’t offer subscriptions', { cards: true }, undefined],
  ['the member has no cards', FEATURES, []],
])('the subscriptions screen redirects to the home feed if %s', async (_name, features, cards) => {
  // An empty list counts as an answer here. Undefined leaves the bank's usual cards in place.
  if (cards) {
    await bank.disturb({ path: 'cards/', answer: { status: 200, body: { results: cards } } });
  }
  const { opened } = await openSubscriptions(features);
  await waitFor(() => expect(opened).toMatchObject([{ params: { screen: 'FeedTab' } }]));
});

test('a deep link to the subscriptions loads the cards first, and failed requests can be retried', async () => {
  // The cards and the subscriptions fail one after the other, because the second request isn't
  // sent until the first has succeeded and the content is mounted.
  await bank.disturb({ path: 'cards/', answer: { status: 503 } });
  await bank.disturb({ path: 'cards/card-ada-debit/subscriptions/', answer: { status: 503 } });
  const { opened } = await openSubscriptions(FEATURES);
  await userEvent.press(await screen.findByText('We cannot load your cards. Please tap to try again.'));
  const failure = 'We cannot load your recurring transactions. Please tap to try again.';
  await userEvent.press(await screen.findByText(failure));
  await screen.findByText('over the last 12 months');
  // A failed card request must offer a retry and not be mistaken for a member without cards, who
  // would be redirected.
  expect(opened).toEqual([]);
});

// Ten payments of 1.35 make 1350 cents, or 13.50, which rounds to $14. Rounding each payment first
// would give 10 times $1, and a floating-point sum slightly below 13.5 would give $13.
test('the yearly savings from cancelling a subscription are added up in cents before rounding', async () => {
  const payment = { merchant_name: 'Gym', transaction_date: new Date().toISOString(), amount: 1.35 };
  const transactions = Array.from({ length: 10 }, (_, index) => ({ ...payment, id: String(index) }));
  const card_id = 'card-ada-debit';
  const data = [{ month: '2026-12', total: 13.5, transactions }];
  await openScreen(
    'SubscriptionDetails',
    SubscriptionDetails,
    { cardId: card_id, merchantName: 'Gym' },
    {
      member: 'ada',
      institution: { features: FEATURES },
      given: [entities.subscriptions.actions.setOne({ card_id, data })],
    },
  );
  expect(await screen.findByText('You will save $14/yr if you cancel your Gym subscription.')).toBeOnTheScreen();
});
