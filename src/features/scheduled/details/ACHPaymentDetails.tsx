import { useL10n } from '@/l10n';
import {
  type ACHPaymentRecord,
  type Dollars,
  FREQUENCIES,
  formatNumber,
  formatUtils,
  parseRule,
  useFeature,
} from '@/library';
import { useTranslatedFrequency } from '@/ui/selectors';
import { ScheduledACHDeleteDrawer } from '../deletion/DeleteDrawers';
import { useDeleteScheduledItem } from '../deletion/useDeleteScheduledItem';
import { BaseDetails, type Detail } from './BaseDetails';
import { useFormLabels } from './useFormLabels';

/** ACH payments aren't in the store, so the navigation params contain everything that the screen shows. */
export interface ACHPaymentDetailsProps {
  transfer: ACHPaymentRecord;
  from: string;
  to: string;
  /** Negative for an incoming payment. */
  amount: Dollars;
  /** Empty if neither the recurrence rule nor the next date is known. */
  frequency: string;
  isPending: boolean;
  /** False for a payment from the list of those that await approval. */
  isScheduled?: boolean;
}

function usePaymentRows({ from, to, amount }: ACHPaymentDetailsProps): Detail[] {
  const labels = useFormLabels();
  return [
    { name: labels.to, value: to },
    { name: labels.from, value: from },
    // No sign, because "From" and "To" already show the direction.
    { name: labels.amount, value: formatNumber(Math.abs(amount)) },
  ];
}

/** The details of an ACH payment without a schedule, which is sent upon approval. */
export function ACHPaymentTransferDetails(payment: ACHPaymentDetailsProps) {
  const { t } = useL10n();
  const details = [
    ...usePaymentRows(payment),
    {
      name: t('scheduled-ach-label-date', 'Date'),
      value: t('scheduled-ach-label-upon-approval', 'Processes upon approval'),
    },
  ];
  return (
    <BaseDetails
      screenTitle={t('scheduled-ach-title', 'ACH payment')}
      details={details}
      isPending={payment.isPending}
    />
  );
}

/** Returns the formatted end date of a recurrence rule, whose dates are in UTC. */
function getEndDate(rule?: string | null): string {
  const until = parseRule(rule)?.options.until;
  return until ? formatUtils.americanDate(until.toISOString().slice(0, 'yyyy-MM-dd'.length)) : '';
}

export function ScheduledACHPaymentTransferDetails(payment: ACHPaymentDetailsProps) {
  const { t } = useL10n();
  const labels = useFormLabels();
  const translateFrequency = useTranslatedFrequency();
  const { transfer, to, frequency, isPending, isScheduled = true } = payment;
  const hasPermission = useFeature().featureEquals('merlow.ACHPayment_permission', '*');
  // Without a recurrence rule, a payment can't be deleted while it awaits approval.
  const canDelete = hasPermission && isScheduled && (!isPending || Boolean(transfer.recurring_rule));
  const deletePayment = useScheduledACHDelete(transfer, to, frequency === FREQUENCIES.ONCE);
  const endDate = getEndDate(transfer.recurring_rule);
  const details = [
    ...usePaymentRows(payment),
    { name: labels.frequency, value: translateFrequency(frequency) },
    ...(transfer.next_transfer_at
      ? [
          {
            name: t('scheduled-ach-label-next-date', 'Next payment date'),
            value: formatUtils.americanDate(transfer.next_transfer_at),
          },
        ]
      : []),
    ...(endDate ? [{ name: t('scheduled-ach-label-end-date', 'End date'), value: endDate }] : []),
  ];
  return (
    <BaseDetails
      screenTitle={t('scheduled-ach-title', 'ACH payment')}
      details={details}
      isPending={isPending}
      deleteLabel={t('scheduled-ach-button-delete', 'Delete payment')}
      onDelete={canDelete ? deletePayment : undefined}
    />
  );
}

function useScheduledACHDelete(payment: ACHPaymentRecord, recipient: string, isOnce: boolean): () => void {
  const { t } = useL10n();
  const { count, until } = parseRule(payment.recurring_rule)?.options ?? {};
  const title = isOnce
    ? t('scheduled-ach-delete-title-once', 'Delete your ACH payment?')
    : t('scheduled-ach-delete-title', 'Delete your recurring ACH payment?');
  const question = isOnce
    ? t('scheduled-ach-delete-description-once', `Are you sure you want to delete your payment to ${recipient}?`, {
        recipient,
      })
    : t('scheduled-ach-delete-description', `Are you sure you want to delete your recurring payment to ${recipient}?`, {
        recipient,
      });
  const note = t('scheduled-ach-delete-recurring-description', 'All future payments will be deleted.');
  const description = (count ?? 0) > 1 || until ? `${question}\n\n${note}` : question;
  return useDeleteScheduledItem(payment, (item) => ({
    routeName: 'ScheduledACHDeleteDrawer',
    component: ScheduledACHDeleteDrawer,
    title,
    initialParams: { item, description },
  })).open;
}
