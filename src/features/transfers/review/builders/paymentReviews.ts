/*
 * Turns the values of a member-to-member transfer or of a bill payment into the props of the
 * review screen: the rows to show, the button, the toast texts and the event to log. Accounts,
 * names and the date arrive as finished texts and go into the rows unchanged, while the amount is
 * handed over in cents. Neither function calls a hook. The caller passes `t` in, so they can also
 * run in an event handler.
 */
import type { Translate } from '@/l10n';
import { type Cents, modules } from '@/library';
import type { ReviewProps } from '../TransferReviewParams';

interface MemberPayment {
  amount: Cents;
  displayAccount: string;
  displayMember: string;
  memo: string;
}

/**
 * Sets no `unknown` text, so `useTransferReview` passes `undefined` for it to the request.
 */
export function buildM2mReviewScreen(
  { amount, displayAccount, displayMember, memo }: MemberPayment,
  t: Translate,
): ReviewProps {
  return {
    review: {
      title: t('transfer-title-review', 'Review your transfer'),
      amount,
      sections: [
        {
          rows: [
            [t('transfer-form-label-from', 'From'), displayAccount],
            [t('transfer-form-label-to', 'To'), displayMember],
            [t('transfer-form-label-memo', 'Memo'), memo],
          ],
        },
      ],
      buttonLabel: t('transfer-button-send-money', 'Send money'),
    },
    messaging: {
      success: t('transfer-toast-success', 'Transfer sent'),
      error: t('transfer-toast-error', 'Transfer could not be sent'),
    },
    logging: { eventName: 'send_member_to_member_transfer' },
  };
}

interface BillPayment {
  amount: Cents;
  /** Empty if the institution doesn't let members choose the source account. */
  displayAccount: string;
  displayPayee: string;
  displayDate: string;
}

/**
 * An unknown outcome has its own text here, because the payment may have been made even though no
 * clear answer arrived.
 */
export function buildBillPayReviewScreen(
  { amount, displayAccount, displayPayee, displayDate }: BillPayment,
  t: Translate,
): ReviewProps {
  return {
    review: {
      title: t('bill-pay-title-review', 'Review your payment'),
      amount,
      sections: [
        {
          rows: [
            [t('transfer-form-label-from', 'From'), displayAccount],
            [t('transfer-form-label-to', 'To'), displayPayee],
            [t('transfer-form-label-date', 'Date'), displayDate],
          ],
        },
      ],
      description: t(
        'bill-pay-description-review',
        'After you make the payment, your payee will receive a check with your bill amount or an electronic payment, depending on their preference.',
      ),
      buttonLabel: t('bill-pay-button-send', 'Send payment'),
    },
    messaging: {
      success: t('bill-pay-toast-success', 'Payment scheduled'),
      error: t('bill-pay-toast-error', 'Payment could not be scheduled'),
      unknown: modules.transfers.getUnknownOutcomeText(t, 'plannedPayment'),
    },
    logging: { eventName: 'send_bill_pay' },
  };
}
