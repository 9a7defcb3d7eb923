/*
 * Asks for a phone number and requests a one-time passcode for it, as the first step of adding a
 * device. The response doesn't come back through `send` but through the store: `pending` then
 * holds either the request for a code, which opens `ConfirmMFADevice`, or an error, which is shown
 * at the phone field. An error of the form's own validation takes precedence over the one in the
 * store.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { object } from 'yup';
import { CODE_REQUESTED, useRequestAddMFADevices } from '@/hooks/mfa/deviceRequests';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useL10n } from '@/l10n';
import { selectMFAActivatingDevices } from '@/store/slices/mfa';
import { Button } from '@/ui/buttons/Button';
import type { DrawerScreenProps } from '@/ui/drawers';
import { Form, validation } from '@/ui/forms';
import { FloatingLabelInput } from '@/ui/inputs/FloatingLabelInput';
import { InputMasked } from '@/ui/inputs/InputMasked';
import { KeyboardPadding } from '@/ui/keyboard';
import { TextComponent } from '@/ui/text/TextComponent';

const SCHEMA = object({ phone: validation.numbers.phoneNumber });

export function AddMFADevice({ navigation }: DrawerScreenProps) {
  const { t } = useL10n();
  const pending = useSelector(selectMFAActivatingDevices);
  // `loading` puts the spinner on the button while the request is running.
  const { send, loading } = useRequestAddMFADevices();

  // Each response sets a new `pending` object, so the effect also runs when a member goes back and requests another
  // code.
  useEffect(() => {
    // With a different id the member stays on this step, where `pending.error` appears below the
    // number and can be corrected. The optional chaining covers the time before the first request
    // and after `clearActivatingDevice`, when nothing is pending.
    if (pending?.id === CODE_REQUESTED) {
      navigation.navigate('ConfirmMFADevice');
    }
  }, [pending, navigation]);

  // The button calls `handleSubmit`, and the form passes the typed number on to `send` through
  // `onSubmit`.
  return (
    <Form initialValues={{ phone: '' }} validationSchema={SCHEMA} onSubmit={({ phone }) => send(phone)}>
      {({ Field, handleSubmit }) => (
        <>
          <ScrollViewWithScrollContext
            bounces={false}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.page}
          >
            <TextComponent p1>
              {t('mfa-devices-description-add', "We'll send you a one-time passcode to confirm your new phone number.")}
            </TextComponent>
            <Field name="phone">
              {(field) => (
                <InputMasked
                  type="phone"
                  renderTextInput={FloatingLabelInput}
                  inputLabel={t('mfa-devices-label-phone-number', 'Phone number')}
                  {...field}
                  // Once a code was sent, `pending.error` is about the code, not the phone number.
                  error={field.error ?? (pending?.id === CODE_REQUESTED ? undefined : pending?.error)}
                  testID="add-mfa-device-form-phone"
                />
              )}
            </Field>
            <Button
              label={t('login-button-2fa-send-code', 'Send code')}
              loading={loading}
              centeredSpinner
              onPress={handleSubmit}
            />
          </ScrollViewWithScrollContext>
          <KeyboardPadding />
        </>
      )}
    </Form>
  );
}

const styles = StyleSheet.create({ page: { padding: 20, gap: 20 } });
