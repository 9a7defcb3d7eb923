import { useL10n } from '@/l10n';
import { type ACHPaymentRecord, type Dollars, formatNumber, formatUtils, readRule, useFeature } from '@/library';
import { ScheduledACHDeleteDrawer } from '../deletion/DeleteDrawers';
import { useDeletion } from '../deletion/useDeletion';
import { BaseDetails, type Detail } from './BaseDetails';

/** Nothing stores these payments, so whoever opens the screen gives it what it shows. */
export interface ACHPaymentDetailsProps {
  transfer: ACHPaymentRecord;
  from: string;
  to: string;
  /** Below zero, the money comes to the account. */
  amount: Dollars;
  /** Empty when it is paid once. */
  frequency: string;
  isPending: boolean;
}

const TITLE = 'ACH payment';

function describe({ from, to, amount }: ACHPaymentDetailsProps): Detail[] {
  return [
    { name: 'To', value: to },
    { name: 'From', value: from },
    { name: 'Amount', value: formatNumber(amount) },
  ];
}

/** One payment, which is made as soon as somebody approves it. */
export function ACHPaymentTransferDetails(payment: ACHPaymentDetailsProps) {
  const details = [...describe(payment), { name: 'Date', value: 'Processes upon approval' }];
  return <BaseDetails screenTitle={TITLE} details={details} isPending={payment.isPending} />;
}

/** The days of a rule are those of UTC. */
function readEndDate(rule?: string | null): string {
  const until = readRule(rule)?.options.until;
  return until ? formatUtils.americanDate(until.toISOString().slice(0, 'yyyy-MM-dd'.length)) : '';
}

export function ScheduledACHPaymentTransferDetails(payment: ACHPaymentDetailsProps) {
  const { transfer, to, frequency, isPending } = payment;
  const canDelete = useFeature().featureEquals('merlow.ACHPayment_permission', '*');
  const deletePayment = useScheduledACHDelete(transfer, to);
  const endDate = readEndDate(transfer.recurring_rule);
  const details = [
    ...describe(payment),
    { name: 'Frequency', value: frequency },
    ...(transfer.next_transfer_at
      ? [{ name: 'Next payment date', value: formatUtils.americanDate(transfer.next_transfer_at) }]
      : []),
    ...(endDate ? [{ name: 'End date', value: endDate }] : []),
  ];
  return (
    <BaseDetails
      screenTitle={TITLE}
      details={details}
      isPending={isPending}
      deleteLabel="Delete payment"
      onDelete={canDelete ? deletePayment : undefined}
    />
  );
}

function useScheduledACHDelete(payment: ACHPaymentRecord, recipient: string): () => void {
  const { t } = useL10n();
  const { count, until } = readRule(payment.recurring_rule)?.options ?? {};
  const question = t(
    'scheduled-ach-delete-description',
    `Are you sure you want to delete your recurring payment to ${recipient}?`,
    { recipient },
  );
  const note = t('scheduled-ach-delete-recurring-description', 'All future payments will be deleted.');
  const description = (count ?? 0) > 1 || until ? `${question}\n\n${note}` : question;
  return useDeletion(payment, ({ id }) => ({
    routeName: 'ScheduledACHDeleteDrawer',
    component: ScheduledACHDeleteDrawer,
    title: t('scheduled-ach-delete-title', 'Delete your recurring ACH payment?'),
    initialParams: { id, description },
  })).open;
}
