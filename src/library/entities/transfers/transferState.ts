import { isRecord } from '../../requests/createRecordReader';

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

const REJECTED_STATE = /declin|reject|refus|den(y|ied)|fail|error|cancel|void|expire|return|revers/i;

/**
 * What the bank's word for an instant transfer means for the money. One that nobody knows is neither good nor bad news:
 * whoever took it for a refusal would send the money again.
 */
export function toTransferOutcome(state?: string | null): TransferOutcome {
  const word = state ?? '';
  return OUTCOMES[word] ?? (REJECTED_STATE.test(word) ? 'rejected' : 'underWay');
}

/** Whether the bank has taken a payment and made nothing of it. The reply is the payment, or holds it by its name. */
export function isRejectedPayment(reply: unknown): boolean {
  const records = [reply, ...Object.values(Object(reply))].filter(isRecord);
  return records.some(({ state, dual_approval_state }) => REJECTED_STATE.test(String(state || dual_approval_state)));
}
