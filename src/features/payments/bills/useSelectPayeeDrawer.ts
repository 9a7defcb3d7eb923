import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { useMayManagePayees } from '@/hooks/billPay/useMayManagePayees';
import { useL10n } from '@/l10n';
import { selectArePayeesLoaded, selectPayees } from '@/store/slices/billPay';
import { type DrawerController, type DrawerScreenDescriptor, useDrawer } from '@/ui/drawers';
import { useCreatePayeeDrawerScreens } from './newPayee/useCreatePayeeDrawerScreens';
import { type PayeeSelection, SelectPayeeScreen } from './SelectPayeeScreen';

/**
 * Returns the drawer for selecting a payee. If the loaded list is empty and the member may add payees, the drawer opens
 * with the form for a new one.
 */
export function useSelectPayeeDrawer(selected: string, onSelect: (payeeId: string) => void): DrawerController {
  const { t } = useL10n();
  const hasPayees = useSelector(selectPayees).length > 0;
  const arePayeesKnown = useSelector(selectArePayeesLoaded);
  const addingPages = useCreatePayeeDrawerScreens();
  const mayAdd = useMayManagePayees();
  const list: DrawerScreenDescriptor<PayeeSelection> = {
    routeName: 'SelectPayee',
    component: SelectPayeeScreen,
    title: t('bill-pay-title-select-payee', 'Select a payee'),
    initialParams: { selected, addNewPayeeRoute: mayAdd ? addingPages[0].routeName : undefined },
  };
  const drawer = useDrawer(hasPayees || !arePayeesKnown || !mayAdd ? [list, ...addingPages] : addingPages);
  useEffect(() => {
    drawer.on('choose', ({ choice }: { choice: string }) => onSelect(choice));
  }, [drawer, onSelect]);
  return drawer;
}
