import type { ScreenProps } from '@/hooks/navigation/routes';
import {
  FREQUENCIES,
  PERMISSION,
  type PermissionGrant,
  type TransferSchedule,
  useBusinessPermissions,
  useFeature,
} from '@/library';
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

const { TRANSACTION, INTRA_INSTITUTION_TRANSFER, ACH_TRANSFER, PAYMENT } = PERMISSION.BUSINESS.WRITE;

/** Whoever may make such a payment may also change and delete it. Older roles have one right for payments of every kind. */
function useHasWritePermission(...rights: PermissionGrant[]): boolean {
  return useBusinessPermissions([TRANSACTION, ...rights]).includes(true);
}

/** Of an account that the member has lost since, nobody can say whether it is at another bank. */
function getRequiredPermissions(transfer?: TransferSchedule): PermissionGrant[] {
  const accounts = [transfer?.sourceAccount(), transfer?.destinationAccount()];
  if (accounts.some((account) => account?.isExternal())) {
    return [ACH_TRANSFER];
  }
  return accounts.includes(undefined) ? [INTRA_INSTITUTION_TRANSFER, ACH_TRANSFER] : [INTRA_INSTITUTION_TRANSFER];
}

/** The bank knows more schedules than the form, such as "Every 3 months". */
function isEditableSchedule({ recurring_rule, frequency }: TransferSchedule): boolean {
  return !recurring_rule || Object.values<string | undefined>(FREQUENCIES).includes(frequency);
}

/** Where the member may change a transfer, it opens in its form. */
function TransferDetails({ transferId }: { transferId: string }) {
  const { features, isMobileEnabled } = useFeature();
  const { deserializedTransfer, deleteTransfer, ...shown } = useTransferDetails(transferId);
  const canWrite = useHasWritePermission(...getRequiredPermissions(deserializedTransfer));
  const canEdit = canWrite && isMobileEnabled('edit_scheduled_transfers');
  if (canEdit && deserializedTransfer?.isEditable(features) && isEditableSchedule(deserializedTransfer)) {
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
  const canWrite = useHasWritePermission(PAYMENT);
  const { deleteTransfer, ...shown } = usePaymentDetails(paymentId);
  return <BaseDetails {...shown} onDelete={canWrite ? deleteTransfer : undefined} />;
}
