/*
 * Sends the account and turns the outcome into state for the page: the added number on success, or
 * an error message on failure. A new attempt first clears the previous message, so an old error
 * doesn't stay visible during the request.
 */
import { useState } from 'react';
import { logFirebaseEvent } from '@/analytics';
import { useL10n } from '@/l10n';
import { isReauthenticationCancelled, parseFormErrorResponse, useAddExternalAccount } from '@/library';
import type { ManualAccount } from './manualForm';

export function useAddAccountManual() {
  const { t } = useL10n();
  const { send, loading } = useAddExternalAccount();
  // The submitted account number. The member may edit the form before the response arrives.
  const [addedNumber, setAddedNumber] = useState<string>();
  const [formError, setFormError] = useState('');

  const onSubmit = (account: ManualAccount) => {
    setFormError('');
    send(account, {
      onSuccess: () => {
        setAddedNumber(account.accountNumber);
        logFirebaseEvent('add_account', 'account added manually');
      },
      onError: async (error) => {
        // A cancelled re-authentication needs no error message.
        if (isReauthenticationCancelled(error)) {
          return;
        }
        // The default applies when the parsed list has no first entry. Only the first message is
        // shown, even if there are several.
        const [message = t('transfer-error-add-manual', 'There was an error adding your account.')] =
          await parseFormErrorResponse(error);
        setFormError(message);
      },
    });
  };
  return { onSubmit, loading, addedNumber, formError };
}
