/*
 * Lists recipients who can be paid by ACH, by wire or both, and opens the account details on
 * press. Unlike the other tabs, its rows have no delete icon. Adding uses the same drawer as the
 * payment form, which also selects the new recipient, so the tab has to undo that when it closes.
 */
import { useEffect } from 'react';
import { useL10n } from '@/l10n';
import { entities, isAchRecipient } from '@/library';
import { useACHDestinationDrawer } from '../details/useACHDestinationDrawer';
import { useNewACHRecipientDrawer } from '../newRecipient/useNewACHRecipientDrawer';
import { RecipientList } from './RecipientList';
import { RecipientTexts } from './RecipientTexts';
import { useAchRecipientsRequest } from './useAchRecipientsRequest';

const { ACHPaymentRecipientForm, useRecipients } = entities.recipients;

/** The list of a business's recipients, for ACH payments and wires. */
export function UnifiedRecipientsTab() {
  const { t } = useL10n();
  const { open } = useNewACHRecipientDrawer();
  useResetSelectionOnUnmount();
  return (
    <RecipientList
      label="recipients"
      recipients={useRecipients()}
      request={useAchRecipientsRequest()}
      renderRecipient={(recipient) => <UnifiedRecipientRow recipient={recipient} />}
      adding={{
        label: t('ach-recipient-selection-form-add-new-button', 'Add a recipient'),
        testID: 'button-add-recipient',
        open,
      }}
    />
  );
}

/** Clears the selection on unmount, because a recipient who is added here isn't meant for the next payment. */
function useResetSelectionOnUnmount(): void {
  const { resetForm } = ACHPaymentRecipientForm.useForm();
  // The effect does nothing but return its cleanup, which runs on unmount.
  useEffect(() => () => resetForm(), [resetForm]);
}

function UnifiedRecipientRow({ recipient }: { recipient: entities.recipients.RecipientRecord }) {
  const { t } = useL10n();
  const { open } = useACHDestinationDrawer({ recipient, isEditing: true });
  // An entry is either a text or falsy, and the falsy ones are dropped before joining: both
  // accounts give "ACH · Wire", a wire account alone gives "Wire", and neither gives an empty
  // string, which RecipientTexts leaves out.
  const ways = [isAchRecipient(recipient) && 'ACH', recipient.fedwire_destination && t('wire-details-heading', 'Wire')];
  return <RecipientTexts label={recipient.name ?? ''} destination={ways.filter(Boolean).join(' · ')} onPress={open} />;
}
