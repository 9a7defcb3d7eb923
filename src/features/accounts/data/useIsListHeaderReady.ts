import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { useFeature } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectArePayeesLoaded, selectPayments } from '@/store/slices/billPay';
import { AccountLoading } from './AccountLoading';

/** Maximum time that the transaction history waits for the sections above it. */
const PATIENCE_MS = 1000;

const FAILED = ['otherItemsFailed'] as const;

/** True once the holds, scheduled transfers and bills of the account have loaded. */
export function useAreAccountSectionsLoaded(accountId: string): boolean {
  const hasBills = useFeature().featureEnabled('bill_pay');
  return useSelector((state: RootState) => {
    // Payees are needed only if there are bills to show.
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
 * True once the sections above the transaction history have loaded, failed or timed out. Until then, the history is
 * hidden, so that it never jumps. Wires aren't awaited, because they add only one row.
 */
export function useIsListHeaderReady(accountId: string): boolean {
  const isStored = useAreAccountSectionsLoaded(accountId);
  const hasEnded = AccountLoading.useLoadingState(FAILED) || isStored;
  // Stays true while the sections are refreshed.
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
