import type { Action } from '../../requests/action';
import type { Cents } from '../../utils/money';

export interface LoanPayment {
  from_account: string;
  /** Id of the loan account. */
  to_account: string;
  amount: Cents;
  /** "principal": the whole amount reduces the loan's principal. */
  payment_type: 'principal' | 'default';
}

/** All attempts at the same payment must use the same idempotency key, so that the bank books it only once. */
function makeInternalPayment(payload: LoanPayment, idempotencyKey: string): Action {
  return { url: 'internal_loan_payments/', options: { method: 'POST', payload, idempotencyKey } };
}

export const API = {
  makeInternalPayment,
  makeInternalPrincipalPayment: makeInternalPayment,
  makeInternalDefaultPayment: makeInternalPayment,
  makeScheduledTransfer: (payload: object, idempotencyKey: string): Action => ({
    url: 'transfers/scheduled',
    options: { method: 'POST', payload, idempotencyKey },
  }),
};
