import { act, waitFor } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, signIn } from 'testing/renderApp';
import { selectToasts } from '@/store/slices/toasts';
import { accountsActions } from '../entities/accounts/slice';
import type { AccountRecord } from '../models/AccountRecord';
import { useStoredRequest } from './useStoredRequest';

const bank = setupPracticeBank();

const WRITE = 'accounts/ada-savings';
const READ = 'accounts/ada-savings/';

/** Names an account, which the bank knows as "Old" until it has done so. */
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
          findReply: (reply, [nickname]) => reply.account.nickname === nickname && reply,
        },
        messaging: { toast: { success: 'Named.', error: 'Not named.', unknown: 'Perhaps named.' } },
      }),
    store,
  );
  return {
    store,
    send: () => result.current.sendAsync('New').catch(() => {}),
    listNotices: () => Object.values(selectToasts(store.getState())).map(({ message }) => message),
    getName: () => store.getState().accounts.byId['ada-savings']?.nickname,
  };
}

const tell = (nickname: string) => ({ status: 200, body: { account: { id: 'ada-savings', nickname } } });
const UNREADABLE = { status: 502, body: '<html>' };

test.each([
  ['got lost, and the bank has done it', 'POST', 502, tell('New'), 'Named.', 'New'],
  ['got lost, and the bank hasn’t done it', 'POST', 502, tell('Old'), 'Not named.', 'Old'],
  ['is late, and the bank may still do it', 'POST', 504, tell('Old'), 'Perhaps named.', 'Old'],
  ['got lost, and nobody can say', 'POST', 502, UNREADABLE, 'Perhaps named.', undefined],
  ['says no more than that it is done', 'POST', 200, tell('New'), 'Named.', 'New'],
  ['is that it is so already', 'POST', 409, tell('New'), 'Named.', 'New'],
  ['is a refusal with a reason', 'POST', 400, tell('Old'), 'Not named.', 'Old'],
  ['is a refusal for good', 'POST', 403, undefined, 'Not named.', undefined],
  ['is a refusal of what can be repeated', 'PUT', 409, undefined, 'Not named.', undefined],
])('the member is told what became of a write whose answer %s', async (_name, method, status, known, notice, name) => {
  const { send, listNotices, getName } = await open(method);
  await bank.disturb({ path: WRITE, method, answer: { status, body: { id: 'refused' } } });
  if (known) {
    await bank.disturb({ path: READ, method: 'GET', answer: known });
  }
  await act(send);
  expect(await bank.requests(READ)).toHaveLength(known ? 1 : 0);
  expect(listNotices()).toEqual([notice]);
  expect(getName()).toBe(name);
});

test('what may have been done is asked about before it is sent again', async () => {
  const { send, listNotices } = await open();
  await bank.disturb({ path: WRITE, method: 'POST', answer: UNREADABLE });
  await bank.disturb({ path: READ, method: 'GET', times: 3, answer: UNREADABLE });
  await act(send);
  await act(send);
  expect(listNotices()).toEqual(['Perhaps named.']);
  await bank.disturb({ path: READ, method: 'GET', answer: tell('New') });
  await act(send);
  expect(listNotices()).toEqual(['Named.']);
  expect(await bank.requests(WRITE)).toHaveLength(1);
});

test('what is found out after the session reaches nobody', async () => {
  const { store, send, listNotices, getName } = await open();
  await bank.disturb({ path: WRITE, method: 'POST', answer: UNREADABLE });
  await bank.disturb({ path: READ, method: 'GET', isHeld: true, answer: tell('New') });
  await act(async () => {
    const sent = send();
    await waitFor(async () => expect(await bank.requests(READ)).toHaveLength(1));
    await signIn(store, 'carl');
    await bank.goOn();
    await sent;
  });
  expect(listNotices()).toEqual([]);
  expect(getName()).toBeUndefined();
});
