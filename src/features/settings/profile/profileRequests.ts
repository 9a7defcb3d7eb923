import { useSelector } from 'react-redux';
import { useBiometrics } from '@/features/auth';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import {
  type Action,
  type AddressRecord,
  createRecordReader,
  findFailedReply,
  type UserRecord,
  useStoredRequest,
} from '@/library';
import { actions as validatorActions } from '@/store/slices/passwordValidators';
import { selectUser, type TokenResponse } from '@/store/slices/session';
import { receiveSession, updateUser } from '@/store/thunks/session';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { isSameAddress } from './address/addressRecords';

export interface PasswordChange {
  currentPassword: string;
  newPassword: string;
  confirmNewPassword: string;
}

function change(userId: string, part: string, method: 'POST' | 'PUT', payload: object): Action {
  return { url: `users/${encodeURIComponent(userId)}/${part}`, options: { method, payload } };
}

const API = {
  fetchUser: (): Action => ({ url: 'me/' }),
  updateUsername: (userId: string, username: string) => change(userId, 'username', 'POST', { new_username: username }),
  updateEmail: (userId: string, email: string) => change(userId, 'emails', 'POST', { new_email: email }),
  updatePhone: (userId: string, number: string) => change(userId, 'phone', 'PUT', { number }),
  updateAddress: (userId: string, address: AddressRecord) => change(userId, 'address', 'PUT', address),
  changePassword: (userId: string, { currentPassword, newPassword, confirmNewPassword }: PasswordChange) =>
    change(userId, 'password', 'POST', {
      old_password: currentPassword,
      new_password1: newPassword,
      new_password2: confirmNewPassword,
    }),
  fetchPasswordValidators: (): Action => ({ url: 'password_validators', options: { method: 'GET' } }),
  validatePassword: (password: string): Action => ({
    url: 'password_validate',
    options: { method: 'POST', payload: { new_password: password } },
  }),
};

interface UserReply {
  user: UserRecord;
}

interface MessageReply {
  message?: string;
}

const readMessage = createRecordReader<MessageReply>({ 'message?': 'text' });

const useUserId = () => useSelector(selectUser)?.id ?? '';

/** The address stays the old one until the member has answered the message that the server sends to the new one. */
export function useUpdateEmail() {
  const { t } = useL10n();
  const { throwToast } = useToasts();
  const userId = useUserId();
  return useStoredRequest({
    action: (email: string) => API.updateEmail(userId, email),
    onData: (reply: MessageReply) => {
      const message =
        readMessage(reply).message ||
        t('edit-profile-toast-success-update-email', 'Please confirm your new email address.');
      throwToast({ kind: 'success', message });
    },
    messaging: { toast: { error: t('edit-profile-toast-error-update-email', 'Unable to update email.') } },
  });
}

interface UserChange {
  action: Action;
  /** Whether the server has it. */
  isStored(user: UserRecord): boolean;
  /** What the member is told when it was refused, and when nobody can say what became of it. */
  error: string;
  unknown?: string;
}

/**
 * Changes the member's record, and resolves with nothing once they have signed out. When the answer gets lost, the record
 * itself tells what became of the change.
 */
function useChangeUser() {
  const { throwToast } = useToasts();
  const dispatch = useStoreDispatch();
  const change = useStoredRequest({
    action: (action: Action) => action,
    onData: (reply: UserReply) => dispatch(updateUser(reply)),
  });
  const record = useStoredRequest({
    action: API.fetchUser,
    onData: ({ users: [user] }: { users: UserRecord[] }) => user && dispatch(updateUser({ user })),
  });
  const readAnew = () =>
    record.sendAsync().then(
      (reply) => (reply ? (reply.users[0] ?? 'unknown') : 'left'),
      () => 'unknown' as const,
    );
  const send = async ({ action, isStored, error, unknown = error }: UserChange): Promise<UserRecord | undefined> => {
    try {
      return (await change.sendAsync(action))?.user;
    } catch (failure) {
      // A reply without the member's record ends here too.
      const { status = 500 } = findFailedReply(failure) ?? {};
      const known = status >= 500 ? await readAnew() : undefined;
      if (known === 'left') {
        return undefined;
      }
      if (typeof known === 'object' && isStored(known)) {
        return known;
      }
      throwToast({ kind: 'error', message: known === 'unknown' ? unknown : error });
      throw failure;
    }
  };
  return { send, loading: change.loading || record.loading };
}

export function useUpdatePhone() {
  const { t } = useL10n();
  const { throwToast } = useToasts();
  const userId = useUserId();
  const { send, loading } = useChangeUser();
  const sendAsync = async (number: string) => {
    const user = await send({
      action: API.updatePhone(userId, number),
      isStored: ({ phone }) => (phone?.number ?? '').replace(/\D/g, '').endsWith(number),
      error: t('edit-profile-toast-error-update-phone', 'Unable to update phone number.'),
    });
    if (user) {
      throwToast({
        kind: 'success',
        message: t(
          'edit-profile-toast-success-update-phone',
          'Phone updated. If you intend to use this phone as a Two-Factor Authentication device, please add it ',
        ),
        navigationAction: { label: t('edit-profile-toast-link-add-phone', 'here.'), routeName: 'ManageMFADevices' },
      });
    }
  };
  return { sendAsync, loading };
}

export function useUpdateUsername() {
  const { t } = useL10n();
  const { throwToast } = useToasts();
  const userId = useUserId();
  const { send, loading } = useChangeUser();
  const sendAsync = async (username: string) => {
    const user = await send({
      action: API.updateUsername(userId, username),
      isStored: (known) => known.username?.toLowerCase() === username.toLowerCase(),
      error: t('edit-profile-toast-error-update-username', 'Unable to update username.'),
      unknown: t(
        'edit-profile-toast-unknown-username',
        'We can’t tell whether your username was changed. If the old one is refused when you sign in, please use the new one.',
      ),
    });
    if (user) {
      throwToast({
        kind: 'success',
        message: t('edit-profile-toast-success-update-username', 'Username updated.'),
      });
    }
  };
  return { sendAsync, loading };
}

/** Changes one of the member's own addresses, the one that the record's `type` names. */
export function useUpdateAddress(type: 'primary' | 'mailing') {
  const { t } = useL10n();
  const userId = useUserId();
  const { send, loading } = useChangeUser();
  const errors = {
    primary: t('edit-profile-toast-error-update-primary-address', 'Unable to update primary address.'),
    mailing: t('edit-profile-toast-error-update-mailing-address', 'Unable to update mailing address.'),
  };
  const sendAsync = (address: AddressRecord) =>
    send({
      action: API.updateAddress(userId, { ...address, type }),
      isStored: ({ addresses = [] }) => addresses.some((known) => known.type === type && isSameAddress(known, address)),
      error: errors[type],
    });
  return { sendAsync, loading };
}

/** Loads the rules that a new password must follow. */
export function useFetchPasswordValidators() {
  return useStoredRequest({ action: API.fetchPasswordValidators, store: validatorActions.receive });
}

/** Asks whether a password follows the rules. The newest one is always asked about. */
export function useValidatePassword() {
  return useStoredRequest({ action: API.validatePassword, whileBusy: 'keepNewest' });
}

/** Every request after it is signed with the new session. */
export function useUpdatePassword() {
  const dispatch = useStoreDispatch();
  const { removeBiometricsForUser } = useBiometrics();
  const userId = useUserId();
  return useStoredRequest({
    action: (passwords: PasswordChange) => API.changePassword(userId, passwords),
    onData: ({ message: _message, ...session }: TokenResponse & MessageReply) => {
      // It was made under the old password, and mustn't outlive that even when the new session can't be read.
      removeBiometricsForUser();
      dispatch(receiveSession(session));
    },
  });
}
