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
    /** Transfers and bills are read from the store. ACH payments aren't stored, so the params contain them. */
    ScheduledTransferDetail: { transferId: string } | { paymentId: string } | ACHPaymentDetailsProps;
  }
}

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

/** True if the member has any of these permissions, or the older permission for all payments. */
function useHasWritePermission(...rights: PermissionGrant[]): boolean {
  return useBusinessPermissions([TRANSACTION, ...rights]).includes(true);
}

/** Returns permissions, any of which allows changing the transfer. An unknown account may be internal or external. */
function getSufficientPermissions(transfer?: TransferSchedule): PermissionGrant[] {
  const accounts = [transfer?.sourceAccount(), transfer?.destinationAccount()];
  if (accounts.some((account) => account?.isExternal())) {
    return [ACH_TRANSFER];
  }
  return accounts.includes(undefined) ? [INTRA_INSTITUTION_TRANSFER, ACH_TRANSFER] : [INTRA_INSTITUTION_TRANSFER];
}

/**
 * False if the form can't show the schedule: its rule isn't supported, or a frequency that the form doesn't offer, such
 * as "Every 3 months", has no next date.
 */
function isEditableSchedule({ recurring_rule, frequency, next_transfer_at }: TransferSchedule): boolean {
  const isOffered = Object.values<string | undefined>(FREQUENCIES).includes(frequency);
  return !recurring_rule || isOffered || Boolean(frequency && next_transfer_at);
}

/** A transfer in the edit form or, if the member can't change it, in read-only rows. */
function TransferDetails({ transferId }: { transferId: string }) {
  const { features, isMobileEnabled } = useFeature();
  const { deserializedTransfer, deleteTransfer, ...shown } = useTransferDetails(transferId);
  const canWrite = useHasWritePermission(...getSufficientPermissions(deserializedTransfer));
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
