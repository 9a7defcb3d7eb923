/*
 * Takes the verification code and submits it for the device it was sent to. The form validates the
 * code before `submit` sends it. An accepted code is reported through `onAccepted`, and a refused
 * one shows an error at the input. Requesting another code runs separately and replaces the
 * message above the form.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { object } from 'yup';
import { useL10n } from '@/l10n';
import { Button } from '@/ui/buttons/Button';
import { Form, validation } from '@/ui/forms';
import { FloatingLabelInput } from '@/ui/inputs/FloatingLabelInput';
import { FormError } from '@/ui/inputs/FormError';
import { InputMasked } from '@/ui/inputs/InputMasked';
import { TextComponent } from '@/ui/text/TextComponent';
import { useDescribeSentCode } from '../../twoFactor/useDescribeSentCode';
import { useSubmitOTPRequest } from '../sudoRequests';
import { Card } from './Card';
import { useRequestOTP } from './useRequestOTP';

/**
 * The key must match the field name and the key in `initialValues`, or the input would not be
 * validated.
 */
const SCHEMA = object({ code: validation.secure.otp });

interface SubmitOTPScreenProps {
  deviceId: string;
  /** The server's message about where the code was sent. */
  message: string;
  onAccepted(): void;
}

export function SubmitOTPScreen({ deviceId, message: firstMessage, onAccepted }: SubmitOTPScreenProps) {
  const { t } = useL10n();
  const describeSentCode = useDescribeSentCode();
  // Starts with the message of the first code. `useRequestOTP` receives the setter, so a resent
  // code can update the text. Later changes of the prop have no effect, because React uses the
  // initial value once.
  const [message, setMessage] = useState(firstMessage);
  const [requestError, setRequestError] = useState<string>();
  // Resending and submitting have separate loading flags and errors. A resend disables its own
  // button and reports in `FormError`, while a submission shows the spinner on "Done" and reports
  // at the input.
  const { requestOTP, loading: isResending, error: resendError } = useRequestOTP(setMessage);
  const { send, loading: isSubmitting } = useSubmitOTPRequest();

  const submit = ({ code }: { code: string }) => {
    // Removes the error of the previous attempt, so that it does not stand beside the new code
    // while the request runs.
    setRequestError(undefined);
    send(deviceId, code, {
      onSuccess: onAccepted,
      onError: () => setRequestError(t('sudo-error-code', 'Invalid code')),
    });
  };
  // On the input, `error` must come after the spread of `field`, or the field's own error would
  // overwrite it and `requestError` would never show. A validation error takes precedence over a
  // request error.
  return (
    <Card title={t('sudo-title-enter-code', 'Enter verification code')} prompt={describeSentCode(message)}>
      <Form initialValues={{ code: '' }} validationSchema={SCHEMA} onSubmit={submit}>
        {({ Field, handleSubmit }) => (
          <>
            <Field name="code">
              {(field) => (
                <InputMasked
                  type="code"
                  renderTextInput={FloatingLabelInput}
                  inputLabel={t('sudo-label-code', 'Verification code')}
                  {...field}
                  error={field.error ?? requestError}
                  keyboardType="default"
                  testID="sudo-input"
                />
              )}
            </Field>
            <View style={styles.resend}>
              <TextComponent p2>{t('sudo-label-resend', 'Didn’t receive a code?')}</TextComponent>
              <Button
                type="plain"
                label={t('sudo-button-resend', 'Resend')}
                disabled={isResending}
                onPress={() => requestOTP(deviceId)}
              />
            </View>
            <FormError error={resendError} expanded />
            <Button
              label={t('sudo-button-done', 'Done')}
              loading={isSubmitting}
              centeredSpinner
              onPress={handleSubmit}
              testID="sudo-submit"
            />
          </>
        )}
      </Form>
    </Card>
  );
}

/**
 * Wrapping moves the button to the next line when the translated text or a large font leaves no
 * room beside it.
 */
const styles = StyleSheet.create({ resend: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: 8 } });
