/*
 * Checks when the reload button of `Loading` appears and what an alert shows, on fake timers, so
 * that waits of several seconds cost no real time. The clock moves through `pass`, which wraps
 * each jump in `act` so that state updates set off by a timer are rendered before the next
 * expectation.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AlertV2 } from './AlertV2';
import { Loading } from './Loading';

jest.useFakeTimers();

async function pass(ms: number) {
  await act(async () => jest.advanceTimersByTime(ms));
}

const findReload = () => screen.queryByRole('button', { name: 'Refresh button' });

// A timeout of 0 counts like an omitted one: both wait 5000 ms.
test.each([
  [undefined, 5000],
  [0, 5000],
  [25000, 25000],
])('with a timeout of %s ms, the reload button appears after %i ms', async (timeoutMilliseconds, ms) => {
  const reload = jest.fn();
  await render(<Loading reload={reload} timeoutMilliseconds={timeoutMilliseconds} />);
  // The second round shows that a press hides the button and starts the wait anew: it is absent at
  // 4999 ms and back at 5000.
  for (const times of [1, 2]) {
    await pass(ms - 1);
    expect(findReload()).toBeNull();
    await pass(1);
    await fireEvent.press(screen.getByRole('button', { name: 'Refresh button' }));
    expect(reload).toHaveBeenCalledTimes(times);
  }
});

test('without a `reload` function, the reload button stays visible after a press', async () => {
  await render(<Loading />);
  await pass(5000);
  await fireEvent.press(screen.getByRole('button', { name: 'Refresh button' }));
  expect(findReload()).toBeOnTheScreen();
});

test('an alert shows its link only if it has a press handler', async () => {
  const { rerender } = await render(<AlertV2 kind="error" text="Sorry" linkText="Try again" />);
  expect(screen.queryByRole('button')).toBeNull();
  const onLinkPress = jest.fn();
  await rerender(<AlertV2 kind="error" text="Sorry" linkText="Try again" onLinkPress={onLinkPress} />);
  await fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  expect(onLinkPress).toHaveBeenCalledTimes(1);
});

test('an alert of an unknown kind still shows its text', async () => {
  // `JSON.parse` returns `any`, which gets a kind outside the declared type past the compiler.
  await render(<AlertV2 kind={JSON.parse('"of a newer server"')} text="Your card is on its way." />);
  expect(screen.getByText('Your card is on its way.')).toBeOnTheScreen();
});
