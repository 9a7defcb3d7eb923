import type { TransactionRecord } from '@/store/slices/transactionRecords';
import { useIsRouteAvailable } from '../navigation/RouteAvailability';
import { useNavigate } from '../navigation/useNavigate';

/** Shows a transaction in full. There is nothing to call in a build without that screen: its rows only tell. */
export function useOpenTransaction(): ((transaction: TransactionRecord) => void) | undefined {
  const { navigate } = useNavigate();
  const isRouteAvailable = useIsRouteAvailable();
  return isRouteAvailable('TransactionDetail')
    ? (transaction) => navigate('TransactionDetail', { transaction })
    : undefined;
}
