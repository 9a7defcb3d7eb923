import { Keyboard } from 'react-native';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { hasLeftConfirmation, useUnlinkAccount, utils } from '@/library';
import type { SubmitCallback } from '@/ui/boundForm';

/** For the button of a form, which then shows what the bank refused. */
export function useUnlinkExternalAccount(accountId: string, onUnlinked?: () => void) {
  const { throwToast } = useToasts();
  const { t } = useL10n();
  const { send } = useUnlinkAccount();
  return (endSubmission: SubmitCallback) => {
    Keyboard.dismiss();
    send(accountId, {
      messaging: { toast: { success: t('account-management-toast-success-unlink', 'External account unlinked.') } },
      onSuccess: () => {
        endSubmission();
        onUnlinked?.();
      },
      onError: (error) => {
        endSubmission(error);
        // Whoever didn't say who they are knows why nothing was unlinked.
        if (!hasLeftConfirmation(error)) {
          const message = utils.serializerErrorResponseToString(
            error,
            t('account-management-toast-error-unlink', 'Error unlinking external account.'),
          );
          throwToast({ kind: 'error', message });
        }
      },
    });
  };
}
