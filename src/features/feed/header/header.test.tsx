/*
 * Opens the feed header for a member of a practice bank, and tests its message and chat buttons.
 * State changes are dispatched to the real store, and `opened` collects the screens that a press
 * navigates to. The chat's web page never loads: the tests take the script and the `onMessage`
 * callback from the navigation parameters and call them directly. The `chat` helper does this with
 * a fake clock, and the tests after it count the session refreshes.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import type { InstitutionRecord } from '@/library';
import type { WebPageMessage } from '@/platform/WebPage.types';
import { actions as messagingActions } from '@/store/slices/messaging';
import { selectLastActivityAt, actions as sessionActions } from '@/store/slices/session';
import { actions as supportActions } from '@/store/slices/support';
import { Header } from './Header';

const bank = setupPracticeBank();

const openHeader = (institution: InstitutionRecord = {}) =>
  openScreen('Feed', () => <Header />, undefined, { member: 'ada', institution });

/**
 * The labels come in render order, which runs from the right edge of the screen, because the
 * header's row is reversed.
 */
const listButtons = () => screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel);

const CHAT = { features: { mobile_enable_agentiq: true }, agentiq_chat_domain: 'https://chat.example' };

const THREAD = { id: '1', updated_at: '2024-05-01T12:00:00Z' };

test('the message center button appears once the bank offers messages, with a dot while some are unread', async () => {
  const { store, opened } = await openHeader();
  expect(listButtons()).toEqual(['Log out', 'Kitchen Sink']);
  await act(async () => {
    // The contact makes the message center available, and the thread puts the dot on its button.
    store.dispatch(supportActions.receiveInfo({ support_settings: { contacts: [{ type: 'MESSAGE_CENTER' }] } }));
    store.dispatch(messagingActions.upsertManyThreads({ threads: [{ ...THREAD, is_read: false }] }));
  });
  expect(screen.getByTestId('feed-unread-messages')).toBeOnTheScreen();
  // The same thread arrives again with only `is_read` changed, which is enough to remove the dot.
  await act(async () =>
    store.dispatch(messagingActions.upsertManyThreads({ threads: [{ ...THREAD, is_read: true }] })),
  );
  expect(screen.queryByTestId('feed-unread-messages')).toBeNull();
  await userEvent.press(screen.getByRole('button', { name: 'Message center' }));
  expect(opened).toMatchObject([{ name: 'Support' }]);
});

test('the chat button replaces the message center button, and opens the chat with the access token', async () => {
  const { store, opened } = await openHeader(CHAT);
  expect(listButtons()).toEqual(['Log out', 'Chat', 'Kitchen Sink']);
  await userEvent.press(screen.getByRole('button', { name: 'Chat' }));
  const token = store.getState().session.tokens.access.value;
  expect(opened).toMatchObject([
    { name: 'Webview', params: { uriParams: { uri: `https://chat.example/landing?access_token=${token}` } } },
  ]);
});

test.each([undefined, '', 'http://chat.example'])('the chat doesn’t open if its URL is %p', async (domain) => {
  const { opened } = await openHeader({ ...CHAT, agentiq_chat_domain: domain });
  await userEvent.press(screen.getByRole('button', { name: 'Chat' }));
  expect(opened).toEqual([]);
});

interface ChatPage {
  params: { injectedJavaScript: string; onMessage(message: WebPageMessage): void };
}

test('the script in the chat page posts one message with a single argument for each chat event', async () => {
  const { opened } = await openHeader(CHAT);
  await userEvent.press(screen.getByRole('button', { name: 'Chat' }));
  const postMessage = jest.fn();
  // This fake window calls the listener as soon as the script registers it, like a chat event.
  // `ReactNativeWebView` is present, so the script doesn't fall back to `parent.postMessage`.
  const page = {
    __aiq: { on: (_event: 'chat', listener: () => void) => listener() },
    ReactNativeWebView: { postMessage },
  };
  const [{ params }] = opened as [ChatPage];
  new Function('window', params.injectedJavaScript)(page);
  // On Android, `postMessage` rejects additional arguments.
  expect(postMessage.mock.calls).toEqual([['activity']]);
});

/** Opens the chat and posts messages from its page. `countRenewals` returns how often the session was refreshed. */
async function chat(
  messages: string[],
  given: Parameters<typeof sessionActions.receive>[0][] = [],
  url = 'https://chat.example/landing',
) {
  const { store, opened } = await openHeader(CHAT);
  for (const reply of given) {
    await act(async () => store.dispatch(sessionActions.receive(reply)));
  }
  await userEvent.press(screen.getByRole('button', { name: 'Chat' }));
  // Token requests made up to here are subtracted later, so that only those caused by the chat
  // messages count.
  const before = (await bank.requests('tokens/')).length;
  // The clock is replaced only after the screen has opened. The functions listed here stay real,
  // so that asynchronous work isn't held up together with the timers.
  jest.useFakeTimers({ doNotFake: ['queueMicrotask', 'setImmediate', 'nextTick'] });
  const [page] = opened as ChatPage[];
  for (const data of messages) {
    page?.params.onMessage({ nativeEvent: { data, url } });
    // The messages are 1000 ms apart, which is less than the 1500 ms of quiet that a refresh waits
    // for, so each one restarts the delay. After the last one, 1000 + 500 = 1500 ms pass and the
    // delay ends. Three messages at 0, 1000 and 2000 ms thus lead to one refresh at 3500 ms.
    jest.advanceTimersByTime(1000);
  }
  jest.advanceTimersByTime(500);
  jest.useRealTimers();
  return { store, countRenewals: async () => (await bank.requests('tokens/')).length - before };
}

test('chat activity refreshes the session once the member pauses', async () => {
  const { countRenewals } = await chat(['activity', 'activity', 'activity']);
  // The fake clock only starts the refresh. Its request reaches the bank later, so the count is
  // polled.
  await waitFor(async () => expect(await countRenewals()).toBe(1));
});

test('unknown messages from the chat page don’t refresh the session', async () => {
  // Only data equal to `activity` counts, so both the short and the very long text are dropped.
  const { countRenewals } = await chat(['hello', 'x'.repeat(100_000)]);
  expect(await countRenewals()).toBe(0);
});

test('messages from another site in the chat’s web view don’t refresh the session', async () => {
  const { countRenewals } = await chat(['activity'], [], 'https://chat.example.evil.example/landing');
  expect(await countRenewals()).toBe(0);
});

test('chat activity without a refresh token extends the session, and doesn’t sign the member out', async () => {
  const startedAt = Date.now();
  // This session has an access token but no refresh token. The delayed callback therefore extends
  // the session in the store and sends no request, and the access token stays as it is.
  const { store, countRenewals } = await chat(
    ['activity'],
    [{ token_type: 'bearer', access_token: 'passing', secret: 'secret' }],
  );
  expect(await countRenewals()).toBe(0);
  expect(store.getState().session.tokens.access.value).toBe('passing');
  // The fake clock also moves `Date`. With one message, the session is extended after 1000 + 500 =
  // 1500 ms, so the activity is at least that much later than `startedAt`.
  expect(selectLastActivityAt(store.getState())?.phoneTime).toBeGreaterThanOrEqual(startedAt + 1500);
});
