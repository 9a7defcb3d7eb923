/*
 * Builds the requests that pay a loan, and the texts of the review screen for payments that are
 * made at once. Frequency and date decide the request: a one-time payment that is due goes to the
 * internal payments under an idempotency key, and the rest goes to the API for scheduled
 * transfers. Nothing is sent here. The functions return actions, which the hooks of the forms hand
 * to the review screen.
 */
import type { ReviewProps } from '@/features/transfers';
import { API, type TransferValues } from '@/hooks/scheduledTransfers/api';
import type { Translate } from '@/l10n';
import {
  type Action,
  type Cents,
  createIdempotencyKey,
  getFrequencyLabel,
  loanOptionality,
  modules,
  TransferSchedule,
} from '@/library';

/** Only "principal" reduces the principal directly. The bank applies the other types to fees and interest first. */
export type PaymentType = 'amount-due' | 'custom-amount' | 'principal';

interface LoanPaymentValues {
  sourceAccountId: string;
  /** Id of the loan. */
  destinationAccountId: string;
  amount: Cents;
  paymentType: PaymentType;
}

/**
 * Both "amount-due" and "custom-amount" become "default". They differ in how the amount was
 * chosen, not in how the bank applies it.
 */
export function prepareLoanPayload(values: LoanPaymentValues): loanOptionality.LoanPayment {
  return {
    from_account: values.sourceAccountId,
    to_account: values.destinationAccountId,
    amount: values.amount,
    payment_type: values.paymentType === 'principal' ? 'principal' : 'default',
  };
}

/**
 * Takes a new key on each call, so build the action once per payment and reuse it for a retry. Two
 * calls with equal values count as two payments.
 */
export function createImmediatePayment(values: LoanPaymentValues): Action {
  return loanOptionality.API.makeInternalPayment(prepareLoanPayload(values), createIdempotencyKey());
}

/**
 * The frequency is a key such as "WEEKLY", but the check takes its label, hence the conversion.
 */
export function isImmediatePayment({ frequency, date }: Pick<TransferValues, 'frequency' | 'date'>): boolean {
  return TransferSchedule.isImmediateOneTimeTransfer(getFrequencyLabel(frequency), date);
}

/** Creates an immediate payment if it is due today and doesn't repeat. Otherwise schedules a transfer. */
export function createPayment(values: LoanPaymentValues & TransferValues): Action {
  return isImmediatePayment(values) ? createImmediatePayment(values) : API.submit(values);
}

interface ReviewedPayment {
  amount: Cents;
  displaySourceAccount: string;
  displayDestinationAccount: string;
  displayDate: string;
  /**
   * If left out, the review screen has the general title.
   */
  paymentType?: PaymentType;
  buttonLabel: string;
}

/** Returns the props of the review screen for an immediate payment. */
export function buildIOTPaymentScreen(payment: ReviewedPayment, t: Translate): ReviewProps {
  return {
    review: {
      title:
        payment.paymentType === 'principal'
          ? t('loan-payment-title-review-principal', 'Review your principal payment')
          : t('loan-payment-title-review', 'Review your payment'),
      amount: payment.amount,
      sections: [
        {
          rows: [
            [t('transfer-form-label-from', 'From'), payment.displaySourceAccount],
            [t('transfer-form-label-to', 'To'), payment.displayDestinationAccount],
            [t('transfer-form-label-date', 'Date'), payment.displayDate],
          ],
        },
      ],
      buttonLabel: payment.buttonLabel,
    },
    messaging: {
      success: t('loan-payment-toast-success', 'Payment sent'),
      error: t('loan-payment-toast-error', 'Payment could not be sent'),
      unknown: modules.transfers.getUnknownOutcomeText(t, 'payment'),
    },
    logging: { eventName: 'send_loan_payment' },
  };
}
