import { FormHeader } from '../parts/FormHeader';
import { UserInfoForm } from '../parts/UserInfoForm';
import { defaultInitialUserDetailFormValues } from '../people/userDetails';
import type { StepProps } from './steps';

/** The first step: who is invited. */
export function UserInfoScreen({ navigation }: StepProps<'UserInfo'>) {
  return (
    <UserInfoForm
      title="Add a new user"
      initialValues={defaultInitialUserDetailFormValues}
      onSubmit={(values) => navigation.navigate('AccessLevel', values)}
    >
      <FormHeader title="User info" />
    </UserInfoForm>
  );
}
