/*
 * Tests the plain event bus and the refresh bus built on it: who is called, in which order, and
 * with which payload. Each test creates its own bus, so no listeners carry over.
 */
import { createEventBus, createPriorityRefreshEventBus, RefreshEvents } from './eventBuses';

test('an event only calls the listeners for its name, until they unsubscribe', () => {
  const { subscribe, emit } = createEventBus<'established' | 'cancelled', string>();
  const heard = jest.fn();
  // The same function is subscribed twice on purpose. Each subscription has its own key, so `stop`
  // ends only the first, and calling it again changes nothing. The last event is therefore heard
  // once.
  const stop = subscribe('cancelled', heard);
  subscribe('cancelled', heard);
  subscribe('established', () => heard('wrong event'));
  emit('cancelled', 'both');
  stop();
  stop();
  emit('cancelled', 'one');
  expect(heard.mock.calls).toEqual([['both'], ['both'], ['one']]);
});

test('refresh events are only silent if the caller passes `true`', () => {
  const { subscribe, refreshAll, refreshHighPriority, refreshLowPriority } = createPriorityRefreshEventBus();
  const seen: unknown[] = [];
  subscribe(RefreshEvents.REFRESH_HIGH_PRIORITY, ({ silent }) => seen.push(['high', silent]));
  subscribe(RefreshEvents.REFRESH_LOW_PRIORITY, ({ silent }) => seen.push(['low', silent]));
  refreshAll();
  refreshHighPriority(true);
  refreshLowPriority();
  expect(seen).toEqual([
    ['high', false],
    ['low', false],
    ['high', true],
    ['low', false],
  ]);
});

test('on mount, low-priority data is refreshed after the first frame, unless the screen has unmounted before', () => {
  jest.useFakeTimers();
  const { subscribe, refreshOnArrival } = createPriorityRefreshEventBus();
  const seen: string[] = [];
  subscribe(RefreshEvents.REFRESH_HIGH_PRIORITY, () => seen.push('high'));
  subscribe(RefreshEvents.REFRESH_LOW_PRIORITY, () => seen.push('low'));
  // The function returned by this first call is ignored, so its low-priority refresh stays due.
  // Only the second one is cancelled, which leaves a single 'low' after the timers have run.
  refreshOnArrival();
  const leave = refreshOnArrival();
  expect(seen).toEqual(['high', 'high']);
  leave();
  jest.runAllTimers();
  expect(seen).toEqual(['high', 'high', 'low']);
  jest.useRealTimers();
});
