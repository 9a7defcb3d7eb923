/*
 * Finds a payment of either kind by its id and prepares a drawer with one full-screen page for it.
 * The page carries the record itself as a parameter, so the detail screen gets the payment without
 * a lookup of its own.
 */
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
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

/** Returns the drawer with the payment's details, or undefined if the payment isn't in the store. */
export function useTransactionDetailDrawer(id = ''): DrawerController | undefined {
  const { t } = useL10n();
  const wire = useSelector((state: RootState) => entities.wires.selectWire(state, id));
  const payment = useSelector(
    (state: RootState) => selectACHPaymentById(state, id) ?? selectScheduledACHPaymentById(state, id),
  );
  const common = {
    routeName: 'TransactionDetailDrawer',
    title: t('dual-approval-drawer-title', 'Transaction detail'),
    fullScreen: true,
  };
  const wirePage: DrawerScreenDescriptor<{ transaction: WireRecord }> | undefined = wire && {
    ...common,
    component: WireDetailScreen,
    initialParams: { transaction: wire },
  };
  const paymentPage: DrawerScreenDescriptor<{ transaction: ACHPaymentRecord }> | undefined = payment && {
    ...common,
    component: ACHDetailScreen,
    initialParams: { transaction: payment },
  };
  // At most one page is used, and a wire takes precedence over an ACH payment.
  const page = wirePage ?? paymentPage;
  // Hooks must run on each render, so without a payment `useDrawer` still gets called, with an
  // empty list. The return below then withholds that empty drawer from the caller.
  const drawer = useDrawer(page ? [page] : []);
  return page && drawer;
}
