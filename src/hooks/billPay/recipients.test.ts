/*
 * Checks that a change of the saved recipients is reported as successful only if the practice bank
 * carried it out. The first test takes payees and friends through the same steps: load the list,
 * let one deletion fail, then repeat it. The second answers with an incomplete list and refuses
 * both an addition and a deletion.
 */
import { act, waitFor } from '@testing-library/react-native';
import { setupPracticeBank } from 'testing/practiceBank';
import { createTestStore, renderAppHook, signIn } from 'testing/renderApp';
import { selectRawPayees } from '@/store/slices/billPay';
import { selectFriends } from '@/store/slices/m2m';
import { selectToasts } from '@/store/slices/toasts';
import { useDeleteFriendRequest, useListFriendsRequest } from '../memberFriends/friendRequests';
import { useAddPayeeRequest, useDeletePayeeRequest, useListPayeesRequest } from './billPayRequests';

const bank = setupPracticeBank();

test.each([
  ['payee', 'max', useListPayeesRequest, useDeletePayeeRequest, selectRawPayees, 'payees/payee-water'],
  ['member', 'ada', useListFriendsRequest, useDeleteFriendRequest, selectFriends, 'm2m/friend-bea'],
] as const)(
  'a saved recipient (%s) is only removed from the store after a successful deletion',
  async (name, owner, useList, useDelete, select, path) => {
    const store = createTestStore();
    await signIn(store, owner);
    const { result } = await renderAppHook(() => ({ list: useList(), remove: useDelete() }), store);
    await act(async () => result.current.list.send());
    await waitFor(() => expect(select(store.getState())).toHaveLength(1));
    // The id is the last part of the path, so 'payees/payee-water' gives 'payee-water'.
    const [id = ''] = path.split('/').slice(-1);
    // Swallows the rejection, because the first deletion is meant to fail and the test then looks
    // at the store.
    const remove = () => act(() => result.current.remove.sendAsync(id).catch(() => {}));

    await bank.disturb({ path, method: 'DELETE', answer: { status: 500 } });
    await remove();
    expect(select(store.getState())).toHaveLength(1);
    await remove();
    expect(select(store.getState())).toHaveLength(0);
    expect(JSON.stringify(selectToasts(store.getState()))).toMatch(new RegExp(`${name} successfully removed`, 'i'));
  },
);

test('a rejected change of a payee is reported as failed, even if the list of payees is incomplete', async () => {
  const store = createTestStore();
  await signIn(store, 'ada');
  const { result } = await renderAppHook(() => ({ add: useAddPayeeRequest(), remove: useDeletePayeeRequest() }), store);
  // One payee is listed although `total` is 2. The list has the name being added, but with a
  // number ending in 9999 instead of 1234, and it lacks id 8. Neither may pass as proof that the
  // request succeeded.
  const page = { payees: [{ id: '9', name: 'Verizon', masked_account_number: '*****9999' }], meta: { total: 2 } };
  await bank.disturb({ path: 'payees/?', times: 2, answer: { status: 200, body: page } });
  await bank.disturb({ path: 'payees', answer: { status: 400 } });
  await bank.disturb({ path: 'payees/8', answer: { status: 409 } });
  await act(async () => {
    await expect(result.current.add.sendAsync({ name: 'Verizon', account_number: '1234' })).rejects.toThrow();
    await expect(result.current.remove.sendAsync('8')).rejects.toThrow();
  });
});
