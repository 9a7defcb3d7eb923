/*
 * Shows the drawer form for adding a person as a payee. The validated values are passed on to
 * `useAddPayee` under their own names, with only the payee type added. That hook sends them,
 * selects the new payee through `emit` and `close`, and reports through `loading` whether the
 * button should show a spinner.
 */
import { object } from 'yup';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import type { DrawerScreenProps } from '@/ui/drawers';
import { Form, validation } from '@/ui/forms';
import { InputMasked } from '@/ui/inputs/InputMasked';
import { NameInput } from '@/ui/inputs/NameInput';
import { KATextInput } from '@/ui/keyboard';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { useAddPayee } from './useAddPayee';

/**
 * These keys are also the keys of the request, since the values are spread into it without a
 * mapping. Renaming one here changes what is sent, and must be matched in the schema and in the
 * field's `name`.
 */
const EMPTY_PERSON = { name: '', description: '', email: '', phone: '', passphrase: '' };

/**
 * The description of a person is validated as a nickname, which is also how the input is labelled.
 * For a business the same key only has to be filled in.
 */
const SCHEMA = object({
  name: validation.contact.fullName,
  description: validation.contact.nickname,
  email: validation.contact.emailAddress,
  phone: validation.contact.phoneNumber,
  passphrase: validation.secure.password,
});

/** The form for adding a person as a payee. That person needs the secret phrase to receive a payment. */
export function NewPersonScreen({ emit, close }: DrawerScreenProps) {
  const { t } = useL10n();
  // The hook is shared with the business form, so a change to its toasts or to its handling of
  // errors affects both.
  const { add, loading } = useAddPayee({ emit, close });
  // `type` tells the two kinds of payee apart in the request. The form has no value of that name,
  // so the spread after it can't overwrite it. With the name "Tom Okafor", the request starts as
  // `{ type: 'personal', name: 'Tom Okafor', … }`.
  return (
    <Form
      initialValues={EMPTY_PERSON}
      validationSchema={SCHEMA}
      onSubmit={(person) => add({ type: 'personal', ...person })}
    >
      {({ Field, handleSubmit }) => (
        <FormScreen
          footer={
            <Button
              label={t('new-payee-button-add', 'Add payee')}
              loading={loading}
              centeredSpinner
              testID="submit"
              onPress={handleSubmit}
            />
          }
        >
          <Field name="name">
            {(field) => (
              <NameInput label={t('new-payee-label-full-name', 'Full name')} autoFocus {...field} testID="full-name" />
            )}
          </Field>
          <Field name="description">
            {(field) => <NameInput label={t('new-payee-label-nickname', 'Nickname')} {...field} testID="nickname" />}
          </Field>
          <Field name="email">
            {(field) => (
              <KATextInput
                label={t('new-payee-label-email', 'Email')}
                autoCapitalize="none"
                autoCorrect={false}
                keyboardType="email-address"
                {...field}
                testID="email-address"
              />
            )}
          </Field>
          <Field name="phone">
            {(field) => (
              <InputMasked
                type="phone"
                renderTextInput={KATextInput}
                inputLabel={t('new-payee-label-phone', 'Phone')}
                {...field}
                testID="phone"
              />
            )}
          </Field>
          <Field name="passphrase">
            {(field) => (
              <KATextInput
                label={t('new-payee-label-secret-phrase', 'Secret phrase')}
                type="password"
                {...field}
                testID="secret-phrase"
              />
            )}
          </Field>
          <TextComponent>
            {t(
              'new-payee-description-secret-phrase',
              'Create a secret phrase that your payee will enter in order to receive your payment. After submitting your payment, please share this phrase with your payee.',
            )}
          </TextComponent>
        </FormScreen>
      )}
    </Form>
  );
}
