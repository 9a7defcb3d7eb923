import { entities, type TransferOutcome } from '@/library';

/** What became of a transfer. Of an instant one that the bank has taken, the other bank has the last word. */
export function getTransferOutcome({
  transferState,
  paymentIdentification,
  fednowPayment,
}: ReturnType<typeof entities.transfers.slice.reducer>): TransferOutcome {
  const outcome = entities.transfers.toTransferOutcome(transferState);
  return paymentIdentification && outcome !== 'rejected'
    ? entities.transfers.toTransferOutcome(fednowPayment?.state)
    : outcome;
}
