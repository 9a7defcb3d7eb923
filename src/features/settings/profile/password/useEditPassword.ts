import { useState } from 'react';
import { useDebounce } from '@/hooks/useDebounce';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { getApiError, getErrorResponse, getMemberFacingText, ReauthenticationError } from '@/library';
import { type PasswordChange, useUpdatePassword, useValidatePassword } from '../profileRequests';

/** Delay between the last keystroke and the validation request. */
const PAUSE_MS = 1500;

const FIELDS = ['old_password', 'new_password', 'new_password1', 'new_password2'] as const;

type PasswordErrors = Partial<Record<(typeof FIELDS)[number], string[]>>;

/** Returns the error messages for each password field, by the server's field names. */
async function parsePasswordErrors(error: unknown): Promise<PasswordErrors> {
  const body: unknown = await getErrorResponse(error)
    ?.json()
    .catch(() => undefined);
  const message = Object(Object(body).message);
  const entries = FIELDS.map((name) => {
    const texts: unknown[] = Array.isArray(message[name]) ? message[name] : [];
    return [name, texts.flatMap((text) => getMemberFacingText(String(text), error) ?? [])] as const;
  });
  return Object.fromEntries(entries.filter(([, texts]) => texts.length > 0));
}

export function useEditPassword(close: () => void) {
  const { t } = useL10n();
  const { throwToast } = useToasts();
  const { send: sendCheck } = useValidatePassword();
  const { sendAsync: sendChange, loading } = useUpdatePassword();
  const [complaints, setComplaints] = useState<PasswordErrors>({});
  const complainOfNew = (texts: string[]) => setComplaints((known) => ({ ...known, new_password: texts }));

  const debouncedValidation = useDebounce((password: string) => {
    if (!password) {
      complainOfNew([]);
      return;
    }
    sendCheck(password, {
      onSuccess: () => complainOfNew([]),
      onError: async (error) => {
        const { new_password } = await parsePasswordErrors(error);
        if (new_password) {
          complainOfNew(new_password);
        }
      },
    });
  }, PAUSE_MS);

  /** Returns the text of the error toast, or undefined if the messages are shown below the password fields. */
  const explain = async (error: unknown) => {
    if (Object.keys(await parsePasswordErrors(error)).length > 0) {
      return undefined;
    }
    // After a timeout or a 5xx status code, the password may still have been changed.
    const { status = 500 } = getErrorResponse(error) ?? {};
    if (status < 500 || error instanceof ReauthenticationError) {
      return (await getApiError(error)).message;
    }
    return t(
      'edit-profile-toast-unknown-password',
      'We can’t tell whether your password was changed. Please log out, and try the new one first when you sign in.',
    );
  };

  // The form is blocked until this promise settles, because a new password ends the session that signs requests.
  const onSubmit = (passwords: PasswordChange) =>
    sendChange(passwords, {
      messaging: { toast: { error: explain } },
      onSuccess: ({ message }) => {
        close();
        const updated = t('edit-profile-toast-success-update-password', 'Password updated.');
        throwToast({ kind: 'success', message: message || updated });
      },
      onError: async (error) => setComplaints(await parsePasswordErrors(error)),
    }).catch(() => {});
  const { old_password = [], new_password = [], new_password1 = [], new_password2 = [] } = complaints;
  return {
    onSubmit,
    loading,
    debouncedValidation,
    errors: {
      currentPassword: old_password,
      newPassword: [...new_password, ...new_password1],
      confirmNewPassword: new_password2,
    },
  };
}
