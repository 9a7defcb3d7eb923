/*
 * Shows the drawer page for manual linking, which has two states inside one form: the entry fields
 * and, after a successful request, the instructions about the deposits. The account number
 * returned by useAddAccountManual drives the switch, since it stays undefined until the request
 * succeeds. A failed request leaves the entry fields visible and puts its message above the
 * button. Rules and initial values come from manualForm, so the purpose is asked for only where
 * the institution allows business accounts.
 */
import { StyleSheet } from 'react-native';
import { useL10n } from '@/l10n';
import { useInstitution } from '@/library';
import { useAnnounceError } from '@/ui/alerts/useAnnounceError';
import { Button } from '@/ui/buttons/Button';
import type { DrawerScreenProps } from '@/ui/drawers';
import { Form } from '@/ui/forms';
import { FormError } from '@/ui/inputs/FormError';
import { Transition } from '@/ui/motion/Transition';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';
import { useTranslatedSentence } from '@/ui/text/useTranslatedSentence';
import { AccountKindField } from './AccountKindField';
import { AccountNumberFields } from './AccountNumberFields';
import { CheckIllustration } from './CheckIllustration';
import { createManualFormSchema, useManualForm } from './manualForm';
import { useAddAccountManual } from './useAddAccountManual';
import { useManualLinkingLabels } from './useManualLinkingLabels';

/** Links an external account by its routing and account numbers. Two small deposits verify it later. */
export function AddAccountManual({ close }: DrawerScreenProps) {
  const { t } = useL10n();
  // The prefix selects this form's translations: the routing number label, for instance, has the
  // id "transfer-input-placeholder-routing-number".
  const labels = useManualLinkingLabels('transfer');
  const { asksForPurpose, initialValues } = useManualForm();
  const { onSubmit, loading, addedNumber, formError } = useAddAccountManual();
  // Compared with undefined rather than tested for truthiness, so that success depends on a number
  // having been stored and not on its content.
  const isAdded = addedNumber !== undefined;
  // Passes on the same error that FormError displays, so that it is also announced and not only
  // visible. The hooks run on each render, with or without an error.
  useAnnounceError(useTranslatedSentence()(formError));
  const rules = createManualFormSchema({
    productType: t('transfer-error-account-type', 'Pick an account type'),
    accountPurpose: t('transfer-error-account-purpose', 'Pick an account purpose'),
  });
  // The two transitions take turns. The entry fields need 250 ms to fade out, and the instructions
  // wait 300 ms before they fade in, which leaves a gap of 50 ms. A longer exit needs a longer
  // delay, or the two would overlap. The Instructions element is created before any account is
  // added too, hence the fallback for its number.
  return (
    <Form initialValues={initialValues} validationSchema={rules} onSubmit={onSubmit}>
      {({ handleSubmit }) => (
        <FormScreen>
          <Transition visible={!isAdded} firstElement anOut="fadeOutAndDown" duration={250} style={styles.entry}>
            <TextComponent p1>
              {t(
                'transfer-description-add-new-bank-account',
                "Enter your bank account information below. We'll ask you to verify two deposits in the next 1-3 business days.",
              )}
            </TextComponent>
            <CheckIllustration />
            <AccountNumberFields labels={labels} />
            <AccountKindField
              name="productType"
              title={t('transfer-label-account-type', 'Account type')}
              options={labels.productTypes}
            />
            {asksForPurpose && (
              <AccountKindField
                name="accountPurpose"
                title={t('transfer-label-account-purpose', 'Account purpose')}
                options={labels.accountPurposes}
              />
            )}
            <FormError error={formError} expanded />
            <Button
              label={t('transfer-button-add-bank-account', 'Add bank account')}
              disabled={loading}
              loading={loading}
              centeredSpinner
              onPress={handleSubmit}
            />
          </Transition>
          <Transition visible={isAdded} anIn="fadeInAndUp" duration={250} delay={300} style={styles.entry}>
            <Instructions accountNumber={addedNumber ?? ''} />
            <Button label={t('transfer-button-done', 'Done')} onPress={() => close()} />
          </Transition>
        </FormScreen>
      )}
    </Form>
  );
}

function Instructions({ accountNumber }: { accountNumber: string }) {
  const { t } = useL10n();
  const institutionName = useInstitution()?.short_name ?? '';
  // "000123456789" gives "6789". A number of four digits or fewer is shown whole, because
  // `slice(-4)` then starts at the beginning.
  const lastFourDigits = accountNumber.slice(-4);
  return (
    <TextComponent p1>
      {t(
        'transfer-description-instructions',
        `In the next 1-3 business days, you'll see two deposits for less than $1.00 from ${institutionName} appear in your account ending in ${lastFourDigits}. Once you see those, go to the Settings page and enter those amounts to finish adding your account.`,
        { institutionName, lastFourDigits },
      )}
    </TextComponent>
  );
}

const styles = StyleSheet.create({ entry: { gap: 20 } });
