import { useSelector } from 'react-redux';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { type Action, createRecordReader, getApiError, useFetchAccounts, useStoredRequest } from '@/library';
import { actions, selectMemberships } from '@/store/slices/memberships';

interface NewMembership {
  accountNumber: string;
  ssn: string;
  /** Date in the format "1990-02-28". */
  dateOfBirth: string;
  userCategory: 'personal' | 'business';
  /** Warnings from an earlier response that the member has accepted. */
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
        // At noon UTC, the date is the same in the server's time zone.
        date_of_birth: `${dateOfBirth}T12:00:00.000Z`,
        user_category: userCategory,
        ...(ignoreWarnings && { ignore_warnings: ignoreWarnings }),
      },
    },
    listedAt: LIST,
  }),
};

const readMessage = createRecordReader<{ message?: string }>({ 'message?': 'text' });

const getErrorText = async (error: unknown) => (await getApiError(error)).message;

/** Fetches the linked member numbers without a cache, to check the outcome of a write. */
const FETCH_MEMBERSHIPS = { action: () => API.fetchMemberships(true), store: actions.receive };

/**
 * Returns a function that checks if a member number has just been linked. Numbers that were already linked don't count.
 */
function useFindAddedMembership() {
  const known = useSelector(selectMemberships);
  return ({ memberships }: { memberships: string[] }, number = '') =>
    memberships.includes(number) && !known.includes(number) && {};
}

/** `send(true)` bypasses the cache. */
export function useFetchMemberships() {
  const { t } = useL10n();
  return useStoredRequest({
    action: API.fetchMemberships,
    store: actions.receive,
    messaging: { toast: { error: t('edit-profile-toast-error-memberships', 'Unable to fetch memberships.') } },
  });
}

/** Returns a function that reloads the member numbers and the accounts that belong to them. */
function useRefreshMemberships(): () => void {
  const { send: fetchMemberships } = useFetchMemberships();
  const { send: fetchAccounts } = useFetchAccounts(true);
  return () => {
    fetchMemberships(true);
    fetchAccounts();
  };
}

/** Messages and callbacks passed to `deleteMembership` replace those of the hook. */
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

/** Links an additional member number to the member's login. */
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
