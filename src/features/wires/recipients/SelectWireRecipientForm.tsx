/*
 * Lists the saved recipients in the drawer and leads to the form for a new one. The recipients
 * come from the store, so the list renders again when a request has filled it. `SelectionList`
 * handles the choice with the drawer's `emit` and `close`.
 */
import { useSelector } from 'react-redux';
import { logFirebaseEvent } from '@/analytics';
import { useFetchIfMissing } from '@/hooks/useLastOutcome';
import { useL10n } from '@/l10n';
import { entities } from '@/library';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { AddNewButton, type DrawerScreenProps, SelectionList } from '@/ui/drawers';
import { ListPlaceholder } from '@/ui/lists/ListPlaceholder';
import { ADD_WIRE_RECIPIENT } from './AddWireRecipientForm';

const { selectAreWireRecipientsLoaded, selectWireRecipients, useFetchWireRecipients } = entities.wires;

export function SelectWireRecipientForm({ route, navigation, emit, close }: DrawerScreenProps<{ selected: string }>) {
  const { t } = useL10n();
  const recipients = useSelector(selectWireRecipients);
  // Requests the recipients only if they aren't loaded yet. The outcome is shown only while the
  // list is empty, so it can't hide recipients that are in the store.
  const { outcome, reload } = useFetchIfMissing(useSelector(selectAreWireRecipientsLoaded), useFetchWireRecipients());
  // Works only in a drawer that contains `ADD_WIRE_RECIPIENT` as well.
  const add = () => {
    navigation.navigate(ADD_WIRE_RECIPIENT.routeName);
    logFirebaseEvent('tap_add_wire_recipient');
  };
  // A recipient without a name stays in the list, with an empty text.
  return (
    <SelectionList
      testID="wire-recipients"
      optionTestID="wire-recipient"
      options={recipients.map(({ id, name }) => ({ id, value: name ?? '' }))}
      choice={route.params.selected || undefined}
      emit={emit}
      close={close}
    >
      {recipients.length === 0 && (
        <ListPlaceholder
          outcome={outcome}
          errorMessage={t('wire-recipient-error-load', 'Your recipients could not be loaded. Tap to try again.')}
          reload={reload}
        />
      )}
      <ItemSeparator />
      <AddNewButton label={t('wire-recipient-button-add', 'Add a recipient')} onPress={add} />
    </SelectionList>
  );
}
