/*
 * Checks how the two kinds of card respond to presses. The first test controls the clock to follow
 * a card through its locked, slow and unlocked states; the second compares cards with and without
 * a handler.
 */
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { TextComponent } from '@/ui/text/TextComponent';
import { ButtonSection } from './ButtonSection';
import { FeedCard } from './FeedCard';

const SECOND_MS = 1000;

test('a button card is disabled until its action has ended, and shows a spinner after a second', async () => {
  jest.useFakeTimers();
  // Collects the `enable` callbacks, so the test decides when an action ends. Its length is the
  // number of started actions.
  const starts: (() => void)[] = [];
  await render(<ButtonSection title="Pay bills" onPress={(enable) => starts.push(enable)} />);
  const card = () => screen.getByRole('button', { name: 'Pay bills' });
  const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
  const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });

  // The second round proves that the lock and the spinner's delay start afresh.
  for (const round of [1, 2]) {
    await user.press(card());
    // This press hits the locked card and must not start another action.
    await user.press(card());
    expect(starts).toHaveLength(round);
    expect(card()).toBeDisabled();
    await wait(SECOND_MS / 2);
    expect(card()).not.toBeBusy();
    // About 1.5 seconds after the press, well past the delay.
    await wait(SECOND_MS);
    expect(card()).toBeBusy();
    await act(() => starts.at(-1)?.());
    expect(card()).toBeEnabled();
    expect(card()).not.toBeBusy();
  }
  jest.useRealTimers();
});

test('a feed card is a button only if it has a press handler', async () => {
  const onPress = jest.fn();
  await render(
    <>
      <FeedCard>
        <TextComponent>Balance</TextComponent>
      </FeedCard>
      <FeedCard testID="offer" accessibilityProps={{ accessibilityLabel: 'Sign in faster' }} onPress={onPress} />
    </>,
  );
  expect(screen.getAllByRole('button')).toHaveLength(1);
  await userEvent.press(screen.getByRole('button', { name: 'Sign in faster' }));
  expect(onPress.mock.calls).toEqual([[]]);
  expect(screen.getByTestId('feed-card')).toHaveTextContent('Balance');
});
