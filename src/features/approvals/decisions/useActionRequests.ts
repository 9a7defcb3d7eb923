import { useNavigation } from '@react-navigation/native';
import { logFirebaseEvent } from '@/analytics';
import { useAppRating } from '@/features/start';
import type { ApprovalDecision } from '@/library';
import type { DrawerScreenProps } from '@/ui/drawers';
import { useApproveOrReject } from './decisionRequests';

/** Emitted after a successful decision in the drawer, with `{ action: 'approve' }` or `{ action: 'reject' }`. */
export const DrawerEvents = { onDecision: 'onDecision' } as const;

export interface ActionRequestsProps extends Pick<DrawerScreenProps, 'close' | 'emit'> {
  dualApprovalId: string;
}

/** Approves or rejects the payment in a drawer, which closes after every response, including errors. */
export function useActionRequests({ dualApprovalId, close, emit }: ActionRequestsProps) {
  const { decide: send, ...loading } = useApproveOrReject(dualApprovalId);
  const promptRating = useAppRating();
  const { isFocused } = useNavigation();

  const decide = (action: ApprovalDecision) => {
    send(action, {
      onSuccess: () => {
        emit(DrawerEvents.onDecision, { action });
        // If the drawer was closed during the request, the rating prompt could cover another payment.
        if (isFocused()) {
          promptRating();
        }
      },
      onFinally: close,
    });
    logFirebaseEvent(`tap_${action}`);
  };
  return {
    approveRequest: () => decide('approve'),
    rejectRequest: () => decide('reject'),
    ...loading,
  };
}
