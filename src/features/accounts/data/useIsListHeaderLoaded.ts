import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { useFeature } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectArePayeesLoaded, selectPayments } from '@/store/slices/billPay';
import { AccountLoading } from './AccountLoading';

/** Nobody waits longer for what they may not have. */
const PATIENCE_MS = 1000;

const FAILED = ['otherItemsFailed'] as const;

/** Whether the bank has said what stands above an account's history. */
export function useAreAccountSectionsLoaded(accountId: string): boolean {
  const hasBills = useFeature().featureEnabled('bill_pay');
  return useSelector((state: RootState) => {
    // Only a bill is shown with its payee.
    const areBillsKnown =
      state.billPay.payments.lastUpdated !== null &&
      (selectArePayeesLoaded(state) || selectPayments(state, accountId).length === 0);
    return (
      state.accountHolds.byId[accountId]?.isFetching === false &&
      state.scheduledTransfers.total !== null &&
      (!hasBills || areBillsKnown)
    );
  });
}

/**
 * Whether there is anything left to wait for above an account's history, which it would push down while somebody reads it.
 * What still comes later, such as a wire, moves it by no more than a row.
 */
export function useIsListHeaderLoaded(accountId: string): boolean {
  const isStored = useAreAccountSectionsLoaded(accountId);
  const hasEnded = AccountLoading.useLoadingState(FAILED) || isStored;
  // It stays known while the bank is asked again.
  const [isKnown, setIsKnown] = useState(hasEnded);
  if (hasEnded && !isKnown) {
    setIsKnown(true);
  }
  useEffect(() => {
    const timer = setTimeout(() => setIsKnown(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, []);
  return isKnown;
}
