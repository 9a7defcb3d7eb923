import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { type ACHPaymentRecord, centsToDollars, FREQUENCIES, isAwaitingApproval, TransferSchedule } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectAccountName } from '@/store/selectors/accounts';
import { BaseRow } from '@/ui/lists/BaseRow';
import { useTranslatedFrequency } from '@/ui/selectors';

interface ACHPaymentRowProps {
  payment: ACHPaymentRecord;
  /** False for a payment from the bank's list of payments that await approval. */
  isScheduled: boolean;
}

export function ACHPaymentRow({ payment, isScheduled }: ACHPaymentRowProps) {
  const { t } = useL10n();
  const translateFrequency = useTranslatedFrequency();
  const { navigate } = useNavigate();
  const accountName = useSelector((state: RootState) => selectAccountName(state, payment.institution_account));
  const recipientName = useSelector(({ recipients }: RootState) => recipients.byId[payment.recipient ?? '']?.name);
  const isOutgoing = payment.amount >= 0;
  const account = accountName || t('scheduled-label-unknown-account', 'Unknown account');
  const recipient = recipientName || t('scheduled-ach-label-unknown-recipient', 'Unknown recipient');
  const [from, to] = isOutgoing ? [account, recipient] : [recipient, account];
  const isReceiverKnown = Boolean(isOutgoing ? recipientName : accountName);
  // The amount is positive here, because `getAmountText` adds the sign for the direction.
  const schedule = TransferSchedule.deserialize({ ...payment, amount: Math.abs(payment.amount) }, []);
  const nextDate = schedule.getNextTransferDate();
  // Some banks omit the recurrence rule of a payment that is made once, and other rules aren't supported.
  const unnamedFrequency = payment.recurring_rule
    ? t('schedule-unknown-human-description', 'Recurring payment')
    : FREQUENCIES.ONCE;
  const frequency = schedule.frequency || (isScheduled && nextDate ? unnamedFrequency : '');
  const rhythm = translateFrequency(frequency);
  const isPending = isAwaitingApproval(payment);
  const next = () => t('scheduled-ach-label-next-transfer', `Next transfer ${nextDate}`, { nextDate });
  const open = () =>
    navigate('ScheduledTransferDetail', {
      transfer: payment,
      from,
      to,
      amount: centsToDollars(payment.amount),
      frequency,
      isPending,
      isScheduled,
    });
  return (
    <BaseRow
      description={
        isReceiverKnown
          ? t('scheduled-ach-label-payment-to', `ACH payment to ${to}`, { recipient: to })
          : t('scheduled-ach-title', 'ACH payment')
      }
      amount={schedule.getAmountText(isOutgoing ? 'outgoing' : 'incoming')}
      label={isPending ? t('scheduled-ach-label-pending', 'Pending') : undefined}
      sublines={rhythm ? [{ description: nextDate ? `${rhythm} | ${next()}` : rhythm }] : []}
      onPress={open}
      style={styles.row}
    />
  );
}

// The "Pending" tag is taller than its line. The padding keeps the section's edge from clipping it.
const styles = StyleSheet.create({ row: { paddingVertical: 2 } });
