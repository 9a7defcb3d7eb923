/*
 * Prepares a loan payment by debit card for the review screen. The ids of the card and the loan go
 * into the request, while the review shows the names that are looked up for them. The
 * institution's fee is read from the store and also returned to the form, so that the member
 * learns about it before the review.
 */
import { useSelector, useStore } from 'react-redux';
import { type ReviewProps, useReviewScreenHelpers } from '@/features/transfers';
import { selectUserId } from '@/hooks/funding/fundingRequests';
import { type Translate, useL10n } from '@/l10n';
import { type Action, type Cents, formatUtils, modules, selectInstitution } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectCards } from '@/store/slices/funding';
import { useGetAccountName } from '@/ui/selectors';
import { useDescribeCard } from '../cards/useDescribeCard';

interface CardPayment {
  amount: Cents;
  /** Id of the debit card in the list of funding methods. */
  cardId: string;
  /** Id of the loan. */
  destinationAccountId: string;
}

/**
 * Builds the action without sending it. The card is passed as `userfunding_uuid` and the loan as
 * `account_uuid`. The fee isn't part of the payload.
 */
export const LoanPaymentAPI = {
  makeLoanPayment: (userId: string, { amount, cardId, destinationAccountId }: CardPayment): Action => ({
    url: `users/${userId}/payment`,
    options: {
      method: 'POST',
      payload: { amount, userfunding_uuid: cardId, account_uuid: destinationAccountId },
    },
  }),
};

/** Returns the institution's fee for card payments as formatted text, or null if there is no fee. */
export function selectPaymentFee(state: Parameters<typeof selectInstitution>[0]): string | null {
  // `Number` also accepts a fee that arrives as text. A missing fee becomes 0, and both 0 and NaN
  // lead to null.
  const fee = Number(selectInstitution(state)?.loan_pay_by_card_fee ?? 0);
  return fee ? formatUtils.currency(fee, { hasDecimal: true }) : null;
}

/**
 * Apart from the amount in cents, the values are texts that are ready for display.
 */
interface ReviewedCardPayment {
  amount: Cents;
  displayDestinationAccount: string;
  displayCard: string;
  paymentFee: string | null;
}

/**
 * The amount doesn't include the fee, which has a row of its own. Without a fee, the value in that
 * row is undefined.
 */
export function buildLoanCardReviewScreen(payment: ReviewedCardPayment, t: Translate): ReviewProps {
  const { amount, displayDestinationAccount, displayCard, paymentFee } = payment;
  return {
    review: {
      title: t('loan-payment-title-review', 'Review your payment'),
      amount,
      sections: [
        {
          rows: [
            [t('transfer-form-label-to', 'To'), displayDestinationAccount],
            [t('transfer-form-label-from', 'From'), displayCard],
            [t('loan-payment-label-card-fee', 'Debit card fee'), paymentFee ?? undefined],
          ],
        },
      ],
      buttonLabel: t('loan-payment-button', 'Make payment'),
    },
    messaging: {
      success: t('loan-payment-toast-success', 'Payment sent'),
      error: t('loan-payment-toast-error', 'Payment could not be sent'),
      unknown: modules.transfers.getUnknownOutcomeText(t, 'payment'),
    },
    logging: { eventName: 'pay_loan_by_card' },
  };
}

/** Returns the fee for card payments, and a function that opens the review screen. */
export function useReviewLoanPayment() {
  const { t } = useL10n();
  const { goToReviewScreen } = useReviewScreenHelpers();
  // Gives access to the store without subscribing to it, since the cards are needed only at the
  // time of submitting.
  const { getState } = useStore<RootState>();
  const userId = useSelector(selectUserId);
  const paymentFee = useSelector(selectPaymentFee);
  const nameAccount = useGetAccountName();
  const describeCard = useDescribeCard();

  const goToReview = (payment: CardPayment) => {
    // The user id is part of the request's URL, so no review opens until it is known.
    if (userId) {
      // The request takes the id from `payment`. The card is looked up only for its name, which
      // stays empty if the list no longer contains the card.
      const card = selectCards(getState()).find(({ id }) => id === payment.cardId);
      const shown = {
        amount: payment.amount,
        displayCard: card ? describeCard(card) : '',
        displayDestinationAccount: nameAccount(payment.destinationAccountId),
        paymentFee,
      };
      goToReviewScreen({
        ...buildLoanCardReviewScreen(shown, t),
        runProps: { action: LoanPaymentAPI.makeLoanPayment(userId, payment) },
      });
    }
  };
  return { goToReview, paymentFee };
}
