/*
 * Shows the shared user form with its default values and hands the submitted values to the access
 * level step as route parameters. Nothing is sent to the bank yet, so leaving here has no effect
 * there.
 */
import { useL10n } from '@/l10n';
import { FormHeader } from '../parts/FormHeader';
import { UserInfoForm } from '../parts/UserInfoForm';
import { defaultInitialUserDetailFormValues } from '../people/userDetails';
import type { StepProps } from './steps';

/** The first step: name and contact details of the new user. */
export function UserInfoScreen({ navigation }: StepProps<'UserInfo'>) {
  const { t } = useL10n();
  return (
    <UserInfoForm
      title={t('access-manager-title-new-user', 'Add a new user')}
      initialValues={defaultInitialUserDetailFormValues}
      onSubmit={(values) => navigation.navigate('AccessLevel', values)}
    >
      <FormHeader title={t('access-manager-title-user-info', 'User info')} />
    </UserInfoForm>
  );
}
