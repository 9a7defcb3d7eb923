/*
 * Lists, removes and adds the phones and other devices for multi-factor authentication. Adding
 * takes two requests to the same URL: the first submits the phone number, and its error response
 * brings a `seed` that is kept in the store. The second reads the number and `seed` from the store
 * and sends them with the member's code, so it can't run before the first has succeeded.
 */
import { useSelector } from 'react-redux';
import { useL10n } from '@/l10n';
import {
  type Action,
  type ApiError,
  createRecordReader,
  findAddedEntry,
  getApiError,
  getServerMessage,
  isReauthenticationCancelled,
  useRequestWithFeedback,
  useStoredRequest,
} from '@/library';
import { actions, type MFADevice, selectMFAActivatingDevices, selectMFADevices } from '@/store/slices/mfa';
import { selectUser } from '@/store/slices/session';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { useToasts } from '../useToasts';

interface PhoneForm {
  phone_number: string;
  /** Value from the server's response to the phone number. It is sent back with the code. */
  seed?: unknown;
  /** The verification code that the member entered. */
  token?: string;
}

const LIST = 'mfa/';

/**
 * Serves both steps of adding a phone: `form` holds just the number at first, and also `seed` and
 * `token` when confirming.
 */
const addPhone = (userId: string, form: PhoneForm): Action => ({
  url: `users/${userId}/mfa_devices`,
  options: { method: 'POST', payload: { device_type: 'phone', ...form }, isJsonResponse: false },
  listedAt: LIST,
});

const API = {
  list: (): Action => ({ url: LIST }),
  remove: (id: string): Action => ({
    url: `${LIST}${encodeURIComponent(id)}`,
    options: { method: 'DELETE', isJsonResponse: false },
  }),
  addPhone,
  confirmPhone: addPhone,
};

const readDevices = createRecordReader<{ results: MFADevice[] }>({
  results: [createRecordReader<MFADevice>({ id: 'id', type: 'text', 'value?': 'text', 'name?': 'text' })],
});

/**
 * The reply passes through `readDevices` before it is stored. `useRemoveMFADevices` reuses the
 * same request to check a removal.
 */
const FETCH_DEVICES = { action: API.list, store: (reply: unknown) => actions.receive(readDevices(reply)) };

export function useRequestMFADevices() {
  return useStoredRequest(FETCH_DEVICES);
}

export function useRemoveMFADevices() {
  const { t } = useL10n();
  return useStoredRequest({
    action: ({ id }: MFADevice) => API.remove(id),
    messaging: {
      toast: {
        success: t('mfa-devices-toast-success-remove', 'Successfully removed device.'),
        error: t('mfa-devices-toast-error-remove', 'This device could not be removed. Please try again.'),
        staysOnScreen: true,
      },
    },
    store: (_reply, [{ id }]) => actions.removeDevice({ id }),
    whenInDoubt: {
      ...FETCH_DEVICES,
      // The removal counts as done if no listed device has the id, even if the list is empty.
      findReply: ({ results }, [{ id }]) => results.every((device) => device.id !== id),
    },
  });
}

/** Id of the error with which the server confirms that it has sent a code to the phone. */
export const CODE_REQUESTED = 'two_factor_authentication_code_requested';

/** Returns an `onError` callback that ignores a cancelled re-authentication and passes on all other errors. */
function createErrorCallback(tell: (error: ApiError) => void) {
  // Callers get a parsed `ApiError` instead of the raw error. Parsing is asynchronous, so `tell`
  // runs later than the error callback itself.
  return async (error: unknown) => {
    if (!isReauthenticationCancelled(error)) {
      tell(await getApiError(error));
    }
  };
}

/** Requests a code for a new phone. The server confirms it with an error response: see `CODE_REQUESTED`. */
export function useRequestAddMFADevices() {
  const dispatch = useStoreDispatch();
  const { throwToast } = useToasts();
  const userId = useSelector(selectUser)?.id ?? '';
  const { send: sendRequest, loading } = useRequestWithFeedback();
  return {
    loading,
    send: (phone: string) => {
      sendRequest({
        action: API.addPhone(userId, { phone_number: phone }),
        onError: createErrorCallback((error) => {
          const { id, seed, message } = error;
          // This is the successful outcome, although it arrives as an error. The stored `phone`
          // and `seed` are what `useRequestConfirmMFADevices` needs for the second step.
          if (id === CODE_REQUESTED) {
            dispatch(actions.activateDevice({ id, seed, message: getServerMessage(error), phone }));
          } else if (id === 'invalid') {
            // A rejected number is also put in the store, with the server's text as `error` and no
            // message, instead of being shown in a toast.
            dispatch(actions.activateDevice({ id, seed, message: '', phone, error: message }));
          } else {
            throwToast({ kind: 'error', message });
          }
        }),
      });
    },
  };
}

/** Registers a new phone with the code that the bank has sent to it. */
export function useRequestConfirmMFADevices({ onSuccess }: { onSuccess(): void }) {
  const { t } = useL10n();
  const dispatch = useStoreDispatch();
  const { throwToast } = useToasts();
  const userId = useSelector(selectUser)?.id ?? '';
  // The devices stored before the confirmation. They tell a newly added phone from one that was
  // already registered.
  const known = useSelector(selectMFADevices);
  const { phone, seed } = useSelector(selectMFAActivatingDevices) ?? {};
  const { send: sendList } = useRequestMFADevices();
  const { send: sendRequest, loading } = useRequestWithFeedback();
  return {
    loading,
    send: (code: string) => {
      // Both values come from the first step. Without them the server can't be asked to confirm,
      // so the member sees an error and no request is sent.
      if (!phone || !seed) {
        const message = t(
          'mfa-devices-toast-error-confirm',
          'An unexpected error occurred when attempting to confirm this device. Please try again.',
        );
        throwToast({ kind: 'error', message });
        return;
      }
      sendRequest({
        action: API.confirmPhone(userId, { phone_number: phone, seed, token: code }),
        whenInDoubt: {
          action: API.list(),
          // The listed number may contain a country code and punctuation, so its digits are
          // compared from the end. For example, "+1 555-0100" becomes "15550100", which ends with
          // the phone "5550100". This requires `phone` to consist of digits only. A device without
          // a `value` doesn't match.
          findReply: (reply) =>
            findAddedEntry(
              readDevices(reply).results,
              ({ id }) => known.some((device) => device.id === id),
              ({ value = '' }) => value.replace(/\D/g, '').endsWith(phone),
            ),
        },
        messaging: {
          toast: {
            success: t('mfa-devices-toast-success-add', 'Successfully added phone.'),
            error: async (error) => {
              // An invalid code yields no toast text, because `onError` below stores its message
              // for the form. Other errors are shown as a toast.
              const { id, message } = await getApiError(error);
              return id === 'invalid' ? undefined : message;
            },
          },
        },
        // The device list is requested again to get the new phone, as the reply isn't used.
        // Clearing the activating device drops the used `seed` and number.
        onData: () => {
          sendList();
          dispatch(actions.clearActivatingDevice());
        },
        onSuccess,
        onError: createErrorCallback(({ id, message }) => {
          // Other errors leave the store unchanged, so the number and `seed` remain for another
          // attempt.
          if (id === 'invalid') {
            dispatch(actions.confirmDevice({ error: message }));
          }
        }),
      });
    },
  };
}
