import { entities } from '@/library';

/** "underWay" is whatever the bank calls neither done nor refused. */
export type TransferOutcome = 'success' | 'underWay' | 'rejected';

const REFUSALS: readonly unknown[] = ['declined', 'rejected'];
const SUCCESSES: readonly unknown[] = entities.transfers.FedNowPaymentSuccessStates;

/** What became of a transfer, from its own state and that of the instant payment, where there is one. */
export function readOutcome(
  transferState: string | undefined,
  payment: entities.transfers.FedNowPaymentRecord | undefined,
): TransferOutcome {
  if (REFUSALS.includes(transferState) || REFUSALS.includes(payment?.state)) {
    return 'rejected';
  }
  const isPaid = !payment || SUCCESSES.includes(payment.state);
  return transferState === 'processed' && isPaid ? 'success' : 'underWay';
}
