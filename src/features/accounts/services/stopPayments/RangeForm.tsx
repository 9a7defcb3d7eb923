/*
 * Form for stopping a range of checks. Once both numbers pass validation, it hands them to `order`
 * from `useRequestStopPayment`, whose loading flag drives the button in the shared footer. The
 * footer submits through the form, so validation comes before the request.
 */
import { object } from 'yup';
import { useL10n } from '@/l10n';
import { Form, validation } from '@/ui/forms';
import { CheckNumberInput } from './CheckNumberInput';
import { Footer } from './Footer';
import { type StopFormProps, useRequestStopPayment } from './useRequestStopPayment';

const { checkNumber } = validation.numbers;
/**
 * Both numbers are required to be check numbers, but they are not compared with each other. A
 * range from 1070 to 1060 passes here, and its rejection arrives as the outcome of the request.
 */
const RULES = object({ min_check_number: checkNumber, max_check_number: checkNumber });

export function RangeForm(props: StopFormProps) {
  const { t } = useL10n();
  const { order, loading } = useRequestStopPayment(props, 'Range of checks');
  return (
    <Form
      initialValues={{ min_check_number: '', max_check_number: '' }}
      validationSchema={RULES}
      onSubmit={(values) => order(values)}
    >
      {({ Field, handleSubmit }) => (
        <>
          <Field name="min_check_number">
            {(field) => (
              <CheckNumberInput
                {...field}
                label={t('account-service-input-label-first-check', 'First check number in range')}
                testID="min-check-number"
              />
            )}
          </Field>
          <Field name="max_check_number">
            {(field) => (
              <CheckNumberInput
                {...field}
                label={t('account-service-input-label-second-check', 'Second check number in range')}
                testID="max-check-number"
              />
            )}
          </Field>
          <Footer handleSubmit={handleSubmit} loading={loading} />
        </>
      )}
    </Form>
  );
}
