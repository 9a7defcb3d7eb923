/*
 * Shows the two ways to set up direct deposit and starts either one. The feature status decides
 * whether the partner section appears, and `useDirectDeposit` supplies the handlers for both
 * buttons along with the loading state of the first. The account picked here is written to the
 * shared manual form, which the next screen continues to fill in. This screen therefore owns the
 * lifetime of those values: they survive moving on to the manual form and back, and are cleared
 * when this screen unmounts.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useL10n } from '@/l10n';
import { directDeposit } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { AccountField } from './AccountField';
import { AccountNumbers } from './AccountNumbers';
import { useDirectDeposit } from './useDirectDeposit';
import { useDirectDepositFeatureStatus } from './useDirectDepositFeatureStatus';

/**
 * Merges this screen's parameters into the app-wide route types, so that
 * `navigate('DirectDeposit')` is type-checked as a call without parameters.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    DirectDeposit: undefined;
  }
}

/** Landing screen. Either a partner sets up direct deposit, or the member takes a form to the employer. */
export function DirectDeposit() {
  const { t } = useL10n();
  // Only the exact value 'none' hides the partner section. An undefined provider still shows it.
  const { ssoProvider } = useDirectDepositFeatureStatus();
  const { isOpening, navigateToSSO, navigateToManualForm } = useDirectDeposit();
  const { form } = directDeposit.useDirectDepositManualForm();
  const { accountId } = form.values;
  const { resetForm } = form;
  // The effect does nothing on mount and resets the form in its cleanup. A cleanup also runs when
  // a dependency changes, so `resetForm` has to keep its identity between renders, or the entered
  // values would be lost while the screen is open.
  useEffect(() => () => resetForm(), [resetForm]);
  return (
    <FormScreen title={t('direct-deposit-landing-title', 'Set up direct deposit')}>
      {ssoProvider !== 'none' && (
        <>
          <View style={styles.section}>
            <TextComponent p1 bold black>
              {t('direct-deposit-sso-setup-title', 'We’ll do it for you')}
            </TextComponent>
            <TextComponent p1 dark>
              {t(
                'direct-deposit-sso-information',
                'Start by finding your employer, payroll provider, or unemployment agency. Search from thousands of providers.',
              )}
            </TextComponent>
          </View>
          <Button
            label={t('direct-deposit-sso-find-provider-button', 'Find your provider')}
            loading={isOpening}
            centeredSpinner
            onPress={navigateToSSO}
          />
          <ItemSeparator style={styles.rule} />
        </>
      )}
      <View style={styles.section}>
        <TextComponent p1 bold black>
          {t('direct-deposit-manual-setup-title', 'I’ll do it myself')}
        </TextComponent>
        <TextComponent p1 dark>
          {t(
            'direct-deposit-manual-information',
            'Select the account you wish to deposit into and get a direct deposit form to take to your employer.',
          )}
        </TextComponent>
      </View>
      <AccountField showErrorMessage={false} />
      {accountId !== '' && <AccountNumbers accountId={accountId} />}
      <Button
        type="primaryTransparent"
        label={t('direct-deposit-manual-form-button', 'Fill out direct deposit form')}
        onPress={navigateToManualForm}
        style={styles.form}
      />
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  section: { gap: 8, marginBottom: 20 },
  rule: { marginVertical: 28 },
  form: { marginTop: 12 },
});
