/*
 * Submits the account for the linked accounts form and reports the outcome through toasts, so the
 * form holds no error state of its own. Success also returns the member to account management,
 * while a failure leaves them on the form. The terms link depends on the institution having a URL
 * for its agreement.
 */
import { logFirebaseEvent } from '@/analytics';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { getErrorResponse, useAddExternalAccount, useInstitution, utils } from '@/library';
import { useOpenAccountManagement } from '../../management/useOpenAccountManagement';
import type { ManualAccount } from './manualForm';

interface DescribedAccount extends ManualAccount {
  description: string;
  acceptDisclosure: boolean;
}

export function useLinkedAccountAddAccountManual() {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  const returnToManagement = useOpenAccountManagement();
  const { throwToast } = useToasts();
  const { send, loading } = useAddExternalAccount();
  const termsUrl = useInstitution()?.ach_terms_url;

  // A 404 gets its own advice to check the information. Other errors go through the serializer
  // helper, with the general linking message as its fallback.
  const explain = (error: unknown) =>
    getErrorResponse(error)?.status === 404
      ? t(
          'linked-accounts-toast-error-connection',
          'Unable to connect account. Please check information and try again.',
        )
      : utils.serializerErrorResponseToString(
          error,
          t('linked-accounts-toast-error-linking', 'Error linking external account.'),
        );
  // `acceptDisclosure` is only a condition for submitting, so it is taken out here and the request
  // carries the remaining fields, including the description.
  const onSubmit = ({ acceptDisclosure, ...account }: DescribedAccount) =>
    send(account, {
      messaging: {
        toast: {
          success: t('linked-accounts-toast-success-add-external', 'External account added.'),
          error: explain,
        },
      },
      onSuccess: () => {
        returnToManagement();
        logFirebaseEvent('add_account', 'account added manually');
      },
    });
  const openTerms = () => {
    // Without a URL there is no page to open, so the member gets an error toast instead of an
    // empty web view.
    if (termsUrl) {
      navigate('Webview', { uriParams: { uri: termsUrl }, title: t('linked-accounts-title-terms', 'Terms') });
    } else {
      const message = t(
        'linked-accounts-toast-error-terms',
        'Failed to show transfer agreement. Please contact support.',
      );
      throwToast({ kind: 'error', message });
    }
  };
  return { onSubmit, loading, openTerms };
}
