/*
 * Collects the amount, source account, payee and date of a bill payment, and passes them to the
 * review step on submit. The limits of the date field aren't fixed: `SelectPayee` writes the
 * chosen payee's earliest day and the holidays to `SelectDateContext`. The form therefore has to
 * be rendered within a `SelectDateProvider`.
 */
import { StyleSheet, View } from 'react-native';
import { IncompleteToast } from '@/features/transfers';
import { useL10n } from '@/l10n';
import { zeroCents } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { days } from '@/ui/drawers';
import { Form } from '@/ui/forms';
import { SEPARATOR } from '@/ui/money/separators';
import { TransferAmountInput } from '@/ui/money/TransferAmountInput';
import { SelectBillPaySourceAccount, SelectDate } from '@/ui/selectors';
import { AdvancedBillPayOptionsLink } from './AdvancedBillPayOptionsLink';
import { SelectPayee } from './SelectPayee';
import { useBillPayValidation } from './useBillPayValidation';
import { useReviewBillPayment } from './useReviewBillPayment';

export function BillPayForm() {
  const { t } = useL10n();
  // Without a source account, the account field and its separator are both left out, and
  // `accountId` starts as an empty string with no input to fill it. The schema from the same hook
  // has to accept that case.
  const { hasSourceAccount, minDate, disabledDates, schema } = useBillPayValidation();
  const review = useReviewBillPayment();
  // Empty ids mean that nothing is selected yet. The date starts as today, which may lie before
  // the earliest day of the payee chosen later.
  return (
    <Form
      initialValues={{ amount: zeroCents, accountId: '', payeeId: '', date: days.today() }}
      validationSchema={schema}
      onSubmit={review}
    >
      {({ Field, setFieldValue, handleSubmit }) => (
        <>
          <Field name="amount">
            {(field) => <TransferAmountInput {...field} setFieldValue={setFieldValue} containerStyle={styles.amount} />}
          </Field>
          {hasSourceAccount && (
            <>
              <Field name="accountId">{(field) => <SelectBillPaySourceAccount {...field} />}</Field>
              {SEPARATOR}
            </>
          )}
          <Field name="payeeId">{(field) => <SelectPayee {...field} />}</Field>
          {SEPARATOR}
          <Field name="date">
            {(field) => <SelectDate minDate={minDate} disabledDates={disabledDates} disallowWeekends {...field} />}
          </Field>
          <AdvancedBillPayOptionsLink style={styles.link} />
          <IncompleteToast />
          <View style={styles.bottom}>
            <Button
              label={t('transfer-button-review', 'Review')}
              testID="billpay-review-button"
              onPress={handleSubmit}
            />
          </View>
        </>
      )}
    </Form>
  );
}

/**
 * The automatic top margin pushes the review button to the bottom when there is room to spare; the
 * padding keeps a gap of 32 when there isn't.
 */
const styles = StyleSheet.create({
  amount: { marginBottom: 28 },
  link: { alignSelf: 'flex-start', marginTop: 28 },
  bottom: { marginTop: 'auto', paddingTop: 32 },
});
