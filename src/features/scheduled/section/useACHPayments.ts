/*
 * Requests an account's ACH payments when the screen is focused and keeps them in local state.
 * Scheduled payments and those awaiting approval have separate requests, feature checks and lists.
 * Once either list has a payment, the recipients are requested too.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { runWhenIdle } from '@/hooks/runWhenIdle';
import {
  useFetchAwaitingApprovalAchPayments,
  useFetchScheduledAchPayments,
} from '@/hooks/scheduledTransfers/scheduledTransferRequests';
import { type ACHPaymentRecord, entities, readACHPayments, reuseEqualParts, useFeature } from '@/library';

/** Returns the account's ACH payments: the scheduled ones, and separately those that wait for approval. */
export function useACHPayments(accountId: string) {
  const isFocused = useIsFocused();
  const { featureEnabled, isMobileEnabled } = useFeature();
  const canSchedule = featureEnabled('ach_payments_scheduled');
  const canApprove = isMobileEnabled('mobile_ach_payments') && featureEnabled('ach_payments');
  const [scheduled, setScheduled] = useState<ACHPaymentRecord[]>([]);
  const [awaitingApproval, setAwaitingApproval] = useState<ACHPaymentRecord[]>([]);
  const { send: fetchScheduled } = useFetchScheduledAchPayments();
  const { send: fetchAwaitingApproval } = useFetchAwaitingApprovalAchPayments();

  useEffect(() => {
    const storeIn = (setPayments: typeof setScheduled) => (reply: { results: ACHPaymentRecord[] }) => {
      const own = readACHPayments(reply).results.filter((payment) => payment.institution_account === accountId);
      // The updater form compares the reply with the latest list, not with the one from the render
      // that started the request.
      setPayments((known) => reuseEqualParts(known, own));
    };
    const ask = () => {
      if (canSchedule) {
        fetchScheduled({ onData: storeIn(setScheduled) });
      }
      if (canApprove) {
        fetchAwaitingApproval({ onData: storeIn(setAwaitingApproval) });
      }
    };
    // React calls the returned value as cleanup when focus is lost, a dependency changes or the
    // component unmounts. Regaining focus asks again.
    return isFocused ? runWhenIdle(ask) : undefined;
  }, [isFocused, canSchedule, canApprove, accountId, fetchScheduled, fetchAwaitingApproval]);

  // The names of the recipients have to be fetched, because the payments contain only their ids.
  const { send: fetchRecipients } = entities.recipients.useFetchRecipients();
  // As a dependency, the boolean ignores growth from 1 payment to 3, so only the change from none
  // to some triggers a request.
  const isAny = scheduled.length + awaitingApproval.length > 0;
  useEffect(() => {
    if (isAny) {
      fetchRecipients();
    }
  }, [isAny, fetchRecipients]);
  return { scheduled, awaitingApproval };
}
