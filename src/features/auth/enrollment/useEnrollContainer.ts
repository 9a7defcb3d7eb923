import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { getApiError, isAnswerLost, useFeature, useInstitution } from '@/library';
import { authenticate } from '@/store/thunks/authenticate';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { readChallenge } from '../twoFactor/challenge';
import { enroll } from './enroll';
import { type EnrollForm, getOnlyCategory } from './enrollmentForm';

export function useEnrollContainer() {
  const { t } = useL10n();
  const { setOptions } = useNavigation();
  const { navigate } = useNavigate();
  const { featureEnabled } = useFeature();
  const onlyCategory = getOnlyCategory({
    business_banking: featureEnabled('business_banking'),
    personal_banking: featureEnabled('personal_banking'),
  });
  const [form, setForm] = useState<EnrollForm>({ userCategory: onlyCategory });
  const [isComplete, setIsComplete] = useState(false);
  const dispatch = useStoreDispatch();
  const credentials = { login: (form.username || form.email || '').trim(), password: form.password ?? '' };
  /** Under this name the bank may have enrolled the newcomer without their hearing of it. From then on it refuses them. */
  const doubtfulLogin = useRef<string>(undefined);

  const title = t('screen-title-enroll', 'Create Mobile Account');
  useLayoutEffect(() => setOptions({ title }), [setOptions, title]);

  /** Whoever can sign in has enrolled. Otherwise the enrolment has failed as it did. */
  const findOut = async (failure: unknown): Promise<void> => {
    try {
      await dispatch(authenticate({ ...credentials, preventPreemptiveChallenge: true }));
    } catch (refusal) {
      if (!readChallenge(await getApiError(refusal))) {
        throw failure;
      }
      setIsComplete(true);
    }
  };

  return {
    form,
    credentials,
    change: (patch: EnrollForm) => setForm((known) => ({ ...known, ...patch })),
    isComplete,
    asksForCategory: !onlyCategory,
    asksForAccount: Boolean(useInstitution()?.prompt_account_number),
    openTerms: () => navigate('UnauthenticatedLegal'),
    async submit(): Promise<void> {
      Keyboard.dismiss();
      try {
        await enroll(form);
        setIsComplete(true);
      } catch (failure) {
        if (isAnswerLost(failure)) {
          doubtfulLogin.current = credentials.login;
        }
        await (doubtfulLogin.current === credentials.login ? findOut(failure) : Promise.reject(failure));
      }
    },
  };
}
