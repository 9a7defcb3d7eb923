/*
 * Renders the older transfer form, both for a new transfer and for changes to a scheduled one.
 * Props give the initial values, the form state then holds what the member enters, and `onSubmit`
 * receives all values together. The context decides where the amount appears, how accounts are
 * validated and whether the button is guarded against accidental taps. The chosen frequency in
 * turn decides the label and the earliest day of the date field. A fixed schedule replaces both of
 * those fields with plain rows.
 */
import { StyleSheet, View } from 'react-native';
import { object } from 'yup';
import { type Cents, cents, modules } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { days } from '@/ui/drawers';
import { Form, validation } from '@/ui/forms';
import { DetailRow } from '@/ui/money/DetailRow';
import { RowAmountInput } from '@/ui/money/RowAmountInput';
import { INVISIBLE_SEPARATOR, SEPARATOR } from '@/ui/money/separators';
import { TransferAmountInput } from '@/ui/money/TransferAmountInput';
import { FDICBanner } from '@/ui/sections/FDICBanner';
import {
  Memo,
  SelectDate,
  SelectFrequency,
  SelectTransferDestinationAccount,
  SelectTransferSourceAccount,
  useAccountValidation,
  useFormatDay,
  useTranslatedFrequency,
} from '@/ui/selectors';
import { EarlyTapGuard } from '@/ui/taps/EarlyTapGuard';
import { IncompleteToast } from '../formParts/IncompleteToast';
import { LimitsAndDisclosuresLink } from '../limits/LimitsAndDisclosuresLink';
import { useTransferLabels } from './useTransferLabels';

/**
 * The values that the form holds and passes to `onSubmit` and `onChangeValues`.
 * `useTransferContainer` uses the same object for the review and for the request, so a change here
 * affects both.
 */
export interface TransferFormValues {
  amount: Cents;
  /** Empty until the member selects an account. */
  sourceAccountId: string;
  destinationAccountId: string;
  /** A key of `FREQUENCIES`, such as "ONCE". If `isScheduleFixed`, a description such as "Every 3 months". */
  frequency: string;
  /** The first day, such as "2024-03-05". */
  date: string;
  /**
   * Optional, and an empty string if the member enters none.
   */
  memo: string;
}

/**
 * Every form value is optional here. A missing one gets a default: no accounts, an amount of 0,
 * "ONCE", today and an empty memo. Defaults replace only `undefined`, not `null`.
 */
interface TransferFormProps extends Partial<TransferFormValues> {
  /** "create" shows the amount above the other fields, and "edit" shows it in a row between them. */
  context?: 'create' | 'edit';
  /** Shows the frequency and the date without letting the member change them. */
  isScheduleFixed?: boolean;
  onSubmit(transfer: TransferFormValues): void;
  loading?: boolean;
  onChangeValues?: (values: TransferFormValues) => void;
  /**
   * Used while the selected frequency is "ONCE". If this is missing or empty, the translated
   * "Date" is shown.
   */
  labelDateOnce?: string;
  /**
   * Used for any other frequency, and for the date row of a fixed schedule whatever its frequency
   * is. The fallback is the translated "Start date".
   */
  labelDateRecurring?: string;
  /**
   * Has no fallback in the form, so the caller has to supply the button's text.
   */
  labelSubmit?: string;
}

const NO_ACCOUNT = 'Choose an account';

/**
 * Enforced only through the memo input, because the validation schema has no rule for the memo.
 */
const MAX_MEMO_LENGTH = 128;

interface FixedScheduleProps extends Pick<TransferFormValues, 'frequency' | 'date'> {
  labelDate?: string;
}

/** The rows of a schedule that the member can't change. */
function FixedSchedule({ frequency, date, labelDate }: FixedScheduleProps) {
  // The rows show the props and not the form's values. The two agree, because a fixed schedule
  // renders no field that could change the frequency or the date.
  const { fieldLabels } = useTransferLabels();
  const translateFrequency = useTranslatedFrequency();
  const formatDay = useFormatDay();
  return (
    <>
      <DetailRow label={fieldLabels.frequency} value={translateFrequency(frequency)} pad={false} />
      {SEPARATOR}
      <DetailRow label={labelDate || fieldLabels.dateRecurring} value={formatDay(date)} pad={false} />
    </>
  );
}

/** Older form for creating a transfer or editing a scheduled one. */
export function TransferForm({
  context = 'create',
  isScheduleFixed = false,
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
  const { fieldLabels, fieldPlaceholderLabels } = useTransferLabels();
  const isNew = context === 'create';
  // Changes to a scheduled transfer are saved without a review, so the button ignores accidental taps.
  const Foot = isNew ? View : EarlyTapGuard;
  // Called for an edited transfer too, because React needs the same hooks in every render. The
  // result is used only for a new transfer.
  const newAccount = useAccountValidation(NO_ACCOUNT);
  // The member may not have access to both accounts of a scheduled transfer, so any account id is valid.
  const account = isNew ? newAccount : validation.labeledRequired(NO_ACCOUNT);
  // Both account fields share one rule, so a missing source and a missing destination give the
  // same message. The memo is absent because it may stay empty.
  const schema = object({
    amount: validation.money.positiveAmount,
    sourceAccountId: account,
    destinationAccountId: account,
    frequency: validation.required,
    date: validation.required,
  });
  // The keys must match the `name` of each `Field` and the keys of the schema, since these names
  // connect an input to its value and its validation.
  const initialValues: TransferFormValues = {
    amount: cents(amount),
    sourceAccountId,
    destinationAccountId,
    frequency,
    date,
    memo,
  };
  return (
    <Form initialValues={initialValues} validationSchema={schema} onSubmit={onSubmit}>
      {({ values, pristineValues: planned, Field, setFieldValue, handleSubmit, Listeners }) => {
        // Follows the current selection, not the initial one, so the date label changes as soon as
        // the member picks another frequency.
        const isOnce = values.frequency === 'ONCE';
        // The earliest day depends on the frequency, so it is calculated again from the current
        // values. For a fixed schedule the frequency may be a description, but the result is then
        // unused, as no date field is rendered.
        const firstDay = modules.transfers.getEarliestStartDay(values.frequency);
        // A transfer that is scheduled for today can keep its date, unless the frequency is changed.
        const isKept = !isNew && planned.date === days.today() && values.frequency === planned.frequency;
        // Each account selector also receives the id selected in the other one. `field` is spread
        // last, so its props win over any of the same name set before it. For a transfer planned
        // for today, the date field's minimum is today while the frequency is unchanged, and
        // `firstDay` once another frequency is selected.
        return (
          <>
            {isNew && (
              <Field name="amount">
                {(field) => (
                  <TransferAmountInput {...field} setFieldValue={setFieldValue} containerStyle={styles.amount} />
                )}
              </Field>
            )}
            <Field name="sourceAccountId">
              {(field) => (
                <SelectTransferSourceAccount
                  label={fieldLabels.from}
                  placeholder={fieldPlaceholderLabels.from}
                  destinationAccountId={values.destinationAccountId}
                  {...field}
                />
              )}
            </Field>
            {SEPARATOR}
            <Field name="destinationAccountId">
              {(field) => (
                <SelectTransferDestinationAccount
                  label={fieldLabels.to}
                  placeholder={fieldPlaceholderLabels.to}
                  sourceAccountId={values.sourceAccountId}
                  {...field}
                />
              )}
            </Field>
            {SEPARATOR}
            {!isNew && (
              <>
                <Field name="amount">{(field) => <RowAmountInput {...field} setFieldValue={setFieldValue} />}</Field>
                {SEPARATOR}
              </>
            )}
            {isScheduleFixed ? (
              <FixedSchedule frequency={frequency} date={date} labelDate={labelDateRecurring} />
            ) : (
              <>
                <Field name="frequency">{(field) => <SelectFrequency {...field} />}</Field>
                {SEPARATOR}
                <Field name="date">
                  {(field) => (
                    <SelectDate
                      label={
                        isOnce ? labelDateOnce || fieldLabels.date : labelDateRecurring || fieldLabels.dateRecurring
                      }
                      minDate={isKept ? planned.date : firstDay}
                      {...field}
                    />
                  )}
                </Field>
              </>
            )}
            {SEPARATOR}
            <Field name="memo">
              {(field) => (
                <Memo
                  title={fieldLabels.memo}
                  placeholder={fieldPlaceholderLabels.memo}
                  maxLength={MAX_MEMO_LENGTH}
                  {...field}
                />
              )}
            </Field>
            {INVISIBLE_SEPARATOR}
            <LimitsAndDisclosuresLink limitGroup="transfer" />
            <Foot style={styles.bottom}>
              <Button label={labelSubmit} loading={loading} centeredSpinner onPress={handleSubmit} />
              <FDICBanner />
            </Foot>
            <Listeners onChangeValues={onChangeValues} />
            <IncompleteToast />
          </>
        );
      }}
    </Form>
  );
}

/**
 * The automatic top margin of `bottom` takes up the free height and pushes the button and the
 * banner to the end of the form. The padding keeps a gap of 32 when no height is left.
 */
const styles = StyleSheet.create({
  amount: { marginBottom: 28 },
  bottom: { marginTop: 'auto', paddingTop: 32 },
});
