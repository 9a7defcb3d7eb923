import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { useFeature, useInstitution } from '@/library';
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

  const title = t('screen-title-enroll', 'Create Mobile Account');
  useLayoutEffect(() => setOptions({ title }), [setOptions, title]);

  return {
    form,
    change: (patch: EnrollForm) => setForm((known) => ({ ...known, ...patch })),
    isComplete,
    asksForCategory: !onlyCategory,
    asksForAccount: Boolean(useInstitution()?.prompt_account_number),
    openTerms: () => navigate('UnauthenticatedLegal'),
    async submit(): Promise<void> {
      Keyboard.dismiss();
      await enroll(form);
      setIsComplete(true);
    },
  };
}
