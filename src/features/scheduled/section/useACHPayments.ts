import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import {
  useFetchAwaitingApprovalAchPayments,
  useFetchScheduledAchPayments,
} from '@/hooks/transfers/scheduledTransferRequests';
import { keepEqual, recipientsActions, useRequestWithFeedback } from '@/library';
import { useFeature } from '@/store/featureStages';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { type ACHPayment, readACHPayments } from './achPayment';

type RecipientsReply = { results: Parameters<typeof recipientsActions.setMany>[0] };

/** The payments know their recipients by id only. */
function useFetchRecipients(isNeeded: boolean): void {
  const dispatch = useStoreDispatch();
  const { send } = useRequestWithFeedback();
  useEffect(() => {
    if (isNeeded) {
      send({
        action: { url: 'recipients/' },
        onData: ({ results }: RecipientsReply) => {
          dispatch(recipientsActions.setMany(results));
        },
      });
    }
  }, [isNeeded, send, dispatch]);
}

/** The account's payments to companies: the planned ones, then those that wait for an approval. */
export function useACHPayments(accountId: string): ACHPayment[] {
  const isFocused = useIsFocused();
  const { featureEnabled, isMobileEnabled } = useFeature();
  const canSchedule = featureEnabled('ach_payments_scheduled');
  const canApprove = isMobileEnabled('mobile_ach_payments') && featureEnabled('ach_payments');
  const [scheduled, setScheduled] = useState<ACHPayment[]>([]);
  const [awaitingApproval, setAwaitingApproval] = useState<ACHPayment[]>([]);
  const { send: fetchScheduled } = useFetchScheduledAchPayments();
  const { send: fetchAwaitingApproval } = useFetchAwaitingApprovalAchPayments();

  useEffect(() => {
    const storeIn = (setPayments: typeof setScheduled) => (reply: { results: ACHPayment[] }) => {
      const own = readACHPayments(reply).results.filter((payment) => payment.institution_account === accountId);
      setPayments((known) => keepEqual(known, own));
    };
    if (isFocused && canSchedule) {
      fetchScheduled({ onData: storeIn(setScheduled) });
    }
    if (isFocused && canApprove) {
      fetchAwaitingApproval({ onData: storeIn(setAwaitingApproval) });
    }
  }, [isFocused, canSchedule, canApprove, accountId, fetchScheduled, fetchAwaitingApproval]);

  const payments = [...scheduled, ...awaitingApproval];
  useFetchRecipients(payments.length > 0);
  return payments;
}
