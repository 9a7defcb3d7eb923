/*
 * Holds the state of the enrolment form and submits it. After a successful enrolment, `complete`
 * shows a toast and sets `enrolled`, the credentials for the sign-in that follows. If the outcome
 * is unknown, `submit` tries to sign in with the same credentials, because the bank's answer
 * reveals whether the account exists. Other failures reject, so that the caller can display them.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { useSelector } from 'react-redux';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useCancelSignIn } from '@/hooks/session/useCancelSignIn';
import { useClearSecretsAfterBackground } from '@/hooks/session/useClearSecretsAfterBackground';
import { useToasts } from '@/hooks/useToasts';
import { useL10n } from '@/l10n';
import { getApiError, isOutcomeUnknown, useFeature, useInstitution } from '@/library';
import { selectSession } from '@/store/slices/session';
import { authenticate } from '@/store/thunks/authenticate';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { parseChallenge } from '../twoFactor/challenge';
import { enroll } from './enroll';
import { type EnrollForm, getOnlyCategory } from './enrollmentForm';

/** Id of the toast that is closed once the new member has signed in. */
export const ENROLLED_TOAST_ID = 'enrolled';

export function useEnrollContainer() {
  const { t } = useL10n();
  const { setOptions, isFocused } = useNavigation();
  const { navigate } = useNavigate();
  const { throwToast } = useToasts();
  const { featureEnabled } = useFeature();
  const onlyCategory = getOnlyCategory({
    business_banking: featureEnabled('business_banking'),
    personal_banking: featureEnabled('personal_banking'),
  });
  const [form, setForm] = useState<EnrollForm>({ userCategory: onlyCategory });
  const dispatch = useStoreDispatch();
  // Trimmed like the username in `toEnrollment`, so that both requests name the same account: '
  // Omar ' becomes 'Omar' in each.
  const credentials = { login: (form.username || form.email || '').trim(), password: form.password ?? '' };
  const [enrolled, setEnrolled] = useState<typeof credentials>();
  /** Username of an enrolment with an unknown outcome. If the enrolment succeeded, the bank rejects every retry. */
  const doubtfulLogin = useRef<string>(undefined);

  const change = (patch: EnrollForm) => setForm((known) => ({ ...known, ...patch }));
  // The username and e-mail address stay, so the member only has to enter the secrets again.
  useClearSecretsAfterBackground(() => change({ tin: undefined, ein: undefined, password: undefined }));
  useCancelSignIn(useSelector(selectSession).isCreating);

  const title = t('screen-title-enroll', 'Create Mobile Account');
  useLayoutEffect(() => setOptions({ title }), [setOptions, title]);

  const complete = () => {
    const message = t('enroll-toast-created', 'Mobile account created! Accept terms and log in to get started.');
    throwToast({ kind: 'success', uniqueId: ENROLLED_TOAST_ID, message });
    // These are the credentials from the render in which `submit` was called. They stay complete
    // even if the password is cleared from the form during the request.
    setEnrolled(credentials);
  };

  /**
   * Signs in to find out whether the enrolment succeeded. Throws `failure` if it didn't, or if the member has left the
   * screen.
   */
  const findOut = async (failure: unknown): Promise<void> => {
    if (!isFocused()) {
      throw failure;
    }
    try {
      await dispatch(authenticate({ ...credentials, preventPreemptiveChallenge: true }));
    } catch (refusal) {
      // A request for a code means that the account exists, so the member can continue with the
      // code. Any other refusal leaves the enrolment's own failure as the one to report.
      if (!parseChallenge(await getApiError(refusal))) {
        throw failure;
      }
      complete();
    }
  };

  return {
    form,
    change,
    enrolled,
    asksForCategory: !onlyCategory,
    asksForAccount: Boolean(useInstitution()?.prompt_account_number),
    openTerms: () => navigate('UnauthenticatedLegal'),
    async submit(): Promise<void> {
      Keyboard.dismiss();
      try {
        await enroll(form);
        complete();
      } catch (failure) {
        if (isOutcomeUnknown(failure)) {
          doubtfulLogin.current = credentials.login;
        }
        // The ref outlives the attempt. If the response for 'Omar' is lost, a retry with 'Omar'
        // that the bank rejects still leads to `findOut`, but a rejection for 'Omar2' is reported
        // at once.
        await (doubtfulLogin.current === credentials.login ? findOut(failure) : Promise.reject(failure));
      }
    },
  };
}
