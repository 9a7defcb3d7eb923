import { useState } from 'react';
import { useToasts } from '@/hooks/useToasts';
import { findFailedReply } from '@/library';
import { authenticate } from '@/store/thunks/authenticate';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { bindField, Form, type SubmitCallback } from '@/ui/boundForm';
import { VTextInput } from '@/ui/inputs/VTextInput';

interface LoginNewUserProps {
  /** The username, or the e-mail address where there are none. */
  login: string;
  password: string;
}

const ENROLLED = {
  kind: 'success',
  uniqueId: 'enrolled',
  message: 'Mobile account created! Accept terms and log in to get started.',
} as const;

/** The server's words when it wants a code, and nothing for any other failure. */
async function readChallenge(error: unknown): Promise<string | undefined> {
  try {
    const { id, message } = Object(await findFailedReply(error)?.json());
    return id === 'two_factor_authentication_required' ? String(message) : undefined;
  } catch {
    return undefined;
  }
}

/** Signs in whoever has just enrolled, by itself unless the server asks for a code. */
export function LoginNewUser({ login, password }: LoginNewUserProps) {
  const dispatch = useStoreDispatch();
  const { throwToast, closeToast } = useToasts();
  const [loginForm, setLoginForm] = useState({ login, password, oneTimePassword: '' });
  const [challenge, setChallenge] = useState('');

  const submit = async (submitCallback: SubmitCallback) => {
    try {
      await dispatch(authenticate(loginForm));
      closeToast(ENROLLED.uniqueId);
    } catch (error) {
      if (!challenge) {
        // Not before, because most are signed in at once and have nothing left to do.
        throwToast(ENROLLED);
      }
      const question = await readChallenge(error);
      if (question === undefined) {
        submitCallback(error);
      } else {
        setChallenge(question);
      }
    }
  };
  return (
    <Form
      data={loginForm}
      onChange={(patch) => setLoginForm((known) => ({ ...known, ...patch }))}
      actions={{ label: 'Login', onSubmit: submit }}
      onMountSubmit="Login"
    >
      {challenge && (
        <VTextInput
          {...bindField('oneTimePassword', { label: challenge })}
          accessibilityLabel="Two-factor authentication challenge"
          accessibilityHint={challenge}
        />
      )}
    </Form>
  );
}
