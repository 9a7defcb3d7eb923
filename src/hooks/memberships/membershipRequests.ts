import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { type Action, createRecordReader, getApiError, hasLeftConfirmation, useStoredRequest } from '@/library';
import { actions } from '@/store/slices/memberships';

interface NewMembership {
  accountNumber: string;
  ssn: string;
  /** A day such as "1990-02-28". */
  dateOfBirth: string;
}

const API = {
  fetchMemberships: (disableCaching: boolean): Action => ({
    url: 'accounts/memberships',
    options: { method: 'GET', disableCaching },
  }),
  deleteMembership: (memberNumber: string): Action => ({
    url: `accounts/membership/${encodeURIComponent(memberNumber)}`,
    options: { method: 'DELETE' },
  }),
  linkAccount: ({ accountNumber, ssn, dateOfBirth }: NewMembership): Action => ({
    url: 'accounts/membership',
    options: {
      method: 'POST',
      payload: {
        primary_account_number: accountNumber,
        ssn,
        // At noon it is the same day wherever the server reads it.
        date_of_birth: `${dateOfBirth}T12:00:00.000Z`,
        user_category: 'personal',
      },
    },
  }),
};

const readMessage = createRecordReader<{ message?: string }>({ 'message?': 'text' });

/** Says in the server's words what it refused. There is nothing to say when the member has left the request themselves. */
function useRefusalToast() {
  const { throwToast } = useToasts();
  return async (error: unknown) => {
    if (!hasLeftConfirmation(error)) {
      const { message } = await getApiError(error);
      throwToast({ kind: 'error', message });
    }
  };
}

/** `send(true)` passes by every cache. */
export function useFetchMemberships() {
  const { t } = useL10n();
  return useStoredRequest({
    action: API.fetchMemberships,
    store: actions.receive,
    messaging: { toast: { error: t('edit-profile-toast-error-memberships', 'Unable to fetch memberships.') } },
  });
}

/** A caller's own texts and callbacks take the place of those given here. */
export function useDeleteMembership() {
  const { t } = useL10n();
  return useStoredRequest({
    action: API.deleteMembership,
    messaging: {
      toast: { success: t('edit-profile-toast-success-unlink-account', 'Account successfully unlinked.') },
    },
    onError: useRefusalToast(),
    isReplaceable: true,
  });
}

export function useLinkAccount() {
  const { t } = useL10n();
  const linked = t('memberships-toast-success-link', 'Account successfully linked.');
  const { throwToast } = useToasts();
  return useStoredRequest({
    action: API.linkAccount,
    onData: (reply: { message?: string }) => {
      throwToast({ kind: 'success', message: readMessage(reply).message || linked });
    },
    onError: useRefusalToast(),
  });
}
