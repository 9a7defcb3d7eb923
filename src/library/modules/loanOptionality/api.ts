import type { Action } from '../../requests/action';
import type { Cents } from '../../utils/money';

export interface LoanPayment {
  from_account: string;
  /** The loan. */
  to_account: string;
  amount: Cents;
  /** "principal" pays off principal only. */
  payment_type: 'principal' | 'default';
}

/** The key stays the same while the member reviews one payment, so that it is booked once however often it is sent. */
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
