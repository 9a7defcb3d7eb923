/*
 * Checks how a write is reported when its response doesn't settle whether the server executed it.
 * The rendered hook then reads the account again and compares its nickname with the one that was
 * sent. The tests disturb the write and the read separately, and check the toast, the stored
 * nickname and the number of requests. The last two repeat an unsettled write and change the
 * member during the read.
 */
import { act, waitFor } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, signIn } from 'testing/renderApp';
import { selectToasts } from '@/store/slices/toasts';
import { accountsActions } from '../entities/accounts/slice';
import type { AccountRecord } from '../models/AccountRecord';
import { useStoredRequest } from './useStoredRequest';

const bank = setupPracticeBank();

/**
 * The two paths differ only in the final slash, which lets the bank disturb and count writes and
 * reads separately.
 */
const WRITE = 'accounts/ada-savings';
const READ = 'accounts/ada-savings/';

/** Renders a hook that renames an account from "Old" to "New". */
async function open(method = 'POST') {
  const store = createTestStore();
  await signIn(store);
  const { result } = await renderAppHook(
    () =>
      useStoredRequest({
        action: (nickname: string) => ({ url: WRITE, options: { method, payload: { nickname } } }),
        store: (reply: { account: AccountRecord }) => accountsActions.update(reply),
        whenInDoubt: {
          action: () => ({ url: READ }),
          store: accountsActions.update,
          // A matching nickname makes the fetched record count as the response to the write.
          // Otherwise this returns false: the write is taken as not executed, and the fetched
          // record is stored as the latest data.
          findReply: (reply, [nickname]) => reply.account.nickname === nickname && reply,
        },
        messaging: { toast: { success: 'Named.', error: 'Not named.', unknown: 'Perhaps named.' } },
      }),
    store,
  );
  return {
    store,
    // Sends the same nickname each time, so a later call equals the unsettled write and is
    // recognised as its repetition.
    send: () => result.current.sendAsync('New').catch(() => {}),
    listNotices: () => Object.values(selectToasts(store.getState())).map(({ message }) => message),
    getName: () => store.getState().accounts.byId['ada-savings']?.nickname,
  };
}

const tell = (nickname: string) => ({ status: 200, body: { account: { id: 'ada-savings', nickname } } });
const UNREADABLE = { status: 502, body: '<html>' };

// After the title, a row has the method, the status of the write, the answer to the read, the
// expected toast and the stored nickname. An undefined answer means that no read may be sent. The
// 502 and 504 rows with "Old" differ only in status: after a gateway timeout, the unchanged record
// doesn't prove that the write failed.
test.each([
  ['success after a lost response if the record has changed', 'POST', 502, tell('New'), 'Named.', 'New'],
  ["an error after a lost response if the record hasn't changed", 'POST', 502, tell('Old'), 'Not named.', 'Old'],
  [
    "an unknown outcome after a gateway timeout if the record hasn't changed yet",
    'POST',
    504,
    tell('Old'),
    'Perhaps named.',
    'Old',
  ],
  [
    "an unknown outcome after a lost response if the record can't be fetched",
    'POST',
    502,
    UNREADABLE,
    'Perhaps named.',
    undefined,
  ],
  ['success after a response without a record if the record has changed', 'POST', 200, tell('New'), 'Named.', 'New'],
  ['success after a 409 response if the record has changed', 'POST', 409, tell('New'), 'Named.', 'New'],
  ["an error after a 400 response if the record hasn't changed", 'POST', 400, tell('Old'), 'Not named.', 'Old'],
  ['an error after a 403 response, without fetching the record', 'POST', 403, undefined, 'Not named.', undefined],
  [
    'an error after a rejected PUT request, without fetching the record',
    'PUT',
    409,
    undefined,
    'Not named.',
    undefined,
  ],
])('the toast of a write reports %s', async (_name, method, status, known, notice, name) => {
  const { send, listNotices, getName } = await open(method);
  // The body has no `account`. That's why even the 200 response leaves the outcome open: the slice
  // can't accept it, so the record is read.
  await bank.disturb({ path: WRITE, method, answer: { status, body: { id: 'refused' } } });
  if (known) {
    await bank.disturb({ path: READ, method: 'GET', answer: known });
  }
  await act(send);
  expect(await bank.requests(READ)).toHaveLength(known ? 1 : 0);
  expect(listNotices()).toEqual([notice]);
  expect(getName()).toBe(name);
});

test("a write with an unknown outcome isn't sent again if the server has executed it", async () => {
  const { send, listNotices } = await open();
  await bank.disturb({ path: WRITE, method: 'POST', answer: UNREADABLE });
  await bank.disturb({ path: READ, method: 'GET', times: 3, answer: UNREADABLE });
  await act(send);
  // The first outcome is unsettled, so this call checks the record before writing. The read fails
  // again, and the write stays unsent.
  await act(send);
  expect(listNotices()).toEqual(['Perhaps named.']);
  await bank.disturb({ path: READ, method: 'GET', answer: tell('New') });
  // Now the read returns "New", which matches what was sent. The call succeeds without a second
  // write, and its toast takes the place of the earlier one.
  await act(send);
  expect(listNotices()).toEqual(['Named.']);
  expect(await bank.requests(WRITE)).toHaveLength(1);
});

test('the outcome of a write is neither shown nor stored after another member has signed in', async () => {
  const { store, send, listNotices, getName } = await open();
  await bank.disturb({ path: WRITE, method: 'POST', answer: UNREADABLE });
  await bank.disturb({ path: READ, method: 'GET', isHeld: true, answer: tell('New') });
  await act(async () => {
    const sent = send();
    // Waits until the read has reached the bank, so that the sign-in falls between the lost
    // response and the answer to the read.
    await waitFor(async () => expect(await bank.requests(READ)).toHaveLength(1));
    await signIn(store, 'carl');
    await bank.goOn();
    await sent;
  });
  expect(listNotices()).toEqual([]);
  // The held answer contained "New", so a nickname here would mean that ada's data was stored in
  // carl's session.
  expect(getName()).toBeUndefined();
});
