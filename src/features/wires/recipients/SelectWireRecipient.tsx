/*
 * Connects a form field with the drawer for wire recipients. Pressing the field opens the drawer,
 * and its "choose" event passes the id of a recipient to `onSelect`. The field keeps no selection
 * of its own: the parent has to hand the id back as `selected`, from which the name is looked up.
 */
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import { entities } from '@/library';
import { type DrawerController, type DrawerScreenDescriptor, useDrawer } from '@/ui/drawers';
import { type WithSelectorComponent, withSelectorType } from '@/ui/selectors/fields/withSelectorType';
import { ADD_WIRE_RECIPIENT } from './AddWireRecipientForm';
import { SelectWireRecipientForm } from './SelectWireRecipientForm';

interface SelectWireRecipientProps {
  /** Id of the selected recipient, or an empty string. */
  selected: string;
  /**
   * A new function makes the effect that listens to the drawer run again.
   */
  onSelect(recipientId: string): void;
  label?: string;
  disabled?: boolean;
  error?: string;
}

/** Returns the drawer for selecting a recipient. Without saved recipients, it contains the form for a new one. */
function useSelectWireRecipientDrawer({ selected, onSelect }: SelectWireRecipientProps): DrawerController {
  const { t } = useL10n();
  const hasRecipients = useSelector(entities.wires.selectWireRecipients).length > 0;
  const areRecipientsKnown = useSelector(entities.wires.selectAreWireRecipientsLoaded);
  const list: DrawerScreenDescriptor<{ selected: string }> = {
    routeName: 'SelectWireRecipient',
    component: SelectWireRecipientForm,
    title: t('wire-recipient-title-select', 'Select a wire recipient'),
    initialParams: { selected },
  };
  // The list also comes first while the recipients are unknown, because it's the screen that loads
  // them and can report a failure. The form is included in both cases, because the list navigates
  // to it.
  const drawer = useDrawer(hasRecipients || !areRecipientsKnown ? [list, ADD_WIRE_RECIPIENT] : [ADD_WIRE_RECIPIENT]);
  useEffect(() => {
    drawer.on('choose', ({ choice }: { choice: string }) => onSelect(choice));
  }, [drawer, onSelect]);
  return drawer;
}

export const SelectWireRecipient = withSelectorType(function SelectWireRecipient({
  SelectorComponent,
  ...props
}: SelectWireRecipientProps & WithSelectorComponent) {
  const { t } = useL10n();
  // The default label replaces only `undefined`, not an empty string.
  const { selected, label = t('wire-recipient-label-to', 'To'), disabled, error } = props;
  const { open } = useSelectWireRecipientDrawer(props);
  // If no recipient is found for the id, the field gets no name.
  return (
    <SelectorComponent
      label={label}
      placeholder={t('wire-recipient-placeholder-account', 'Account')}
      selected={entities.wires.useOneWireRecipient(selected)?.name}
      onPress={open}
      disabled={disabled}
      error={error}
      testID="wire-to-account"
    />
  );
});
