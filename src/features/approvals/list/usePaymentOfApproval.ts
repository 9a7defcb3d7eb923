/*
 * Joins a request with its payment, recipient and drawer, for both the cards and the history rows.
 * Everything is derived from the store, so the results fill in as wires and recipients arrive.
 */
import { useSelector } from 'react-redux';
import { type DualApproval, entities, type WireRecord } from '@/library';
import type { RootState } from '@/store/reducers';
import { useTransactionDetailDrawer } from '../details/useTransactionDetailDrawer';
import { selectPaymentOfApproval, selectRecipientId } from '../selectPaymentOfApproval';

const isWire = (payment: object): payment is WireRecord => 'beneficiary_name' in payment;

/** Returns the payment of an approval request, its recipient's name, and the drawer with its details. */
export function usePaymentOfApproval(approval: DualApproval) {
  const transaction = useSelector((state: RootState) => selectPaymentOfApproval(state, approval));
  const recipient = entities.recipients.useRecipient(
    useSelector((state: RootState) => selectRecipientId(state, approval)),
  );
  // A wire carries its beneficiary's name, while an ACH payment only refers to a recipient. Until
  // that recipient is loaded, the name returned below is an empty string.
  const recipientName = transaction && isWire(transaction) ? transaction.beneficiary_name : recipient?.name;
  const drawer = useTransactionDetailDrawer(transaction?.id);
  return { transaction, recipientName: recipientName ?? '', drawer };
}
