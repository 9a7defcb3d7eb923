/*
 * Collects a source account and an amount for an extra principal payment and passes them to the
 * submit function from usePrincipalContainer. A notice above the fields says that the payment
 * doesn't count toward the monthly one. Its wording, and whether it appears, depend on the loan's
 * type and minimum payment.
 */
import { StyleSheet } from 'react-native';
import { object } from 'yup';
import { LimitsAndDisclosuresLink } from '@/features/transfers';
import { useL10n } from '@/l10n';
import { cents, loanOptionality, useBAccount } from '@/library';
import { AlertV2 } from '@/ui/alerts/AlertV2';
import { Button } from '@/ui/buttons/Button';
import { Toast } from '@/ui/design-system';
import { Form } from '@/ui/forms';
import { FloatingAmountInput } from '@/ui/inputs/FloatingAmountInput';
import { SelectInternalSourceAccount } from '@/ui/selectors';
import { Footer } from '../formParts/Footer';
import { LOAN_AMOUNT } from '../formParts/loanAmount';
import { SectionHeader } from '../formParts/SectionHeader';
import { useSourceAccountValidation } from '../formParts/useSourceAccountValidation';
import { usePrincipalContainer } from './usePrincipalContainer';

/**
 * The initial 0 cents fail LOAN_AMOUNT, so the form can't be submitted before an amount is
 * entered.
 */
const INITIAL_VALUES = { sourceAccountId: '', amount: cents(0) };

/** Form for an additional payment toward the principal, made immediately. */
export function PrincipalForm({ destinationAccountId }: { destinationAccountId: string }) {
  const { t } = useL10n();
  const onSubmit = usePrincipalContainer(destinationAccountId);
  // Built during render, because the rule for the source account comes from a hook. That rule
  // depends on the loan, which it rejects as its own source.
  const PrincipalFormValidationSchema = object({
    sourceAccountId: useSourceAccountValidation(destinationAccountId),
    amount: LOAN_AMOUNT,
  });
  return (
    <Form initialValues={INITIAL_VALUES} validationSchema={PrincipalFormValidationSchema} onSubmit={onSubmit}>
      {({ Field, handleSubmit }) => (
        <>
          <SectionHeader title={t('loan-payment-details-title', 'Payment details')} stepNumber={3} />
          <PrincipalExplanation loanId={destinationAccountId} />
          <Field name="sourceAccountId">
            {(field) => <SelectInternalSourceAccount selectorType="floatingLabel" {...field} />}
          </Field>
          <Field name="amount">
            {(field) => <FloatingAmountInput label={t('transfer-form-label-amount', 'Amount')} {...field} />}
          </Field>
          <LimitsAndDisclosuresLink limitGroup="transfer" />
          <Footer>
            <Button label={t('transfer-button-review', 'Review')} centeredSpinner onPress={handleSubmit} />
          </Footer>
        </>
      )}
    </Form>
  );
}

/** Reminder that a principal payment doesn't reduce the amount due. */
function PrincipalExplanation({ loanId }: { loanId: string }) {
  const { t } = useL10n();
  // Called before the first return, though an amortized loan doesn't use the result, because React
  // needs the same hooks in the same order on each render.
  const { value, display, displayDueDate } = loanOptionality.useMinimumPayment(loanId);
  if (useBAccount(loanId).isAmortizedLoan()) {
    const reminder = 'Reminder: making a principal payment will not apply toward your monthly loan payment.';
    return <AlertV2 kind="info" text={t('amortized-loan-blurb', reminder)} />;
  }
  // With nothing due, there is no monthly payment to remind the member of.
  if (value <= 0) {
    return null;
  }
  // The filter drops an empty due date together with its space. An amount of $50 gives "You have
  // $50 due on your monthly loan payment." without a date, and "You have $50 due May 1 on your
  // monthly loan payment." with one.
  const due = ['You have', display, 'due', displayDueDate, 'on your monthly loan payment.'].filter(Boolean).join(' ');
  // hasDueDate is passed as 1 or 0, so a translation can tell the two cases apart.
  return (
    <Toast
      kind="info"
      forceNotDismissable
      message={t(
        'non-amortized-with-min-payment-blurb',
        `${due} Making a principal payment will not apply toward your monthly loan payment.`,
        { formattedMinimumPayment: display, displayDueDate, hasDueDate: displayDueDate ? 1 : 0 },
      )}
      style={styles.notice}
    />
  );
}

const styles = StyleSheet.create({ notice: { alignSelf: 'stretch', borderWidth: 0, marginBottom: 20 } });
