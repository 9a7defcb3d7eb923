import { useL10n } from '@/l10n';
import type { Cents } from '@/library';
import { days } from '@/ui/drawers';
import { useTranslatedFrequency } from '@/ui/selectors';
import type { ReviewProps } from '../TransferReviewParams';

interface ReviewedTransfer {
  amount: Cents;
  /** 2024-03-05 */
  date: string;
  memo: string;
  displaySourceAccount: string;
  displayDestinationAccount: string;
  /** In English, such as "Every two weeks". */
  displayFrequency: string;
  displayDate: string;
  buttonLabel?: string;
}

function describeEvent({ displayFrequency }: ReviewedTransfer): ReviewProps['logging'] {
  return { eventName: 'send_transfer', eventDescription: `Frequency: ${displayFrequency}` };
}

/** Gives the function that describes a transfer for its review, in the member's language. */
export function useBuildTransferReviewProps(): (transfer: ReviewedTransfer) => ReviewProps {
  const { l10n } = useL10n();
  const translateFrequency = useTranslatedFrequency();
  return (transfer) => {
    const isPlanned = transfer.date > days.today();
    return {
      review: {
        title: l10n.getString('transfer-title-review', null, 'Review your transfer'),
        amount: transfer.amount,
        sections: [
          {
            rows: [
              [l10n.getString('transfer-form-label-from', null, 'From'), transfer.displaySourceAccount],
              [l10n.getString('transfer-form-label-to', null, 'To'), transfer.displayDestinationAccount],
              [
                l10n.getString('transfer-form-label-frequency', null, 'Frequency'),
                translateFrequency(transfer.displayFrequency),
              ],
              [l10n.getString('transfer-form-label-date', null, 'Date'), transfer.displayDate],
              [l10n.getString('transfer-form-label-memo', null, 'Memo'), transfer.memo],
            ],
          },
        ],
        buttonLabel: transfer.buttonLabel || l10n.getString('transfer-button-send-money', null, 'Send money'),
      },
      messaging: isPlanned
        ? {
            success: l10n.getString('transfer-scheduled-toast-success', null, 'Transfer scheduled'),
            error: l10n.getString('transfer-scheduled-toast-error', null, 'Transfer could not be scheduled'),
          }
        : {
            success: l10n.getString('transfer-toast-success', null, 'Transfer sent'),
            error: l10n.getString('transfer-toast-error', null, 'Transfer could not be sent'),
          },
      logging: describeEvent(transfer),
    };
  };
}

/** The same in English. A flow that plans its payments tells so itself. */
export function buildTransferReviewScreen(transfer: ReviewedTransfer): ReviewProps {
  return {
    review: {
      title: 'Review your transfer',
      amount: transfer.amount,
      sections: [
        {
          rows: [
            ['From', transfer.displaySourceAccount],
            ['To', transfer.displayDestinationAccount],
            ['Frequency', transfer.displayFrequency],
            ['Date', transfer.displayDate],
            ['Memo', transfer.memo],
          ],
        },
      ],
      buttonLabel: transfer.buttonLabel || 'Send money',
    },
    messaging: { success: 'Transfer sent', error: 'Transfer could not be sent' },
    logging: describeEvent(transfer),
  };
}
