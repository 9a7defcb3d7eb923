/*
 * Collects the current password and a new one typed twice, and shows the server's password rules
 * below the inputs. Two kinds of checks meet here: the schema covers missing values and a
 * mismatch, while `useEditPassword` sends the new password to the server during typing and submits
 * the change. Messages from both sources appear under the same inputs. The rules are only read
 * from the store, so they have to be fetched elsewhere.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { object, ref } from 'yup';
import { useL10n } from '@/l10n';
import { selectPasswordValidators } from '@/store/slices/passwordValidators';
import type { DrawerScreenProps } from '@/ui/drawers';
import { Form, validation } from '@/ui/forms';
import { KATextInput } from '@/ui/keyboard';
import { FormScreen } from '@/ui/screens/FormScreen';
import { Subheading } from '@/ui/screens/Subheading';
import { TextComponent } from '@/ui/text/TextComponent';
import { SaveButton } from '../SaveButton';
import { useEditPassword } from './useEditPassword';

/**
 * These keys are the field names, and they also form the `PasswordChange` object that `onSubmit`
 * receives, so a renamed key has to change in all three places.
 */
const EMPTY = { currentPassword: '', newPassword: '', confirmNewPassword: '' };

/** The form for a new password. The server validates the new password while the member types. */
export function EditPassword({ close }: DrawerScreenProps) {
  const { t } = useL10n();
  // May be empty, in which case the heading is left out together with the list. `helpText` is used
  // as the React key, so it has to differ between rules.
  const rules = useSelector(selectPasswordValidators);
  // The hook calls `close` itself, and only after a successful change. `errors` holds the server's
  // messages as one array per input. Each input lists them before the form's own error, and
  // `filter(Boolean)` drops the empty string that stands in when the form has none.
  const { onSubmit, loading, debouncedValidation, errors } = useEditPassword(close);
  const mismatch = t('edit-profile-error-password-mismatch', "Passwords don't match.");
  // Built inside the component because the mismatch message is translated. The `ref` compares with
  // the current value of the other field: a new password of "abcd1" confirmed as "abcd2" gives the
  // mismatch message.
  const schema = object({
    currentPassword: validation.required,
    newPassword: validation.required,
    confirmNewPassword: validation.required.oneOf([ref('newPassword')], mismatch),
  });
  return (
    <Form initialValues={EMPTY} validationSchema={schema} onSubmit={onSubmit}>
      {({ Field, handleSubmit }) => (
        <FormScreen footer={<SaveButton loading={loading} onPress={handleSubmit} />}>
          <Field name="currentPassword">
            {(field) => (
              <KATextInput
                type="password"
                label={t('edit-profile-input-placeholder-current', 'Current password')}
                autoComplete="current-password"
                {...field}
                error={[...errors.currentPassword, field.error ?? ''].filter(Boolean)}
              />
            )}
          </Field>
          <Field name="newPassword">
            {(field) => (
              <KATextInput
                type="password"
                label={t('edit-profile-input-placeholder-new', 'New password')}
                autoComplete="new-password"
                {...field}
                onChangeText={(text) => {
                  // This handler comes after the spread of `field` and replaces its
                  // `onChangeText`, so it has to pass the text on itself. Without this call the
                  // form would never receive the typed password.
                  field.onChangeText(text);
                  // Sends a check only after 1500 ms without another keystroke. Empty text sends
                  // nothing and clears the messages of the last check.
                  debouncedValidation(text);
                }}
                error={[...errors.newPassword, field.error ?? ''].filter(Boolean)}
              />
            )}
          </Field>
          <Field name="confirmNewPassword">
            {(field) => (
              <KATextInput
                type="password"
                label={t('edit-profile-input-placeholder-confirm', 'Confirm new password')}
                autoComplete="new-password"
                {...field}
                error={[...errors.confirmNewPassword, field.error ?? ''].filter(Boolean)}
              />
            )}
          </Field>
          {rules.length > 0 && (
            <Subheading text={t('edit-profile-title-password-requirements', 'Password requirements')} />
          )}
          {rules.map(({ helpText }) => (
            <View key={helpText} style={styles.rule}>
              <TextComponent p1 aria-hidden>
                •
              </TextComponent>
              <TextComponent p1 style={styles.ruleText}>
                {helpText}
              </TextComponent>
            </View>
          ))}
        </FormScreen>
      )}
    </Form>
  );
}

/**
 * `flex: 1` lets a long rule wrap beside its bullet instead of running past the edge of the row.
 */
const styles = StyleSheet.create({
  rule: { flexDirection: 'row', gap: 8, marginBottom: 4, marginLeft: 8 },
  ruleText: { flex: 1 },
});
