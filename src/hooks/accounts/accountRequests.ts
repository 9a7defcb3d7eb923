/*
 * Hooks that send the account requests and put the replies into the store. Each one pairs an
 * action of the accounts API with an `onData` that dispatches the reply, and passes both to the
 * shared request hook together with the caller's options. The returned functions and objects are
 * memoized, so components can use them as dependencies of effects.
 */
import { useCallback } from 'react';
import {
  type AccountRecord,
  type AccountsReply,
  accountsAPI as API,
  accountSortingActions,
  accountsActions,
  combineRunProps,
  type ExternalAccountForm,
  type SendOptions,
  useManyRequestsWithFeedback,
  useObjectMemo,
  useRequestWithFeedback,
} from '@/library';
import { receiveAllAccounts } from '@/store/thunks/fetches';
import { useStoreDispatch } from '@/store/useStoreDispatch';

type OneAccountReply = { account: AccountRecord };
type SortingReply = Parameters<typeof accountSortingActions.receive>[0];

/**
 * Leaves out `action` because the options are spread after it in several hooks, where a caller's
 * action would replace the request itself.
 */
type RunProps<Data> = Omit<SendOptions<Data>, 'action'>;
type ManyRunProps = Omit<Parameters<ReturnType<typeof useManyRequestsWithFeedback>['sendAll']>[0], 'actions'>;

// A caller's own `onData` takes the place of storing the reply, except where accounts were added.

export function useFetchAccount() {
  const dispatch = useStoreDispatch();
  const { send: sendRequest, loading } = useRequestWithFeedback();
  // Returns the result of `sendRequest`, unlike the other hooks here, whose functions return
  // nothing.
  const send = useCallback(
    (accountId: string, options: RunProps<OneAccountReply> = {}) =>
      sendRequest({
        action: API.fetch(accountId),
        onData: (reply: OneAccountReply) => {
          dispatch(accountsActions.update(reply));
        },
        ...options,
      }),
    [dispatch, sendRequest],
  );
  return useObjectMemo({ send, loading });
}

/** With force, the bank doesn't answer from what it remembers, as after a payment. */
export function useFetchAccounts(isForced = false) {
  const dispatch = useStoreDispatch();
  const { send: sendRequest, loading, status } = useRequestWithFeedback();
  const send = useCallback(
    (options: RunProps<AccountsReply> = {}) => {
      sendRequest({
        action: API.fetchAll(isForced),
        // A complete list goes through `receiveAllAccounts`, whereas replies about some of the
        // accounts use `accountsActions.receive`.
        onData: (reply: AccountsReply) => dispatch(receiveAllAccounts(reply)),
        ...options,
      });
    },
    [dispatch, sendRequest, isForced],
  );
  return useObjectMemo({ send, loading, status });
}

export function useAccountSorting() {
  const dispatch = useStoreDispatch();
  const { send: sendRequest, loading, status } = useRequestWithFeedback();
  const send = useCallback(
    (options: RunProps<SortingReply> = {}) => {
      sendRequest({
        action: API.sorting(),
        onData: (reply: SortingReply) => {
          dispatch(accountSortingActions.receive(reply));
        },
        ...options,
      });
    },
    [dispatch, sendRequest],
  );
  return useObjectMemo({ send, loading, status });
}

/** Changes up to `count` accounts at once. What fails leaves its account as it was. */
export function useUpdateAccountsRequests(count: number) {
  const dispatch = useStoreDispatch();
  const { sendAll: sendRequests, loading } = useManyRequestsWithFeedback(count);
  const sendAll = useCallback(
    (changes: [accountId: string, payload: Partial<AccountRecord>][], options: ManyRunProps = {}) => {
      // One request for each change, in the order given.
      sendRequests({
        actions: changes.map(([accountId, payload]) => API.updateOne(accountId, payload)),
        onData: (replies) => {
          // A failed request has null among the replies. `flatMap` drops it, along with replies
          // that have no account, so `[{ account: a }, null]` stores only `a`. If all of them
          // fail, an empty list is dispatched.
          const accounts = (replies as (OneAccountReply | null)[]).flatMap((reply) => reply?.account ?? []);
          dispatch(accountsActions.receive({ accounts }));
        },
        ...options,
      });
    },
    [dispatch, sendRequests],
  );
  return useObjectMemo({ sendAll, loading });
}

/**
 * Shared by both ways of adding accounts. The callback is stable, so the `send` functions that
 * depend on it are too.
 */
function useStoreAddedAccounts() {
  const dispatch = useStoreDispatch();
  return useCallback(
    (reply: AccountsReply) => {
      dispatch(accountsActions.receive(reply));
    },
    [dispatch],
  );
}

/** Asks the bank to take up the accounts that the member has just linked through a partner. */
export function useVerifyAccountsAdded() {
  const onData = useStoreAddedAccounts();
  const { send: sendRequest, loading } = useRequestWithFeedback();
  const send = useCallback(
    (options: RunProps<AccountsReply> = {}) => {
      // Combined rather than spread, because a spread would let the caller's `onData` displace the
      // one that stores the new accounts.
      sendRequest(combineRunProps({ action: API.verifyAccountsAdded(), onData }, options));
    },
    [onData, sendRequest],
  );
  return useObjectMemo({ send, loading });
}

export function useAddExternalAccount() {
  const onData = useStoreAddedAccounts();
  const { send: sendRequest, loading, status } = useRequestWithFeedback();
  const send = useCallback(
    (form: ExternalAccountForm, options: RunProps<AccountsReply> = {}) => {
      sendRequest(combineRunProps({ action: API.addExternalAccount(form), onData }, options));
    },
    [onData, sendRequest],
  );
  return useObjectMemo({ send, loading, status });
}
