/*
 * Form for stopping one check, identified by its number and amount. Valid values go to `order`
 * from `useRequestStopPayment`, which also tells the shared footer whether a request is running.
 * The field names are those of the stop payments in the store, so the number of a single check is
 * called `min_check_number` as well.
 */
import { object } from 'yup';
import { useL10n } from '@/l10n';
import { Form, validation } from '@/ui/forms';
import { FloatingAmountInput } from '@/ui/inputs/FloatingAmountInput';
import { CheckNumberInput } from './CheckNumberInput';
import { Footer } from './Footer';
import { type StopFormProps, useRequestStopPayment } from './useRequestStopPayment';

/**
 * The initial amount of 0 is not positive, so the form cannot be submitted until the member has
 * entered one. Amounts are in cents: 4200 means $42.00.
 */
const RULES = object({ min_check_number: validation.numbers.checkNumber, amount: validation.money.positiveAmount });

export function SingleForm(props: StopFormProps) {
  const { t } = useL10n();
  const { order, loading } = useRequestStopPayment(props, 'Single check');
  return (
    <Form
      initialValues={{ min_check_number: '', amount: 0 }}
      validationSchema={RULES}
      onSubmit={(values) => order(values)}
    >
      {({ Field, handleSubmit }) => (
        <>
          <Field name="min_check_number">
            {(field) => (
              <CheckNumberInput
                {...field}
                label={t('account-service-input-label-check-number', 'Check number')}
                testID="check-number"
              />
            )}
          </Field>
          <Field name="amount">
            {(field) => (
              <FloatingAmountInput
                {...field}
                label={t('account-service-input-label-amount', 'Amount')}
                testID="stop-payment-amount"
              />
            )}
          </Field>
          <Footer handleSubmit={handleSubmit} loading={loading} />
        </>
      )}
    </Form>
  );
}
