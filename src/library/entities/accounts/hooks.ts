import { useCallback } from 'react';
import { useSelector } from 'react-redux';
import { useObjectMemo } from '../../memo/useObjectMemo';
import type { Account } from '../../models/Account';
import { useAppDispatch } from '../../requests/useAppDispatch';
import { useRequestWithFeedback } from '../../requests/useRequestWithFeedback';
import { useFeature } from '../features/hooks';
import { type AccountSortingReply, type AccountsReply, API } from './api';
import { selectBAccount, selectBAccounts, selectOneAccount } from './selectors';
import { accountSortingActions, accountsActions } from './slice';
import { getValidTransferDestinations, getValidTransferSources } from './transferPartners';

type StateWithAccounts = Parameters<typeof selectBAccounts>[0];

export const useAccounts = () => useSelector(selectBAccounts);

export function useAccount(id: string | null | undefined): Account | undefined {
  return useSelector((state: StateWithAccounts) => selectOneAccount(state, id));
}

/** For an id that is known to be stored. */
export function useBAccount(id: string): Account {
  return useSelector((state: StateWithAccounts) => selectBAccount(state, id));
}

/** An account that isn't verified can be chosen nowhere. */
function isVerified({ verified }: Account): boolean {
  return Boolean(verified);
}

export function useValidTransferSources(destinationId?: string | null, areInternalTransfersAllowed = true): Account[] {
  return getValidTransferSources(useAccounts(), destinationId, areInternalTransfersAllowed).filter(isVerified);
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

export function useFetchAccounts() {
  const dispatch = useAppDispatch();
  const { send: sendRequest, loading, status } = useRequestWithFeedback();

  const send = useCallback(() => {
    sendRequest({
      action: API.fetchAll(),
      onData: (reply: AccountsReply) => {
        dispatch(accountsActions.receive(reply, true));
      },
    });
  }, [dispatch, sendRequest]);
  // Balances are never taken as known: whoever asks for them wants them fresh.
  return useObjectMemo({ send, loading, error: status === 'error', hasData: false });
}

export function useFetchAccountSorting() {
  const dispatch = useAppDispatch();
  const { send: sendRequest, loading, status } = useRequestWithFeedback();

  const send = useCallback(() => {
    sendRequest({
      action: API.sorting(),
      onData: (reply: AccountSortingReply) => {
        dispatch(accountSortingActions.receive(reply));
      },
    });
  }, [dispatch, sendRequest]);
  return useObjectMemo({ send, loading, error: status === 'error' });
}
