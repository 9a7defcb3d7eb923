import { useStore } from 'react-redux';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import {
  type Action,
  createRecordReader,
  getApiError,
  hasLeftConfirmation,
  isAnswerLost,
  useStoredRequest,
} from '@/library';
import { actions, selectMemberships } from '@/store/slices/memberships';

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
    options: { method: 'DELETE', isJsonResponse: false },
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

interface UnlinkTexts {
  success: string;
  /** In place of the bank's simple words. */
  tellRefusal?: (error: unknown) => void;
}

/** Unlinks a member number. When the answer gets lost, the numbers that are still linked tell what became of it. */
export function useUnlinkMembership(memberNumber: string, { success, tellRefusal }: UnlinkTexts) {
  const { throwToast } = useToasts();
  const store = useStore<Parameters<typeof selectMemberships>[0]>();
  const tellSimply = useRefusalToast();
  const { sendAsync: fetchMemberships } = useFetchMemberships();
  const { send, loading } = useStoredRequest({ action: API.deleteMembership });
  const readAnew = () => fetchMemberships(true).catch(() => {});
  const tellSuccess = () => throwToast({ kind: 'success', message: success });
  const unlink = () =>
    send(memberNumber, {
      onSuccess: () => {
        tellSuccess();
        readAnew();
      },
      onError: async (error) => {
        if (isAnswerLost(error)) {
          await readAnew();
        }
        if (selectMemberships(store.getState()).includes(memberNumber)) {
          (tellRefusal ?? tellSimply)(error);
        } else {
          tellSuccess();
        }
      },
    });
  return { unlink, loading };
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
