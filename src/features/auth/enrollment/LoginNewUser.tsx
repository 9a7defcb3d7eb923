import { useRef, useState } from 'react';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { getApiError } from '@/library';
import { authenticate } from '@/store/thunks/authenticate';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { bindField, Form, type SubmitCallback } from '@/ui/boundForm';
import { VTextInput } from '@/ui/inputs/VTextInput';
import { readChallenge } from '../twoFactor/challenge';
import { useDescribeSentCode } from '../twoFactor/useDescribeSentCode';

interface LoginNewUserProps {
  /** The username, or the e-mail address where there are none. */
  login: string;
  password: string;
}

/** Signs in whoever has just enrolled, by itself unless the server asks for a code. */
export function LoginNewUser({ login, password }: LoginNewUserProps) {
  const { t } = useL10n();
  const dispatch = useStoreDispatch();
  const { throwToast } = useToasts();
  const [loginForm, setLoginForm] = useState({ login, password, oneTimePassword: '' });
  const [challenge, setChallenge] = useState('');
  const isWelcomed = useRef(false);
  const describeSentCode = useDescribeSentCode();

  const submit = async (submitCallback: SubmitCallback) => {
    try {
      await dispatch(authenticate(loginForm));
    } catch (error) {
      const answer = readChallenge(await getApiError(error));
      if (answer) {
        setChallenge(describeSentCode(answer.message));
      } else {
        submitCallback(error);
      }
    }
    // Not before, because most are signed in at once, and a notice would go with this screen.
    if (!isWelcomed.current) {
      isWelcomed.current = true;
      const message = t('enroll-toast-created', 'Mobile account created! Accept terms and log in to get started.');
      throwToast({ kind: 'success', message });
    }
  };
  const label = t('enroll-button-login', 'Login');
  return (
    <Form
      data={loginForm}
      onChange={(patch) => setLoginForm((known) => ({ ...known, ...patch }))}
      actions={{ label, onSubmit: submit }}
      onMountSubmit={label}
    >
      {challenge && (
        <VTextInput
          {...bindField('oneTimePassword', { label: challenge })}
          accessibilityLabel={t('enroll-label-code', 'Two-factor authentication challenge')}
          accessibilityHint={challenge}
        />
      )}
    </Form>
  );
}
