/*
 * Lists the payees from the store in a drawer, so the member can pick one or go on to add another.
 * `useFetchIfMissing` is told whether the payees are already loaded; its outcome and `reload` go
 * to the placeholder, which offers another try after an error. The add button appears only if the
 * opener supplied a route.
 */
import { useSelector } from 'react-redux';
import { logFirebaseEvent } from '@/analytics';
import { useListPayeesRequest } from '@/hooks/billPay/billPayRequests';
import { useFetchIfMissing } from '@/hooks/useLastOutcome';
import { useL10n } from '@/l10n';
import { selectArePayeesLoaded, selectPayees } from '@/store/slices/billPay';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { AddNewButton, type DrawerScreenProps, SelectionList } from '@/ui/drawers';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { TextComponent } from '@/ui/text/TextComponent';

export interface PayeeSelection {
  /**
   * Id of the chosen payee. An empty string means none, and is passed to the list as undefined.
   */
  selected: string;
  /** Name of the first screen for adding a payee. Undefined if the member may not add any. */
  addNewPayeeRoute?: string;
}

export function SelectPayeeScreen({ route, navigation, emit, close }: DrawerScreenProps<PayeeSelection>) {
  const { t } = useL10n();
  const { selected, addNewPayeeRoute } = route.params;
  const payees = useSelector(selectPayees);
  const { outcome, reload } = useFetchIfMissing(useSelector(selectArePayeesLoaded), useListPayeesRequest());
  // The payee list is also empty before it has loaded, so the text about having no payees sits
  // inside `ListPlaceholder`, which knows the outcome of the request.
  return (
    <SelectionList options={payees} choice={selected || undefined} emit={emit} close={close}>
      <ListPlaceholder
        outcome={outcome}
        errorMessage={t('bill-pay-error-payees', 'Your payees could not be loaded. Tap to try again.')}
        reload={reload}
      >
        {payees.length === 0 && (
          <TextComponent>{t('bill-pay-label-no-payees', 'There are no payees yet.')}</TextComponent>
        )}
      </ListPlaceholder>
      {addNewPayeeRoute && (
        <>
          <ItemSeparator />
          <AddNewButton
            label={t('bill-pay-button-new-payee', 'Add a payee')}
            onPress={() => {
              navigation.navigate(addNewPayeeRoute);
              logFirebaseEvent('tap_add_payee');
            }}
          />
        </>
      )}
    </SelectionList>
  );
}
