import { useRef } from 'react';
import { useDeletePayment } from '@/hooks/billPay/billPayRequests';
import {
  useDeleteScheduledACHPayment,
  useDeleteTransferRequest,
} from '@/hooks/scheduledTransfers/scheduledTransferRequests';
import { useL10n } from '@/l10n';
import { ConfirmationDrawer, DrawerEventNames, type DrawerScreenProps } from '@/ui/drawers';

/** What is about to be deleted, and the question about it. */
export interface Deletion {
  id: string;
  description: string;
}

interface DeleteConfirmationProps extends DrawerScreenProps<Deletion> {
  request: ReturnType<typeof useDeleteTransferRequest>;
  testID?: string;
}

function DeleteConfirmation({ request, testID, route, close, emit }: DeleteConfirmationProps) {
  const { t } = useL10n();
  const { id, description } = route.params;
  // Two quick presses see the same drawing.
  const isPressed = useRef(false);
  const confirm = () => {
    if (isPressed.current) {
      return;
    }
    isPressed.current = true;
    request.send(id, {
      onError: () => emit(DrawerEventNames.onError),
      onSuccess: () => emit(DrawerEventNames.onSuccess),
      onFinally: () => close(),
    });
  };
  return (
    <ConfirmationDrawer
      description={description}
      confirmLabel={t('edit-transfer-button-menu-delete', 'Yes, delete')}
      confirmAction={confirm}
      cancelLabel={t('edit-transfer-button-cancel', 'Cancel')}
      cancelAction={() => close()}
      loading={request.loading}
      testID={testID}
    />
  );
}

export function TransferDrawer(props: DrawerScreenProps<Deletion>) {
  const request = useDeleteTransferRequest();
  return <DeleteConfirmation {...props} request={request} testID="confirmation-drawer-delete-scheduled-transfer" />;
}

export function PaymentDrawer(props: DrawerScreenProps<Deletion>) {
  const request = useDeletePayment();
  return <DeleteConfirmation {...props} request={request} testID="confirmation-drawer-delete-scheduled-payment" />;
}

export function ScheduledACHDeleteDrawer(props: DrawerScreenProps<Deletion>) {
  const request = useDeleteScheduledACHPayment();
  return <DeleteConfirmation {...props} request={request} />;
}
