/*
 * Builds the requests that list, add and delete member friends or submit a payment to one, and
 * wraps the first three in hooks that write their results to the `m2m` slice. The add and delete
 * hooks also carry the list request, whose `findReply` judges from a fresh list whether a write
 * with an unclear outcome took effect.
 */
import { useCallback } from 'react';
import { useSelector, useStore } from 'react-redux';
import { useL10n } from '@/l10n';
import {
  type Action,
  type Cents,
  createIdempotencyKey,
  findAddedEntry,
  type RunProps,
  useObjectMemo,
  useStoredRequest,
} from '@/library';
import type { RootState } from '@/store/reducers';
import { selectTransferSourceAccounts } from '@/store/selectors/accounts';
import { actions, type MemberFriendsReply } from '@/store/slices/m2m';

export interface NewFriend {
  firstName: string;
  lastName: string;
  accountNumber: string;
  relationship: string;
}

interface FriendPayment {
  amount: Cents;
  accountId: string;
  memberId: string;
  memo: string;
}

export const API = {
  listFriends: (): Action => ({ url: 'm2m' }),
  deleteFriend: (id: string): Action => ({ url: `m2m/${encodeURIComponent(id)}`, options: { method: 'DELETE' } }),
  /**
   * The bank identifies the other member by last name and account number. It expects `from_account` although no money
   * is transferred.
   */
  addFriend: (accountId: string | undefined, { lastName, accountNumber, relationship }: NewFriend): Action => ({
    url: 'm2m',
    options: {
      method: 'POST',
      payload: {
        amount: 0,
        ...(accountId && { from_account: accountId }),
        to_account_number: accountNumber,
        beneficiary_name: lastName,
        relationship,
      },
    },
  }),
  // Uses the same URL and method as `addFriend`; the payload differs, with `friend` holding a
  // member id instead of an account number and name. Each call creates a new idempotency key, so a
  // repeat of the same payment has to reuse the built action.
  submit: ({ amount, accountId, memberId, memo }: FriendPayment): Action => ({
    url: 'm2m',
    options: {
      method: 'POST',
      payload: { amount, from_account: accountId, friend: memberId, memo },
      idempotencyKey: createIdempotencyKey(),
    },
  }),
};

const FRIENDS = { action: API.listFriends, store: actions.receive };

export function useListFriendsRequest() {
  return useStoredRequest(FRIENDS);
}

export function useAddFriendRequest() {
  const store = useStore<RootState>();
  const known = useSelector(({ m2m }: RootState) => m2m.byId);
  const { send: sendRequest, ...request } = useStoredRequest({
    action: API.addFriend,
    store: actions.add,
    whenInDoubt: {
      ...FRIENDS,
      // Only an entry that is missing from `known` and has the submitted account number counts. If
      // `known` holds friend a and the list returns a and b, b is found if its number matches.
      findReply({ memberFriends }, [_accountId, { accountNumber }]) {
        const friend = findAddedEntry(
          memberFriends,
          ({ id }) => id in known,
          ({ to_account_number }) => to_account_number === accountNumber,
        );
        // The entry is wrapped in `member_friends`, as in a list of one. Without a match the
        // result is undefined.
        return friend && { member_friends: [friend] };
      },
    },
  });
  const send = useCallback(
    (friend: NewFriend, callbacks?: RunProps<MemberFriendsReply>) => {
      // The state is read when sending, so `send` needs no subscription to the accounts and uses
      // the current ones.
      const groups = selectTransferSourceAccounts(store.getState());
      // With the groups External [x] and Savings [s1, s2], the request names s1. If no account is
      // left, `accountIds[0]` is undefined and `addFriend` omits `from_account`.
      const accountIds = groups.filter(({ title }) => title !== 'External').flatMap((group) => group.accountIds);
      sendRequest(accountIds[0], friend, callbacks);
    },
    [store, sendRequest],
  );
  return useObjectMemo({ ...request, send });
}

export function useDeleteFriendRequest() {
  const { t } = useL10n();
  return useStoredRequest({
    action: API.deleteFriend,
    // The id comes from the arguments of the request, because the reply isn't needed to know which
    // friend to remove.
    store: (_reply, [id]) => actions.remove(id),
    whenInDoubt: {
      ...FRIENDS,
      // The deletion counts as done once no entry has the id, which also holds for an empty list.
      findReply: ({ memberFriends }, [id]) => memberFriends.every((friend) => friend.id !== id),
    },
    messaging: {
      toast: {
        success: t('notify-delete-member-success', 'Member successfully removed.'),
        error: t('notify-delete-member-failure', 'Member could not be removed. Please try again.'),
      },
    },
  });
}
