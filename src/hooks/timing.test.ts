/*
 * Tests the timing hooks with a fake clock, so that delays of many seconds pass at once and calls
 * can be counted at exact moments. `wait` moves the clock while a component is mounted. After an
 * unmount the tests advance the timers directly, to show what still runs without the component.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useDebounce } from './useDebounce';
import { useDeferredCallback } from './useDeferredCallback';
import { useFreezer } from './useFreezer';
import { useIntervalCallback } from './useIntervalCallback';
import { useInvokeLimit } from './useInvokeLimit';
import { useLongWaitMessage } from './useLongWaitMessage';
import { useSmartTimer } from './useSmartTimer';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Wrapped in an async `act`, so that state updates caused by timers are rendered before the next
 * assertion.
 */
const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms));

test('smart timers can be cleared by their index, and stop when the component unmounts', async () => {
  const run = jest.fn();
  const { result, unmount } = await renderHook(useSmartTimer);
  const { addSmartTimeout, addSmartInterval, clearSmartTimeout } = result.current;
  // Timeouts and intervals are counted separately, which is why both first indexes are 0.
  expect([addSmartTimeout(() => run('cleared'), 10), addSmartInterval(() => run('repeated'), 10)]).toEqual([0, 0]);
  // Due at 50 ms, so it is still waiting when the component unmounts at 20 ms.
  addSmartTimeout(() => run('late'), 50);
  // Removes the timeout with index 0, but not the interval with the same index, which still runs
  // at 10 and 20 ms.
  clearSmartTimeout(0);
  // No timeout has this index. Clearing it must neither throw nor affect the others.
  clearSmartTimeout(5);
  await wait(20);
  expect(run.mock.calls).toEqual([['repeated'], ['repeated']]);
  await unmount();
  // A timeout added after the unmount must not run either.
  addSmartTimeout(() => run('too late'), 10);
  jest.advanceTimersByTime(100);
  expect(run).toHaveBeenCalledTimes(2);
});

test('an interval skips calls during loading, and then continues without a restart', async () => {
  const run = jest.fn();
  const { rerender } = await renderHook(
    ({ loading }: { loading: boolean }) => useIntervalCallback(run, { loading, start: true }, { interval: 100 }),
    { initialProps: { loading: false } },
  );
  // Ends halfway between the ticks at 100 and 200 ms.
  await wait(150);
  expect(run).toHaveBeenCalledTimes(1);
  await rerender({ loading: true });
  // The clock moves from 150 to 250 ms, so the tick at 200 ms falls into the loading phase and is
  // skipped.
  await wait(100);
  await rerender({ loading: false });
  expect(run).toHaveBeenCalledTimes(1);
  // Reaches 300 ms, the next tick of the old schedule. An interval restarted at 250 ms would not
  // run before 350 ms.
  await wait(50);
  expect(run).toHaveBeenCalledTimes(2);
});

test("an interval doesn't start if `start` is undefined", async () => {
  const run = jest.fn();
  // With `leading` set, this also covers a call right at the beginning, not just the later ticks.
  await renderHook(() => useIntervalCallback(run, { loading: false }, { interval: 100, leading: true }));
  await wait(500);
  expect(run).not.toHaveBeenCalled();
});

test('a long wait shows alternating messages, one every ten seconds', async () => {
  const { result } = await renderHook(() => useLongWaitMessage());
  // The first entry is the text before any waiting, which is empty.
  const shown = [result.current];
  for (let turn = 0; turn < 3; turn += 1) {
    await wait(10000);
    shown.push(result.current);
  }
  expect(shown.map((text) => text.slice(0, 4))).toEqual(['', 'Hang', 'This', 'Hang']);
});

test('a debounced function runs once with the last arguments, and after the unmount only if flushed', async () => {
  const run = jest.fn();
  const { result, unmount } = await renderHook(() => useDebounce(run, 400));
  result.current('a');
  await wait(300);
  // Replaces "a" and restarts the delay: the call moves from 400 to 700 ms. Nothing has run at 600
  // ms, and "b" runs at 700 ms.
  result.current('b');
  await wait(300);
  expect(run).not.toHaveBeenCalled();
  await wait(100);
  expect(run.mock.calls).toEqual([['b']]);

  result.current('c');
  await unmount();
  // Well beyond the delay of 400 ms, yet "c" doesn't run by itself after the unmount.
  jest.advanceTimersByTime(1000);
  expect(run).toHaveBeenCalledTimes(1);
  // The waiting arguments survive the unmount, so a flush can still deliver them.
  result.current.flush();
  expect(run).toHaveBeenLastCalledWith('c');
});

test('a single call of a function debounced with `leading` runs only once', async () => {
  const run = jest.fn();
  const { result } = await renderHook(() => useDebounce(run, 400, { leading: true }));
  result.current('a');
  // Passes the end of the delay, where a second, trailing call with "a" would show up.
  await wait(1000);
  expect(run.mock.calls).toEqual([['a']]);
});

test('calls above the limit call `onExceed` instead, until the count is reset', async () => {
  const onExceed = () => 'locked';
  const { result } = await renderHook(() => useInvokeLimit({ maxCalls: 4, onExceed }));
  const attempt = result.current.invokeLimit((name: string) => name);
  expect(['a', 'b', 'c', 'd', 'e'].map(attempt)).toEqual(['a', 'b', 'c', 'd', 'locked']);
  result.current.resetCount();
  // The function wrapped before the reset works again, so callers needn't wrap it anew.
  expect(attempt('f')).toBe('f');
});

test('a frozen value ignores changes of the input until it is thawed', async () => {
  const { result, rerender } = await renderHook(({ input }: { input: string }) => useFreezer(input), {
    initialProps: { input: 'payment' },
  });
  // Has to be rendered before the input changes, or the new input would be the one that is frozen.
  await act(async () => result.current.freeze());
  await rerender({ input: 'gone' });
  expect(result.current.value).toBe('payment');
  await act(async () => result.current.thaw());
  expect(result.current.value).toBe('gone');
});

test('taps during loading call a deferred callback once, when loading has finished', async () => {
  const run = jest.fn();
  const { result, rerender } = await renderHook(
    ({ loading }: { loading: boolean }) => useDeferredCallback(loading, run),
    { initialProps: { loading: true } },
  );
  result.current();
  result.current();
  expect(run).not.toHaveBeenCalled();
  await rerender({ loading: false });
  expect(run).toHaveBeenCalledTimes(1);
  // Once loading is over, a tap calls the function immediately.
  result.current();
  expect(run).toHaveBeenCalledTimes(2);
});
