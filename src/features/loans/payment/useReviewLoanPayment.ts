import { useSelector } from 'react-redux';
import { type ReviewProps, useReviewScreenHelpers } from '@/features/transfers';
import { useDisplayValues } from '@/hooks/displayValues';
import { selectUserId } from '@/hooks/funding/fundingRequests';
import { type Action, type Cents, formatUtils, modules, selectInstitution } from '@/library';
import { useAccountName } from '@/ui/selectors';

interface CardPayment {
  amount: Cents;
  /** Of the funding method. */
  cardId: string;
  /** The loan. */
  destinationAccountId: string;
}

export const LoanPaymentAPI = {
  makeLoanPayment: (userId: string, { amount, cardId, destinationAccountId }: CardPayment): Action => ({
    url: `users/${userId}/payment`,
    options: {
      method: 'POST',
      payload: { amount, userfunding_uuid: cardId, account_uuid: destinationAccountId },
    },
  }),
};

/** What the institution charges the card beside the payment, as a text, if it charges anything. */
export function selectPaymentFee(state: Parameters<typeof selectInstitution>[0]): string | null {
  const fee = Number(selectInstitution(state)?.loan_pay_by_card_fee ?? 0);
  return fee ? formatUtils.currency(fee, { hasDecimal: true }) : null;
}

interface ShownCardPayment {
  amount: Cents;
  displayDestinationAccount: string;
  displayCard: string;
  paymentFee: string | null;
}

export function buildLoanCardReviewScreen(payment: ShownCardPayment): ReviewProps {
  const { amount, displayDestinationAccount, displayCard, paymentFee } = payment;
  return {
    review: {
      title: 'Review your payment',
      amount,
      sections: [
        {
          rows: [
            ['To', displayDestinationAccount],
            ['From', displayCard],
            ['Debit card fee', paymentFee ?? undefined],
          ],
        },
      ],
      buttonLabel: 'Make payment',
    },
    messaging: {
      success: 'Payment sent',
      error: 'Payment could not be sent',
      unknown: modules.transfers.describeUnknown('payment'),
    },
    logging: { eventName: 'pay_loan_by_card' },
  };
}

/** The way from the form to its review. */
export function useReviewLoanPayment(loanId: string) {
  const { goToReviewScreen } = useReviewScreenHelpers();
  const { getDisplayValues, handleDisplayChange } = useDisplayValues({ displayCard: '' });
  const userId = useSelector(selectUserId);
  const paymentFee = useSelector(selectPaymentFee);
  const displayDestinationAccount = useAccountName(loanId);

  const goToReview = (payment: CardPayment) => {
    if (userId) {
      const shown = { amount: payment.amount, ...getDisplayValues(), displayDestinationAccount, paymentFee };
      goToReviewScreen({
        ...buildLoanCardReviewScreen(shown),
        runProps: { action: LoanPaymentAPI.makeLoanPayment(userId, payment) },
      });
    }
  };
  return { goToReview, handleDisplayChange, paymentFee };
}
