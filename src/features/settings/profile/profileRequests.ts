/*
 * Provides one hook for each request that changes or checks the member's profile. The builders in
 * `API` describe a request as plain data, and the hooks pass these to `useStoredRequest` together
 * with what should happen to the reply. Replies to phone, username and address changes carry the
 * user record, which is written to the store. These three also say how to recognize their change
 * in a freshly fetched user record, for when the outcome is in doubt. Email and password changes
 * have no such lookup, and handle their replies differently.
 */
import { useSelector } from 'react-redux';
import { useBiometrics } from '@/features/auth';
import { FETCH_CURRENT_USER } from '@/hooks/session/ownRecord';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import {
  type Action,
  type AddressRecord,
  createRecordReader,
  readUser,
  User,
  type UserRecord,
  useStoredRequest,
} from '@/library';
import { actions as validatorActions } from '@/store/slices/passwordValidators';
import { selectUser, type TokenResponse } from '@/store/slices/session';
import { receiveSession, updateUser } from '@/store/thunks/session';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { isSameAddress } from './address/addressRecords';

/**
 * The values as the form names them. `API.changePassword` translates them into the server's field
 * names.
 */
export interface PasswordChange {
  currentPassword: string;
  newPassword: string;
  confirmNewPassword: string;
}

/**
 * Shared by all changes below `users/{id}/`. The id is encoded so that it stays a single path
 * segment: "a/b" becomes "a%2Fb". `listedAt` takes its URL from the action that fetches the
 * current user, so the two can't drift apart.
 */
function createProfileChange(userId: string, part: string, method: 'POST' | 'PUT', payload: object): Action {
  const url = `users/${encodeURIComponent(userId)}/${part}`;
  return { url, options: { method, payload }, listedAt: FETCH_CURRENT_USER.action().url };
}

/**
 * These functions only build descriptions of requests, and nothing is sent until a hook passes one
 * to `useStoredRequest`.
 */
const API = {
  updateUsername: (userId: string, username: string) =>
    createProfileChange(userId, 'username', 'POST', { new_username: username }),
  updateEmail: (userId: string, email: string) => createProfileChange(userId, 'emails', 'POST', { new_email: email }),
  updatePhone: (userId: string, number: string) => createProfileChange(userId, 'phone', 'PUT', { number }),
  updateAddress: (userId: string, address: AddressRecord) => createProfileChange(userId, 'address', 'PUT', address),
  // The server reports errors under these same payload names, and `useEditPassword` looks them up
  // by name to place each message below the right input.
  changePassword: (userId: string, { currentPassword, newPassword, confirmNewPassword }: PasswordChange) =>
    createProfileChange(userId, 'password', 'POST', {
      old_password: currentPassword,
      new_password1: newPassword,
      new_password2: confirmNewPassword,
    }),
  fetchPasswordValidators: (): Action => ({ url: 'password_validators', options: { method: 'GET' } }),
  // The password is sent as `new_password` here but as `new_password1` in the actual change. The
  // form therefore merges the messages of both names under the new password.
  validatePassword: (password: string): Action => ({
    url: 'password_validate',
    options: { method: 'POST', payload: { new_password: password } },
  }),
};

interface UserReply {
  user: UserRecord;
}

/**
 * The text is optional, so each user of this reply needs a text of its own to fall back on.
 */
interface MessageReply {
  message?: string;
}

const readMessage = createRecordReader<MessageReply>({ 'message?': 'text' });

/**
 * Gives an empty string while the store holds no user, so the builders always receive a string.
 */
const useUserId = () => useSelector(selectUser)?.id ?? '';

/** The email address changes only after the member has confirmed the new one by email. */
export function useUpdateEmail() {
  const { t } = useL10n();
  const { throwToast } = useToasts();
  const userId = useUserId();
  // Nothing is written to the store on success, because the old address stays in force until the
  // new one is confirmed.
  return useStoredRequest({
    action: (email: string) => API.updateEmail(userId, email),
    // `||` is used so that an empty message from the server also falls back to the translated
    // text, which `??` would let through.
    onData: (reply: MessageReply) => {
      const message =
        readMessage(reply).message ||
        t('edit-profile-toast-success-update-email', 'Please confirm your new email address.');
      throwToast({ kind: 'success', message });
    },
    messaging: {
      toast: {
        error: t('edit-profile-toast-error-update-email', 'Unable to update email.'),
        staysOnScreen: true,
        unknown: t(
          'edit-profile-toast-unknown-email',
          'We can’t tell whether your email was changed. If you get a message from us at the new address, please confirm it there.',
        ),
      },
    },
  });
}

/** Throws if the response contains no user record, which is then fetched. Some banks only confirm the change. */
const readUserReply = ({ user }: UserReply) => readUser(user);

export function useUpdatePhone() {
  const { t } = useL10n();
  const { throwToast } = useToasts();
  const dispatch = useStoreDispatch();
  const userId = useUserId();
  return useStoredRequest({
    action: (number: string) => API.updatePhone(userId, number),
    onData: (reply: UserReply) => dispatch(updateUser(reply)),
    whenInDoubt: {
      ...FETCH_CURRENT_USER,
      checkReply: readUserReply,
      // Decides from a fetched user record whether the new number was saved. The stored number is
      // reduced to its digits and compared from the end, so a country code doesn't matter: "+1
      // (555) 010-0199" becomes "15550100199", which ends with "5550100199". This needs the
      // submitted number to be bare digits. A match returns the record in the shape of the normal
      // reply, so that it can be handled the same way.
      findReply: (user, [number]) => {
        const known = User.deserialize(user).phone?.number ?? '';
        return known.replace(/\D/g, '').endsWith(number) && { user };
      },
    },
    // The toast is thrown by hand because it carries a link to the screen for two-factor devices.
    // Changing the phone number doesn't add it as such a device.
    onSuccess: () => {
      throwToast({
        kind: 'success',
        message: t(
          'edit-profile-toast-success-update-phone',
          'Phone updated. If you intend to use this phone as a Two-Factor Authentication device, please add it to your devices.',
        ),
        navigationAction: {
          label: t('edit-profile-toast-link-add-phone', 'Add this phone'),
          routeName: 'ManageMFADevices',
        },
      });
    },
    messaging: {
      toast: {
        error: t('edit-profile-toast-error-update-phone', 'Unable to update phone number.'),
        staysOnScreen: true,
      },
    },
  });
}

export function useUpdateUsername() {
  const { t } = useL10n();
  const dispatch = useStoreDispatch();
  const userId = useUserId();
  return useStoredRequest({
    action: (username: string) => API.updateUsername(userId, username),
    onData: (reply: UserReply) => dispatch(updateUser(reply)),
    whenInDoubt: {
      ...FETCH_CURRENT_USER,
      checkReply: readUserReply,
      // Upper and lower case are ignored, so a submitted "JaneDoe" is recognized in a stored
      // "janedoe". A record without a username never matches.
      findReply: (user, [username]) => user.username?.toLowerCase() === username.toLowerCase() && { user },
    },
    messaging: {
      toast: {
        success: t('edit-profile-toast-success-update-username', 'Username updated.'),
        error: t('edit-profile-toast-error-update-username', 'Unable to update username.'),
        staysOnScreen: true,
        unknown: t(
          'edit-profile-toast-unknown-username',
          'We can’t tell whether your username was changed. If the old one is refused when you sign in, please use the new one.',
        ),
      },
    },
  });
}

/**
 * Each instance of this hook handles one kind of address, which fixes the `type` that is sent, the
 * one that is looked up and the error text. A form that edits both kinds needs it twice.
 */
export function useUpdateAddress(type: 'primary' | 'mailing') {
  const { t } = useL10n();
  const dispatch = useStoreDispatch();
  const userId = useUserId();
  const errors = {
    primary: t('edit-profile-toast-error-update-primary-address', 'Unable to update primary address.'),
    mailing: t('edit-profile-toast-error-update-mailing-address', 'Unable to update mailing address.'),
  };
  return useStoredRequest({
    // `type` comes after the spread, so it overrides whatever type the record already has. This
    // matters when one address is copied to the other kind.
    action: (address: AddressRecord) => API.updateAddress(userId, { ...address, type }),
    onData: (reply: UserReply) => dispatch(updateUser(reply)),
    whenInDoubt: {
      ...FETCH_CURRENT_USER,
      checkReply: readUserReply,
      // Both the type and the address have to match. Otherwise a new mailing address that equals
      // the primary one would count as saved just because the primary one is in the record.
      findReply: (user, [address]) =>
        user.addresses?.some((known) => known.type === type && isSameAddress(known, address)) && { user },
    },
    messaging: { toast: { error: errors[type], staysOnScreen: true } },
  });
}

/**
 * Puts the rules into the store, where `EditPassword` reads them. The hook only provides the
 * request, and its caller has to send it.
 */
export function useFetchPasswordValidators() {
  return useStoredRequest({ action: API.fetchPasswordValidators, store: validatorActions.receive });
}

/** Checks a password against the server's rules. While a request is in flight, only the newest password is queued. */
export function useValidatePassword() {
  // Nothing is stored, because the verdict concerns only the open form. `useEditPassword` receives
  // it through the callbacks it passes with each request.
  return useStoredRequest({ action: API.validatePassword, whileBusy: 'keepNewest' });
}

/** Changes the password. The response contains a new session, which signs all later requests. */
export function useUpdatePassword() {
  const dispatch = useStoreDispatch();
  const { removeBiometricsForUser } = useBiometrics();
  const userId = useUserId();
  // No messages are set here. `useEditPassword` passes the error texts and callbacks when it sends
  // the change, since it has to tell apart errors that belong below an input from those for a
  // toast.
  return useStoredRequest({
    action: (passwords: PasswordChange) => API.changePassword(userId, passwords),
    onData: ({ message: _message, ...session }: TokenResponse & MessageReply) => {
      // Biometric sign-in uses the old password. It is removed first, because `receiveSession` may throw.
      removeBiometricsForUser();
      // `session` is the reply without its `message`, so only the session's own fields are passed
      // on.
      dispatch(receiveSession(session));
    },
  });
}
