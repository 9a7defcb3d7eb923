import { useSelector } from 'react-redux';
import {
  type ACHPaymentRecord,
  entities,
  selectACHPaymentById,
  selectScheduledACHPaymentById,
  type WireRecord,
} from '@/library';
import type { RootState } from '@/store/reducers';
import { type DrawerController, type DrawerScreenDescriptor, useDrawer } from '@/ui/drawers';
import { ACHDetailScreen } from './ACHDetailScreen';
import { WireDetailScreen } from './WireDetailScreen';

const PAGE = { routeName: 'TransactionDetailDrawer', title: 'Transaction detail', fullScreen: true };

/** Shows a wire or an ACH payment that is stored. Without one there is nothing to open. */
export function useTransactionDetailDrawer(id = ''): DrawerController | undefined {
  const wire = useSelector((state: RootState) => entities.wires.selectWire(state, id));
  const payment = useSelector(
    (state: RootState) => selectACHPaymentById(state, id) ?? selectScheduledACHPaymentById(state, id),
  );
  const wirePage: DrawerScreenDescriptor<{ transaction: WireRecord }> | undefined = wire && {
    ...PAGE,
    component: WireDetailScreen,
    initialParams: { transaction: wire },
  };
  const paymentPage: DrawerScreenDescriptor<{ transaction: ACHPaymentRecord }> | undefined = payment && {
    ...PAGE,
    component: ACHDetailScreen,
    initialParams: { transaction: payment },
  };
  const page = wirePage ?? paymentPage;
  const drawer = useDrawer(page ? [page] : []);
  return page && drawer;
}
