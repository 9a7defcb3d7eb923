import { useEffect } from 'react';
import { useProfileSwitch } from '@/features/auth';
import { useOnboardingPrompts } from '@/features/start';
import { useFetchSupportInfo } from '@/hooks/support/supportRequests';
import { useFetchPendingTransactions } from '@/hooks/transactions/transactionRequests';
import { useIsBusinessUser } from '@/library';
import { useFeature } from '@/store/featureStages';
import { FeedEvents } from '../refresh/FeedEvents';
import { useFeedEvent } from '../refresh/useFeedEvent';
import {
  CARDS,
  RECIPIENTS,
  SETTLED_DUAL_APPROVALS,
  SUPPORT_TEAMS,
  THREADS,
  UNSETTLED_DUAL_APPROVALS,
  useBackgroundFetch,
  WIRE_RECIPIENTS,
  WIRE_TEMPLATES,
} from './fetches';
import { useDualApprovalToast } from './useDualApprovalToast';

/** Fetches what no section of the feed fetches, and raises the notices that belong to an arrival on it. */
export function useBackgroundActions(): void {
  const isBusinessUser = useIsBusinessUser();
  const { isMobileEnabled } = useFeature();
  const { send: fetchPendingTransactions } = useFetchPendingTransactions();
  const { send: fetchSupportInfo } = useFetchSupportInfo();
  const fetchSettledDualApprovals = useBackgroundFetch(SETTLED_DUAL_APPROVALS);
  const fetchUnsettledDualApprovals = useBackgroundFetch(UNSETTLED_DUAL_APPROVALS);
  const fetchThreads = useBackgroundFetch(THREADS);
  const fetchSupportTeams = useBackgroundFetch(SUPPORT_TEAMS);
  const fetchCards = useBackgroundFetch(CARDS);
  const fetchTemplates = useBackgroundFetch(WIRE_TEMPLATES);
  const fetchWireRecipients = useBackgroundFetch(WIRE_RECIPIENTS);
  const fetchRecipients = useBackgroundFetch(RECIPIENTS);

  useFeedEvent(FeedEvents.REFRESH_HIGH_PRIORITY, fetchPendingTransactions);
  useFeedEvent(FeedEvents.REFRESH_LOW_PRIORITY, () => {
    if (isBusinessUser) {
      fetchSettledDualApprovals();
      fetchUnsettledDualApprovals();
    }
    fetchThreads();
    fetchSupportInfo();
    fetchSupportTeams();
    if (isMobileEnabled('mobile_card_controls')) {
      fetchCards();
    }
    if (isMobileEnabled('mobile_fedwire_templates')) {
      fetchTemplates();
      fetchWireRecipients();
    }
    if (isMobileEnabled('mobile_ach_dual_approvals')) {
      fetchRecipients();
    }
  });

  useOnboardingPrompts();
  useDualApprovalToast();
  const greetAfterProfileSwitch = useProfileSwitch();
  useEffect(greetAfterProfileSwitch, [greetAfterProfileSwitch]);
}
