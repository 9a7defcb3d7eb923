/*
 * Renders the recipient step of an ACH payment: a dropdown that opens a search drawer and, given
 * the manage permission, a button that opens a drawer for a new recipient. The step and the search
 * drawer work on the same payment form, so a choice made in the drawer shows up here as the
 * selected recipient. Success in the new-recipient drawer leads on once that drawer has closed,
 * whereas choosing a saved recipient only fills the dropdown.
 */
import { useEffect } from 'react';
import { useL10n } from '@/l10n';
import { entities, modules } from '@/library';
import { AddNewButton } from '@/ui/drawers';
import { formAdapters } from '@/ui/forms';
import { SEPARATOR } from '@/ui/money/separators';
import DropdownSelector from '@/ui/selectors/fields/DropdownSelector';
import { useNewACHRecipientDrawer } from '../newRecipient/useNewACHRecipientDrawer';
import { useAfterDrawerSuccess } from './useAfterDrawerSuccess';
import { useContinueToPayment } from './useContinueToPayment';
import { useSelectACHRecipientDrawer } from './useSelectACHRecipientDrawer';

/** Clears the selected recipient on mount and on unmount, and prefetches the data for the next steps. */
function useResetSelection() {
  const form = entities.recipients.ACHPaymentRecipientForm.useForm();
  const { resetForm } = form;
  const { load } = modules.achPayments.bootstrap.useBootstrap();
  // The search drawer reads the loading and error state of this request and calls `load` itself
  // only to retry.
  useEffect(load, [load]);
  useEffect(() => {
    resetForm();
    return () => resetForm();
  }, [resetForm]);
  return form;
}

/** The recipient selector of an ACH payment. After adding a recipient, the member continues to the payment details. */
export function RecipientSelection() {
  const { t } = useL10n();
  const { error } = formAdapters.select(useResetSelection(), 'selectedRecipientId');
  const recipient = entities.recipients.useSelectedRecipient();
  const mayAdd = modules.achPayments.useManageRecipientPermission();
  const searchDrawer = useSelectACHRecipientDrawer();
  const newRecipientDrawer = useNewACHRecipientDrawer();
  // The continuation may open a second drawer for missing ACH details instead of navigating, which
  // is why it has to wait until this one has closed.
  useAfterDrawerSuccess(newRecipientDrawer, useContinueToPayment());
  return (
    <>
      <DropdownSelector
        label={t('ach-recipient-selection-selector-label', 'To')}
        placeholder={t('ach-recipient-selection-selector-placeholder', 'Recipient')}
        selected={recipient?.name}
        error={error}
        onPress={searchDrawer.open}
        testID="select-recipient-dropdown"
      />
      {SEPARATOR}
      {mayAdd && (
        <AddNewButton
          label={t('ach-recipient-selection-form-add-new-button', 'Add a recipient')}
          onPress={newRecipientDrawer.open}
        />
      )}
    </>
  );
}
