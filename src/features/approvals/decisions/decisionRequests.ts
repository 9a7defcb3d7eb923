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
  /** Resolves to false if the decision must not be sent, after it has shown why. */
  mayLeave?: () => Promise<boolean>;
  onSuccess?: () => void;
  /** Called last, however the bank has answered. Not called if nothing was sent. */
  onFinally?: () => void;
}

/** An approval moves money, so its answer counts as that to a payment does. */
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
          // A payment that was to be rejected is.
          isRefused: (reply) => decision === 'approve' && isRejectedPayment(Object(reply).approval_request),
        },
        onData: (reply: Parameters<typeof actions.receive>[0]) => dispatch(actions.receive(reply)),
        mayLeave,
      });
      if (!ending) {
        return;
      }
      const { outcome, message } = ending;
      // What was said of an earlier try goes, wherever that was, while another payment keeps its own notice.
      const uniqueId = `approval ${approvalId}`;
      if (outcome === 'done') {
        closeToast(uniqueId);
        ending.tell();
        onSuccess?.();
      } else {
        ending.tell(() => throwToast({ kind: modules.transfers.TOAST_KINDS[outcome], message, uniqueId }));
      }
      if (!selectDualApproval(getState(), approvalId)?.responder) {
        // Somebody else may have been faster or taken the payment back, or the answer got lost or says too little.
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
 * Both answers to one request. While one of them is on its way the other isn't sent, however quickly it is pressed: the bank
 * would take whichever arrives first.
 */
export function useApproveOrReject(approvalId: string, { isAccountShown = false } = {}) {
  const { send: approve, loading: approveLoading } = useApproveDualApproval();
  const { send: reject, loading: rejectLoading } = useRejectDualApproval();
  const { refresh } = useRefreshAfterTransfer();
  const { confirmRecipient, isConfirming } = useConfirmRecipient(approvalId, isAccountShown);
  const isDeciding = useRef(false);
  const decide = (decision: ApprovalDecision, callbacks?: Callbacks) => {
    if (!isDeciding.current) {
      isDeciding.current = true;
      const send = decision === 'approve' ? approve : reject;
      const mayLeave = decision === 'approve' ? confirmRecipient : undefined;
      send(approvalId, { ...callbacks, mayLeave }).finally(() => {
        isDeciding.current = false;
        if (decision === 'approve') {
          refresh();
        }
      });
    }
  };
  return { decide, approveLoading: approveLoading || isConfirming, rejectLoading };
}
