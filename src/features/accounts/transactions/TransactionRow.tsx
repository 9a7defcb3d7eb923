/*
 * Draws one transaction as a pressable row. The record is deserialized on each render, its
 * overview supplies the amount, the date and the resulting balance, and a press opens the same
 * record.
 */
import isEqual from 'fast-deep-equal';
import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { getTransactionName } from '@/hooks/transactions/getTransactionName';
import { Transaction } from '@/hooks/transactions/Transaction';
import { useOpenTransaction } from '@/hooks/transactions/useOpenTransaction';
import { useL10n } from '@/l10n';
import type { TransactionRecord } from '@/store/slices/transactionRecords';
import { BaseRow } from '@/ui/lists/BaseRow';

export interface TransactionRowProps {
  transaction: TransactionRecord;
  style?: StyleProp<ViewStyle>;
}

/**
 * Row in an account's transaction list. Its props are compared by content, because any change in the list creates new
 * records for the pending transactions.
 */
export const TransactionRow = memo(function TransactionRow({ transaction, style }: TransactionRowProps) {
  const openTransaction = useOpenTransaction();
  const { t } = useL10n();
  const { overview, isPending } = Transaction.deserialize(transaction);
  // React needs the same hooks on every render, so this return has to stay below them. Without an
  // overview there is no amount or date to draw, and the row renders nothing.
  if (!overview) {
    return null;
  }
  const { amount, key_date, resulting_balance } = overview;
  return (
    <BaseRow
      description={getTransactionName(transaction, t)}
      amount={amount}
      label={isPending ? t('transaction-label-pending', 'Pending') : undefined}
      sublines={[{ description: key_date, amount: resulting_balance }]}
      onPress={() => openTransaction(transaction)}
      style={style}
    />
  );
}, isEqual);
