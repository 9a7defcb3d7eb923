import type { ScreenProps } from '@/hooks/navigation/routes';
import { FREQUENCIES, PERMISSION, type TransferSchedule, useBusinessPermissions, useFeature } from '@/library';
import { EditScheduledTransferScreen } from '../editing/EditScheduledTransferScreen';
import {
  type ACHPaymentDetailsProps,
  ACHPaymentTransferDetails,
  ScheduledACHPaymentTransferDetails,
} from './ACHPaymentDetails';
import { BaseDetails } from './BaseDetails';
import { usePaymentDetails } from './usePaymentDetails';
import { useTransferDetails } from './useTransferDetails';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    /** Transfers and bills are followed in the store. Payments to companies are shown as they were when the screen opened. */
    ScheduledTransferDetail: { transferId: string } | { paymentId: string } | ACHPaymentDetailsProps;
  }
}

/** One of the things that are still to happen on an account. */
export function ScheduledTransferDetailsScreen({ route: { params } }: ScreenProps<'ScheduledTransferDetail'>) {
  if ('transferId' in params) {
    return <TransferDetails transferId={params.transferId} />;
  }
  if ('paymentId' in params) {
    return <PaymentDetails paymentId={params.paymentId} />;
  }
  return params.frequency ? (
    <ScheduledACHPaymentTransferDetails {...params} />
  ) : (
    <ACHPaymentTransferDetails {...params} />
  );
}

const ASKED = [PERMISSION.BUSINESS.WRITE.TRANSACTION];

function useHasWritePermission(): boolean {
  const [hasPermission = false] = useBusinessPermissions(ASKED);
  return hasPermission;
}

/** The bank knows more schedules than the form, such as "Every 3 months". */
function isInForm({ recurring_rule, frequency }: TransferSchedule): boolean {
  return !recurring_rule || Object.values<string | undefined>(FREQUENCIES).includes(frequency);
}

/** Where the member may change a transfer, it opens in its form. */
function TransferDetails({ transferId }: { transferId: string }) {
  const { features, isMobileEnabled } = useFeature();
  const canWrite = useHasWritePermission();
  const { deserializedTransfer, deleteTransfer, ...shown } = useTransferDetails(transferId);
  const canEdit = canWrite && isMobileEnabled('edit_scheduled_transfers');
  if (canEdit && deserializedTransfer?.isEditable(features) && isInForm(deserializedTransfer)) {
    return (
      <EditScheduledTransferScreen
        transferId={transferId}
        deserializedTransfer={deserializedTransfer}
        deleteTransfer={deleteTransfer}
      />
    );
  }
  return <BaseDetails {...shown} onDelete={canWrite ? deleteTransfer : undefined} />;
}

function PaymentDetails({ paymentId }: { paymentId: string }) {
  const canWrite = useHasWritePermission();
  const { deleteTransfer, ...shown } = usePaymentDetails(paymentId);
  return <BaseDetails {...shown} onDelete={canWrite ? deleteTransfer : undefined} />;
}
