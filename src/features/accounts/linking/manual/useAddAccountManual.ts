import { useState } from 'react';
import { logFirebaseEvent } from '@/analytics';
import { useL10n } from '@/l10n';
import { hasLeftConfirmation, parseFormErrorResponse, useAddExternalAccount } from '@/library';
import type { ManualAccount } from './manualForm';

export function useAddAccountManual() {
  const { t } = useL10n();
  const { send, loading, status } = useAddExternalAccount();
  const [formError, setFormError] = useState('');

  const onSubmit = (account: ManualAccount) => {
    setFormError('');
    send(account, {
      onSuccess: () => logFirebaseEvent('add_account', 'account added manually'),
      onError: async (error) => {
        // Whoever didn't say who they are knows why nothing was added.
        if (hasLeftConfirmation(error)) {
          return;
        }
        const [message = t('transfer-error-add-manual', 'There was an error adding your account.')] =
          await parseFormErrorResponse(error);
        setFormError(message);
      },
    });
  };
  return { onSubmit, loading, isAdded: status === 'success', formError };
}
