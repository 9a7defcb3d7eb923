/*
 * Tests the drawers from the outside, by pressing, dragging and reading the screen. A typical test
 * calls `open`, which renders a "Feed" screen, presses its "Open" button and reports a page height
 * by hand. The test then moves the fake clock with `pass` until an animation has ended, and checks
 * what is on the screen. Listeners and callbacks record their calls in `events`, which is replaced
 * before each test, so its order is the order of the calls.
 */
import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { createGestureController } from 'react-native-gesture-handler/jest-utils';
import { navigation, openScreen } from 'testing/openScreen';
import { analyticsMemory } from '@/platform/analytics';
import { Button } from '@/ui/buttons/Button';
import { DOUBLE_TAP_MS } from '@/ui/taps/doubleTap';
import { TextComponent } from '@/ui/text/TextComponent';
import {
  type DrawerController,
  type DrawerScreenProps,
  useDetailsDrawer,
  useDrawer,
  useLinkDrawer,
  useOptionDrawer,
  useSelectionDrawer,
  useSimpleConfirmationDrawer,
  useUpdatePhoneDrawer,
} from '.';
import { resolveDisplayOptions } from './displayOptions';

jest.useFakeTimers();

/**
 * The tests wait this long for a drawer to finish opening or resizing.
 */
const RISING_MS = 250;
/**
 * The wait for a closing drawer. Some tests take it in two steps: `act` applies React updates at
 * the end of a step, and timers started by these updates need another step.
 */
const LEAVING_MS = 160;
/**
 * A press takes time in `userEvent`. This makes it move the fake clock instead of waiting for a
 * real one.
 */
const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });

/**
 * The async `act` also applies the updates and promise callbacks that the timers cause, before the
 * test goes on.
 */
async function pass(ms: number) {
  await act(async () => jest.advanceTimersByTime(ms));
}

/**
 * Throws if no element or more than one has this role and name, so a press also checks that its
 * target is unique.
 */
async function press(name: string | RegExp, role = 'button') {
  await user.press(screen.getByRole(role, { name }));
}

/** Fires the layout event of the topmost drawer page, because tests have no layout. */
async function measure(height: number) {
  // If two drawers are open, only the last page in the tree gets the height. Without an open
  // drawer, `getAllByTestId` throws.
  for (const page of screen.getAllByTestId('drawer-content').slice(-1)) {
    await fireEvent(page, 'layout', { nativeEvent: { layout: { height } } });
  }
}

interface HomeProps<Input> {
  useOpener(input: Input): DrawerController;
  input: Input;
  onDraw(setInput: (input: Input) => void): void;
}

function Home<Input>({ useOpener, input, onDraw }: HomeProps<Input>) {
  // The initializer function keeps React from calling `input` if it is a function itself.
  const [latest, setLatest] = useState(() => input);
  // Runs after each render and hands out the setter, which is how `open` can change the state from
  // outside the component.
  useEffect(() => onDraw(setLatest));
  // The hook runs in each render of `Home`, which stays mounted below the drawer, so new input
  // reaches the hook while the drawer is open.
  return <Button label="Open" onPress={useOpener(latest).open} />;
}

/** Opens a drawer above a screen. Returns a function that re-renders the drawer's hook with new input. */
async function open<Input>(useOpener: HomeProps<Input>['useOpener'], input: Input) {
  let setInput: (latest: Input) => void;
  const receive = (setLatest: typeof setInput) => {
    setInput = setLatest;
  };
  await openScreen('Feed', () => <Home useOpener={useOpener} input={input} onDraw={receive} />);
  await press('Open');
  // This is the first height. A later `measure` with another value, such as 400, resizes the
  // drawer.
  await measure(300);
  return (latest: Input) => act(async () => setInput(latest));
}

let events: unknown[];
beforeEach(() => {
  events = [];
});

/**
 * `choose` emits before it closes, so its listener runs while the drawer still has the focus.
 */
function AccountsPage({ emit, close }: DrawerScreenProps) {
  const choose = () => {
    emit('choose', { choice: 'savings' });
    close();
  };
  // Opens a second drawer above this one. Its action does nothing, so "Yes" only closes the second
  // drawer.
  const question = useSimpleConfirmationDrawer({ description: 'Sure?', confirmLabel: 'Yes', confirmAction() {} });
  return (
    <>
      <TextComponent>Which account?</TextComponent>
      <Button label="Savings" onPress={choose} />
      <Button label="Ask" onPress={question.open} />
    </>
  );
}

/** Records the name, the payload and the focused route of each event. */
function useAccountsDrawer(names: string[]) {
  const drawer = useDrawer([{ routeName: 'Accounts', component: AccountsPage, title: 'Accounts' }]);
  useEffect(() => {
    for (const name of names) {
      // The route is read when the event arrives: "Accounts" means that the drawer is still there,
      // "Feed" that it has gone.
      drawer.on(name, (payload) => events.push([name, payload, navigation.getCurrentRoute()?.name]));
    }
  }, [drawer, names]);
  return drawer;
}

/**
 * Declared outside the components to keep its identity, because the effect in `useAccountsDrawer`
 * runs again for a new array.
 */
const NAMES = ['choose', 'cancel', 'close'];
const CHOSEN = ['choose', { choice: 'savings' }, 'Accounts'];
/**
 * "close" has no payload, and arrives only when the screen below has the focus again.
 */
const CLOSED = ['close', undefined, 'Feed'];

/**
 * Plays one whole gesture. The last move and the release have the same distance and velocity.
 */
async function drag(gesture: { translationY: number; velocityY: number }) {
  const finger = createGestureController('drawer-header-drag');
  await act(async () => {
    finger.begin();
    finger.activate();
    finger.update(gesture);
    finger.end(gesture);
  });
}

/**
 * The scrim listens to a gesture, not to a press event, so the tap has to go through the gesture
 * controller.
 */
async function tapScrim() {
  const finger = createGestureController('drawer-scrim-tap');
  await act(async () => {
    finger.begin();
    finger.activate();
    finger.end();
  });
}

/**
 * Removes the route directly, without a touch on the drawer.
 */
const goBack = () => act(async () => navigation.goBack());
const chooseSavings = () => press('Savings');

// A dismissal by the member emits "cancel" with its mode before "close", whereas a selection emits
// no "cancel". In the last case, the drawer is still resizing from 300 to 400 when "Savings" is
// pressed, so its closing has to wait and the back action removes the route first. "close" must
// still arrive, and only once.
test.each<[string, () => Promise<void>, unknown[]]>([
  [
    'the close button emits "cancel" with mode "x", then "close"',
    () => press('Close drawer'),
    [['cancel', { mode: 'x' }, 'Accounts'], CLOSED],
  ],
  [
    'a tap on the scrim emits "cancel" with mode "scrim", then "close"',
    tapScrim,
    [['cancel', { mode: 'scrim' }, 'Accounts'], CLOSED],
  ],
  [
    'a fast downward swipe emits "cancel" with mode "drag", then "close"',
    () => drag({ translationY: 40, velocityY: 1001 }),
    [['cancel', { mode: 'drag' }, 'Accounts'], CLOSED],
  ],
  ['a selection emits "choose", then "close"', chooseSavings, [CHOSEN, CLOSED]],
  ['the system back action emits no event', goBack, []],
  [
    'a selection emits "choose", then "close", even if the back action removes the drawer first',
    () => measure(400).then(chooseSavings).then(goBack),
    [CHOSEN, CLOSED],
  ],
])('closing a drawer: %s', async (_name, close, expected) => {
  await open(useAccountsDrawer, NAMES);
  // `RISING_MS` would be too short here: a tap on the scrim so soon after the press on "Open"
  // counts as the second tap of a double tap and is ignored.
  await pass(DOUBLE_TAP_MS);
  await close();
  await pass(LEAVING_MS);
  await pass(LEAVING_MS);
  expect(events).toEqual(expected);
  expect(screen.queryByText('Which account?')).toBeNull();
});

/**
 * Needs no `Home` around it, because this hook takes no input.
 */
const Alert = () => <Button label="Open" onPress={useUpdatePhoneDrawer().open} />;

/**
 * Returns the list of opened screens itself, not a copy at one moment, so a test can check it
 * before and after the drawer closes.
 */
async function openPhoneDrawer(features: Record<string, boolean>) {
  const { opened } = await openScreen('Feed', Alert, undefined, { institution: { features } });
  await press('Open');
  await measure(300);
  await pass(RISING_MS);
  return opened;
}

test('without the feature "phone_change", the phone number drawer has no link to the profile', async () => {
  await openPhoneDrawer({ phone_change: false });
  expect(screen.getByText('Please ask us to add your phone number.')).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Go to my profile' })).toBeNull();
});

test('"Go to my profile" opens the profile after the phone number drawer has closed', async () => {
  const opened = await openPhoneDrawer({ phone_change: true });
  await press('Go to my profile');
  // The press alone must not navigate yet, because the drawer is still closing.
  expect(opened).toEqual([]);
  await pass(LEAVING_MS);
  await pass(LEAVING_MS);
  expect(opened).toMatchObject([{ name: 'ProfileEdit' }]);
  expect(screen.queryByText('Update your phone number')).toBeNull();
});

// Between the press on "Open" and the tap on the scrim, little more than `RISING_MS` passes. The
// tap is ignored completely: not even "cancel" is emitted.
test('the second tap of a double tap does not close the drawer that the first tap opened', async () => {
  await open(useAccountsDrawer, NAMES);
  await pass(RISING_MS);
  await tapScrim();
  await pass(LEAVING_MS);
  expect(screen.getByText('Which account?')).toBeOnTheScreen();
  expect(events).toEqual([]);
});

test('a double tap on a button that closes the drawer runs its action only once', async () => {
  await open(useAccountsDrawer, NAMES);
  await pass(RISING_MS);
  // `fireEvent` does not move the clock, so the two presses follow each other without a pause.
  // `user.press` would let time pass between them.
  const savings = screen.getByRole('button', { name: 'Savings' });
  await fireEvent.press(savings);
  await fireEvent.press(savings);
  expect(events).toEqual([CHOSEN]);
});

// This drag is longer than the swipe that closes the drawer, 90 against 40, but slower, 900
// against 1001. A distance of 90 is therefore not enough to close it.
test('a slow drag on the header does not close the drawer', async () => {
  await open(useAccountsDrawer, NAMES);
  await pass(RISING_MS);
  await drag({ translationY: 90, velocityY: 900 });
  await pass(LEAVING_MS);
  expect(events).toEqual([]);
  expect(screen.getByText('Which account?')).toBeOnTheScreen();
});

// "Savings" is pressed during the resize from 300 to 400. The choice is reported at once, but
// "close" has to wait for the rest of the resize and for the closing animation.
test('a drawer that is closed while it resizes finishes resizing first', async () => {
  await open(useAccountsDrawer, NAMES);
  await pass(RISING_MS);
  await measure(400);
  await press('Savings');
  await pass(RISING_MS / 2);
  expect(events).toEqual([CHOSEN]);
  await pass(RISING_MS / 2);
  await pass(LEAVING_MS);
  await pass(LEAVING_MS);
  expect(events).toEqual([CHOSEN, CLOSED]);
});

// The height of 200 arrives when the closing has already begun. It must not start a resize in its
// place, so the page is gone after a single `LEAVING_MS`.
test('a page whose height changes during the closing animation does not reopen the drawer', async () => {
  await open(useAccountsDrawer, NAMES);
  await pass(RISING_MS);
  await press('Savings');
  await measure(200);
  await pass(LEAVING_MS);
  expect(screen.queryByText('Which account?')).toBeNull();
});

// React Navigation expects its state to be serializable. Components and callbacks therefore stay
// out of the route params, which hold only a string.
test('the navigation state contains only the id of an open drawer', async () => {
  await open(useAccountsDrawer, NAMES);
  expect(navigation.getRootState()?.routes.map(({ name, params }) => [name, params])).toEqual([
    ['Feed', undefined],
    ['Drawer', { drawerId: expect.any(String) }],
  ]);
});

// `measure(100)` reaches the upper drawer, because its page is the last one. "Yes" closes that
// drawer alone, and the listeners of the lower one record nothing.
test('closing a drawer that was opened from another drawer shows the first drawer again', async () => {
  await open(useAccountsDrawer, NAMES);
  await pass(RISING_MS);
  await press('Ask');
  await measure(100);
  await pass(RISING_MS);
  await press('Yes');
  await pass(LEAVING_MS);
  expect(screen.queryByText('Sure?')).toBeNull();
  expect(screen.getByText('Which account?')).toBeOnTheScreen();
  expect(events).toEqual([]);
});

/**
 * The prop `navigation` hides the imported object of the same name. It moves between the pages of
 * the drawer.
 */
function MorePage({ navigation }: DrawerScreenProps) {
  return <Button label="More" onPress={() => navigation.navigate('Last')} />;
}

/**
 * The drawer opens on the first page of the array. Only "Last" sets `canGoBack`, to get a back
 * button.
 */
function usePagedDrawer(title: string) {
  return useDrawer([
    { routeName: 'First', component: MorePage, title },
    { routeName: 'Last', component: () => <TextComponent>That is all</TextComponent>, title, canGoBack: true },
  ]);
}

test('the back button of a drawer page opens the previous page and logs "tap_back"', async () => {
  await open(usePagedDrawer, 'Fees');
  await pass(RISING_MS);
  await press('More');
  expect(screen.getByText('That is all')).toBeOnTheScreen();
  // Drops what was logged before, so that the comparison covers the back button alone.
  analyticsMemory.events = [];
  await press('Back');
  expect(screen.queryByText('That is all')).toBeNull();
  expect(analyticsMemory.events).toEqual([{ name: 'tap_back', parameters: {} }]);
});

// `toMatchObject` checks only the options that a case lists. An empty page title counts as set,
// because `??` skips only null and undefined; with `||`, the result would be "Drawer".
test.each([
  [
    'the title of the page replaces the title of the drawer, even if it is empty',
    { title: '' },
    { title: 'Drawer' },
    { title: '' },
  ],
  ['a page without a title has the title of the drawer', {}, { title: 'Drawer' }, { title: 'Drawer' }],
  ['`false` on the page replaces `true` on the drawer', { hideIcon: false }, { hideIcon: true }, { hideIcon: false }],
  [
    'without options, the title is empty and all flags are false',
    {},
    undefined,
    { title: '', hideIcon: false, fullScreen: false },
  ],
])('display options of a drawer page: %s', (_name, page, drawer, expected) => {
  expect(resolveDisplayOptions(page, drawer)).toMatchObject(expected);
});

/**
 * `cancelLabel` is enough to show the cancel button, because the page always supplies a cancel
 * handler of its own.
 */
const QUESTION = { title: 'Sign out', confirmLabel: 'Yes', cancelLabel: 'No' };

test('pressing the confirm button twice runs the action only once', async () => {
  // The promise never settles, so the drawer stays open and busy, and the second press meets an
  // action in progress.
  const confirmAction = jest.fn(() => new Promise(() => {}));
  await open(useSimpleConfirmationDrawer, { ...QUESTION, confirmAction });
  await pass(RISING_MS);
  await press('Yes');
  await press('Yes');
  // One call without arguments: the press event is not passed on to the action.
  expect(confirmAction.mock.calls).toEqual([[]]);
  expect(screen.getByRole('button', { name: 'No' })).toBeDisabled();
});

test('after a failed action, the member can confirm again', async () => {
  // Only the first call rejects. The second returns undefined, which counts as success and closes
  // the drawer.
  const confirmAction = jest.fn().mockRejectedValueOnce(new Error('offline'));
  await open(useSimpleConfirmationDrawer, { ...QUESTION, confirmAction });
  await pass(RISING_MS);
  await press('Yes');
  await press('Yes');
  await pass(LEAVING_MS);
  expect(confirmAction).toHaveBeenCalledTimes(2);
  expect(screen.queryByText('Sign out')).toBeNull();
});

test('the cancel button closes the confirmation drawer', async () => {
  await open(useSimpleConfirmationDrawer, { ...QUESTION, confirmAction() {} });
  await pass(RISING_MS);
  await press('No');
  await pass(LEAVING_MS);
  expect(screen.queryByText('Sign out')).toBeNull();
});

// `left` is the number of enabled "Yes" buttons at the end: 0 if the drawer has gone, 1 if it is
// open and ready for another try.
test.each([
  ['closes with `closeOnConfirm`', true, 0],
  ['stays open without `closeOnConfirm`, and the member can confirm again', false, 1],
])('when its request has ended, a confirmation drawer %s', async (_name, closeOnConfirm, left) => {
  // This action never settles, so its promise can neither close the drawer nor enable the button
  // again. Only the change of `loading` can.
  const question = { ...QUESTION, closeOnConfirm, confirmAction: () => new Promise(() => {}) };
  const update = await open(useSimpleConfirmationDrawer, { ...question, loading: false });
  await pass(RISING_MS);
  await press('Yes');
  // Takes two updates, because the page recognizes the end of a request by the change from true to
  // false.
  await update({ ...question, loading: true });
  await update({ ...question, loading: false });
  await pass(LEAVING_MS);
  expect(screen.queryAllByRole('button', { name: 'Yes', disabled: false })).toHaveLength(left);
});

test('after the back action, the end of the request does not close a confirmation drawer a second time', async () => {
  const question = { ...QUESTION, confirmAction: () => new Promise(() => {}) };
  const update = await open(useSimpleConfirmationDrawer, { ...question, loading: true });
  await pass(RISING_MS);
  await act(async () => navigation.goBack());
  // Cleared after the back action. Closing a drawer can log "tap_exit", as the option card test
  // shows, so a second close would appear here.
  analyticsMemory.events = [];
  await update({ ...question, loading: false });
  expect(analyticsMemory.events).toEqual([]);
});

test('a pressed link runs its action after the drawer has closed, even if the links have changed', async () => {
  // Records the focused route at the time of the call: "Feed" proves that the drawer has already
  // gone.
  const onPress = () => events.push(navigation.getCurrentRoute()?.name);
  const link = { label: 'Order checks', onPress };
  const update = await open(useLinkDrawer, { title: 'Services', links: [link] });
  await pass(RISING_MS);
  // Moves the link from index 0 to index 1. If the drawer took the action from the old position,
  // "another" would be recorded.
  await update({ title: 'Services', links: [{ label: 'Manage cards', onPress: () => events.push('another') }, link] });
  await press('Order checks', 'menuitem');
  expect(events).toEqual([]);
  await pass(LEAVING_MS);
  await pass(LEAVING_MS);
  expect(events).toEqual(['Feed']);
});

// The columns after the name are `allowDeselect`, the pressed options, the reported ids, and
// whether the drawer is still open at the end. Each list of ids starts with "w", because the
// initial choice is reported on opening. A double tap on "Monthly" adds "m" once, but "Monthly"
// followed by "Weekly" adds both.
test.each<[string, boolean, string[], string[], boolean]>([
  ['reports the selected option when it opens', false, [], ['w'], true],
  ['closes after another option is selected', false, ['Monthly'], ['w', 'm'], false],
  ['closes after the selected option is pressed again', false, ['Weekly'], ['w'], false],
  ['with `allowDeselect` stays open after the selected option is deselected', true, ['Weekly'], ['w', ''], true],
  ['with `allowDeselect` keeps an option selected after a double tap', true, ['Monthly', 'Monthly'], ['w', 'm'], false],
  ['reports both of two quick selections, then closes', false, ['Monthly', 'Weekly'], ['w', 'm', 'w'], false],
])('a selection drawer %s', async (_name, allowDeselect, presses, expected, staysOpen) => {
  // The presses find the first option by its `displayValue` and the second by its `value`.
  const options = [
    { id: 'w', value: 'weekly', displayValue: 'Weekly' },
    { id: 'm', value: 'Monthly', displayValue: '' },
  ];
  const onSelect = (id: string) => events.push(id);
  await open(useSelectionDrawer, { title: 'Frequency', options, choice: 'w', allowDeselect, onSelect });
  await pass(RISING_MS);
  for (const name of presses) {
    await press(name, 'menuitem');
  }
  // A selection closes the drawer with a delay, which is why a second quick press can still be
  // reported.
  await pass(400);
  await pass(LEAVING_MS);
  expect(events).toEqual(expected);
  expect(screen.queryAllByText('Frequency')).toHaveLength(staysOpen ? 1 : 0);
});

// A screen reader sends "click" without any touch events, so the card has to handle both ways.
test.each<[string, () => Promise<unknown>]>([
  ['a touch', () => press(/Hide accounts/)],
  ['a screen reader', () => fireEvent(screen.getByRole('button', { name: /Hide accounts/ }), 'click')],
])('%s selects an option card, and the drawer closes', async (_name, take) => {
  // Cleared before the drawer opens, so the final comparison also shows that opening it logs
  // nothing.
  analyticsMemory.events = [];
  const options = [{ id: 'hide', title: 'Hide accounts', description: 'Keep them off the list.' }];
  await open(useOptionDrawer, { title: 'Display', options, onSelect: (id: string) => events.push(id) });
  await pass(RISING_MS);
  await take();
  // The selection is reported within this time, and the drawer closes after it.
  await pass(100);
  expect(events).toEqual(['hide']);
  await pass(300);
  await pass(LEAVING_MS);
  expect(screen.queryByText('Display')).toBeNull();
  expect(analyticsMemory.events).toEqual([
    { name: 'tap_option', parameters: { description: 'Hide accounts' } },
    { name: 'tap_exit', parameters: {} },
  ]);
});

test('scrolling the option cards selects none of them', async () => {
  const options = [{ id: 'hide', title: 'Hide accounts', description: 'Keep them off the list.' }];
  await open(useOptionDrawer, { title: 'Display', options, onSelect: (id: string) => events.push(id) });
  await pass(RISING_MS);
  const touch = { persist() {}, nativeEvent: { pageX: 0, pageY: 0, touches: [], timestamp: 0 } };
  const card = screen.getByRole('button', { name: /Hide accounts/ });
  // Starts a touch on the card. `responderTerminate` later takes the touch away without a release,
  // as a scroll view does when scrolling begins.
  await fireEvent(card, 'responderGrant', touch);
  await pass(200);
  await fireEvent(card, 'responderTerminate', touch);
  // Gives a delayed selection the time to arrive before `events` is checked.
  await pass(200);
  expect(events).toEqual([]);
});

test('a detail that starts with a URL is shown as a link, other details as text', async () => {
  const details = [
    { title: 'Site', detail: 'https://maple.example' },
    { title: 'Note', detail: 'see https://maple.example' },
    { title: 'Code', description: 'Prearranged payments' },
  ];
  await open(useDetailsDrawer, { title: 'Details', details });
  // One link for three rows: the second detail only contains a URL, and the third row has no
  // detail, so no value is drawn for it.
  expect(screen.getAllByRole('button', { name: 'View' })).toHaveLength(1);
  expect(screen.getByText('see https://maple.example')).toBeOnTheScreen();
  expect(screen.getByText('Prearranged payments')).toBeOnTheScreen();
});
