/*
 * Collects the source account, amount, frequency and date of a loan payment and passes them to the
 * submit function from useNonPrincipalContainer. The payment type decides whether the amount is a
 * form field or a fixed display of the minimum payment. The chosen frequency in turn affects the
 * label and the earliest day of the date field.
 */
import { StyleSheet } from 'react-native';
import { object } from 'yup';
import { LimitsAndDisclosuresLink } from '@/features/transfers';
import { useL10n } from '@/l10n';
import { cents, modules } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { days } from '@/ui/drawers';
import { Form, validation } from '@/ui/forms';
import { FloatingAmountInput } from '@/ui/inputs/FloatingAmountInput';
import { SelectDate, SelectFrequency, SelectInternalSourceAccount } from '@/ui/selectors';
import { Colors } from '@/ui/theme/Colors';
import { Footer } from '../formParts/Footer';
import { LOAN_AMOUNT } from '../formParts/loanAmount';
import { SectionHeader } from '../formParts/SectionHeader';
import { useSourceAccountValidation } from '../formParts/useSourceAccountValidation';
import { useNonPrincipalContainer } from './useNonPrincipalContainer';

interface NonPrincipalPaymentFormProps {
  destinationAccountId: string;
  paymentType: 'amount-due' | 'custom-amount';
}

/** Form for paying the amount due or a custom amount. */
export function NonPrincipalPaymentForm({ destinationAccountId, paymentType }: NonPrincipalPaymentFormProps) {
  // The screen renders both payment types at the same place, so React keeps this component when
  // the member switches between them. Whatever depends on the type must therefore be derived on
  // each render.
  const { t } = useL10n();
  const { minimumPayment, onSubmit } = useNonPrincipalContainer(destinationAccountId, paymentType);
  // The amount is checked only if it can be entered. For the amount due, its field isn't rendered
  // and the value stays at 0, so LOAN_AMOUNT with its minimum of 1 would block the form.
  const schema = object({
    sourceAccountId: useSourceAccountValidation(destinationAccountId),
    ...(paymentType === 'custom-amount' && { amount: LOAN_AMOUNT }),
    frequency: validation.required,
    date: validation.required,
  });
  // Starts as a single payment today. The amount of 0 cents is below the minimum, so a custom
  // amount has to be entered.
  const initialValues = { sourceAccountId: '', amount: cents(0), frequency: 'ONCE', date: days.today() };
  // With a frequency other than ONCE, the date is the start of a series, hence the other label.
  return (
    <Form initialValues={initialValues} validationSchema={schema} onSubmit={onSubmit}>
      {({ values, Field, handleSubmit }) => (
        <>
          <SectionHeader title={t('loan-payment-details-title', 'Payment details')} stepNumber={3} />
          <Field name="sourceAccountId">
            {(field) => <SelectInternalSourceAccount selectorType="floatingLabel" {...field} />}
          </Field>
          {paymentType === 'amount-due' ? (
            <FloatingAmountInput
              label={t('transfer-form-label-amount', 'Amount')}
              amount={minimumPayment}
              editable={false}
              customContainerStyle={styles.readOnly}
            />
          ) : (
            <Field name="amount">
              {(field) => <FloatingAmountInput label={t('transfer-form-label-amount', 'Amount')} {...field} />}
            </Field>
          )}
          <Field name="frequency">{(field) => <SelectFrequency selectorType="floatingLabel" {...field} />}</Field>
          <Field name="date">
            {(field) => (
              <SelectDate
                selectorType="floatingLabel"
                minDate={modules.transfers.getEarliestStartDay(values.frequency)}
                label={
                  values.frequency === 'ONCE'
                    ? t('transfer-form-label-date', 'Date')
                    : t('transfer-form-label-date-recurring', 'Start date')
                }
                {...field}
              />
            )}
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

/**
 * The grey background sets the fixed amount apart from the fields that can be edited.
 */
const styles = StyleSheet.create({
  readOnly: { backgroundColor: Colors.SMOKE_GREY },
});
