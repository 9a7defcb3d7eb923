import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useClearSecretsAfterBackground } from '@/hooks/session/useClearSecretsAfterBackground';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { getApiError } from '@/library';
import { authenticate } from '@/store/thunks/authenticate';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { bindField, Form, type SubmitCallback } from '@/ui/boundForm';
import { InputMasked } from '@/ui/inputs/InputMasked';
import { parseChallenge } from '../twoFactor/challenge';
import { useDescribeSentCode } from '../twoFactor/useDescribeSentCode';
import { ENROLLED_TOAST_ID } from './useEnrollContainer';

interface LoginNewUserProps {
  /** The username, or the e-mail address at institutions without usernames. */
  login: string;
  password: string;
}

/** Signs a newly enrolled member in. If the server requires a code, the member enters it here. */
export function LoginNewUser({ login, password }: LoginNewUserProps) {
  const { t } = useL10n();
  const dispatch = useStoreDispatch();
  const { closeToast } = useToasts();
  const [loginForm, setLoginForm] = useState({ login, password, oneTimePassword: '' });
  const [challenge, setChallenge] = useState('');
  const describeSentCode = useDescribeSentCode();
  const { goBack } = useNavigation();
  const change = (patch: Partial<typeof loginForm>) => setLoginForm((known) => ({ ...known, ...patch }));
  // Called after a minute in the background. If no code is required, the screen closes, because anyone could sign in
  // with a single tap.
  useClearSecretsAfterBackground(() => (challenge ? change({ oneTimePassword: '' }) : goBack()));

  const submit = async (submitCallback: SubmitCallback) => {
    try {
      await dispatch(authenticate(loginForm));
      closeToast(ENROLLED_TOAST_ID);
    } catch (error) {
      const answer = parseChallenge(await getApiError(error));
      if (answer) {
        setChallenge(describeSentCode(answer.message));
      } else {
        submitCallback(error);
      }
    }
  };
  const label = t('enroll-button-login', 'Login');
  return (
    <Form data={loginForm} onChange={change} actions={{ label, onSubmit: submit }} onMountSubmit={label}>
      {challenge !== '' && (
        <InputMasked
          {...bindField('oneTimePassword', { label: challenge })}
          type="code"
          keyboardType="default"
          accessibilityLabel={t('enroll-label-code', 'Two-factor authentication challenge')}
          accessibilityHint={challenge}
        />
      )}
    </Form>
  );
}
