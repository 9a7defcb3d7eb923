import type { TransferSubmitReply } from './slice';

/** "underWay" is what the bank still waits for. */
export type TransferOutcome = 'success' | 'underWay' | 'rejected';

/** The states of a payment that count as a successful instant transfer. */
export const FedNowPaymentSuccessStates = ['posted', 'accepted_without_post'] as const;

const OUTCOMES: Readonly<Partial<Record<string, TransferOutcome>>> = {
  ...Object.fromEntries(FedNowPaymentSuccessStates.map((state) => [state, 'success'])),
  processed: 'success',
  awaiting_response: 'underWay',
  pending: 'underWay',
  processing: 'underWay',
  scheduled: 'underWay',
  submitted: 'underWay',
};

/**
 * What the bank's word for a transfer, or for the payment of an instant one, means for the money. Nobody may wait for a
 * transfer that has failed, whatever the bank calls that.
 */
export function readTransferState(state?: string | null): TransferOutcome {
  return state ? (OUTCOMES[state] ?? 'rejected') : 'underWay';
}

const REFUSAL = /declin|reject|refus|den(y|ied)|fail|error|cancel|void|expire|return|revers/i;

/**
 * Whether the bank has taken a transfer and made nothing of it. Only an instant one is followed by its state; of any other, a
 * word that nobody knows is no refusal: whoever took it for one would send the money again.
 */
export function isRefusedTransfer(transfer?: TransferSubmitReply['transfer'] | null): boolean {
  const { payment_identification, state } = transfer ?? {};
  return typeof payment_identification === 'string'
    ? readTransferState(state) === 'rejected'
    : REFUSAL.test(state ?? '');
}
