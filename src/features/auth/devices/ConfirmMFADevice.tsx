/*
 * Takes the passcode for the new phone and confirms the device with it, as the second step after
 * `AddMFADevice`. Both steps share the pending device in the store: its message tells where the
 * code went, and its error is shown at the code field. A successful confirmation closes the
 * drawer, while going back for another number first discards the pending device.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { object } from 'yup';
import { useRequestConfirmMFADevices } from '@/hooks/mfa/deviceRequests';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useL10n } from '@/l10n';
import { actions, selectMFAActivatingDevices } from '@/store/slices/mfa';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { Button } from '@/ui/buttons/Button';
import type { DrawerScreenProps } from '@/ui/drawers';
import { Form, validation } from '@/ui/forms';
import { FloatingLabelInput } from '@/ui/inputs/FloatingLabelInput';
import { InputMasked } from '@/ui/inputs/InputMasked';
import { KeyboardPadding } from '@/ui/keyboard';
import { TextComponent } from '@/ui/text/TextComponent';
import { useDescribeSentCode } from '../twoFactor/useDescribeSentCode';

const SCHEMA = object({ code: validation.secure.mfa });

export function ConfirmMFADevice({ navigation, close }: DrawerScreenProps) {
  const { t } = useL10n();
  const dispatch = useStoreDispatch();
  const describeSentCode = useDescribeSentCode();
  // This may lack a message, as the bank doesn't have to say where it sent the code.
  // `describeSentCode` then gets undefined and returns a general sentence.
  const pending = useSelector(selectMFAActivatingDevices);
  // `pending` is cleared while the drawer is still closing, so the message is kept in the state.
  const [message] = useState(pending?.message);
  // The drawer closes on success alone. After a wrong code it stays open, and `pending.error` is
  // shown until the form has an error of its own for the field.
  const { send, loading } = useRequestConfirmMFADevices({ onSuccess: () => close() });

  // The button for this is disabled while a confirmation is running, so the pending device isn't
  // cleared in the middle of a request.
  const changeNumber = () => {
    // Clearing comes before going back because `AddMFADevice` reads the same entry. An error left
    // over from the code could otherwise be shown there as an error of the phone number.
    dispatch(actions.clearActivatingDevice());
    navigation.goBack();
  };
  return (
    <Form initialValues={{ code: '' }} validationSchema={SCHEMA} onSubmit={({ code }) => send(code)}>
      {({ Field, handleSubmit }) => (
        <>
          <ScrollViewWithScrollContext
            bounces={false}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.page}
          >
            <TextComponent p1>{describeSentCode(message)}</TextComponent>
            <Field name="code">
              {(field) => (
                <InputMasked
                  type="code"
                  renderTextInput={FloatingLabelInput}
                  inputLabel={t('mfa-devices-label-code', 'Verification code')}
                  {...field}
                  error={field.error ?? pending?.error}
                  autoComplete="one-time-code"
                  testID="confirm-mfa-device-form-code"
                />
              )}
            </Field>
            <Button
              type="plain"
              label={t('mfa-devices-button-change-number', 'Use another number')}
              disabled={loading}
              onPress={changeNumber}
            />
            <Button
              label={t('mfa-devices-button-confirm', 'Confirm phone')}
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
