import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { type ACHPaymentRecord, centsToDollars, isAwaitingApproval, TransferSchedule } from '@/library';
import type { RootState } from '@/store/reducers';
import { selectAccountName } from '@/store/selectors/accounts';
import { BaseRow } from '@/ui/lists/BaseRow';

/** A payment between the account and another company. */
export function ACHPaymentRow({ payment }: { payment: ACHPaymentRecord }) {
  const { navigate } = useNavigate();
  const accountName = useSelector((state: RootState) => selectAccountName(state, payment.institution_account));
  const recipientName = useSelector(({ recipients }: RootState) => recipients.byId[payment.recipient ?? '']?.name);
  const isOutgoing = payment.amount >= 0;
  const account = accountName || 'Unknown account';
  const recipient = recipientName || 'Unknown recipient';
  const [from, to] = isOutgoing ? [account, recipient] : [recipient, account];
  const isReceiverKnown = Boolean(isOutgoing ? recipientName : accountName);
  // The direction gives the sign.
  const schedule = TransferSchedule.deserialize({ ...payment, amount: Math.abs(payment.amount) }, []);
  const frequency = schedule.frequency ?? '';
  const nextDate = schedule.getNextTransferDate();
  const isPending = isAwaitingApproval(payment);
  const open = () =>
    navigate('ScheduledTransferDetail', {
      transfer: payment,
      from,
      to,
      amount: centsToDollars(payment.amount),
      frequency,
      isPending,
    });
  return (
    <BaseRow
      description={isReceiverKnown ? `ACH payment to ${to}` : 'ACH payment'}
      amount={schedule.getAmountText(isOutgoing ? 'outgoing' : 'incoming')}
      label={isPending ? 'Pending' : undefined}
      sublines={frequency ? [{ description: nextDate ? `${frequency} | Next transfer ${nextDate}` : frequency }] : []}
      onPress={open}
      style={styles.row}
    />
  );
}

// The tag is higher than its line, below which the section may end.
const styles = StyleSheet.create({ row: { paddingVertical: 2 } });
