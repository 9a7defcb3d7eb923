/*
 * Asks for confirmation before a scheduled item is deleted and reports the outcome as drawer
 * events. The exported drawers each hand their own delete request to one shared component, which
 * sends the item and turns the callbacks into events. Closing without confirming is reported as an
 * error too, because the opener freezes its item while the drawer is open and relies on that event
 * to thaw it.
 */
import { useEffect, useRef } from 'react';
import { useDeletePayment } from '@/hooks/billPay/billPayRequests';
import {
  useDeleteScheduledACHPayment,
  useDeleteTransferRequest,
} from '@/hooks/scheduledTransfers/scheduledTransferRequests';
import type { ChangeCallbacks } from '@/hooks/scheduledTransfers/useChangeScheduledItem';
import { useL10n } from '@/l10n';
import type { ACHPaymentRecord } from '@/library';
import type { BillPayment } from '@/store/slices/billPay';
import type { ScheduledTransfer } from '@/store/slices/scheduledTransfers';
import { ConfirmationDrawer, DrawerEventNames, type DrawerScreenProps } from '@/ui/drawers';

/** The item to delete, and the question in the confirmation drawer. */
export interface Deletion<Item> {
  /** Undefined if the item wasn't in the store. */
  item: Item | undefined;
  /**
   * Complete, translated text. For a recurring ACH payment with a count of 12 it holds the
   * question, a blank line and a note about future payments; with a count of 1 and no end date,
   * just the question.
   */
  description: string;
}

interface DeleteConfirmationProps<Item> extends DrawerScreenProps<Deletion<Item>> {
  request: { send(item: Item, callbacks: ChangeCallbacks): void; loading: boolean };
  testID?: string;
}

function DeleteConfirmation<Item>({ request, testID, route, close, emit }: DeleteConfirmationProps<Item>) {
  const { t } = useL10n();
  const { item, description } = route.params;
  // A ref, because the second tap of a double tap arrives before the next render.
  const isPressed = useRef(false);
  // Reports a cancelled deletion when the drawer closes. Android's Back button calls no handler, only this cleanup.
  useEffect(
    () => () => {
      // After a confirmation the request reports its own outcome, so nothing is added here. `emit`
      // has to keep its identity between renders: a new one would run this cleanup while the
      // drawer is still open.
      if (!isPressed.current) {
        emit(DrawerEventNames.onError);
      }
    },
    [emit],
  );
  const confirm = () => {
    // Without an item nothing is sent, and closing the drawer then counts as a cancellation.
    if (isPressed.current || !item) {
      return;
    }
    // Never reset, not even after a failure, because the drawer closes when the request ends and a
    // new attempt starts with a newly opened one.
    isPressed.current = true;
    request.send(item, {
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

/**
 * The request hook is called in this wrapper because hooks can't be chosen conditionally inside
 * the shared component.
 */
export function TransferDrawer(props: DrawerScreenProps<Deletion<ScheduledTransfer>>) {
  const request = useDeleteTransferRequest();
  return <DeleteConfirmation {...props} request={request} testID="confirmation-drawer-delete-scheduled-transfer" />;
}

export function PaymentDrawer(props: DrawerScreenProps<Deletion<BillPayment>>) {
  const request = useDeletePayment();
  return <DeleteConfirmation {...props} request={request} testID="confirmation-drawer-delete-scheduled-payment" />;
}

export function ScheduledACHDeleteDrawer(props: DrawerScreenProps<Deletion<ACHPaymentRecord>>) {
  const request = useDeleteScheduledACHPayment();
  return <DeleteConfirmation {...props} request={request} />;
}
