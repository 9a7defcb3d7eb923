import { createEventBus, createPriorityRefreshEventBus, RefreshEvents } from './eventBuses';

test('an event reaches those who listen to it, until they stop', () => {
  const { subscribe, emit } = createEventBus<'established' | 'cancelled', string>();
  const heard = jest.fn();
  const stop = subscribe('cancelled', heard);
  subscribe('cancelled', heard);
  subscribe('established', () => heard('wrong event'));
  emit('cancelled', 'both');
  stop();
  stop();
  emit('cancelled', 'one');
  expect(heard.mock.calls).toEqual([['both'], ['both'], ['one']]);
});

test('a refresh is silent only when asked to be', () => {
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

test('a screen that opens asks for the rest once it has been drawn, unless it has gone by then', () => {
  jest.useFakeTimers();
  const { subscribe, refreshOnArrival } = createPriorityRefreshEventBus();
  const seen: string[] = [];
  subscribe(RefreshEvents.REFRESH_HIGH_PRIORITY, () => seen.push('high'));
  subscribe(RefreshEvents.REFRESH_LOW_PRIORITY, () => seen.push('low'));
  refreshOnArrival();
  const leave = refreshOnArrival();
  expect(seen).toEqual(['high', 'high']);
  leave();
  jest.runAllTimers();
  expect(seen).toEqual(['high', 'high', 'low']);
  jest.useRealTimers();
});
