import { useSelector } from 'react-redux';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { type Action, createRecordReader, getApiError, useFetchAccounts, useStoredRequest } from '@/library';
import { actions, selectMemberships } from '@/store/slices/memberships';

interface NewMembership {
  accountNumber: string;
  ssn: string;
  /** A day such as "1990-02-28". */
  dateOfBirth: string;
  userCategory: 'personal' | 'business';
  /** What the server has warned of and would accept all the same. */
  ignoreWarnings?: unknown[];
}

const LIST = 'accounts/memberships';

const API = {
  fetchMemberships: (disableCaching: boolean): Action => ({
    url: LIST,
    options: { method: 'GET', disableCaching },
  }),
  deleteMembership: (memberNumber: string): Action => ({
    url: `accounts/membership/${encodeURIComponent(memberNumber)}`,
    options: { method: 'DELETE', isJsonResponse: false },
    listedAt: LIST,
  }),
  linkAccount: ({ accountNumber, ssn, dateOfBirth, userCategory, ignoreWarnings }: NewMembership): Action => ({
    url: 'accounts/membership',
    options: {
      method: 'POST',
      payload: {
        primary_account_number: accountNumber,
        ssn,
        // At noon it is the same day wherever the server reads it.
        date_of_birth: `${dateOfBirth}T12:00:00.000Z`,
        user_category: userCategory,
        ...(ignoreWarnings && { ignore_warnings: ignoreWarnings }),
      },
    },
    listedAt: LIST,
  }),
};

const readMessage = createRecordReader<{ message?: string }>({ 'message?': 'text' });

/** Says in the server's words what it refused. */
const getErrorText = async (error: unknown) => (await getApiError(error)).message;

/** Asks which member numbers are linked now. */
const FETCH_MEMBERSHIPS = { action: () => API.fetchMemberships(true), store: actions.receive };

/** Tells whether a number was linked just now. One that was before proves nothing about the answer to a refused form. */
function useFindAddedMembership() {
  const known = useSelector(selectMemberships);
  return ({ memberships }: { memberships: string[] }, number = '') =>
    memberships.includes(number) && !known.includes(number) && {};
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

/** Gives a function for when a member number was linked or unlinked. Its accounts come and go with it. */
function useRefreshMemberships(): () => void {
  const { send: fetchMemberships } = useFetchMemberships();
  const { send: fetchAccounts } = useFetchAccounts(true);
  return () => {
    fetchMemberships(true);
    fetchAccounts();
  };
}

/** A caller's own texts and callbacks take the place of those given here. */
export function useDeleteMembership() {
  const { t } = useL10n();
  const refresh = useRefreshMemberships();
  const { send: deleteMembership, loading } = useStoredRequest({
    action: API.deleteMembership,
    whenInDoubt: { ...FETCH_MEMBERSHIPS, findReply: ({ memberships }, [number]) => !memberships.includes(number) },
    messaging: {
      toast: {
        success: t('edit-profile-toast-success-unlink-account', 'Account successfully unlinked.'),
        error: getErrorText,
      },
    },
    onSuccess: refresh,
    isReplaceable: true,
  });
  return { deleteMembership, loading };
}

/** Links a further member number to the login. */
export function useLinkAccount() {
  const { t } = useL10n();
  const linked = t('member-number-toast-success-link', 'Account number linked.');
  const refresh = useRefreshMemberships();
  const { throwToast } = useToasts();
  const findLinked = useFindAddedMembership();
  return useStoredRequest({
    action: API.linkAccount,
    whenInDoubt: { ...FETCH_MEMBERSHIPS, findReply: (reply, [{ accountNumber }]) => findLinked(reply, accountNumber) },
    onData: (reply: { message?: string }) => {
      throwToast({ kind: 'success', message: readMessage(reply).message || linked });
    },
    messaging: { toast: { error: getErrorText } },
    onSuccess: refresh,
  });
}
