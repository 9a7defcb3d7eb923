/*
 * Describes the requests for transfers without sending them. Lookups are GET requests, and both
 * kinds of submission share one POST builder.
 */
import type { Action } from '../../requests/action';
import type { TransferFundsApiFields } from './form';

interface Submission {
  payload: TransferFundsApiFields;
  /**
   * Travels in the options, not in the payload. `addPaymentToJournal` replaces it if it was
   * already used, unless it records a retry.
   */
  idempotencyKey: string;
}

function submit(url: string, { payload, idempotencyKey }: Submission): Action {
  return { url, options: { method: 'POST', payload, idempotencyKey } };
}

export const API = {
  // Encoding keeps the value within one path segment: "1/2" becomes "1%2F2".
  checkInstantEligible: ({ routing_number }: { routing_number: string }): Action => ({
    url: `transfers/instant/eligibility/${encodeURIComponent(routing_number)}/`,
    options: { method: 'GET' },
  }),
  getInstantTransferFees: (): Action => ({ url: 'transfers/instant/fees/', options: { method: 'GET' } }),
  submitTransferImmediate: (submission: Submission) => submit('transfers/', submission),
  submitTransferScheduled: (submission: Submission) => submit('transfers/scheduled/', submission),
  getFedNowPayment: ({ paymentIdentification }: { paymentIdentification: string }): Action => ({
    url: `transfers/instant/${encodeURIComponent(paymentIdentification)}/`,
    options: { method: 'GET' },
  }),
};
