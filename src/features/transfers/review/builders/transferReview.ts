import { useL10n } from '@/l10n';
import { type Cents, findFirstDay, formatUtils } from '@/library';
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

/** The chosen day, or the later one on which money first moves. */
export function describeFirstDay({
  displayFrequency,
  date,
  displayDate,
}: Pick<ReviewedTransfer, 'displayFrequency' | 'date' | 'displayDate'>): string {
  const firstDay = findFirstDay(displayFrequency, date);
  return firstDay === date ? displayDate : formatUtils.americanDate(firstDay);
}

/** Gives the function that describes a transfer for its review, in the member's language. */
export function useBuildTransferReviewProps(): (transfer: ReviewedTransfer) => ReviewProps {
  const { t } = useL10n();
  const translateFrequency = useTranslatedFrequency();
  return (transfer) => {
    const isPlanned = transfer.date > days.today();
    return {
      review: {
        title: t('transfer-title-review', 'Review your transfer'),
        amount: transfer.amount,
        sections: [
          {
            rows: [
              [t('transfer-form-label-from', 'From'), transfer.displaySourceAccount],
              [t('transfer-form-label-to', 'To'), transfer.displayDestinationAccount],
              [t('transfer-form-label-frequency', 'Frequency'), translateFrequency(transfer.displayFrequency)],
              [t('transfer-form-label-date', 'Date'), describeFirstDay(transfer)],
              [t('transfer-form-label-memo', 'Memo'), transfer.memo],
            ],
          },
        ],
        buttonLabel: transfer.buttonLabel || t('transfer-button-send-money', 'Send money'),
      },
      messaging: isPlanned
        ? {
            success: t('transfer-scheduled-toast-success', 'Transfer scheduled'),
            error: t('transfer-scheduled-toast-error', 'Transfer could not be scheduled'),
          }
        : {
            success: t('transfer-toast-success', 'Transfer sent'),
            error: t('transfer-toast-error', 'Transfer could not be sent'),
          },
      logging: describeEvent(transfer),
    };
  };
}
