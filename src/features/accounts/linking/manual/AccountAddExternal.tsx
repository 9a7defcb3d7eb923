/*
 * Puts a form for linking an account behind a re-authentication gate. Until the gate's outcome is
 * 'answered', ReauthenticationRequired takes the place of the form. The form extends the shared
 * values and rules from manualForm with a description and an accepted disclosure, and hands the
 * result to `onSubmit` from useLinkedAccountAddAccountManual. That hook also supplies `loading`,
 * which disables the button during a request, and `openTerms`, which the link beside the checkbox
 * calls.
 */
import { StyleSheet, View } from 'react-native';
import { boolean } from 'yup';
import { Localized, useL10n } from '@/l10n';
import { useFeature } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { FeedCard } from '@/ui/cards/FeedCard';
import { Form, validation } from '@/ui/forms';
import { Checkbox } from '@/ui/inputs/choices/Checkbox';
import { FormError } from '@/ui/inputs/FormError';
import { KATextInput } from '@/ui/keyboard';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { ReauthenticationRequired } from '../ReauthenticationRequired';
import { useLinkingHeader } from '../useLinkingHeader';
import { useRequireReauthentication } from '../useRequireReauthentication';
import { AccountKindField } from './AccountKindField';
import { AccountNumberFields } from './AccountNumberFields';
import { createManualFormSchema, useManualForm } from './manualForm';
import { useLinkedAccountAddAccountManual } from './useLinkedAccountAddAccountManual';
import { useManualLinkingLabels } from './useManualLinkingLabels';

/**
 * Merges this screen into the shared ScreenParameters interface. It affects types only, and
 * `undefined` means that the route takes no parameters.
 */
declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    AccountAddExternal: undefined;
  }
}

/** Links an external account by its routing and account numbers, and then opens account management. */
export function AccountAddExternal() {
  const { t } = useL10n();
  const labels = useManualLinkingLabels('linked-accounts');
  // Both results follow one institution setting. Without business accounts the purpose field is
  // left out below and its value starts as "personal", so the submitted account still has a
  // purpose.
  const { asksForPurpose, initialValues } = useManualForm();
  const { onSubmit, loading, openTerms } = useLinkedAccountAddAccountManual();
  // All hooks, including `useFeature` in the header options, run before the early return below,
  // because React needs the same hooks in the same order on each render.
  const confirmation = useRequireReauthentication();
  useLinkingHeader(t('screen-title-add-external-account', 'Manual add'), {
    label: t('linked-accounts-label-external-account-instant-verify', 'Instant verify'),
    routeName: 'AccountAddExternalInstant',
    isOffered: useFeature().featureEnabled('instant_account_verification'),
  });
  // `shape` adds two rules to the shared ones. The disclosure starts as false and `oneOf([true])`
  // rejects that with the agreement message, whereas `required()` alone would accept false.
  const rules = createManualFormSchema({
    productType: t('linked-accounts-error-account-type', 'Must select account type'),
    accountPurpose: t('linked-accounts-error-account-purpose', 'Must select account purpose'),
  }).shape({
    description: validation.notRequired,
    acceptDisclosure: boolean().oneOf([true], t('linked-accounts-error-agreement', 'Must accept agreement')).required(),
  });
  // Plain text for the checkbox's accessibility label, which can't hold the link that Agreement
  // renders. The two sentences have separate translation ids, so a change of wording has to be
  // made in both.
  const agreementText = t(
    'linked-accounts-add-manual-markdown-disclaimer-without-elems',
    'By clicking here, you acknowledge that you agree to the terms of the electronic funds transfer agreement',
  );
  if (confirmation.outcome !== 'answered') {
    return <ReauthenticationRequired {...confirmation} />;
  }
  // For the disclosure, FormError shows the message under the whole row. The checkbox's own
  // `error` prop comes after the spread of `field` and so replaces the field's message, which
  // would otherwise reach both components.
  return (
    <Form
      initialValues={{ ...initialValues, description: '', acceptDisclosure: false }}
      validationSchema={rules}
      onSubmit={onSubmit}
    >
      {({ Field, handleSubmit }) => (
        <FormScreen>
          <FeedCard style={styles.card}>
            <AccountKindField
              name="productType"
              title={t('transfer-label-account-type', 'Select account type')}
              options={labels.productTypes}
            />
            {asksForPurpose && (
              <AccountKindField
                name="accountPurpose"
                title={t('transfer-label-account-purpose', 'Select account purpose')}
                options={labels.accountPurposes}
              />
            )}
            <View>
              <Field name="description">
                {(field) => (
                  <KATextInput label={t('linked-accounts-input-placeholder-description', 'Description')} {...field} />
                )}
              </Field>
              <AccountNumberFields labels={labels} />
            </View>
            <Field name="acceptDisclosure">
              {(field) => (
                <View>
                  <View style={styles.agreement}>
                    <Checkbox
                      id="add-external-account-manual-eula"
                      {...field}
                      error=""
                      accessibilityProps={{ accessibilityLabel: agreementText }}
                      rowContainerStyles={styles.box}
                    />
                    <Agreement openTerms={openTerms} />
                  </View>
                  <FormError error={field.error} expanded />
                </View>
              )}
            </Field>
            <Button
              label={t('linked-accounts-button-add-bank-account', 'Add account')}
              disabled={loading}
              loading={loading}
              centeredSpinner
              onPress={handleSubmit}
            />
          </FeedCard>
        </FormScreen>
      )}
    </Form>
  );
}

/** Rendered beside the checkbox, because screen readers don't find links inside it. */
function Agreement({ openTerms }: { openTerms(): void }) {
  // The same element goes into `elems` for the translation and into the fallback sentence, so the
  // link calls `openTerms` in either case.
  const termsLink = (
    <TextComponent p2 primary accessibilityRole="link" style={styles.link} onPress={openTerms}>
      electronic funds transfer agreement
    </TextComponent>
  );
  return (
    <Localized id="linked-accounts-add-manual-markdown-disclaimer" elems={{ termsLink }}>
      <TextComponent p2 style={styles.agreementText}>
        By clicking here, you acknowledge that you agree to the terms of the {termsLink}
      </TextComponent>
    </Localized>
  );
}

/**
 * `flex: 1` gives the agreement text the width that the checkbox leaves in the row, so that a long
 * sentence wraps inside it.
 */
const styles = StyleSheet.create({
  link: { textDecorationLine: 'underline' },
  card: { gap: 20 },
  agreement: { flexDirection: 'row' },
  box: { paddingRight: 4 },
  agreementText: { flex: 1 },
});
