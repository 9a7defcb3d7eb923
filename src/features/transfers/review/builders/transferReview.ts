/*
 * Creates the review of a transfer between two accounts from the raw values of a form: ids, a
 * frequency key and a day. The exported hooks collect the translation and formatting functions
 * during rendering and return plain functions that do the work later. The day in the review and
 * the choice of toast texts both depend on the frequency together with the date, so neither can be
 * derived from one of them alone.
 */
import { useL10n } from '@/l10n';
import { type Cents, getFirstOccurrence, getFrequencyLabel, modules, TransferSchedule } from '@/library';
import { useFormatDay, useGetAccountName, useTranslatedFrequency } from '@/ui/selectors';
import type { ReviewProps } from '../TransferReviewParams';

interface ReviewedTransfer {
  amount: Cents;
  /** The selected day, such as "2024-03-05". */
  date: string;
  memo: string;
  sourceAccountId: string;
  destinationAccountId: string;
  /** A key of `FREQUENCIES`, such as "ONCE". */
  frequency: string;
  /**
   * An empty string counts as missing too, because the default label is chosen with `||`.
   */
  buttonLabel?: string;
}

/**
 * These two fields are enough to find the first day, so a caller doesn't need a complete transfer
 * for that.
 */
type Timing = Pick<ReviewedTransfer, 'frequency' | 'date'>;

/** Returns a function that formats the day of the first transfer, which may be later than the selected day. */
export function useDescribeFirstDay(): (timing: Timing) => string {
  const describeDay = useFormatDay();
  // `replacePastDate` has to run first, because the first occurrence is derived from its result
  // and not directly from the selected day.
  return ({ frequency, date }) =>
    describeDay(getFirstOccurrence(getFrequencyLabel(frequency), modules.transfers.replacePastDate(date)));
}

/** Returns a function that creates the review of a transfer in the member's language. */
export function useBuildTransferReviewProps(): (transfer: ReviewedTransfer) => ReviewProps {
  // The hooks are called here and not in the returned function, which may run in an event handler,
  // where hooks aren't allowed.
  const { t } = useL10n();
  const nameAccount = useGetAccountName();
  const translateFrequency = useTranslatedFrequency();
  const describeFirstDay = useDescribeFirstDay();
  return (transfer) => {
    // Converts the key into the label that the schedule check and the translation expect. The
    // logged description contains this label too, not its translation.
    const frequency = getFrequencyLabel(transfer.frequency);
    // Selects the toast texts below. Only a planned transfer gets a text for an unknown outcome.
    const isPlanned = !TransferSchedule.isImmediateOneTimeTransfer(frequency, transfer.date);
    return {
      review: {
        title: t('transfer-title-review', 'Review your transfer'),
        amount: transfer.amount,
        sections: [
          {
            rows: [
              [t('transfer-form-label-from', 'From'), nameAccount(transfer.sourceAccountId)],
              [t('transfer-form-label-to', 'To'), nameAccount(transfer.destinationAccountId)],
              [t('transfer-form-label-frequency', 'Frequency'), translateFrequency(frequency)],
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
            unknown: modules.transfers.getUnknownOutcomeText(t, 'plannedTransfer'),
          }
        : {
            success: t('transfer-toast-success', 'Transfer sent'),
            error: t('transfer-toast-error', 'Transfer could not be sent'),
          },
      logging: { eventName: 'send_transfer', eventDescription: `Frequency: ${frequency}` },
    };
  };
}
