import { useSelector } from 'react-redux';
import {
  type DualApproval,
  entities,
  selectACHPaymentById,
  selectScheduledACHPaymentById,
  type WireRecord,
} from '@/library';
import type { RootState } from '@/store/reducers';
import { useTransactionDetailDrawer } from '../details/useTransactionDetailDrawer';

const isWire = (payment: object): payment is WireRecord => 'beneficiary_name' in payment;

/** The payment that a request is about. The device keeps requests, but no wires: these come from the bank once more. */
export function selectApprovedPayment(state: RootState, { wire = '', ach = '', scheduledACH = '' }: DualApproval) {
  return (
    entities.wires.selectWire(state, wire) ??
    selectACHPaymentById(state, ach) ??
    selectScheduledACHPaymentById(state, scheduledACH)
  );
}

/** The payment that a request is about, to whom it goes, and the drawer that tells everything of it. */
export function useApprovedPayment(approval: DualApproval) {
  const transaction = useSelector((state: RootState) => selectApprovedPayment(state, approval));
  const recipientId = transaction && 'recipient' in transaction ? transaction.recipient : undefined;
  const recipient = useSelector((state: RootState) => entities.recipients.selectOneRecipient(state, recipientId ?? ''));
  const recipientName = transaction && isWire(transaction) ? transaction.beneficiary_name : recipient?.name;
  const drawer = useTransactionDetailDrawer(transaction?.id);
  return { transaction, recipientName: recipientName ?? '', drawer };
}
