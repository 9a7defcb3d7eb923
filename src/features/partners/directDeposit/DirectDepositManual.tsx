/*
 * Collects the account, employer and allocation, requests the finished document from the bank and
 * opens it on the success screen. The fields write to the shared manual form, which may already
 * hold the account chosen on the landing screen. On submit, the form is validated first, and only
 * validated values go into the request. A failed request shows a toast and leaves the values in
 * place, so the member can press the button again.
 */
import { Keyboard, StyleSheet } from 'react-native';
import { useIsUnmounted } from '@/hooks/navigation/useIsUnmounted';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { directDeposit } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { formAdapters } from '@/ui/forms';
import { NameInput } from '@/ui/inputs/NameInput';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { AccountField } from './AccountField';
import { AllocationField } from './AllocationField';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    DirectDepositManual: undefined;
  }
}

function useDirectDepositManual() {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  // This is a function rather than a boolean, so `onData` learns whether the screen is gone when
  // the response arrives, not when the request was sent.
  const hasLeft = useIsUnmounted();
  const { form } = directDeposit.useDirectDepositManualForm();
  const { fetchManualEnrollmentDocument, loading } = directDeposit.useGetDirectDepositManualEnrollmentDocument();

  // Dismisses the keyboard, validates, then sends the request. When validation fails, for example
  // because no account is chosen, the function ends before any request and the member stays on the
  // form.
  const onSubmit = async () => {
    Keyboard.dismiss();
    const result = await form.submitForm();
    if (!result.success) {
      return;
    }
    const error = t(
      'direct-deposit-manual-success-submit-error',
      'Unable to generate your form. Please try again later.',
    );
    // The request isn't awaited here: `loading` from the hook drives the button's spinner, and
    // `onData` carries on after a success.
    fetchManualEnrollmentDocument(result.values, {
      messaging: { toast: { error } },
      // The bank also emails the document, so it doesn't open if the member has left the screen.
      onData: ({ data = '' }) => hasLeft() || navigate('DirectDepositManualSuccess', { pdfDataString: data }),
    });
  };
  return { form, onSubmit, isSubmitFormLoading: loading };
}

/** Form for the details on the direct deposit document. */
export function DirectDepositManual() {
  const { t } = useL10n();
  const { form, onSubmit, isSubmitFormLoading } = useDirectDepositManual();
  return (
    <FormScreen
      title={t('direct-deposit-manual-form-title', 'Additional information')}
      footer={
        <Button
          label={t('direct-deposit-manual-form-view-pdf', 'View form')}
          loading={isSubmitFormLoading}
          centeredSpinner
          onPress={onSubmit}
        />
      }
    >
      <TextComponent p1 dark style={styles.subtitle}>
        {t(
          'direct-deposit-manual-form-subtitle',
          'We need the following information to help build your direct deposit form.',
        )}
      </TextComponent>
      <AccountField />
      <NameInput
        label={t('direct-deposit-manual-form-employer-label', 'Employer')}
        {...formAdapters.input(form, 'employer')}
        returnKeyType="done"
        testID="employer-input"
      />
      <AllocationField />
    </FormScreen>
  );
}

const styles = StyleSheet.create({ subtitle: { marginBottom: 20 } });
