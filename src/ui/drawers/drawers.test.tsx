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

const RISING_MS = 250;
const LEAVING_MS = 160;
const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });

async function pass(ms: number) {
  await act(async () => jest.advanceTimersByTime(ms));
}

async function press(name: string | RegExp, role = 'button') {
  await user.press(screen.getByRole(role, { name }));
}

/** What the phone does with the page in front, which a test can't lay out. */
async function measure(height: number) {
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
  const [latest, setLatest] = useState(() => input);
  useEffect(() => onDraw(setLatest));
  return <Button label="Open" onPress={useOpener(latest).open} />;
}

/** Opens a drawer over a screen. Returns a function that gives the drawer's hook something new. */
async function open<Input>(useOpener: HomeProps<Input>['useOpener'], input: Input) {
  let setInput: (latest: Input) => void;
  const receive = (setLatest: typeof setInput) => {
    setInput = setLatest;
  };
  await openScreen('Feed', () => <Home useOpener={useOpener} input={input} onDraw={receive} />);
  await press('Open');
  await measure(300);
  return (latest: Input) => act(async () => setInput(latest));
}

let events: unknown[];
beforeEach(() => {
  events = [];
});

function AccountsPage({ emit, close }: DrawerScreenProps) {
  const choose = () => {
    emit('choose', { choice: 'savings' });
    close();
  };
  const question = useSimpleConfirmationDrawer({ description: 'Sure?', confirmLabel: 'Yes', confirmAction() {} });
  return (
    <>
      <TextComponent>Which account?</TextComponent>
      <Button label="Savings" onPress={choose} />
      <Button label="Ask" onPress={question.open} />
    </>
  );
}

/** Writes down each event, and which screen was in front. */
function useAccountsDrawer(names: string[]) {
  const drawer = useDrawer([{ routeName: 'Accounts', component: AccountsPage, title: 'Accounts' }]);
  useEffect(() => {
    for (const name of names) {
      drawer.on(name, (payload) => events.push([name, payload, navigation.getCurrentRoute()?.name]));
    }
  }, [drawer, names]);
  return drawer;
}

const NAMES = ['choose', 'cancel', 'close'];
const CHOSEN = ['choose', { choice: 'savings' }, 'Accounts'];
const CLOSED = ['close', undefined, 'Feed'];

async function drag(gesture: { translationY: number; velocityY: number }) {
  const finger = createGestureController('drawer-header-drag');
  await act(async () => {
    finger.begin();
    finger.activate();
    finger.update(gesture);
    finger.end(gesture);
  });
}

async function tapScrim() {
  const finger = createGestureController('drawer-scrim-tap');
  await act(async () => {
    finger.begin();
    finger.activate();
    finger.end();
  });
}

const goBack = () => act(async () => navigation.goBack());
const chooseSavings = () => press('Savings');

test.each<[string, () => Promise<void>, unknown[]]>([
  ['its cross', () => press('Close drawer'), [['cancel', { mode: 'x' }, 'Accounts'], CLOSED]],
  ['a tap beside it', tapScrim, [['cancel', { mode: 'scrim' }, 'Accounts'], CLOSED]],
  ['a throw', () => drag({ translationY: 40, velocityY: 1001 }), [['cancel', { mode: 'drag' }, 'Accounts'], CLOSED]],
  ['a choice', chooseSavings, [CHOSEN, CLOSED]],
  ['the way back of the system', goBack, []],
  [
    'a choice, with the way back before it has gone',
    () => measure(400).then(chooseSavings).then(goBack),
    [CHOSEN, CLOSED],
  ],
])('a drawer closed by %s tells its opener exactly that', async (_name, close, expected) => {
  await open(useAccountsDrawer, NAMES);
  await pass(DOUBLE_TAP_MS);
  await close();
  await pass(LEAVING_MS);
  await pass(LEAVING_MS);
  expect(events).toEqual(expected);
  expect(screen.queryByText('Which account?')).toBeNull();
});

const Alert = () => <Button label="Open" onPress={useUpdatePhoneDrawer().open} />;

async function openPhoneDrawer(features: Record<string, boolean>) {
  const { opened } = await openScreen('Feed', Alert, undefined, { institution: { features } });
  await press('Open');
  await measure(300);
  await pass(RISING_MS);
  return opened;
}

test('a member who can add no phone number themselves is not led to where they would', async () => {
  await openPhoneDrawer({ phone_change: false });
  expect(screen.getByText('Please ask us to add your phone number.')).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Go to my profile' })).toBeNull();
});

test('a member without a phone number is led to their profile once the drawer has gone', async () => {
  const opened = await openPhoneDrawer({ phone_change: true });
  await press('Go to my profile');
  expect(opened).toEqual([]);
  await pass(LEAVING_MS);
  await pass(LEAVING_MS);
  expect(opened).toMatchObject([{ name: 'ProfileEdit' }]);
  expect(screen.queryByText('Update your phone number')).toBeNull();
});

test('the second tap of a double tap does nothing to the drawer that the first one has opened', async () => {
  await open(useAccountsDrawer, NAMES);
  await pass(RISING_MS);
  await tapScrim();
  await pass(LEAVING_MS);
  expect(screen.getByText('Which account?')).toBeOnTheScreen();
  expect(events).toEqual([]);
});

test('nothing on a drawer that leaves takes the second tap of a double tap', async () => {
  await open(useAccountsDrawer, NAMES);
  await pass(RISING_MS);
  const savings = screen.getByRole('button', { name: 'Savings' });
  await fireEvent.press(savings);
  await fireEvent.press(savings);
  expect(events).toEqual([CHOSEN]);
});

test('a drawer let go slowly stays', async () => {
  await open(useAccountsDrawer, NAMES);
  await pass(RISING_MS);
  await drag({ translationY: 90, velocityY: 900 });
  await pass(LEAVING_MS);
  expect(events).toEqual([]);
  expect(screen.getByText('Which account?')).toBeOnTheScreen();
});

test('a drawer that is still moving closes when it has settled', async () => {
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

test('a page that changes while its drawer leaves does not call it back', async () => {
  await open(useAccountsDrawer, NAMES);
  await pass(RISING_MS);
  await press('Savings');
  await measure(200);
  await pass(LEAVING_MS);
  expect(screen.queryByText('Which account?')).toBeNull();
});

test('the navigation state knows nothing of what a drawer was opened with', async () => {
  await open(useAccountsDrawer, NAMES);
  expect(navigation.getRootState()?.routes.map(({ name, params }) => [name, params])).toEqual([
    ['Feed', undefined],
    ['Drawer', { drawerId: expect.any(String) }],
  ]);
});

test('a drawer opened from a drawer lies on it and gives it back', async () => {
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

function MorePage({ navigation }: DrawerScreenProps) {
  return <Button label="More" onPress={() => navigation.navigate('Last')} />;
}

function usePagedDrawer(title: string) {
  return useDrawer([
    { routeName: 'First', component: MorePage, title },
    { routeName: 'Last', component: () => <TextComponent>That is all</TextComponent>, title, canGoBack: true },
  ]);
}

test('the way back of a page leads to the one before, and is told to analytics', async () => {
  await open(usePagedDrawer, 'Fees');
  await pass(RISING_MS);
  await press('More');
  expect(screen.getByText('That is all')).toBeOnTheScreen();
  analyticsMemory.events = [];
  await press('Back');
  expect(screen.queryByText('That is all')).toBeNull();
  expect(analyticsMemory.events).toEqual([{ name: 'tap_back', parameters: {} }]);
});

test.each([
  ['its own title, also an empty one', { title: '' }, { title: 'Drawer' }, { title: '' }],
  ["the drawer's title", {}, { title: 'Drawer' }, { title: 'Drawer' }],
  ['its own no', { hideIcon: false }, { hideIcon: true }, { hideIcon: false }],
  ['the usual', {}, undefined, { title: '', hideIcon: false, fullScreen: false }],
])('a page has %s', (_name, page, drawer, expected) => {
  expect(resolveDisplayOptions(page, drawer)).toMatchObject(expected);
});

const QUESTION = { title: 'Sign out', confirmLabel: 'Yes', cancelLabel: 'No' };

test('a question takes one yes', async () => {
  const confirmAction = jest.fn(() => new Promise(() => {}));
  await open(useSimpleConfirmationDrawer, { ...QUESTION, confirmAction });
  await pass(RISING_MS);
  await press('Yes');
  await press('Yes');
  expect(confirmAction.mock.calls).toEqual([[]]);
  expect(screen.getByRole('button', { name: 'No' })).toBeDisabled();
});

test('a question whose answer failed takes another', async () => {
  const confirmAction = jest.fn().mockRejectedValueOnce(new Error('offline'));
  await open(useSimpleConfirmationDrawer, { ...QUESTION, confirmAction });
  await pass(RISING_MS);
  await press('Yes');
  await press('Yes');
  await pass(LEAVING_MS);
  expect(confirmAction).toHaveBeenCalledTimes(2);
  expect(screen.queryByText('Sign out')).toBeNull();
});

test('a question closes on a no', async () => {
  await open(useSimpleConfirmationDrawer, { ...QUESTION, confirmAction() {} });
  await pass(RISING_MS);
  await press('No');
  await pass(LEAVING_MS);
  expect(screen.queryByText('Sign out')).toBeNull();
});

test.each([
  ['closes', true, 0],
  ['can be answered again', false, 1],
])('a question %s when its request has ended', async (_name, closeOnConfirm, left) => {
  const question = { ...QUESTION, closeOnConfirm, confirmAction: () => new Promise(() => {}) };
  const update = await open(useSimpleConfirmationDrawer, { ...question, loading: false });
  await pass(RISING_MS);
  await press('Yes');
  await update({ ...question, loading: true });
  await update({ ...question, loading: false });
  await pass(LEAVING_MS);
  expect(screen.queryAllByRole('button', { name: 'Yes', disabled: false })).toHaveLength(left);
});

test('a question that the system has taken away does not close once more when its request ends', async () => {
  const question = { ...QUESTION, confirmAction: () => new Promise(() => {}) };
  const update = await open(useSimpleConfirmationDrawer, { ...question, loading: true });
  await pass(RISING_MS);
  await act(async () => navigation.goBack());
  analyticsMemory.events = [];
  await update({ ...question, loading: false });
  expect(analyticsMemory.events).toEqual([]);
});

test('a link acts when its menu is gone, whatever the menu would list by then', async () => {
  const onPress = () => events.push(navigation.getCurrentRoute()?.name);
  const link = { label: 'Order checks', onPress };
  const update = await open(useLinkDrawer, { title: 'Services', links: [link] });
  await pass(RISING_MS);
  await update({ title: 'Services', links: [{ label: 'Manage cards', onPress: () => events.push('another') }, link] });
  await press('Order checks', 'menuitem');
  expect(events).toEqual([]);
  await pass(LEAVING_MS);
  await pass(LEAVING_MS);
  expect(events).toEqual(['Feed']);
});

test.each<[string, boolean, string[], string[], boolean]>([
  ['reports the current choice at once', false, [], ['w'], true],
  ['closes after another choice', false, ['Monthly'], ['w', 'm'], false],
  ['closes after the same choice', false, ['Weekly'], ['w'], false],
  ['takes a choice back and stays', true, ['Weekly'], ['w', ''], true],
  ['hears a double tap as one', true, ['Monthly', 'Monthly'], ['w', 'm'], false],
  ['waits for the last choice', false, ['Monthly', 'Weekly'], ['w', 'm', 'w'], false],
])('a selection %s', async (_name, allowDeselect, presses, expected, staysOpen) => {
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
  await pass(400);
  await pass(LEAVING_MS);
  expect(events).toEqual(expected);
  expect(screen.queryAllByText('Frequency')).toHaveLength(staysOpen ? 1 : 0);
});

test.each<[string, () => Promise<unknown>]>([
  ['a touch', () => press(/Hide accounts/)],
  ['a screen reader', () => fireEvent(screen.getByRole('button', { name: /Hide accounts/ }), 'click')],
])('a card is taken by %s, and its drawer closes', async (_name, take) => {
  analyticsMemory.events = [];
  const options = [{ id: 'hide', title: 'Hide accounts', description: 'Keep them off the list.' }];
  await open(useOptionDrawer, { title: 'Display', options, onSelect: (id: string) => events.push(id) });
  await pass(RISING_MS);
  await take();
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

test('a finger that scrolls the cards chooses none', async () => {
  const options = [{ id: 'hide', title: 'Hide accounts', description: 'Keep them off the list.' }];
  await open(useOptionDrawer, { title: 'Display', options, onSelect: (id: string) => events.push(id) });
  await pass(RISING_MS);
  const touch = { persist() {}, nativeEvent: { pageX: 0, pageY: 0, touches: [], timestamp: 0 } };
  const card = screen.getByRole('button', { name: /Hide accounts/ });
  await fireEvent(card, 'responderGrant', touch);
  await pass(200);
  await fireEvent(card, 'responderTerminate', touch);
  await pass(200);
  expect(events).toEqual([]);
});

test('only a web address becomes a link among details', async () => {
  const details = [
    { title: 'Site', detail: 'https://maple.example' },
    { title: 'Note', detail: 'see https://maple.example' },
    { title: 'Code', description: 'Prearranged payments' },
  ];
  await open(useDetailsDrawer, { title: 'Details', details });
  expect(screen.getAllByRole('button', { name: 'View' })).toHaveLength(1);
  expect(screen.getByText('see https://maple.example')).toBeOnTheScreen();
  expect(screen.getByText('Prearranged payments')).toBeOnTheScreen();
});
