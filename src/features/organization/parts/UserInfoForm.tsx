/*
 * Edits a user's name and contact details and hands them to `onSubmit`. The caller decides on the
 * title, the starting values and what stands above the fields, so the form itself knows nothing of
 * the step that follows. The starting phone number also shapes the validation rules.
 */
import type { ReactNode } from 'react';
import { lazy, object } from 'yup';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { Form, validation } from '@/ui/forms';
import { InputMasked } from '@/ui/inputs/InputMasked';
import { NameInput } from '@/ui/inputs/NameInput';
import { KATextInput } from '@/ui/keyboard';
import { FormScreen } from '@/ui/screens/FormScreen';
import type { UserDetailFormValues } from '../people/userDetails';

/**
 * A function, because the phone rule depends on the number the form started with. If that was
 * "4420", an unchanged "4420" only has to be present, while "4421" has to pass the full phone
 * number rule. `lazy` makes this choice anew for each value that is validated.
 */
const createRules = (knownPhone: string) =>
  object({
    first_name: validation.required,
    last_name: validation.required,
    email: validation.contact.emailAddress,
    // An existing phone number stays valid, even if it is foreign.
    phone: lazy((phone) => (phone === knownPhone ? validation.required : validation.contact.phoneNumber)),
  });

interface UserInfoFormProps {
  title: string;
  /**
   * Its `phone` is also the number that counts as known in the rules.
   */
  initialValues: UserDetailFormValues;
  onSubmit(values: UserDetailFormValues): void;
  /** Rendered above the fields. */
  children: ReactNode;
}

/**
 * The button isn't disabled for incomplete input; pressing it calls `handleSubmit`, and the schema
 * decides whether the values are accepted.
 */
export function UserInfoForm({ title, initialValues, onSubmit, children }: UserInfoFormProps) {
  const { t } = useL10n();
  return (
    <Form initialValues={initialValues} validationSchema={createRules(initialValues.phone)} onSubmit={onSubmit}>
      {({ Field, handleSubmit }) => (
        <FormScreen
          title={title}
          footer={<Button label={t('access-manager-button-next', 'Next')} onPress={handleSubmit} />}
        >
          {children}
          <Field name="first_name">
            {(field) => (
              <NameInput label={t('access-manager-label-first-name', 'First name')} testID="first-name" {...field} />
            )}
          </Field>
          <Field name="last_name">
            {(field) => (
              <NameInput label={t('access-manager-label-last-name', 'Last name')} testID="last-name" {...field} />
            )}
          </Field>
          <Field name="email">
            {(field) => (
              <KATextInput
                label={t('access-manager-label-email', 'Email')}
                autoCorrect={false}
                autoCapitalize="none"
                keyboardType="email-address"
                testID="email"
                {...field}
              />
            )}
          </Field>
          <Field name="phone">
            {(field) => (
              <InputMasked
                type="phone"
                inputLabel={t('access-manager-label-phone', 'Phone number')}
                renderTextInput={KATextInput}
                {...field}
              />
            )}
          </Field>
        </FormScreen>
      )}
    </Form>
  );
}
