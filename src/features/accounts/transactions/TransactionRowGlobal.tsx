import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { tokens } from '@/ui/design-system/tokens';
import { BaseRow } from './BaseRow';
import type { TransactionRowProps } from './TransactionRow';
import { useGlobalRow } from './useGlobalRow';

/** A transaction among those of all accounts, with its place and account. */
export const TransactionRowGlobal = memo(function TransactionRowGlobal({ transaction, style }: TransactionRowProps) {
  const { navigate } = useNavigate();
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
      onPress={() => navigate('TransactionDetail', { transaction })}
      style={style}
    />
  );
});

const styles = StyleSheet.create({ positive: { color: tokens.color.system.successDark } });
