import { type Cents, modules } from '@/library';
import type { ReviewProps } from '../TransferReviewParams';

interface MemberPayment {
  amount: Cents;
  displayAccount: string;
  displayMember: string;
  memo: string;
}

/** A payment to another member. */
export function buildM2mReviewScreen({ amount, displayAccount, displayMember, memo }: MemberPayment): ReviewProps {
  return {
    review: {
      title: 'Review your transfer',
      amount,
      sections: [
        {
          rows: [
            ['From', displayAccount],
            ['To', displayMember],
            ['Memo', memo],
          ],
        },
      ],
      buttonLabel: 'Send money',
    },
    messaging: { success: 'Transfer sent', error: 'Transfer could not be sent' },
    logging: { eventName: 'send_member_to_member_transfer' },
  };
}

interface BillPayment {
  amount: Cents;
  /** Empty where members can't choose one. */
  displayAccount: string;
  displayPayee: string;
  displayDate: string;
}

export function buildBillPayReviewScreen({
  amount,
  displayAccount,
  displayPayee,
  displayDate,
}: BillPayment): ReviewProps {
  return {
    review: {
      title: 'Review your payment',
      amount,
      sections: [
        {
          rows: [
            ['From', displayAccount],
            ['To', displayPayee],
            ['Date', displayDate],
          ],
        },
      ],
      description:
        'After you make the payment, your payee will receive a check with your bill amount or an electronic payment, depending on their preference.',
      buttonLabel: 'Send payment',
    },
    messaging: {
      success: 'Payment scheduled',
      error: 'Payment could not be scheduled',
      unknown: modules.transfers.describeUnknown('payment'),
    },
    logging: { eventName: 'send_bill_pay' },
  };
}
