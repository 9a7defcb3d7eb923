/*
 * Builds the review of a wire, with one section for the payment and one for its recipient. Whether
 * the member sends the wire or submits it for approval depends on `isDualApprovalRequired`.
 * `createWireTexts` reads that flag once and returns the matching texts together, so that the
 * button, the disclosure and the toasts can't contradict each other. The rows are the same in both
 * cases.
 */
import type { Translate } from '@/l10n';
import { type Cents, formatUtils, modules } from '@/library';
import type { ReviewProps } from '../TransferReviewParams';

/**
 * The fields that start with `display` are shown exactly as they arrive, so the caller has to
 * format or mask them first.
 */
interface Wire {
  amount: Cents;
  displayAccount: string;
  wireReason: string;
  /**
   * If it's missing, its row remains in the list with an undefined value, because the builder
   * doesn't filter rows. The same goes for `wireFee`.
   */
  memo?: string;
  name: string;
  displayAddress: string;
  displayRoutingNumber: string;
  displayAccountNumber: string;
  isDualApprovalRequired: boolean;
  /** URL of the electronic funds transfer agreement. */
  termsUrl: string;
  wireFee?: string;
}

/** Returns the texts that depend on whether another user has to approve the wire. */
function createWireTexts({ isDualApprovalRequired, termsUrl }: Wire, t: Translate) {
  // Both branches need the same five keys, because the caller destructures them all. The URL is
  // used twice in each disclosure, in the English text and in the parameters for `t`.
  return isDualApprovalRequired
    ? {
        subtitle: t(
          'wire-review-description-approval',
          'For security, your wire transfer will be submitted to your admin for approval.',
        ),
        disclosure: t(
          'wire-review-disclosure-submit',
          `By submitting, you acknowledge that you agree to the terms of the [electronic funds transfer agreement.](${termsUrl})`,
          { termsUrl },
        ),
        buttonLabel: t('wire-review-button-submit', 'Submit for approval'),
        success: t('wire-review-toast-success-submit', 'Wire submitted for approval'),
        error: t('wire-review-toast-error-submit', 'Wire could not be submitted.'),
      }
    : {
        subtitle: '',
        disclosure: t(
          'wire-review-disclosure-send',
          `By tapping "Send wire", you acknowledge that you agree to the terms of the [electronic funds transfer agreement.](${termsUrl})`,
          { termsUrl },
        ),
        buttonLabel: t('wire-review-button-send', 'Send wire'),
        success: t('wire-review-toast-success-send', 'Wire sent'),
        error: t('wire-review-toast-error-send', 'Wire could not be sent'),
      };
}

/**
 * `userNeedsApprovalAlert` is included whether or not this wire needs approval.
 * `useTransferReview` decides whether to show it: only after a success, and 5000 ms after the
 * success toast, so at 5750 ms if that toast waits 750 ms.
 */
export function buildWireReviewScreen(wire: Wire, t: Translate): ReviewProps {
  const { subtitle, disclosure, buttonLabel, success, error } = createWireTexts(wire, t);

  // Leaves out `review.amount`, because the amount is a formatted row here, next to the fee.
  return {
    review: {
      title: t('wire-review-title', 'Review your wire'),
      subtitle,
      sections: [
        {
          title: t('wire-review-title-wire', 'Wire details'),
          rows: [
            [t('transfer-form-label-amount', 'Amount'), formatUtils.currency(wire.amount)],
            [t('wire-review-label-fee', 'Wire fee'), wire.wireFee],
            [t('transfer-form-label-from', 'From'), wire.displayAccount],
            [t('wire-review-label-reason', 'Wire Reason'), wire.wireReason],
            [t('transfer-form-label-memo', 'Memo'), wire.memo],
          ],
        },
        {
          title: t('wire-review-title-recipient', 'Recipient details'),
          rows: [
            [t('wire-review-label-name', 'Name'), wire.name],
            [t('wire-review-label-address', 'Address'), wire.displayAddress],
            [t('wire-review-label-routing-number', 'Routing number'), wire.displayRoutingNumber],
            [t('wire-review-label-account-number', 'Account number'), wire.displayAccountNumber],
          ],
        },
      ],
      disclosure,
      buttonLabel,
    },
    messaging: {
      success,
      error,
      unknown: modules.transfers.getUnknownOutcomeText(t, 'wire'),
      userNeedsApprovalAlert: t(
        'wire-review-toast-error-approver',
        'Your submission can’t be approved until another user has approval permissions.',
      ),
    },
    logging: { eventName: 'send_wire' },
  };
}
