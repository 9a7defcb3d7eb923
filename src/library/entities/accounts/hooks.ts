import { useCallback } from 'react';
import { useSelector, useStore } from 'react-redux';
import { useObjectMemo } from '../../memo/useObjectMemo';
import type { Account } from '../../models/Account';
import type { AccountRecord } from '../../models/AccountRecord';
import { findAddedEntry } from '../../requests/findAddedEntry';
import { matchesSentValues } from '../../requests/matchesSentValues';
import { useAppDispatch } from '../../requests/useAppDispatch';
import { useManyRequestsWithFeedback } from '../../requests/useManyRequestsWithFeedback';
import { useStoredRequest } from '../../requests/useStoredRequest';
import { useFeature } from '../features/hooks';
import { type AccountsReply, API } from './api';
import { selectAccountsById, selectBAccount, selectBAccounts, selectOneAccount } from './selectors';
import { accountSortingActions, accountsActions } from './slice';
import { getValidTransferDestinations, getValidTransferSources } from './transferPartners';

type ManyRunProps = Omit<Parameters<ReturnType<typeof useManyRequestsWithFeedback>['sendAll']>[0], 'actions'>;
type StateWithAccounts = Parameters<typeof selectBAccounts>[0];

const ALL_ACCOUNTS = {
  action: () => API.fetchAll(),
  store: (reply: AccountsReply) => accountsActions.receive(reply, true),
};

/** Stores new accounts without removing the others. */
const storeAdded = (reply: AccountsReply) => accountsActions.receive(reply);

export const useAccounts = () => useSelector(selectBAccounts);

export function useAccount(id: string | null | undefined): Account | undefined {
  return useSelector((state: StateWithAccounts) => selectOneAccount(state, id));
}

/** Returns the account, or an empty account if the id isn't stored. */
export function useBAccount(id: string): Account {
  return useSelector((state: StateWithAccounts) => selectBAccount(state, id));
}

/** Unverified accounts can't be selected for transfers. */
function isVerified({ verified }: Account): boolean {
  return Boolean(verified);
}

export function useValidTransferSources(
  destinationId?: string | null,
  areInternalTransfersAllowed = true,
  isAchPullAllowed = true,
): Account[] {
  // The institution's setting and the feature must both allow a pull.
  const isAchEnabled = useFeature().featureEnabled('ach');
  return getValidTransferSources(
    useAccounts(),
    destinationId,
    areInternalTransfersAllowed,
    isAchPullAllowed && isAchEnabled,
  ).filter(isVerified);
}

export function useValidTransferDestinations(
  isAchPushAllowed: boolean,
  sourceId?: string | null,
  areInternalTransfersAllowed = true,
  areLoansAllowed = true,
): Account[] {
  // The institution's setting and the feature must both allow a push.
  const isAchEnabled = useFeature().featureEnabled('ach');
  return getValidTransferDestinations(
    useAccounts(),
    isAchPushAllowed && isAchEnabled,
    sourceId,
    areInternalTransfersAllowed,
    areLoansAllowed,
  ).filter(isVerified);
}

/** `send` returns a promise that rejects if the request fails. */
export function useFetchAccount() {
  const { sendAsync: send, loading } = useStoredRequest({
    action: API.fetch,
    store: accountsActions.update,
  });
  return useObjectMemo({ send, loading });
}

/** Fetches and replaces all stored accounts. `isForced` bypasses the bank's cache, for example after a payment. */
export function useFetchAccounts(isForced = false) {
  const { send, loading, status } = useStoredRequest({ ...ALL_ACCOUNTS, action: () => API.fetchAll(isForced) });
  // `hasData` is never true, so that screens show a loading state instead of outdated balances.
  return useObjectMemo({ send, loading, status, error: status === 'error', hasData: false });
}

export function useFetchAccountSorting() {
  const { send, loading, status } = useStoredRequest({
    action: API.sorting,
    store: accountSortingActions.receive,
  });
  return useObjectMemo({ send, loading, status, error: status === 'error' });
}

export { useFetchAccountSorting as useAccountSorting };

export function useUpdateAccount() {
  return useStoredRequest({
    action: API.updateOne,
    store: accountsActions.update,
    whenInDoubt: {
      action: ([id]) => API.fetch(id),
      store: accountsActions.update,
      findReply: ({ account }, [_id, { name, ...changes }]) =>
        (!name || matchesSentValues({ name: account.nickname || account.name }, { name })) &&
        matchesSentValues(account, changes) && { account },
    },
  });
}

export function useUnlinkAccount() {
  return useStoredRequest({
    action: API.unlink,
    store: (_reply: unknown, [id]) => accountsActions.unlink({ accounts: [{ id }] }),
    whenInDoubt: { ...ALL_ACCOUNTS, findReply: ({ accounts }, [id]) => accounts.every((account) => account.id !== id) },
  });
}

/** Updates up to `count` accounts at once. If a request fails, its account stays unchanged. */
export function useUpdateAccountsRequests(count: number) {
  const dispatch = useAppDispatch();
  const { getState } = useStore<StateWithAccounts>();
  const { sendAll: sendRequests, loading } = useManyRequestsWithFeedback(count);
  const sendAll = useCallback(
    (changes: [accountId: string, payload: Partial<AccountRecord>][], options: ManyRunProps = {}) => {
      sendRequests({
        actions: changes.map(([accountId, payload]) => API.updateOne(accountId, payload)),
        whenInDoubt: changes.map(([accountId, payload]) => ({
          action: API.fetch(accountId),
          findReply(known: Parameters<typeof accountsActions.update>[0]) {
            const { account } = accountsActions.update(known).payload;
            return matchesSentValues(account, payload) && { account };
          },
        })),
        ...options,
        onData: (replies) => {
          const accounts = changes.flatMap(([accountId, payload], index) => {
            const reply = replies[index] as { account?: AccountRecord } | null;
            const known = selectAccountsById(getState())[accountId];
            // Some banks respond without the account, so the sent changes are stored.
            return reply?.account ?? (reply && known ? { ...known, ...payload } : []);
          });
          dispatch(accountsActions.receive({ accounts }));
          options.onData?.(replies);
        },
      });
    },
    [dispatch, getState, sendRequests],
  );
  return useObjectMemo({ sendAll, loading });
}

/** Adds the accounts that the member has just linked through a third-party provider. */
export function useVerifyAccountsAdded() {
  const known = useSelector(selectAccountsById);
  return useStoredRequest({
    action: API.verifyAccountsAdded,
    store: storeAdded,
    whenInDoubt: {
      ...ALL_ACCOUNTS,
      findReply({ accounts }) {
        // New accounts can only be identified if the previous ones have been loaded.
        const added = accounts.filter(({ id, source }) => source === 'external' && !known[id]);
        return added.length > 0 && Object.keys(known).length > 0 && { accounts: added };
      },
    },
  });
}

export function useAddExternalAccount() {
  const known = useSelector(selectAccountsById);
  return useStoredRequest({
    action: API.addExternalAccount,
    store: storeAdded,
    whenInDoubt: {
      ...ALL_ACCOUNTS,
      findReply({ accounts }, [{ accountNumber, routingNumber }]) {
        const account = findAddedEntry(
          accounts,
          ({ id }) => id in known,
          ({ number = '-', routing }) => routing === routingNumber && accountNumber.endsWith(number),
        );
        return account && { account };
      },
    },
  });
}
