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

const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms));

test('timers are cleared by their index, and end with their component', async () => {
  const run = jest.fn();
  const { result, unmount } = await renderHook(useSmartTimer);
  const { addSmartTimeout, addSmartInterval, clearSmartTimeout } = result.current;
  expect([addSmartTimeout(() => run('cleared'), 10), addSmartInterval(() => run('repeated'), 10)]).toEqual([0, 0]);
  addSmartTimeout(() => run('late'), 50);
  clearSmartTimeout(0);
  clearSmartTimeout(5);
  await wait(20);
  expect(run.mock.calls).toEqual([['repeated'], ['repeated']]);
  await unmount();
  addSmartTimeout(() => run('too late'), 10);
  jest.advanceTimersByTime(100);
  expect(run).toHaveBeenCalledTimes(2);
});

test('loading leaves beats out without moving them', async () => {
  const run = jest.fn();
  const { rerender } = await renderHook(
    ({ loading }: { loading: boolean }) => useIntervalCallback(run, { loading, start: true }, { interval: 100 }),
    { initialProps: { loading: false } },
  );
  await wait(150);
  expect(run).toHaveBeenCalledTimes(1);
  await rerender({ loading: true });
  await wait(100);
  await rerender({ loading: false });
  expect(run).toHaveBeenCalledTimes(1);
  await wait(50);
  expect(run).toHaveBeenCalledTimes(2);
});

test('a gate that says nothing about the start stays closed', async () => {
  const run = jest.fn();
  await renderHook(() => useIntervalCallback(run, { loading: false }, { interval: 100, leading: true }));
  await wait(500);
  expect(run).not.toHaveBeenCalled();
});

test('who waits long is told so, by turns', async () => {
  const { result } = await renderHook(() => useLongWaitMessage());
  const shown = [result.current];
  for (let turn = 0; turn < 3; turn += 1) {
    await wait(10000);
    shown.push(result.current);
  }
  expect(shown.map((text) => text.slice(0, 4))).toEqual(['', 'Hang', 'This', 'Hang']);
});

test('a burst of calls is one call with the last arguments', async () => {
  const run = jest.fn();
  const { result, unmount } = await renderHook(() => useDebounce(run, 400));
  result.current('a');
  await wait(300);
  result.current('b');
  await wait(300);
  expect(run).not.toHaveBeenCalled();
  await wait(100);
  expect(run.mock.calls).toEqual([['b']]);

  result.current('c');
  await unmount();
  jest.advanceTimersByTime(1000);
  expect(run).toHaveBeenCalledTimes(1);
  result.current.flush();
  expect(run).toHaveBeenLastCalledWith('c');
});

test('a leading call is not made twice', async () => {
  const run = jest.fn();
  const { result } = await renderHook(() => useDebounce(run, 400, { leading: true }));
  result.current('a');
  await wait(1000);
  expect(run.mock.calls).toEqual([['a']]);
});

test('the fifth attempt is one too many until the count is reset', async () => {
  const onExceed = () => 'locked';
  const { result } = await renderHook(() => useInvokeLimit({ maxCalls: 4, onExceed }));
  const attempt = result.current.invokeLimit((name: string) => name);
  expect(['a', 'b', 'c', 'd', 'e'].map(attempt)).toEqual(['a', 'b', 'c', 'd', 'locked']);
  result.current.resetCount();
  expect(attempt('f')).toBe('f');
});

test('a frozen value stands still while its record goes', async () => {
  const { result, rerender } = await renderHook(({ input }: { input: string }) => useFreezer(input), {
    initialProps: { input: 'payment' },
  });
  await act(async () => result.current.freeze());
  await rerender({ input: 'gone' });
  expect(result.current.value).toBe('payment');
  await act(async () => result.current.thaw());
  expect(result.current.value).toBe('gone');
});

test('a tap during the loading counts once it is over', async () => {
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
  result.current();
  expect(run).toHaveBeenCalledTimes(2);
});
