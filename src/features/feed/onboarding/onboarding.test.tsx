/*
 * Tests the onboarding card against a practice bank, from the request for the steps to the stored
 * dismissal. Each test may first replace the bank's answer and then opens the card as a member.
 * What happened is read from the opened screens, the recorded requests and the store. Passing the
 * store of an earlier opening to openCard keeps what was dismissed before.
 */
import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import type { AppStore } from '@/store/setupStore';
import { Onboarding } from './Onboarding';

const bank = setupPracticeBank();
const PATH = 'prompts/onboarding/';
const ON = { onboarding_prompts: true };

/**
 * Without arguments, the feature is on, the member is ada and no earlier store is reused.
 */
async function openCard(features: Record<string, unknown> = ON, store?: AppStore, member = 'ada') {
  const onDismissScroll = jest.fn();
  const feed = await openScreen('Feed', () => <Onboarding onDismissScroll={onDismissScroll} />, undefined, {
    member,
    store,
    institution: { features },
  });
  return { ...feed, onDismissScroll };
}

const prompt = { uuid: '1', title: 'Set up alerts', event_name: 'add_alerts', platforms: ['app'] };
/**
 * Replaces the bank's answer, so it has to run before the card is opened and sends its request.
 */
const answer = (prompts: object[]) =>
  bank.disturb({ path: PATH, answer: { status: 200, body: { title: 'Welcome', description: '', prompts } } });

test('pressing an onboarding step opens its screen, unless the step is completed or unknown', async () => {
  await answer([
    prompt,
    { ...prompt, uuid: '2', title: 'Link an account', event_name: 'link_external_account', status: 'completed' },
    { ...prompt, uuid: '3', title: 'Fly', event_name: 'fly' },
    { ...prompt, uuid: '4', title: 'Use your face', event_name: 'enable_biometrics' },
    { ...prompt, uuid: '5', title: 'Learn the shortcuts', platforms: ['web'] },
  ]);
  // Of the five steps, the one for the web is never listed. The completed one is disabled and
  // "fly" is unknown, so after three presses only AlertsMenu has opened. Biometrics opens a drawer
  // instead of a screen.
  const { opened } = await openCard();
  await userEvent.press(await screen.findByText('Set up alerts'));
  await userEvent.press(screen.getByText('Link an account'));
  await userEvent.press(screen.getByText('Fly'));
  expect(screen.queryByText('Learn the shortcuts')).toBeNull();
  expect(opened).toMatchObject([{ name: 'AlertsMenu' }]);
  await userEvent.press(screen.getByText('Use your face'));
  expect(await screen.findByTestId('drawer-title')).toHaveTextContent('Enable biometrics');
});

test('a dismissed onboarding card stays hidden for this member, but not for other members on the device', async () => {
  const { store, onDismissScroll, unmount } = await openCard();
  await userEvent.press(await screen.findByText('Dismiss'));
  expect(onDismissScroll).toHaveBeenCalledTimes(1);
  expect(screen.queryByTestId('onboarding-card')).toBeNull();
  await unmount();
  // The count stays at the one request of the first opening, because a dismissed card doesn't
  // fetch.
  const again = await openCard(ON, store);
  expect(await bank.requests(PATH)).toHaveLength(1);
  await again.unmount();
  await openCard(ON, store, 'carl');
  expect(await screen.findByTestId('onboarding-card')).toBeOnTheScreen();
});

// The last value tells whether the card must also be stored as dismissed. That holds only for
// completed steps, so an empty list or a failed request lets the card return later.
test.each<[string, () => Promise<void>, boolean]>([
  ['all steps are completed', () => answer([{ ...prompt, status: 'completed' }]), true],
  ['there are no steps', () => answer([]), false],
  ['the request fails', () => bank.disturb({ path: PATH, answer: { status: 500 } }), false],
])('the onboarding card is hidden if %s', async (_name, prepare, isDismissed) => {
  await prepare();
  const { store } = await openCard();
  // Waiting for the request and then for the loader's end matters, because the card is also absent
  // before the answer arrives.
  await waitFor(async () => expect(await bank.requests(PATH)).toHaveLength(1));
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  expect(screen.queryByTestId('onboarding-card')).toBeNull();
  expect(store.getState().introduction.onboardingDismissed).toEqual(isDismissed ? { 'member-ada': true } : {});
});

test('the onboarding steps aren’t requested if their feature is disabled', async () => {
  await openCard({});
  expect(await bank.requests(PATH)).toEqual([]);
});
