/*
 * Checks the order of messages, their sender and date marks, the two thread tabs and the merging
 * of message pages. The first two tests call `createDisplayMessages` directly, while the others
 * dispatch to a new store and read the result through the selectors. In the paging tests the order
 * of the dispatches matters, because each page is merged with, or rejected because of, what the
 * earlier ones stored.
 */
import { createTestStore } from 'testing/renderApp';
import { inEachTimeZone } from 'testing/timeZones';
import { actions, createDisplayMessages, selectors } from './messaging';

const message = (id: string, created_at: string, authorId = 'ada', thread_id = '7') => ({
  id,
  thread_id,
  created_at,
  author: { id: authorId },
});

inEachTimeZone(() => {
  test('on each day, the first message shows the date, and the first message of each author shows the sender', () => {
    // Builds the time from local parts, so 23:00 on day 4 and 1:00 on day 5 fall on different
    // local days in each time zone. Months count from zero, so 2 is March.
    const at = (day: number, hour: number) => new Date(2024, 2, day, hour).toISOString();
    const messages = {
      1: message('1', at(4, 9)),
      2: message('2', at(4, 10)),
      3: message('3', at(4, 23), 'bank'),
      4: message('4', at(5, 1), 'bank'),
    };
    // Message 4 has the same author as message 3 but shows the sender again, because a new day
    // starts the count afresh.
    expect(createDisplayMessages(messages, { id: 'ada' })).toMatchObject([
      { id: '4', isSelf: false, showSender: true, newDate: true },
      { id: '3', isSelf: false, showSender: true },
      { id: '2', isSelf: true, showSender: false },
      { id: '1', isSelf: true, showSender: true, newDate: true },
    ]);
  });
});

test('messages with the same time are sorted by their numeric id', () => {
  const time = '2024-03-04T12:00:00Z';
  const messages = { 9: message('9', time), 10: message('10', time) };
  // Compared as strings, "9" would be the greater id and come first.
  expect(createDisplayMessages(messages, { id: 'ada' }).map(({ id }) => id)).toEqual(['10', '9']);
});

test('a thread moves to the "older" tab after three months without a message, and back after a new message', () => {
  // At this fixed time, the thread from 15 February 12:00 is exactly three full months old, which
  // is no longer below the limit of 3. The one from 12:01 has completed only two months and stays
  // recent.
  jest.useFakeTimers({ now: new Date(2024, 4, 15, 12) });
  const { dispatch, getState } = createTestStore();
  const ids = (tab: 'recent' | 'older') => selectors.selectThreads(getState(), tab).map(({ id }) => id);
  const threads = [
    { id: 'older', updated_at: new Date(2024, 1, 15, 12).toISOString(), is_read: false },
    { id: 'recent', updated_at: new Date(2024, 1, 15, 12, 1).toISOString(), is_read: true },
  ];
  dispatch(actions.upsertManyThreads({ threads }));
  expect([ids('recent'), ids('older')]).toEqual([['recent'], ['older']]);
  expect(selectors.selectHasUnreadThreads(getState())).toBe(true);
  dispatch(actions.markThreadRead('older'));
  expect(selectors.selectHasUnreadThreads(getState())).toBe(false);
  // Sets `updated_at` to the fixed current time, which puts the thread ahead of the one from
  // February.
  dispatch(actions.touchThread('older'));
  expect(ids('recent')).toEqual(['older', 'recent']);
  jest.useRealTimers();
});

test('the newest page of a thread replaces the stored messages of that thread only', () => {
  const { dispatch, getState } = createTestStore();
  const receive = (messages: ReturnType<typeof message>[], overwrite?: boolean) =>
    dispatch(actions.upsertManyMessages({ threadId: '7', messages, overwrite }));
  const listed = (threadId?: string) => selectors.selectMessages(getState(), threadId).map(({ id }) => id);
  // Message 3 names thread 8, so it is stored there although the request was for thread 7.
  receive([message('1', '2024-03-04'), message('2', '2024-03-05'), message('3', '2024-03-05', 'ada', '8')]);
  // Message 1 is missing from this page and is removed, message 2 is kept, and message 4 is added.
  receive([message('2', '2024-03-05'), message('4', '2024-03-06')], true);
  expect([listed('7'), listed('8'), listed('9'), listed()]).toEqual([['4', '2'], ['3'], [], []]);
});

test('a message without a thread id is stored in the requested thread', () => {
  const { dispatch, getState } = createTestStore();
  const { thread_id: _thread, ...unnamed } = message('1', '2024-03-04');
  dispatch(actions.upsertManyMessages({ threadId: '7', messages: [unnamed] }));
  expect(selectors.selectMessages(getState(), '7').map(({ id }) => id)).toEqual(['1']);
});

test('an older page that would leave a gap in the thread is dropped', () => {
  const { dispatch, getState } = createTestStore();
  // The id doubles as the day of the month, so a higher id is also a newer message.
  const receive = (id: string, offset: number, overwrite = false) =>
    dispatch(
      actions.upsertManyMessages({ threadId: '7', messages: [message(id, `2024-03-0${id}`)], offset, overwrite }),
    );
  receive('3', 0, true);
  // Only one message is stored at this point, so an offset of 2 would skip one and the page is
  // dropped. The next page has offset 1, which joins up with the stored message.
  receive('1', 2);
  receive('2', 1);
  expect(selectors.selectMessages(getState(), '7').map(({ id }) => id)).toEqual(['3', '2']);
});

test('an older page keeps the references of the stored messages, so that their rows do not re-render', () => {
  const { dispatch, getState } = createTestStore();
  const receive = (...messages: ReturnType<typeof message>[]) => {
    dispatch(actions.upsertManyMessages({ threadId: '7', messages }));
    return selectors.selectMessages(getState(), '7');
  };
  const known = receive(message('3', '2024-03-06'), message('2', '2024-03-05'));
  const [newest, next] = receive(message('1', '2024-03-04'));
  // Compares with `===`, because `toEqual` would also accept equal copies.
  expect([newest === known[0], next === known[1]]).toEqual([true, true]);
});
