import { useNavigation } from '@react-navigation/native';
import { logFirebaseEvent } from '@/analytics';
import { useAppRating } from '@/features/start';
import type { ApprovalDecision } from '@/library';
import type { DrawerScreenProps } from '@/ui/drawers';
import { useApproveOrReject } from './decisionRequests';

/** Tells whoever opened the drawer what was decided in it: `{ action: 'approve' }`. */
export const DrawerEvents = { onDecision: 'onDecision' } as const;

export interface ActionRequestsProps extends Pick<DrawerScreenProps, 'close' | 'emit'> {
  dualApprovalId: string;
}

/** Decides on a payment in a drawer, which closes whatever the bank says. */
export function useActionRequests({ dualApprovalId, close, emit }: ActionRequestsProps) {
  const { decide: send, ...loading } = useApproveOrReject(dualApprovalId, { isAccountShown: true });
  const promptRating = useAppRating();
  const { isFocused } = useNavigation();

  const decide = (action: ApprovalDecision) => {
    send(action, {
      onSuccess: () => {
        emit(DrawerEvents.onDecision, { action });
        // Whoever has closed the drawer meanwhile may be looking at the next payment.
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
