import type { TransactionRecord } from '@/store/slices/transactionRecords';
import { useNavigate } from '../navigation/useNavigate';

/** Shows a transaction in full. */
export function useOpenTransaction(): (transaction: TransactionRecord) => void {
  const { navigate } = useNavigate();
  return (transaction) => navigate('TransactionDetail', { transaction });
}
