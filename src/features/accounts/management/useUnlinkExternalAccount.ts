/*
 * Connects a form's submission to the request that unlinks an external account. Both outcomes end
 * the submission, and a toast reports the result.
 */
import { Keyboard } from 'react-native';
import { useL10n } from '@/l10n';
import { useUnlinkAccount, utils } from '@/library';
import type { SubmitCallback } from '@/ui/boundForm';

/** Returns a submit handler that unlinks an external account. The form shows the server's error messages. */
export function useUnlinkExternalAccount(accountId: string, onUnlinked?: () => void) {
  const { t } = useL10n();
  const { send } = useUnlinkAccount();
  return (endSubmission: SubmitCallback) => {
    Keyboard.dismiss();
    send(accountId, {
      messaging: {
        toast: {
          success: t('account-management-toast-success-unlink', 'External account unlinked.'),
          // A function, because the text depends on the error. The translated text is handed over
          // along with it.
          error: (error) =>
            utils.serializerErrorResponseToString(
              error,
              t('account-management-toast-error-unlink', 'Error unlinking external account.'),
            ),
        },
      },
      // The submission ends before `onUnlinked` runs, which may leave the screen. A failure never
      // calls `onUnlinked`.
      onSuccess: () => {
        endSubmission();
        onUnlinked?.();
      },
      onError: endSubmission,
    });
  };
}
