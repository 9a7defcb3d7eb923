/*
 * Form for paying the selected loan with a debit card. Once the card and the amount pass the
 * validation, the values go to the review screen through `useReviewLoanPayment`, which also
 * supplies the fee that is shown above the button.
 */
import { StyleSheet } from 'react-native';
import { object } from 'yup';
import { useL10n } from '@/l10n';
import { cents } from '@/library';
import { selectCards } from '@/store/slices/funding';
import { Button } from '@/ui/buttons/Button';
import { Form, validation } from '@/ui/forms';
import { SelectAmount } from '@/ui/money/SelectAmount';
import { useExistingChoiceValidation } from '@/ui/selectors';
import { TextComponent } from '@/ui/text/TextComponent';
import { SelectCard } from '../cards/SelectCard';
import { Footer } from '../formParts/Footer';
import { LOAN_AMOUNT } from '../formParts/loanAmount';
import { usePresetAmounts } from '../formParts/usePresetAmounts';
import { useReviewLoanPayment } from './useReviewLoanPayment';

export function PayLoanByCardForm({ destinationAccountId }: { destinationAccountId: string }) {
  const { t } = useL10n();
  const presetAmounts = usePresetAmounts(destinationAccountId);
  // `paymentFee` is null if the institution charges nothing, and the note about the fee is then
  // left out.
  const { goToReview, paymentFee } = useReviewLoanPayment();
  // The card must be among those in the store, so one that is removed after it was selected blocks
  // the review. This check is a hook, which is why the schema is built while rendering and can't
  // be a constant.
  const schema = object({
    amount: LOAN_AMOUNT,
    cardId: useExistingChoiceValidation((state, cardId) => selectCards(state).some(({ id }) => id === cardId)),
    destinationAccountId: validation.required,
  });
  // `destinationAccountId` has no field of its own. It is part of the initial values so that it
  // reaches `goToReview` together with the card and the amount.
  return (
    <Form
      initialValues={{ amount: cents(0), cardId: '', destinationAccountId }}
      validationSchema={schema}
      onSubmit={goToReview}
    >
      {({ Field, handleSubmit }) => (
        <>
          <Field name="cardId">{(field) => <SelectCard selectorType="floatingLabel" {...field} />}</Field>
          <Field name="amount">
            {(field) => <SelectAmount selectorType="floatingLabel" presetAmounts={presetAmounts} {...field} />}
          </Field>
          {paymentFee && (
            <TextComponent mediumGrey style={styles.fee}>
              {t(
                'loan-payment-description-card-fee',
                `Your debit card will be charged a ${paymentFee} fee upon submission of payment.`,
                { paymentFee },
              )}
            </TextComponent>
          )}
          <Footer>
            <Button label={t('transfer-button-review', 'Review')} centeredSpinner onPress={handleSubmit} />
          </Footer>
        </>
      )}
    </Form>
  );
}

const styles = StyleSheet.create({ fee: { fontSize: 14 } });
