/*
 * Tests the rating prompt at two levels: the slice's schedule on its own, and the complete path
 * from a button press through the drawer to the phone's dialog or the store page. `Transfer`
 * stands for a screen with a successful action, where one press is one event. A fresh store is due
 * for a prompt, so the first press opens the drawer.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AccessibilityInfo, Linking } from 'react-native';
import { openScreen } from 'testing/openScreen';
import { getPhoneMemory, resetPhoneMemory } from 'testing/phoneMemory';
import { actions, reducer, selectPromptRating } from '@/store/slices/appRating';
import { Button } from '@/ui/buttons/Button';
import { useAppRating } from './useAppRating';

beforeEach(resetPhoneMemory);
afterEach(() => jest.restoreAllMocks());

function Transfer() {
  const tryRatingPrompt = useAppRating();
  return <Button label="Send" onPress={tryRatingPrompt} />;
}

test('rating prompts become rarer, and stop after the member’s first response', () => {
  let appRating = reducer(undefined, { type: 'start' });
  const occasions: number[] = [];
  // The selector is read before the event is counted, the same order as in `useAppRating`. Within
  // 20 events the prompt is due at 1, 2, 4, 8 and 16, so the gap doubles.
  for (let event = 1; event <= 20; event += 1) {
    if (selectPromptRating({ appRating })) {
      occasions.push(event);
    }
    appRating = reducer(appRating, actions.incrementEventAppRating());
  }
  expect(occasions).toEqual([1, 2, 4, 8, 16]);
  const fresh = reducer(undefined, { type: 'start' });
  // Both answers are applied to a fresh state, which would otherwise prompt at once, so `false`
  // can come only from the answer.
  for (const answer of [actions.submitAppRating(), actions.declineAppRating()]) {
    expect(selectPromptRating({ appRating: reducer(fresh, answer) })).toBe(false);
  }
});

test('accepting the rating prompt opens the phone’s rating dialog, and the prompt never returns', async () => {
  // A number here gives the fake phone a rating dialog. The last test leaves it unset and gets the
  // store page.
  getPhoneMemory().reviewCount = 0;
  const { store } = await openScreen('Transfer', Transfer);
  await fireEvent.press(screen.getByRole('button', { name: 'Send' }));
  await fireEvent.press(await screen.findByRole('button', { name: "Let's go!" }));
  await waitFor(() => expect(getPhoneMemory().reviewCount).toBe(1));
  // One event has been counted, so the prompt would be due again at event 2 if the answer hadn't
  // been stored.
  expect(selectPromptRating(store.getState())).toBe(false);
});

test('a screen reader focuses the question of the rating prompt, which has no title', async () => {
  const focus = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent');
  await openScreen('Transfer', Transfer);
  await fireEvent.press(screen.getByRole('button', { name: 'Send' }));
  await waitFor(() => expect(focus).toHaveBeenCalled());
  // The first argument of the first call is the focused element; the cast exposes its props, which
  // the mock's own type doesn't describe.
  const [[element]] = focus.mock.calls as unknown as [[{ props: { children: string } }]];
  expect(element.props.children).toBe('Can you help us improve by rating this app?');
});

test('without a native rating dialog, the store page opens, and a failure shows an error', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('refused'));
  await openScreen('Transfer', Transfer);
  await fireEvent.press(screen.getByRole('button', { name: 'Send' }));
  await fireEvent.press(await screen.findByRole('button', { name: "Let's go!" }));
  expect(await screen.findByText(/trouble opening app review at this time/)).toBeVisible();
  expect(openURL).toHaveBeenCalledWith('https://apps.apple.com/us/app/id1000000001');
});
