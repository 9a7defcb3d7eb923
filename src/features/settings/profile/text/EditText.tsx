/*
 * Shows a drawer form that edits one text field of the profile: the username, the email address or
 * the phone number. The type in the route parameters picks the request and validation rule through
 * useDrawerInfo, and also the label and the input. A submitted text goes to the request, whose
 * promise is passed to closeUnlessRejected together with the drawer's close function.
 */
import { StyleSheet } from 'react-native';
import { object } from 'yup';
import { logFirebaseEvent } from '@/analytics';
import { useL10n } from '@/l10n';
import type { DrawerScreenProps } from '@/ui/drawers';
import { Form } from '@/ui/forms';
import { InputMasked } from '@/ui/inputs/InputMasked';
import { getMask } from '@/ui/inputs/masks';
import { NameInput } from '@/ui/inputs/NameInput';
import { KATextInput } from '@/ui/keyboard';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { closeUnlessRejected } from '../closeUnlessRejected';
import type { TextFieldType } from '../profileFields';
import { SaveButton } from '../SaveButton';
import { useDrawerInfo } from './useDrawerInfo';

export interface EditTextParams {
  type: TextFieldType;
  /** The value as stored on the server. */
  value: string;
}

/**
 * Texts passed to t beside the translation key. LABELS is indexed by the field type, so a new type
 * needs an entry here.
 */
const LABELS = { username: 'Username', email: 'Email', phone: 'Phone number' };

export function EditText({ route, close }: DrawerScreenProps<EditTextParams>) {
  const { type, value } = route.params;
  const { t } = useL10n();
  const { update, textValidation } = useDrawerInfo(type);
  // Removes the server's formatting. Otherwise an unchanged phone number would count as a new one.
  const initialText = type === 'phone' ? getMask(type).sanitizeText(value) : value;
  // The field's own rule gets one more test, so submitting the stored value again fails: 'nora'
  // entered over 'nora' gives the unchanged error. Yup's test returns a new schema, which leaves
  // the shared rule in validation.contact as it was.
  const schema = object({
    text: textValidation.test(
      'is-changed',
      t('edit-profile-error-unchanged', 'Value must be different from initial value'),
      (text) => text !== initialText,
    ),
  });
  // The type is part of the key, as in edit-profile-input-placeholder-email, so renaming a type
  // also changes its translation keys.
  const label = t(`edit-profile-input-placeholder-${type}`, LABELS[type]);
  return (
    <Form
      initialValues={{ text: initialText }}
      validationSchema={schema}
      onSubmit={({ text }) => closeUnlessRejected(update.sendAsync(text), close)}
    >
      {({ Field, handleSubmit }) => (
        <FormScreen
          footer={
            <SaveButton
              loading={update.loading}
              onPress={() => {
                // The event counts taps, not saved changes: it is logged even if validation then
                // rejects the text.
                handleSubmit();
                logFirebaseEvent(`tap_save_${type}`);
              }}
            />
          }
        >
          {type === 'email' && (
            <TextComponent p1 style={styles.help}>
              {t('edit-profile-description-edit-email', 'We’ll send you an email to confirm your new email address.')}
            </TextComponent>
          )}
          <Field name="text">
            {(field) =>
              type === 'phone' ? (
                <InputMasked type="phone" renderTextInput={KATextInput} inputLabel={label} {...field} />
              ) : (
                <NameInput
                  label={label}
                  autoCapitalize="none"
                  keyboardType={type === 'email' ? 'email-address' : 'default'}
                  {...field}
                />
              )
            }
          </Field>
        </FormScreen>
      )}
    </Form>
  );
}

const styles = StyleSheet.create({ help: { marginBottom: 20 } });
