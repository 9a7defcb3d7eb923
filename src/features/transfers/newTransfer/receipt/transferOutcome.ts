import { entities } from '@/library';

/** "underWay" is whatever the bank calls neither done nor refused. */
export type TransferOutcome = 'success' | 'underWay' | 'rejected';

const REFUSALS: readonly unknown[] = ['declined', 'rejected'];
const SUCCESSES: readonly unknown[] = entities.transfers.FedNowPaymentSuccessStates;

/** What became of a transfer, from its own state and, where the other bank has its word to say, that of the payment. */
export function readOutcome({
  transferState,
  paymentIdentification,
  fednowPayment,
}: ReturnType<typeof entities.transfers.slice.reducer>): TransferOutcome {
  if (REFUSALS.includes(transferState) || REFUSALS.includes(fednowPayment?.state)) {
    return 'rejected';
  }
  const isPaid = !paymentIdentification || SUCCESSES.includes(fednowPayment?.state);
  return transferState === 'processed' && isPaid ? 'success' : 'underWay';
}
