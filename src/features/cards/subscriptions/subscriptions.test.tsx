import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { SubscriptionManagement } from './SubscriptionManagement';

const bank = setupPracticeBank();

const FEATURES = { enable_subscription_management: true, cards: true };

function openSubscriptions(features: object) {
  return openScreen('SubscriptionManagement', SubscriptionManagement, undefined, {
    member: 'ada',
    institution: { features: { ...features } },
  });
}

test.each<[string, features: object, cards: unknown[] | undefined]>([
  ['the institution doesn’t offer them', { cards: true }, undefined],
  ['the member has no cards', FEATURES, []],
])('the way leads home when %s', async (_name, features, cards) => {
  if (cards) {
    await bank.disturb({ path: 'cards/', answer: { status: 200, body: { results: cards } } });
  }
  const { opened } = await openSubscriptions(features);
  await waitFor(() => expect(opened).toMatchObject([{ params: { screen: 'FeedTab' } }]));
});

test('a link waits for the cards, and whatever fails can be tried again', async () => {
  await bank.disturb({ path: 'cards/', answer: { status: 503 } });
  await bank.disturb({ path: 'cards/card-ada-debit/subscriptions/', answer: { status: 503 } });
  const { opened } = await openSubscriptions(FEATURES);
  await userEvent.press(await screen.findByText('We cannot load your cards. Please tap to try again.'));
  const failure = 'We cannot load your recurring transactions. Please tap to try again.';
  await userEvent.press(await screen.findByText(failure));
  await screen.findByText('over the last 12 months');
  expect(opened).toEqual([]);
});
