import { useState } from 'react';
import { useDebounce } from '@/hooks/useDebounce';
import { useToasts } from '@/hooks/useToasts';
import { findFailedReply, getApiError } from '@/library';
import { type PasswordChange, useUpdatePassword, useValidatePassword } from '../profileRequests';

/** A member who has stopped typing for so long wants to know. */
const PAUSE_MS = 1500;

const FIELDS = ['old_password', 'new_password', 'new_password1', 'new_password2'] as const;

type Complaints = Partial<Record<(typeof FIELDS)[number], string[]>>;

/** What the server has against each password, by the names of its own fields. */
async function readComplaints(error: unknown): Promise<Complaints> {
  const body: unknown = await findFailedReply(error)
    ?.json()
    .catch(() => undefined);
  const message = Object(Object(body).message);
  return Object.fromEntries(FIELDS.flatMap((name) => (Array.isArray(message[name]) ? [[name, message[name]]] : [])));
}

export function useEditPassword(close: () => void) {
  const { throwToast } = useToasts();
  const { send: sendCheck } = useValidatePassword();
  const { send: sendChange, loading } = useUpdatePassword();
  const [complaints, setComplaints] = useState<Complaints>({});
  const complainOfNew = (texts: string[]) => setComplaints((known) => ({ ...known, new_password: texts }));

  const debouncedValidation = useDebounce((password: string) => {
    if (!password) {
      complainOfNew([]);
      return;
    }
    sendCheck(password, {
      onSuccess: () => complainOfNew([]),
      onError: async (error) => {
        const { new_password } = await readComplaints(error);
        if (new_password) {
          complainOfNew(new_password);
        }
      },
    });
  }, PAUSE_MS);

  const onSubmit = (passwords: PasswordChange) => {
    sendChange(passwords, {
      onSuccess: ({ message }) => {
        close();
        throwToast({ kind: 'success', message: message || 'Password updated.' });
      },
      onError: async (error) => {
        const refused = await readComplaints(error);
        setComplaints(refused);
        // Whoever has left the request themselves needn't be told.
        if (Object.keys(refused).length === 0 && error !== undefined) {
          throwToast({ kind: 'error', message: (await getApiError(error)).message });
        }
      },
    });
  };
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
