/*
 * Checks how hooks and components react when a screen is covered and uncovered, when the
 * connection returns and when a list is dragged. The screen tests go through `openWithCover`,
 * which mounts a screen and returns `leave` and `comeBack` to push a second screen over it and pop
 * that again. The scroll test renders its providers directly. Fake timers are on during every
 * test, so a refresh interval passes when `wait` advances the clock.
 */
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentType, type FunctionComponent, type PropsWithChildren, useContext } from 'react';
import { Platform, View } from 'react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { getPhoneMemory } from 'testing/phoneMemory';
import { ConditionalKeyboardSpacer, KeyboardProvider, useToggleKeyboardSpacer } from './keyboard/KeyboardSpacer';
import { ScrollContextProvider, ScrollingContext } from './scrolling/ScrollContext';
import { FlatListWithScrollContext } from './scrolling/withScrollContext';
import { useCallAndKeepUpToDate } from './useCallAndKeepUpToDate';
import { useNavigationFocus } from './useNavigationFocus';
import { useOnScreenChange } from './useOnScreenChange';

beforeEach(() => jest.useFakeTimers());
// Restoring the mocks also undoes `jest.replaceProperty`. Otherwise the `Platform.OS` of one test
// would still be set in the next.
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/**
 * The async callback makes `act` wait for promises and renders that the elapsed timers set off.
 */
const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms));

const Nothing = () => null;

/** Renders a screen that can be covered by another screen, and a component outside of both. */
async function openWithCover(Screen: FunctionComponent, Beside: ComponentType = Nothing) {
  // The keyboard provider is above both the screens and `Beside`, so a setting made in a screen
  // can reach a spacer outside of it.
  const wrapper = ({ children }: PropsWithChildren) => (
    <KeyboardProvider>
      {children}
      <Beside />
    </KeyboardProvider>
  );
  await openScreen('Account', Screen, { id: '1' }, { screens: { Transfer: Nothing }, wrapper });
  return {
    // A push keeps the first screen mounted below the new one. The tests therefore see a loss of
    // focus, not an unmount.
    leave: () => act(async () => navigation.dispatch(StackActions.push('Transfer'))),
    comeBack: () => act(async () => navigation.dispatch(StackActions.pop())),
  };
}

async function changeConnection(isConnected: boolean) {
  await act(async () => {
    for (const listener of getPhoneMemory().networkListeners) {
      listener({ isConnected });
    }
  });
}

test('a screen is refreshed at an interval and after a reconnect, but not while another screen covers it', async () => {
  const callback = jest.fn();
  const { leave, comeBack } = await openWithCover(() => {
    useCallAndKeepUpToDate({ callback, config: { leading: false, interval: 13000 } });
    return null;
  });
  // One millisecond short of the interval, nothing may have happened. The next millisecond
  // completes the 13000.
  await wait(12999);
  expect(callback).not.toHaveBeenCalled();
  await wait(1);
  expect(callback).toHaveBeenCalledTimes(1);

  await leave();
  // This is two full intervals. If the covered screen still refreshed, the count would be 3.
  await wait(26000);
  expect(callback).toHaveBeenCalledTimes(1);

  await comeBack();
  // Returning to the screen and reconnecting may add just one call together, from 1 to 2.
  await changeConnection(false);
  await changeConnection(true);
  expect(callback).toHaveBeenCalledTimes(2);
});

test('`useCallAndKeepUpToDate` calls its callback on mount by default', async () => {
  const callback = jest.fn();
  await openWithCover(() => {
    useCallAndKeepUpToDate({ callback });
    return null;
  });
  expect(callback).toHaveBeenCalledTimes(1);
});

test('focus handlers are called when the member leaves a screen and returns, but not when it opens', async () => {
  const seen: string[] = [];
  const { leave, comeBack } = await openWithCover(
    () => {
      useNavigationFocus({ onFocus: () => seen.push('focus'), onBlur: () => seen.push('blur') });
      return null;
    },
    () => {
      useOnScreenChange(() => seen.push('change'));
      return null;
    },
  );
  expect(seen).toEqual([]);
  await leave();
  // Sorted because the order of the two handlers doesn't matter here. Each move adds one `change`,
  // which makes two after the return.
  expect(seen.sort()).toEqual(['blur', 'change']);
  await comeBack();
  expect(seen.sort()).toEqual(['blur', 'change', 'change', 'focus']);
});

test.each([
  ['ios', 'can be disabled by the focused screen', 0],
  ['android', "can't be disabled by a screen", 1],
] as const)('on %s, the keyboard spacer %s', async (system, _where, expected) => {
  jest.replaceProperty(Platform, 'OS', system);
  const { leave, comeBack } = await openWithCover(
    () => {
      useToggleKeyboardSpacer(false);
      return null;
    },
    () => (
      <View testID="below">
        <ConditionalKeyboardSpacer />
      </View>
    ),
  );
  // Counts what the spacer renders: 1 if it takes up room, 0 if it renders nothing.
  const rooms = () => screen.getByTestId('below').children.length;
  expect(rooms()).toBe(expected);
  await leave();
  // The covered screen no longer has a say, so on iOS the count goes from 0 to 1 and back to 0. On
  // Android it stays 1.
  expect(rooms()).toBe(1);
  await comeBack();
  expect(rooms()).toBe(expected);
});

/**
 * Puts the nearest `isScrolling` into a label that a query can find, such as "Screen scrolls".
 */
function Flag({ name }: { name: string }) {
  return <View aria-label={`${name} ${useContext(ScrollingContext).isScrolling ? 'scrolls' : 'stands'}`} />;
}

test('while a list is dragged, `isScrolling` is true only inside the provider of that list', async () => {
  await render(
    <ScrollContextProvider>
      <Flag name="Screen" />
      <FlatListWithScrollContext testID="list" data={['a']} renderItem={Nothing} />
      <ScrollContextProvider>
        <Flag name="Drawer" />
      </ScrollContextProvider>
    </ScrollContextProvider>,
  );
  await fireEvent(screen.getByTestId('list'), 'scrollBeginDrag', { nativeEvent: {} });
  expect(screen.getByLabelText('Screen scrolls')).toBeOnTheScreen();
  expect(screen.getByLabelText('Drawer stands')).toBeOnTheScreen();
  await fireEvent(screen.getByTestId('list'), 'scrollEndDrag', { nativeEvent: {} });
  expect(screen.getByLabelText('Screen stands')).toBeOnTheScreen();
});
