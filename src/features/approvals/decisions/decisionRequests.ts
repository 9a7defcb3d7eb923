import { useCallback, useRef } from 'react';
import { useStore } from 'react-redux';
import { useRefreshAfterTransfer } from '@/features/transfers';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { type ApprovalDecision, entities, modules, useObjectMemo, useReferenceTo } from '@/library';
import type { RootState } from '@/store/reducers';
import { useConfirmRecipient } from './useConfirmRecipient';

const { API, actions, selectDualApproval, useFetchSettledDualApprovals, useFetchUnsettledDualApprovals } =
  entities.dualApprovals;
const { isRejectedPayment } = entities.transfers;

interface Callbacks {
  /** Runs before the request. Resolves to false to cancel the request, after showing the reason. */
  mayLeave?: () => Promise<boolean>;
  onSuccess?: () => void;
  /** Called last, after a success or an error. Not called if nothing was sent. */
  onFinally?: () => void;
}

/** Sends a decision with `usePaymentRequest`, which prevents duplicates, because an approval moves money. */
function useDecisionRequest(decision: ApprovalDecision, texts: { success: string; error: string; unknown: string }) {
  const { dispatch, getState } = useStore<RootState>();
  const { send: sendDecision, loading } = modules.transfers.usePaymentRequest();
  const { send: fetchAnswered } = useFetchSettledDualApprovals();
  const { send: fetchPending } = useFetchUnsettledDualApprovals();
  const latestTexts = useReferenceTo(texts);
  const { throwToast, closeToast } = useToasts();
  const send = useCallback(
    async (approvalId: string, { mayLeave, onSuccess, onFinally }: Callbacks = {}) => {
      const ending = await sendDecision({
        action: API.actionDualApproval(approvalId, decision),
        texts: {
          ...latestTexts.current,
          // After a rejection, a rejected payment in the response is the expected result, not an error.
          isRefused: (reply) => decision === 'approve' && isRejectedPayment(Object(reply).approval_request),
        },
        onData: (reply: Parameters<typeof actions.receive>[0]) => dispatch(actions.receive(reply)),
        mayLeave,
      });
      if (!ending) {
        return;
      }
      const { outcome, message } = ending;
      // The id belongs to the payment, so a toast only replaces earlier toasts about the same payment.
      const uniqueId = `approval ${approvalId}`;
      if (outcome === 'done') {
        closeToast(uniqueId);
        ending.tell();
        onSuccess?.();
      } else {
        ending.tell(() => throwToast({ kind: modules.transfers.TOAST_KINDS[outcome], message, uniqueId }));
      }
      if (!selectDualApproval(getState(), approvalId)?.responder) {
        // The decision isn't in the store: a colleague decided first or withdrew the payment, or the response was lost
        // or incomplete.
        fetchAnswered();
        fetchPending();
      }
      onFinally?.();
    },
    [decision, dispatch, getState, fetchAnswered, fetchPending, latestTexts, sendDecision, throwToast, closeToast],
  );
  return useObjectMemo({ send, loading });
}

export function useApproveDualApproval() {
  const { t } = useL10n();
  return useDecisionRequest('approve', {
    success: t('dual-approval-approve-success', 'Payment approved. The submitter has been notified.'),
    error: t('dual-approval-approve-error', 'Could not approve payment.'),
    unknown: t(
      'dual-approval-approve-unknown',
      'This payment may have been approved. Please check your approval history.',
    ),
  });
}

export function useRejectDualApproval() {
  const { t } = useL10n();
  return useDecisionRequest('reject', {
    success: t('dual-approval-reject-success', 'Payment rejected. The submitter has been notified.'),
    error: t('dual-approval-reject-error', 'Could not reject payment.'),
    unknown: t(
      'dual-approval-reject-unknown',
      'This payment may have been rejected. Please check your approval history.',
    ),
  });
}

/**
 * Approves or rejects a payment. While the request is in flight, a second decision is ignored, because its request
 * could reach the bank before the first one.
 */
export function useApproveOrReject(approvalId: string) {
  const { send: approve, loading: approveLoading } = useApproveDualApproval();
  const { send: reject, loading: rejectLoading } = useRejectDualApproval();
  const { refresh } = useRefreshAfterTransfer();
  const { confirmRecipient, isConfirming } = useConfirmRecipient(approvalId);
  const isDeciding = useRef(false);
  const decide = (decision: ApprovalDecision, callbacks?: Callbacks) => {
    if (!isDeciding.current) {
      isDeciding.current = true;
      const send = decision === 'approve' ? approve : reject;
      send(approvalId, { ...callbacks, mayLeave: () => confirmRecipient(decision) }).finally(() => {
        isDeciding.current = false;
        if (decision === 'approve') {
          refresh();
        }
      });
    }
  };
  return { decide, approveLoading: approveLoading || isConfirming, rejectLoading };
}
