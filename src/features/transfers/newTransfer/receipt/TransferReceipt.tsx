/*
 * Shows a transfer's result on a receipt page whose title and rows follow one outcome: success,
 * under way or rejected. The outcome is derived from the `transfers` state in the store, while the
 * amount and the date come from the transfer form, which must therefore keep its values while the
 * receipt is open. `close` and `emit` are handed on to `ReceiptPage`.
 */
import { useSelector } from 'react-redux';
import { formatUtils, modules, type TransferOutcome } from '@/library';
import type { RootState } from '@/store/reducers';
import type { DrawerScreenProps } from '@/ui/drawers';
import { CopyableCell } from '@/ui/money/CopyableCell';
import { DetailRow } from '@/ui/money/DetailRow';
import { ReceiptPage } from '@/ui/money/ReceiptPage';
import { describeAccount, getFrequencyAndFirstDay, useDeliverySpeedLabel } from '../describeTransfer';
import { useTransferFundsTranslations } from '../useTransferFundsTranslations';
import { getTransferOutcome } from './transferOutcome';

/** Receipt with the outcome of the transfer, which is updated if the bank reports a new status. */
export function TransferReceipt({ close, emit }: Pick<DrawerScreenProps, 'close' | 'emit'>) {
  const texts = useTransferFundsTranslations();
  // The selector returns a plain string, so this subscription only causes a render when the
  // outcome itself changes.
  const outcome = useSelector(({ transfers }: RootState) => getTransferOutcome(transfers));
  // A further outcome would need an entry here and in the table in `ReceiptRows`.
  const title = {
    success: texts.headerTransferReceipt,
    underWay: texts.headerTransferUnderWay,
    rejected: texts.headerTransferRejected,
  }[outcome];
  return (
    <ReceiptPage
      outcome={outcome}
      title={title}
      anotherLabel={texts.labelMakeAnotherTransfer}
      close={close}
      emit={emit}
    >
      <ReceiptRows outcome={outcome} />
    </ReceiptPage>
  );
}

function ReceiptRows({ outcome }: { outcome: TransferOutcome }) {
  const texts = useTransferFundsTranslations();
  const { values } = modules.transfers.TransferForm.useForm();
  const destination = modules.transfers.useSelectedDestinationAccount();
  const isScheduled = modules.transfers.useIsScheduledTransfer();
  const paymentId = modules.transfers.useSubmittedTransferId();
  const { speed } = useDeliverySpeedLabel(texts);
  // The speed is only stated for a successful transfer. An instant transfer that still waits for
  // an answer shows its status instead, so that it isn't described as delivered.
  const deliverySpeed = {
    success: speed,
    underWay: texts.labelTransferUnderWay,
    rejected: texts.labelTransferRejected,
  }[outcome];
  // The limit of 15 applies to the account's name, and the masked number stays whole. The rows for
  // the date and the payment id are left out if they don't apply.
  return (
    <>
      <DetailRow pad={false} label={texts.labelDepositTo} value={describeAccount(destination, 15)} />
      <DetailRow label={texts.labelAmount} value={formatUtils.currency(values.amount)} />
      <DetailRow label={texts.labelDeliverySpeed} value={deliverySpeed} />
      {/* The date shows that a scheduled transfer hasn't been made yet. */}
      {isScheduled && (
        <DetailRow label={texts.labelDate} value={formatUtils.americanDate(getFrequencyAndFirstDay(values).firstDay)} />
      )}
      {paymentId && (
        <DetailRow label={texts.labelPaymentId} value={<CopyableCell value={paymentId} maxLength={15} />} />
      )}
    </>
  );
}
