import { isRecord } from '../../requests/createRecordReader';

/** "underWay": the bank hasn't completed the transfer yet. */
export type TransferOutcome = 'success' | 'underWay' | 'rejected';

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
 * Maps the bank's state of an instant transfer to an outcome. An unknown state isn't "rejected", because the member
 * might then send the money again.
 */
export function toTransferOutcome(state?: string | null): TransferOutcome {
  const word = state ?? '';
  return OUTCOMES[word] ?? (REJECTED_STATE.test(word) ? 'rejected' : 'underWay');
}

/**
 * True if a successful response contains a rejected payment. The payment is the response itself or one of its fields.
 */
export function isRejectedPayment(reply: unknown): boolean {
  const records = [reply, ...Object.values(Object(reply))].filter(isRecord);
  return records.some(({ state, dual_approval_state }) => REJECTED_STATE.test(String(state || dual_approval_state)));
}
