import { StyleSheet, View } from 'react-native';
import { object } from 'yup';
import { useDisplayValues } from '@/hooks/displayValues';
import { useL10n } from '@/l10n';
import { type Cents, cents } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { days } from '@/ui/drawers';
import { Form, validation } from '@/ui/forms';
import { FDICBanner } from '@/ui/sections/FDICBanner';
import {
  Memo,
  SelectDate,
  SelectFrequency,
  SelectTransferDestinationAccount,
  SelectTransferSourceAccount,
} from '@/ui/selectors';
import { RowAmountInput } from '../formParts/RowAmountInput';
import { INVISIBLE_SEPARATOR, SEPARATOR } from '../formParts/separators';
import { TransferAmountInput } from '../formParts/TransferAmountInput';
import { LimitsAndDisclosuresLink } from '../limits/LimitsAndDisclosuresLink';
import { useTransferLabels } from './useTransferLabels';

export interface TransferFormValues {
  amount: Cents;
  /** Empty until one is chosen, as is the destination. */
  sourceAccountId: string;
  destinationAccountId: string;
  /** A key of `FREQUENCIES`. */
  frequency: string;
  /** 2024-03-05 */
  date: string;
  memo: string;
}

const NOTHING_SHOWN = {
  displaySourceAccount: '',
  displayDestinationAccount: '',
  /** In English, in every language. */
  displayFrequency: '',
  displayDate: '',
};

/** The values with what the form showed for them. */
export type FilledTransfer = TransferFormValues & typeof NOTHING_SHOWN;

interface TransferFormProps extends Partial<TransferFormValues> {
  /** In "edit" the amount is a row among the others. */
  context?: 'create' | 'edit';
  onSubmit(transfer: FilledTransfer): void;
  loading?: boolean;
  onChangeValues?: (values: TransferFormValues) => void;
  labelDateOnce?: string;
  labelDateRecurring?: string;
  labelSubmit?: string;
}

const SCHEMA = object({
  amount: validation.money.positiveAmount,
  sourceAccountId: validation.labeledRequired('Choose an account'),
  destinationAccountId: validation.labeledRequired('Choose an account'),
  frequency: validation.required,
  date: validation.required,
});

const MAX_MEMO_LENGTH = 128;

/** The older form of a transfer between two accounts, for a new one and for one that is planned. */
export function TransferForm({
  context = 'create',
  amount = 0,
  sourceAccountId = '',
  destinationAccountId = '',
  frequency = 'ONCE',
  date = days.today(),
  memo = '',
  onSubmit,
  loading = false,
  onChangeValues = () => {},
  labelDateOnce,
  labelDateRecurring,
  labelSubmit,
}: TransferFormProps) {
  const { t } = useL10n();
  const { fieldLabels, fieldPlaceholderLabels } = useTransferLabels();
  const { getDisplayValues, handleDisplayChange } = useDisplayValues(NOTHING_SHOWN);
  const isNew = context === 'create';
  const initialValues: TransferFormValues = {
    amount: cents(amount),
    sourceAccountId,
    destinationAccountId,
    frequency,
    date,
    memo,
  };
  return (
    <Form
      initialValues={initialValues}
      validationSchema={SCHEMA}
      onSubmit={(values) => onSubmit({ ...values, ...getDisplayValues() })}
    >
      {({ values, setFieldValue, handleChange, getError, handleSubmit, SubmitErrorToast, Listeners }) => {
        const isOnce = values.frequency === 'ONCE';
        return (
          <>
            {isNew && (
              <TransferAmountInput
                value={values.amount}
                setFieldValue={setFieldValue}
                error={getError('amount')}
                containerStyle={styles.amount}
              />
            )}
            <SelectTransferSourceAccount
              label={fieldLabels.from}
              placeholder={fieldPlaceholderLabels.from}
              selected={values.sourceAccountId}
              destinationAccountId={values.destinationAccountId}
              onSelect={handleChange('sourceAccountId')}
              onDisplay={handleDisplayChange('displaySourceAccount')}
              error={getError('sourceAccountId')}
            />
            {SEPARATOR}
            <SelectTransferDestinationAccount
              label={fieldLabels.to}
              placeholder={fieldPlaceholderLabels.to}
              selected={values.destinationAccountId}
              sourceAccountId={values.sourceAccountId}
              onSelect={handleChange('destinationAccountId')}
              onDisplay={handleDisplayChange('displayDestinationAccount')}
              error={getError('destinationAccountId')}
            />
            {SEPARATOR}
            {!isNew && (
              <>
                <RowAmountInput amount={values.amount} setFieldValue={setFieldValue} error={getError('amount')} />
                {SEPARATOR}
              </>
            )}
            <SelectFrequency
              choice={values.frequency}
              onSelect={handleChange('frequency')}
              onDisplay={handleDisplayChange('displayFrequency')}
              error={getError('frequency')}
            />
            {SEPARATOR}
            <SelectDate
              label={isOnce ? labelDateOnce || fieldLabels.date : labelDateRecurring || fieldLabels.dateRecurring}
              date={values.date}
              // What repeats begins tomorrow at the earliest.
              minDate={isOnce ? days.today() : days.tomorrow()}
              onSelect={handleChange('date')}
              onDisplay={handleDisplayChange('displayDate')}
              error={getError('date')}
            />
            {SEPARATOR}
            <Memo
              title={fieldLabels.memo}
              placeholder={fieldPlaceholderLabels.memo}
              value={values.memo}
              handleChange={handleChange('memo')}
              maxLength={MAX_MEMO_LENGTH}
            />
            {INVISIBLE_SEPARATOR}
            <LimitsAndDisclosuresLink limitGroup="transfer" />
            <View style={styles.bottom}>
              <Button label={labelSubmit} loading={loading} centeredSpinner onPress={handleSubmit} />
              <FDICBanner />
            </View>
            <Listeners onChangeValues={onChangeValues} />
            <SubmitErrorToast
              config={{
                kind: 'error',
                message: t(
                  'transfer-toast-error-incomplete-information',
                  'Please check that you’ve entered all the information to proceed.',
                ),
              }}
            />
          </>
        );
      }}
    </Form>
  );
}

const styles = StyleSheet.create({
  amount: { marginBottom: 28 },
  bottom: { marginTop: 'auto', paddingTop: 32 },
});
