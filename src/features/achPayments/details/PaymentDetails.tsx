/*
 * Lets the member edit the payment while the footer shows the resulting total and the Continue
 * button. Form state and navigation come from `usePaymentDetailsContainer`, and `PaymentsTotal`
 * follows the inputs because it reads `ACHPaymentForm` by itself. The scheduling flag picks the
 * last section: the schedule if it is on, otherwise the transaction type, which then has no later
 * screen of its own.
 */
import { StyleSheet } from 'react-native';
import { LimitsAndDisclosuresLink } from '@/features/transfers';
import { useL10n } from '@/l10n';
import { entities, formatUtils, modules, useFeature, useInstitution } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { formAdapters } from '@/ui/forms';
import { KATextInput } from '@/ui/keyboard';
import { DetailRow } from '@/ui/money/DetailRow';
import { Header } from '@/ui/money/Header';
import { SelectAmount } from '@/ui/money/SelectAmount';
import { FormScreen } from '@/ui/screens/FormScreen';
import { Subheading } from '@/ui/screens/Subheading';
import { SelectInternalSourceAccount } from '@/ui/selectors';
import { ACHTransactionTypeSelector } from '../transactionType/ACHTransactionTypeSelector';
import { useLearnSecCodesDrawer } from '../transactionType/useLearnSecCodesDrawer';
import { useTotalSteps } from '../useTotalSteps';
import { PaymentSchedule } from './PaymentSchedule';
import { RecipientPreview } from './RecipientPreview';
import { usePaymentDetailsContainer } from './usePaymentDetailsContainer';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    ACHPaymentDetails: undefined;
  }
}

/** Step 2 of an ACH payment: the source account, amount and schedule. */
export function PaymentDetails() {
  const { t } = useL10n();
  // `isScheduling` has to agree with the route chosen in the container. Without scheduling, the
  // container goes straight to the review, so the transaction type must be selectable here.
  const { form, isScheduling, proceed, isBusy } = usePaymentDetailsContainer();
  // Can be empty, in which case the preview and its separator are left out and the rest of the
  // screen still renders.
  const recipient = entities.recipients.useSelectedRecipient();
  // Controls only whether the input is rendered. Turning the feature off does not clear a
  // `description` that the form already holds.
  const hasDescription = useFeature().featureEnabled('ach_payments_description_field');
  return (
    <FormScreen
      footer={
        <>
          <PaymentsTotal />
          <Button label={t('ach-details-continue', 'Continue')} onPress={proceed} loading={isBusy} centeredSpinner />
        </>
      }
    >
      <Header title={t('ach-details-screen-title', 'Recipient')} step={2} maxSteps={useTotalSteps()} />
      {recipient && (
        <>
          <RecipientPreview recipient={recipient} />
          <ItemSeparator style={styles.separator} />
        </>
      )}
      <Subheading text={t('ach-details-details-header', 'Payment details')} />
      <SelectInternalSourceAccount
        selectorType="floatingLabel"
        label={t('ach-details-account-selector', 'From')}
        {...formAdapters.select(form, 'fromAccount')}
      />
      <SelectAmount {...formAdapters.amountInput(form, 'amount')} />
      {hasDescription && (
        <KATextInput
          label={t('label-memo-optional', 'Memo (optional)')}
          maxLength={modules.achPayments.MAX_DESCRIPTION_LENGTH}
          {...formAdapters.input(form, 'description')}
        />
      )}
      <LimitsAndDisclosuresLink limitGroup="achPayments" style={styles.link} />
      {isScheduling ? <PaymentSchedule /> : <TransactionType />}
    </FormScreen>
  );
}

/**
 * Stands in for the selector of the additional details screen when scheduling is off. It takes no
 * props: neither the form nor the selected type passes through this component.
 */
function TransactionType() {
  const { t } = useL10n();
  const drawer = useLearnSecCodesDrawer();
  return (
    <>
      <ItemSeparator style={styles.separator} />
      <Subheading text={t('ach-details-transaction-type-header', 'Transaction type')} />
      <ACHTransactionTypeSelector />
      <Button
        type="plain"
        label={t('ach-details-sec-codes-learn-button', 'Learn about transaction types')}
        onPress={drawer.open}
        style={styles.link}
      />
    </>
  );
}

/** The number and total amount of recurring payments. Hidden if the payments never end. */
function PaymentsTotal() {
  const { t } = useL10n();
  const { values } = modules.achPayments.ACHPaymentForm.useForm();
  // The institution may not be loaded, so the cutoff can be undefined here. The count is worked
  // out anew on each render from the current form values.
  const count = modules.achPayments.calculateTotalPayments(values, useInstitution()?.ach_next_cutoff);
  // Compares with `undefined` instead of testing for truthiness, because a count of 0 would
  // otherwise be rendered as a bare number, which React Native does not allow outside a text
  // component. For a count of 3 and an amount of 25, the label starts with "3" and the value is
  // the formatted 75. A count of 1 selects the singular default text.
  return (
    count !== undefined && (
      <DetailRow
        label={`${count} ${t('ach-details-total-payments', count === 1 ? 'payment total' : 'payments total', { count })}`}
        value={formatUtils.currency(count * values.amount)}
      />
    )
  );
}

const styles = StyleSheet.create({
  separator: { marginVertical: 20 },
  link: { alignSelf: 'flex-start', marginTop: 4, marginBottom: 20 },
});
