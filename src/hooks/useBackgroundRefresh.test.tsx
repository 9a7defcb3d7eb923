/*
 * Checks when a screen sends its background refresh events, and how many. Each case opens a screen
 * with the hook, plays a list of events and counts what arrives on the bus for high and low
 * priority. Time, application state and connection are all simulated: fake timers replace the
 * clock, and the registered listeners are called directly.
 */
import { StackActions } from '@react-navigation/native';
import { act } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { getPhoneMemory } from 'testing/phoneMemory';
import { createPriorityRefreshEventBus, RefreshEvents } from './eventBuses';
import { useBackgroundRefresh } from './useBackgroundRefresh';

// The timers have to be fake before the screen opens, because the hook starts its intervals on
// mount.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function Refresh({ bus }: { bus: ReturnType<typeof createPriorityRefreshEventBus> }) {
  useBackgroundRefresh(bus);
  return null;
}

const Nothing = () => null;

const wait = (seconds: number) => act(async () => jest.advanceTimersByTime(seconds * 1000));
/**
 * A pushed screen leaves the one below mounted but without focus, so its timers continue while its
 * refreshes have to be skipped.
 */
const cover = () => act(async () => navigation.dispatch(StackActions.push('Transfer')));
const uncover = () => act(async () => navigation.dispatch(StackActions.pop()));

async function changeState(...states: ('active' | 'inactive' | 'background')[]) {
  // The mock records each listener that was registered since it was last cleared, including those
  // removed since.
  const listeners = jest.mocked(AppState.addEventListener).mock.calls.map(([, listener]) => listener);
  await act(async () => {
    for (const state of states) {
      for (const listener of listeners) {
        listener(state);
      }
    }
  });
}

async function changeConnection(...readings: boolean[]) {
  await act(async () => {
    for (const isConnected of readings) {
      for (const listener of getPhoneMemory().networkListeners) {
        listener({ isConnected });
      }
    }
  });
}

// The counts depend on the two interval constants: 12.9 seconds end before the first call, and 60
// seconds contain four high and one low priority call. Changing a constant can require new numbers
// here.
test.each<[string, events: (() => Promise<unknown>)[], high: number, low: number]>([
  ["doesn't run when the screen opens", [() => wait(12.9)], 0, 0],
  ['runs several times in the first minute', [() => wait(60)], 4, 1],
  ["doesn't run while another screen covers this one", [cover, () => wait(60)], 0, 0],
  ["doesn't run when the member returns from another screen", [cover, uncover], 0, 0],
  ['runs once when the application returns to the foreground', [() => changeState('background', 'active')], 1, 1],
  [
    "doesn't run after the application was inactive but not in the background",
    [() => changeState('inactive', 'active')],
    0,
    0,
  ],
  [
    "doesn't run on a covered screen when the application returns to the foreground",
    [cover, () => changeState('background', 'active')],
    0,
    0,
  ],
  ["doesn't run if the connection status hasn't changed", [() => changeConnection(true, true)], 0, 0],
  ['runs once when the connection is restored', [() => changeConnection(false, true)], 1, 1],
])('the background refresh of a screen %s', async (_name, events, high, low) => {
  // Forgets the listeners of earlier cases, which belong to other screens.
  jest.mocked(AppState.addEventListener).mockClear();
  const bus = createPriorityRefreshEventBus();
  const [heardHigh, heardLow] = [jest.fn(), jest.fn()];
  bus.subscribe(RefreshEvents.REFRESH_HIGH_PRIORITY, heardHigh);
  bus.subscribe(RefreshEvents.REFRESH_LOW_PRIORITY, heardLow);
  await openScreen('Account', () => <Refresh bus={bus} />, { id: '1' }, { screens: { Transfer: Nothing } });
  for (const happen of events) {
    await happen();
  }
  // Comparing the complete calls checks their number and also that each one is silent. Zero times
  // gives an empty list.
  const silently = (times: number) => Array(times).fill([{ silent: true }]);
  expect([heardHigh.mock.calls, heardLow.mock.calls]).toEqual([silently(high), silently(low)]);
});
