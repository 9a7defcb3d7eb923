import { entities, type TransferOutcome } from '@/library';

/** Returns the outcome of a transfer. For an accepted instant transfer, the response of the receiving bank decides. */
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
