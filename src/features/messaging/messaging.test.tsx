/*
 * Tests the conversation screen, the message center and the message search against a practice bank
 * that records the requests it gets. Where a test needs an unusual answer, `bank.disturb` prepares
 * an error, a cut connection or a held response for one path, and `bank.goOn` releases what is
 * held. The checks compare what is on the screen with the requests that the bank received, so the
 * exact paths and query strings matter.
 */
import { CommonActions } from '@react-navigation/native';
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { addHours } from 'date-fns/addHours';
import { differenceInDays } from 'date-fns/differenceInDays';
import { differenceInMonths } from 'date-fns/differenceInMonths';
import { AccessibilityInfo, ActionSheetIOS } from 'react-native';
import { navigation, openScreen } from 'testing/openScreen';
import { setupPracticeBank } from 'testing/practiceBank';
import { actions, type SupportThread, selectors } from '@/store/slices/messaging';
import { MessageCenterScreen } from './center/MessageCenterScreen';
import { SearchThreads } from './search/SearchThreads';
import { SupportThreadScreen, type ThreadScreenParams } from './thread/SupportThreadScreen';

/**
 * A disturbance is used up by one matching request, after which the bank answers normally again.
 * The tests of retries rely on this.
 */
const bank = setupPracticeBank();

const [TAKE, CHOOSE] = [0, 1];
/**
 * Answers the action sheet at once with the given index, as if the member had tapped that option.
 */
const choose = (choice: number) =>
  jest.spyOn(ActionSheetIOS, 'showActionSheetWithOptions').mockImplementation((_options, onChoose) => onChoose(choice));
// Picking an existing photo is the default. The test of the camera permission replaces it with
// `TAKE`.
beforeEach(() => choose(CHOOSE));

/**
 * The practice bank knows a conversation with this id. Its messages include the word "scratched",
 * for which many tests wait as a sign that the conversation has loaded.
 */
const CARD: SupportThread = { id: 'thread-ada-card', subject: 'A new card', updated_at: '2024-05-01T12:00:00Z' };
const MEMBER = { member: 'ada', institution: { features: { user_message_uploads: true } } };

/**
 * `Support` lies below the conversation, so that there is a screen to return to.
 */
const openThread = (params: ThreadScreenParams = { thread: CARD }) =>
  openScreen('ThreadNew', SupportThreadScreen, params, { ...MEMBER, below: ['Support'] });

const write = (field: string, text: string) => fireEvent.changeText(screen.getByLabelText(field), text);
const send = () => userEvent.press(screen.getByRole('button', { name: 'Send message' }));
const attach = () => userEvent.press(screen.getByRole('button', { name: 'Attach file' }));

/**
 * Leaves out requests that merely load data, so the result shows what was sent and how often.
 */
async function listSent(path: string) {
  const requests = await bank.requests(path);
  return requests.filter(({ method }) => method === 'POST').map(({ body }) => body);
}
const listReplies = () => listSent('threads/thread-ada-card/messages/');

test('a double tap sends a message once', async () => {
  await openThread();
  await screen.findByText(/scratched/);
  // White space alone must not be sent. The final list of replies would otherwise have a second
  // entry.
  await write('Reply to message', ' \n');
  await send();
  await write('Reply to message', 'Thank you!');
  const button = screen.getByRole('button', { name: 'Send message' });
  // Both taps happen within one `act`, so the second comes before React has rendered the effect of
  // the first. Disabling the button on the next render would be too late to stop it.
  await act(async () => {
    button.props.onClick({ stopPropagation() {} });
    button.props.onClick({ stopPropagation() {} });
  });
  expect(await screen.findByText('Thank you!')).toBeOnTheScreen();
  expect(screen.getByLabelText('Reply to message')).toHaveProp('value', '');
  expect(await listReplies()).toEqual([{ body: 'Thank you!' }]);
});

test.each<[string, path: string, ThreadScreenParams, field: string]>([
  ['a reply', 'threads/thread-ada-card/messages/', { thread: CARD }, 'Reply to message'],
  ['a new conversation', 'threads/', { subject: 'Question' }, 'Message'],
])('%s isn’t sent again if only the response was lost', async (_name, path, params, field) => {
  // The bank still gets the request and stores the message, but the app sees a failure. It has to
  // find the message at the bank instead of reporting an error.
  await bank.disturb({ path, method: 'POST', connection: 'cut' });
  const { store } = await openThread(params);
  // This conversation has an old `updated_at`, so the comparison with `since` at the end fails
  // unless sending puts a newer time into the store.
  await act(async () => store.dispatch(actions.upsertManyThreads({ threads: [CARD] })));
  const since = Date.now();
  await write(field, 'Hello?');
  await send();
  expect(await screen.findByText('Hello?')).toBeOnTheScreen();
  await waitFor(() => expect(screen.getByLabelText('Reply to message')).toHaveProp('value', ''));
  expect(screen.queryByText(/^Message failed/)).toBeNull();
  const [newest] = selectors.selectThreads(store.getState(), 'recent');
  expect(Date.parse(newest?.updated_at ?? '')).toBeGreaterThanOrEqual(since);
});

// Two things fail here: the response to the message is lost, and the check for new messages that
// follows gets a 503. The app can't know that the message has arrived, so it reports a failure. On
// the second attempt the check succeeds and finds the stored copy, so the input is cleared without
// another POST.
test('retrying a message doesn’t send it again if the bank has stored the first attempt', async () => {
  await openThread();
  await screen.findByText(/scratched/);
  const news = `${MESSAGES}=5&offset=0`;
  await bank.disturb({ path: 'threads/thread-ada-card/messages/', method: 'POST', connection: 'cut' });
  await bank.disturb({ path: news, answer: { status: 503 } });
  // Keeps the first 19 characters, up to the seconds, so "09:41:07.832" becomes "09:41:07". The
  // stored time is thus earlier than the attempt, and the message must be recognized all the same.
  const created_at = `${new Date().toISOString().slice(0, 'yyyy-MM-ddTHH:mm:ss'.length)}Z`;
  // The stored copy below lacks the space at the end, so the two match only if the text is
  // trimmed.
  await write('Reply to message', 'Hello? ');
  await send();
  expect(await screen.findByText(/^Message failed/)).toBeOnTheScreen();
  const stored = { id: 'stored', body: 'Hello?', author: { id: 'member-ada' }, created_at };
  await bank.disturb({ path: news, answer: { status: 200, body: { messages: [stored] } } });
  await send();
  await waitFor(() => expect(screen.getByLabelText('Reply to message')).toHaveProp('value', ''));
  expect(await listReplies()).toHaveLength(1);
});

test('an error toast appears if sending a message fails after the member has left the conversation', async () => {
  const path = 'threads/thread-ada-card/messages/';
  // Holds the answer until the member has gone back, so the failure arrives when the conversation
  // can no longer show it.
  await bank.disturb({ path, method: 'POST', isHeld: true, answer: { status: 500 } });
  await openThread();
  await write('Reply to message', 'Hello?');
  await send();
  await act(async () => navigation.goBack());
  await bank.goOn();
  expect(await screen.findByText(/^Message failed/)).toBeOnTheScreen();
});

test.each([
  ['is an error', { status: 500 }],
  ['is an HTML page with status 200', { status: 200, body: '<html>We will be back soon.</html>' }],
])('an unsent message stays in the input if the response %s', async (_name, answer) => {
  await bank.disturb({ path: 'threads/thread-ada-card/messages/', method: 'POST', answer });
  await openThread();
  await screen.findByText(/scratched/);
  await write('Reply to message', 'Hello?');
  await send();
  expect(await screen.findByText('Message failed to send. Please try again.')).toBeOnTheScreen();
  expect(AccessibilityInfo.announceForAccessibility).toHaveBeenLastCalledWith(
    'Message failed to send. Please try again.',
  );
  // The same bad answer now meets the request that prepares an upload, whose error text is a
  // different one. The message sent after that succeeds, which makes two POST requests in all.
  await bank.disturb({ path: 'thread_files/policies/', answer });
  await attach();
  expect(await screen.findByText('There was an error preparing your file for upload.')).toBeOnTheScreen();
  await send();
  await waitFor(() => expect(screen.getByLabelText('Reply to message')).toHaveProp('value', ''));
  expect(await listReplies()).toHaveLength(2);
});

test('a sent message disappears from the input even if loading the conversation fails', async () => {
  await openThread();
  await screen.findByText(/scratched/);
  // This is the query with which the conversation is loaded after sending. The bank has already
  // accepted the message by then, so leaving it in the input would invite a duplicate.
  await bank.disturb({ path: 'threads/thread-ada-card/messages/?limit=2&offset=0', answer: { status: 500 } });
  await write('Reply to message', 'Thank you!');
  await send();
  expect(await screen.findByText('Sorry, there was an error fetching your messages.')).toBeOnTheScreen();
  expect(screen.getByLabelText('Reply to message')).toHaveProp('value', '');
  expect(await listReplies()).toHaveLength(1);
});

/** Returns messages from the institution, newest first. */
const writeNews = (count: number, newest = new Date()) =>
  Array.from({ length: count }, (_, index) => ({
    id: `news-${newest.getTime() - index}`,
    thread_id: CARD.id,
    body: `News ${index}`,
    created_at: new Date(newest.getTime() - index * 1000).toISOString(),
  }));

/**
 * Stops before the value of `limit`, so each use can name its kind of request: "=5&offset=0" is a
 * poll and "=20&offset=0" the newest page. A test further up uses this constant too, which works
 * because test bodies run after the whole module has been evaluated.
 */
const MESSAGES = `threads/${CARD.id}/messages/?limit`;
const countRequests = async (path: string) => (await bank.requests(path)).length;

/** Opens a conversation. `poll` runs its polling timer until a request for new messages is sent. */
async function openPolledThread() {
  const beats = jest.spyOn(globalThis, 'setInterval');
  const { store } = await openThread();
  await screen.findByText(/scratched/);
  // Finds the polling timer by its interval of 5000 ms. Calling its callback directly spares the
  // tests the wait.
  const [beat] = beats.mock.calls.find(([, ms]) => ms === 5000) ?? [];
  beats.mockRestore();
  const poll = async () => {
    const before = await countRequests(`${MESSAGES}=5&offset=0`);
    // A single beat may not lead to a request, for example while another is in flight, so it is
    // repeated until the count rises.
    await waitFor(async () => {
      await act(async () => beat?.());
      expect(await countRequests(`${MESSAGES}=5&offset=0`)).toBeGreaterThan(before);
    });
  };
  return { store, poll };
}

test('all new messages are loaded, even if one polling response can’t contain them all', async () => {
  const { poll } = await openPolledThread();
  // The poll returns five of these eight messages, all of them unknown to the app, so more may lie
  // behind them. Only the larger page contains "News 7", the oldest.
  const messages = writeNews(8);
  await bank.disturb({
    path: `${MESSAGES}=5&offset=0`,
    answer: { status: 200, body: { messages: messages.slice(0, 5) } },
  });
  await bank.disturb({ path: `${MESSAGES}=20&offset=0`, answer: { status: 200, body: { messages } } });
  await poll();
  expect(await screen.findByText('News 7')).toBeOnTheScreen();
});

test('a poll for new messages doesn’t remove older messages that were stored in the meantime', async () => {
  const { store, poll } = await openPolledThread();
  await bank.disturb({ path: `${MESSAGES}=5&offset=0`, isHeld: true });
  await poll();
  // These messages are far older than the poll's answer and reach the store while that answer is
  // held. The app must neither drop them nor take them for a gap that needs a reload: the count
  // stays at 1, the request from opening the conversation.
  const messages = writeNews(5, new Date(2020, 1));
  await act(async () => store.dispatch(actions.upsertManyMessages({ threadId: CARD.id, messages })));
  await bank.goOn();
  await poll();
  expect(screen.getByText('News 4')).toBeOnTheScreen();
  expect(await countRequests(`${MESSAGES}=20&offset=0`)).toBe(1);
});

test('scrolling back loads older messages only after the newest page has arrived', async () => {
  await bank.disturb({ path: `${MESSAGES}=20&offset=0`, isHeld: true });
  const { store } = await openThread();
  // Puts a full page of 20 into the store while the real newest page is still on its way. An
  // offset counted from the store would be 20 and would skip messages. After the page has arrived,
  // the request starts at 2 instead.
  const messages = writeNews(20);
  await act(async () => store.dispatch(actions.upsertManyMessages({ threadId: CARD.id, messages })));
  const list = screen.getByTestId('messages');
  await fireEvent(list, 'contentSizeChange', 390, 60);
  await fireEvent(list, 'endReached');
  await bank.goOn();
  expect(await screen.findByText(/scratched/)).toBeOnTheScreen();
  expect(await countRequests(`${MESSAGES}=20&offset=20`)).toBe(0);
  await fireEvent(list, 'endReached');
  await waitFor(async () => expect(await countRequests(`${MESSAGES}=20&offset=2`)).toBe(1));
});

test('messages are marked as read only when new ones arrive, and a failed request is retried', async () => {
  const path = `threads/${CARD.id}/mark_read`;
  const { store, poll } = await openPolledThread();
  await poll();
  // Polls without news must leave this very object in place. A new one would make components that
  // read it render again for nothing.
  const { messaging } = store.getState();
  await poll();
  await poll();
  expect(store.getState().messaging).toBe(messaging);
  expect(await countRequests(path)).toBe(1);
  // The request to mark the new message as read is the second one, and it fails. The next poll
  // brings nothing new but has to send it a third time. After that success, two more polls leave
  // the count at 3.
  await bank.disturb({ path, answer: { status: 500 } });
  const answer = { status: 200, body: { messages: writeNews(1) } };
  await bank.disturb({ path: `${MESSAGES}=5&offset=0`, answer });
  await poll();
  await waitFor(async () => expect(await countRequests(path)).toBe(2));
  await poll();
  await waitFor(async () => expect(await countRequests(path)).toBe(3));
  await poll();
  await poll();
  expect(await countRequests(path)).toBe(3);
});

test('a conversation doesn’t poll for messages while another screen is focused', async () => {
  const beats = jest.spyOn(globalThis, 'setInterval');
  const ends = jest.spyOn(globalThis, 'clearInterval');
  await openThread();
  await screen.findByText(/scratched/);
  // Calls and results of a mock have the same index, so this is the handle that was returned for
  // the 5000 ms timer.
  const poll = beats.mock.results[beats.mock.calls.findIndex(([, ms]) => ms === 5000)]?.value;
  expect(ends).not.toHaveBeenCalledWith(poll);
  await act(async () => navigation.navigate('Support'));
  expect(ends).toHaveBeenCalledWith(poll);
  jest.restoreAllMocks();
});

test('a message with an invalid timestamp is shown without a time', async () => {
  const { store } = await openThread();
  await screen.findByText(/scratched/);
  // "soon" can't be parsed as a date, and formatting it without a check would throw and take the
  // screen down.
  const messages = [{ id: 'odd', thread_id: CARD.id, body: 'Any news?', created_at: 'soon' }];
  await act(async () => store.dispatch(actions.upsertManyMessages({ threadId: CARD.id, messages })));
  expect(screen.getByText('Any news?')).toBeOnTheScreen();
});

test('the first message begins with the given context lines, and the screen then accepts replies', async () => {
  const { store } = await openThread({ subject: 'Question', additionalInformation: ['Corner Coffee', '$4.35'] });
  // Provides the team whose `uuid` is expected in the request below.
  await act(async () => store.dispatch(actions.setSupportTeams({ results: [{ uuid: 'team-loans', name: 'Loans' }] })));
  await write('Message', 'Hi');
  await send();
  expect(await screen.findByLabelText('Reply to message')).toBeOnTheScreen();
  expect(screen.getByRole('header', { name: 'Question' })).toBeOnTheScreen();
  expect(screen.queryByLabelText('Subject')).toBeNull();
  // The context lines come first, then a divider, then the text that the member typed, each on its
  // own line.
  const body = 'Corner Coffee\n$4.35\n---------------------\nHi';
  expect(await listSent('threads/')).toEqual([{ subject: 'Question', body, team_uuid: 'team-loans' }]);
});

test('a new conversation keeps its subject if the response contains only an id', async () => {
  // The response has no subject, so the title checked below must come from what the app already
  // knew.
  await bank.disturb({ path: 'threads/', method: 'POST', answer: { status: 200, body: { thread: { id: CARD.id } } } });
  await openThread({ subject: 'Question' });
  await write('Message', 'Hi');
  await send();
  expect(await screen.findByLabelText('Reply to message')).toBeOnTheScreen();
  expect(screen.getByRole('header', { name: 'Question' })).toBeOnTheScreen();
});

test('an attached photo is sent with the message, and then shown in the conversation', async () => {
  await openThread();
  await screen.findByText(/scratched/);
  await attach();
  await screen.findByRole('button', { name: 'Remove attachment' });
  await write('Reply to message', 'Like this');
  await send();
  expect(await screen.findByRole('button', { name: 'Download file' })).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Remove attachment' })).toBeNull();
  // `useFileUpload` names the photo by the time in seconds, which has ten digits.
  expect(await listReplies()).toEqual([{ body: 'Like this', url: expect.stringMatching(/member-ada\/\d{10}\.jpg$/) }]);
});

test('text and photos that are added while a message is being sent stay for the next message', async () => {
  // Keeps the callback of the action sheet instead of answering it, so the photo can be picked
  // after the message is on its way.
  let chooseLate = (_choice: number) => {};
  jest.spyOn(ActionSheetIOS, 'showActionSheetWithOptions').mockImplementation((_options, onChoose) => {
    chooseLate = onChoose;
  });
  await openThread();
  await screen.findByText(/scratched/);
  // From `send` to `goOn` the message is in flight. The input is already empty during that time,
  // and the late response must not clear the text and photo added since.
  await bank.disturb({ path: 'threads/thread-ada-card/messages/', method: 'POST', isHeld: true });
  await attach();
  await write('Reply to message', 'Hello?');
  await send();
  await act(async () => chooseLate(CHOOSE));
  await screen.findByRole('button', { name: 'Remove attachment' });
  expect(screen.getByLabelText('Reply to message')).toHaveProp('value', '');
  await write('Reply to message', 'Look');
  await bank.goOn();
  expect(await screen.findByText('Hello?')).toBeOnTheScreen();
  expect(screen.getByLabelText('Reply to message')).toHaveProp('value', 'Look');
  expect(screen.getByRole('button', { name: 'Remove attachment' })).toBeOnTheScreen();
});

test.each([
  ['the camera permission is denied', TAKE, undefined, 'Please allow permissions to the camera and photos.'],
  [
    'preparing the upload fails',
    CHOOSE,
    { status: 500, body: undefined },
    'There was an error preparing your file for upload.',
  ],
  ['the file server rejects the photo', CHOOSE, { status: 200, body: {} }, 'There was an error uploading your file.'],
])('an error message appears above the message input if %s', async (_name, choice, answer, text) => {
  choose(choice);
  if (answer) {
    // If the case has a body, the policy request succeeds but returns fields that the file server
    // refuses, so the upload itself fails. Without one, the policy request fails with status 500.
    const body = answer.body && { form_action: `${bank.url}/storage`, key: 'unsigned' };
    await bank.disturb({ path: 'thread_files/policies/', answer: { ...answer, body } });
  }
  await openThread();
  await attach();
  expect(await screen.findByText(text)).toBeOnTheScreen();
});

test('a deep link opens a conversation that isn’t in the store', async () => {
  await openThread({ id: 'thread-ada-rate' });
  expect(await screen.findByText(/Shall we call you/)).toBeOnTheScreen();
  expect(screen.getByRole('header', { name: 'Mortgage rate' })).toBeOnTheScreen();
});

test('a deep link to the conversation that is already open keeps the draft', async () => {
  await openThread();
  await screen.findByText(/scratched/);
  await write('Reply to message', 'Yes, please.');
  // The parameters change from `thread` to `id` for the same conversation. The screen must take
  // them over without remounting the input, or the draft would be lost.
  await act(async () => navigation.dispatch(CommonActions.navigate('ThreadNew', { id: CARD.id })));
  expect(navigation.getCurrentRoute()?.params).toEqual({ id: CARD.id });
  expect(screen.getByLabelText('Reply to message')).toHaveProp('value', 'Yes, please.');
});

test('a deep link opens a conversation that isn’t on the first page', async () => {
  const path = 'threads/?order_by=updated_at&offset=0';
  // The first page lacks the requested conversation, so the search has to go on with older ones.
  // The entry with the invalid time must not break the calculation of where the next page begins.
  const newest = { ...CARD, updated_at: new Date().toISOString() };
  const odd = { id: 'odd', updated_at: 'soon' };
  await bank.disturb({ path, answer: { status: 200, body: { threads: [newest, odd] } } });
  await openThread({ id: 'thread-ada-rate' });
  expect(await screen.findByText(/Shall we call you/)).toBeOnTheScreen();
});

test('a deep link to a missing conversation reports it as missing only after a successful response', async () => {
  // A failed request doesn't tell whether the conversation exists, so the member is offered a
  // retry. The second request succeeds without finding the id, which justifies the other message
  // and the return to `Support`.
  await bank.disturb({ path: 'threads/?order_by=updated_at&offset=0', answer: { status: 500 } });
  await openThread({ id: 'gone' });
  await userEvent.press(await screen.findByText('We cannot load your messages. Please tap to try again.'));
  expect(await screen.findByText('Support message could not be found or does not exist.')).toBeOnTheScreen();
  await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe('Support'));
});

/** Returns the queries of all requests for conversations. Each date is converted to its age in months. */
async function listWindows() {
  const requests = await bank.requests();
  return requests
    .filter(({ path }) => path.startsWith('threads/?'))
    .map(({ path }) => {
      // Takes out the order and offset, so what remains is the date range and the limit.
      const {
        order_by: _order,
        offset: _offset,
        ...query
      } = Object.fromEntries(new URLSearchParams(path.split('?')[1]));
      // Only full months count, so a date a few seconds short of three months ago would give 2.
      // The added hour makes it 3.
      const months = Object.entries(query).map(([name, value]) => [
        name,
        name === 'limit' ? Number(value) : differenceInMonths(addHours(new Date(), 1), value),
      ]);
      return Object.fromEntries(months);
    });
}

test('each tab of the message center loads its own date range, extends it on scroll, and can refresh it', async () => {
  const { opened } = await openScreen('Support', MessageCenterScreen, undefined, MEMBER);
  await userEvent.press(screen.getByRole('tab', { name: 'Tab label: older' }));
  const rate = await screen.findByRole('button', { name: /Mortgage rate/ });
  expect(await listWindows()).toEqual(
    expect.arrayContaining([
      { start_date: 3, limit: 20 },
      { end_date: 3, limit: 20 },
    ]),
  );

  const list = screen.getByTestId('threads');
  await fireEvent(list, 'layout', { nativeEvent: { layout: { height: 50 } } });
  // The list has a height but no content size yet, so reaching its end must not load anything. The
  // count stays at one request for each tab.
  await fireEvent(list, 'endReached');
  expect(await listWindows()).toHaveLength(2);
  await fireEvent(list, 'contentSizeChange', 390, 60);
  await fireEvent(list, 'endReached');
  await act(async () => list.props.refreshControl.props.onRefresh());
  // Scrolling asks for conversations that are at least six months old. Refreshing repeats the
  // range that is already loaded, from six to three months ago, this time without a limit.
  await waitFor(async () =>
    expect((await listWindows()).slice(2)).toEqual([
      { end_date: 6, limit: 20 },
      { start_date: 6, end_date: 3 },
    ]),
  );
  await userEvent.press(rate);
  expect(opened).toMatchObject([{ name: 'Thread', params: { thread: { id: 'thread-ada-rate' } } }]);
});

test('refreshing the message center after sending a message still includes older conversations', async () => {
  const { store } = await openScreen('Support', MessageCenterScreen, undefined, MEMBER);
  await screen.findByText('A new card');
  // Gives the conversation the current time. A refresh that began at that time would leave out the
  // older conversations, so its start date must still lie more than ten days back.
  await act(async () => store.dispatch(actions.touchThread(CARD.id)));
  const [list] = screen.getAllByTestId('threads');
  await act(async () => list?.props.refreshControl.props.onRefresh());
  const requests = await bank.requests();
  // The whole path is parsed as a query, so "threads/?" becomes part of the first key.
  // `start_date` is found because it comes later. If it were missing, the difference would be NaN
  // and the check would fail.
  const query = new URLSearchParams(requests.at(-1)?.path);
  expect(differenceInDays(new Date(), query.get('start_date') ?? '')).toBeGreaterThan(10);
});

test('a conversation with an invalid timestamp doesn’t prevent others from loading', async () => {
  const { store } = await openScreen('Support', MessageCenterScreen, undefined, MEMBER);
  await screen.findByText('A new card');
  const threads = [{ id: 'odd', subject: 'Any news?', updated_at: 'soon' }];
  await act(async () => store.dispatch(actions.upsertManyThreads({ threads })));
  await userEvent.press(screen.getByRole('tab', { name: 'Tab label: older' }));
  expect(screen.getByText('Any news?')).toBeOnTheScreen();
  // Scrolling must add exactly one request, although the oldest time can't be determined from
  // "soon".
  const before = (await listWindows()).length;
  const list = screen.getByTestId('threads');
  await fireEvent(list, 'contentSizeChange', 390, 60);
  await fireEvent(list, 'endReached');
  expect(await listWindows()).toHaveLength(before + 1);
});

test('message search shows only the results for the latest search term', async () => {
  const [first] = ['m', 'mortgage'].map((term) => `threads/?order_by=updated_at&offset=0&limit=20&filter=${term}`);
  // Holds the results for "m" until "mortgage" has been typed, so they arrive out of date and must
  // not be shown. An empty term at the end shows no "no results" notice, since nothing was
  // searched.
  await bank.disturb({ path: String(first), isHeld: true });
  await openScreen('SearchThreads', SearchThreads, undefined, MEMBER);
  const bar = screen.getByPlaceholderText('Search messages');
  await fireEvent.changeText(bar, 'm');
  await fireEvent.changeText(bar, 'mortgage');
  await bank.goOn();
  expect(await screen.findByText('Mortgage rate')).toBeOnTheScreen();
  await fireEvent.changeText(bar, 'yacht');
  expect(await screen.findByTestId('search-no-results')).toBeOnTheScreen();
  await fireEvent.changeText(bar, '');
  expect(screen.queryByTestId('search-no-results')).toBeNull();
});

test('message search finds words with a curly apostrophe', async () => {
  await openThread();
  // Gives the search something to find: the word occurs in this message, not in the subject that
  // is expected as the result.
  await write('Reply to message', 'The lid won’t close.');
  await send();
  await waitFor(async () => expect(await listReplies()).toHaveLength(1));
  await openScreen('SearchThreads', SearchThreads, undefined, MEMBER);
  await fireEvent.changeText(screen.getByPlaceholderText('Search messages'), 'won’t ');
  expect(await screen.findByText('A new card')).toBeOnTheScreen();
});

test('a failed message search shows an error instead of "no results", and can be retried', async () => {
  await openScreen('SearchThreads', SearchThreads, undefined, MEMBER);
  const bar = screen.getByPlaceholderText('Search messages');
  // Brings up the "no results" notice first, so the failed search that follows has to replace it
  // with an error.
  await fireEvent.changeText(bar, 'yacht');
  expect(await screen.findByTestId('search-no-results')).toBeOnTheScreen();
  await bank.disturb({
    path: 'threads/?order_by=updated_at&offset=0&limit=20&filter=mortgage',
    answer: { status: 500 },
  });
  await fireEvent.changeText(bar, 'mortgage');
  await userEvent.press(await screen.findByText('We cannot load your messages. Please tap to try again.'));
  expect(await screen.findByText('Mortgage rate')).toBeOnTheScreen();
});
