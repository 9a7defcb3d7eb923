import { useLayoutEffect } from 'react';
import { mayHaveBeenAdded } from '@/features/payments';
import { useIsUnmounted } from '@/hooks/navigation/useIsUnmounted';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { entities, getServerErrorText, isReauthenticationCancelled } from '@/library';
import { type DrawerScreenDescriptor, type DrawerScreenProps, useSelectAddedItem } from '@/ui/drawers';
import { type FilledWireRecipient, WireRecipientForm } from './WireRecipientForm';

/** After an error response, the drawer stays open, so that the member can correct the input. */
function AddWireRecipientForm({ emit, close, setDrawerOptions }: DrawerScreenProps) {
  const { t } = useL10n();
  const title = t('wire-recipient-title-new', 'New recipient');
  useLayoutEffect(() => setDrawerOptions((options) => ({ ...options, title })), [setDrawerOptions, title]);
  const { throwToast, clearAllToasts } = useToasts();
  const choose = useSelectAddedItem(emit);
  const { send, loading } = entities.wires.useAddWireRecipientRequest();
  const { send: fetchRecipients } = entities.wires.useFetchWireRecipients();
  const hasLeft = useIsUnmounted();
  const add = (recipient: FilledWireRecipient) => {
    // Removes the error toast of the previous attempt.
    clearAllToasts();
    send(toNewRecipient(recipient), {
      messaging: { toast: { success: t('wire-recipient-toast-success-add', 'Recipient added.') } },
      onData: ({ id }) => choose(id),
      // The drawer stays open if the member has gone back to its list of recipients.
      onSuccess: () => hasLeft() || close(),
      onError: async (error) => {
        // A member who cancelled the re-authentication needs no error message.
        if (isReauthenticationCancelled(error)) {
          return;
        }
        if (mayHaveBeenAdded(error)) {
          fetchRecipients();
          const message = t(
            'wire-recipient-toast-unknown-add',
            'This recipient may have been added. Please check your recipients.',
          );
          throwToast({ kind: 'info', message });
          return;
        }
        const message = await getServerErrorText(error, t('wire-recipient-toast-error-add', 'Could not add recipient'));
        throwToast({ kind: 'error', message });
      },
    });
  };
  return (
    <WireRecipientForm
      buttonLabel={t('wire-recipient-button-save', 'Save')}
      limitsAndDisclosures={false}
      submitting={loading}
      onSubmit={add}
    />
  );
}

function toNewRecipient(recipient: FilledWireRecipient): entities.wires.NewWireRecipient {
  return {
    name: recipient.name,
    address: {
      street_address: recipient.streetAddress,
      street_address_2: recipient.streetAddress2,
      city: recipient.city,
      region_code: recipient.state,
      postal_code: recipient.zipCode,
      country_code: recipient.country,
    },
    routing_number: recipient.routingNumber,
    account_number: recipient.accountNumber,
  };
}

/** The drawer screen for adding a wire recipient. It emits "choose" with the id of the new recipient. */
export const ADD_WIRE_RECIPIENT: DrawerScreenDescriptor = {
  routeName: 'AddWireRecipient',
  component: AddWireRecipientForm,
  fullScreen: true,
  disableDefaultBottomPadding: true,
};
