/*
 * Form for paying the selected loan from a bank account, once or repeatedly. Some inputs depend on
 * others: the list of source accounts takes the loan into account, and the frequency limits the
 * start date. Values that pass the validation go to `useReviewLoanTransfer`, which leads to the
 * review screen.
 */
import { object } from 'yup';
import { LimitsAndDisclosuresLink } from '@/features/transfers';
import { useL10n } from '@/l10n';
import { cents, modules } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { days } from '@/ui/drawers';
import { Form, validation } from '@/ui/forms';
import { KATextInput } from '@/ui/keyboard';
import { SelectAmount } from '@/ui/money/SelectAmount';
import { SelectDate, SelectFrequency, SelectTransferSourceAccount } from '@/ui/selectors';
import { Footer } from '../formParts/Footer';
import { LOAN_AMOUNT } from '../formParts/loanAmount';
import { usePresetAmounts } from '../formParts/usePresetAmounts';
import { useSourceAccountValidation } from '../formParts/useSourceAccountValidation';
import { useReviewLoanTransfer } from './useReviewLoanTransfer';

/**
 * Limit in characters, which the input enforces while the member types. The schema doesn't check
 * the memo again.
 */
const MAX_MEMO_LENGTH = 128;

export function PayLoanByTransferForm({ destinationAccountId }: { destinationAccountId: string }) {
  const { t } = useL10n();
  // The suggested amounts belong to this loan, such as its minimum payment.
  const presetAmounts = usePresetAmounts(destinationAccountId);
  const goToReview = useReviewLoanTransfer();
  // The memo is missing here because it may stay empty. The check of the source account gets the
  // id of the loan, and also fails if the selected account has been closed in the meantime. It is
  // a hook, so the schema has to be built on each render.
  const schema = object({
    amount: LOAN_AMOUNT,
    sourceAccountId: useSourceAccountValidation(destinationAccountId),
    destinationAccountId: validation.required,
    frequency: validation.required,
    date: validation.required,
  });
  // Starts as a single payment today. The source account is empty, so the member has to select one
  // before the review. The loan has no field in this form and reaches `goToReview` only through
  // these values.
  const initialValues = {
    amount: cents(0),
    sourceAccountId: '',
    destinationAccountId,
    frequency: 'ONCE',
    date: days.today(),
    memo: '',
  };
  // The render function needs `values` because the earliest start date depends on the selected
  // frequency. After a change from "ONCE" to "MONTHLY", for example, the date moves from today to
  // tomorrow.
  return (
    <Form initialValues={initialValues} validationSchema={schema} onSubmit={goToReview}>
      {({ values, Field, handleSubmit }) => (
        <>
          <Field name="sourceAccountId">
            {(field) => (
              <SelectTransferSourceAccount
                selectorType="floatingLabel"
                label={t('loan-payment-label-account', 'Account')}
                destinationAccountId={destinationAccountId}
                {...field}
              />
            )}
          </Field>
          <Field name="amount">
            {(field) => <SelectAmount selectorType="floatingLabel" presetAmounts={presetAmounts} {...field} />}
          </Field>
          <Field name="frequency">{(field) => <SelectFrequency selectorType="floatingLabel" {...field} />}</Field>
          <Field name="date">
            {(field) => (
              <SelectDate
                selectorType="floatingLabel"
                minDate={modules.transfers.getEarliestStartDay(values.frequency)}
                {...field}
              />
            )}
          </Field>
          <Field name="memo">
            {(field) => (
              <KATextInput
                label={t('transfer-form-label-memo', 'Memo')}
                accessibilityLabel={t('transfer-form-label-memo', 'Memo')}
                accessibilityHint={t('loan-payment-hint-memo', 'Type a memo description for this transfer')}
                testID="memo-input"
                maxLength={MAX_MEMO_LENGTH}
                returnKeyType="done"
                {...field}
              />
            )}
          </Field>
          <LimitsAndDisclosuresLink limitGroup="transfer" />
          <Footer>
            <Button
              label={t('transfer-button-review', 'Review')}
              centeredSpinner
              onPress={handleSubmit}
              testID="loan-by-transfer-review-button"
            />
          </Footer>
        </>
      )}
    </Form>
  );
}
