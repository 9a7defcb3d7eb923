/*
 * Draws a transaction for a list that mixes accounts: `useGlobalRow` turns the record into display
 * texts, and a press opens the record itself.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { useOpenTransaction } from '@/hooks/transactions/useOpenTransaction';
import { tokens } from '@/ui/design-system/tokens';
import { BaseRow } from '@/ui/lists/BaseRow';
import type { TransactionRowProps } from './TransactionRow';
import { useGlobalRow } from './useGlobalRow';

/** Row in a list of all accounts' transactions, with the transaction's location and account. */
export const TransactionRowGlobal = memo(function TransactionRowGlobal({ transaction, style }: TransactionRowProps) {
  // This `memo` has no comparison function, so a new record object re-renders the row even if its
  // content is the same.
  const openTransaction = useOpenTransaction();
  const row = useGlobalRow(transaction);
  if (!row) {
    return null;
  }
  return (
    <BaseRow
      description={row.description}
      amount={row.amount}
      textStyleAmount={row.isPositive && styles.positive}
      sublines={[{ description: row.placeAndAccount }]}
      onPress={() => openTransaction(transaction)}
      style={style}
    />
  );
});

const styles = StyleSheet.create({ positive: { color: tokens.color.system.successDark } });
