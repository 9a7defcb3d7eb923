/*
 * Listens for the feed's refresh events and starts requests in two groups: pending transactions at
 * high priority, the rest at low priority. It also connects the approvals request to its toast and
 * runs the onboarding prompts and the greeting after a profile switch. It returns nothing.
 */
import { useEffect } from 'react';
import { useProfileSwitch } from '@/features/auth';
import { useOnboardingPrompts } from '@/features/start';
import { useRequestCards } from '@/hooks/cardControls/cardRequests';
import { useFetchSupportTeams, usePrefetchThreads } from '@/hooks/messaging/messagingRequests';
import { useFetchSupportInfo } from '@/hooks/support/supportRequests';
import { useFetchPendingTransactions } from '@/hooks/transactions/transactionRequests';
import { useLastOutcome } from '@/hooks/useLastOutcome';
import { entities, useFeature } from '@/library';
import { FeedEvents } from '../refresh/FeedEvents';
import { useFeedEvent } from '../refresh/useFeedEvent';
import { useDualApprovalToast } from './useDualApprovalToast';

/** Fetches the data that no section of the feed fetches itself, and shows the feed's toasts. */
export function useBackgroundActions(): void {
  const { isMobileEnabled } = useFeature();
  const { send: fetchPendingTransactions } = useFetchPendingTransactions();
  const { send: fetchSupportInfo } = useFetchSupportInfo();
  const { send: fetchSettledDualApprovals } = entities.dualApprovals.useFetchSettledDualApprovals();
  // Kept whole, unlike the others, because useLastOutcome below needs the request itself and not
  // just its send function.
  const unsettledDualApprovals = entities.dualApprovals.useFetchUnsettledDualApprovals();
  const { send: fetchThreads } = usePrefetchThreads();
  const { send: fetchSupportTeams } = useFetchSupportTeams();
  const { send: fetchCards } = useRequestCards();
  const { send: fetchTemplates } = entities.fedwireTemplates.useFetchTemplates();
  const { send: fetchWireRecipients } = entities.wires.useFetchWireRecipients();
  const { send: fetchRecipients } = entities.recipients.useFetchRecipients();

  useFeedEvent(FeedEvents.REFRESH_HIGH_PRIORITY, fetchPendingTransactions);
  // The requests don't wait for each other, so none may rely on the reply to an earlier one. The
  // features are checked in here because the hooks above must be called on every render, whichever
  // features are on.
  useFeedEvent(FeedEvents.REFRESH_LOW_PRIORITY, () => {
    fetchSettledDualApprovals();
    unsettledDualApprovals.send();
    fetchThreads();
    fetchSupportInfo();
    fetchSupportTeams();
    if (isMobileEnabled('mobile_card_controls')) {
      fetchCards();
    }
    // One feature covers both requests: without it, neither templates nor wire recipients are
    // fetched here.
    if (isMobileEnabled('mobile_fedwire_templates')) {
      fetchTemplates();
      fetchWireRecipients();
    }
    if (isMobileEnabled('mobile_ach_dual_approvals')) {
      fetchRecipients();
    }
  });

  useOnboardingPrompts();
  // Only the request for unsettled approvals counts. An answer about settled ones doesn't enable
  // the toast.
  useDualApprovalToast(useLastOutcome([unsettledDualApprovals]) === 'answered');
  const greetAfterProfileSwitch = useProfileSwitch();
  // Runs after the first render and again whenever the function's identity changes, so a function
  // that is new on each render would run each time.
  useEffect(greetAfterProfileSwitch, [greetAfterProfileSwitch]);
}
