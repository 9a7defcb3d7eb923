/*
 * Opens the detail screen with the whole transaction record as its parameter, not just an id.
 */
import type { TransactionRecord } from '@/store/slices/transactionRecords';
import { useNavigate } from '../navigation/useNavigate';

export function useOpenTransaction(): (transaction: TransactionRecord) => void {
  const { navigate } = useNavigate();
  return (transaction) => navigate('TransactionDetail', { transaction });
}
