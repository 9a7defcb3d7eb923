import { addDays } from 'date-fns/addDays';
import { format } from 'date-fns/format';
import { boolean, number, object, string } from 'yup';
import { createForm } from '../../forms/createForm';
import { TransferSchedule } from '../../models/TransferSchedule';
import { type Cents, zeroCents } from '../../utils/money';
import { FREQUENCIES, generateRecurrenceRuleString, getFrequencyLabel } from '../../utils/recurrence';

export interface TransferFundsFormValues {
  fromAccount: string;
  toAccount: string;
  amount: Cents;
  agreement: boolean;
  /** The member's choice. It is ignored unless the destination account supports instant transfers. */
  instant: boolean;
  memo: string;
  transferUuid?: string;
  /** Format: "2024-03-05". */
  date?: string;
  /** Key or label from `FREQUENCIES`, such as "ONCE" or "Once". */
  frequency?: string;
}

export interface TransferFundsApiFields {
  amount: Cents;
  from_account_id: string;
  to_account_id: string;
  agreement: boolean;
  instant: boolean;
  transfer_uuid?: string;
  memo: string;
  recurring_rule?: string;
}

export const initialValues: TransferFundsFormValues = {
  fromAccount: '',
  toAccount: '',
  amount: zeroCents,
  agreement: true,
  instant: false,
  memo: '',
  transferUuid: undefined,
  date: undefined,
  frequency: undefined,
};

const NO_NUMBER = 'Please enter a number.';

export const validationSchema = object({
  fromAccount: string().required('Required'),
  toAccount: string().required('Required'),
  amount: number()
    .typeError(NO_NUMBER)
    .integer(NO_NUMBER)
    .positive('Please enter a positive amount.')
    .required('Required'),
  agreement: boolean().oneOf([true], 'Must agree to transfer terms.').required('Required.'),
  instant: boolean().optional(),
  memo: string().max(128, 'Cannot be more than 128 characters.').optional(),
  transferUuid: string().optional(),
  date: string().optional(),
  frequency: string().optional(),
});

export const TransferForm = createForm({ initialValues, validationSchema });

type Timing = Pick<TransferFundsFormValues, 'instant' | 'date' | 'frequency'>;

/** Instant transfers ignore `date` and `frequency`. */
export function isScheduled({ instant, date, frequency }: Timing): boolean {
  return !instant && Boolean(date) && !TransferSchedule.isImmediateOneTimeTransfer(getFrequencyLabel(frequency), date);
}

/**
 * Returns the first selectable date. Repeated transfers start tomorrow at the earliest, because it may already be
 * tomorrow in the bank's time zone. With a past start date, a monthly transfer would begin a month late.
 */
export function getEarliestStartDay(frequency?: string): string {
  const isRepeated = getFrequencyLabel(frequency) !== FREQUENCIES.ONCE;
  return format(addDays(new Date(), isRepeated ? 1 : 0), 'yyyy-MM-dd');
}

/**
 * Replaces a past date, because the form may have been open over midnight. With a past start date, a monthly transfer
 * would begin a month late.
 */
export function replacePastDate(date: string): string {
  const today = format(new Date(), 'yyyy-MM-dd');
  return date < today ? today : date;
}

export function transformTransferFundsFormFieldsToApiFields(values: TransferFundsFormValues): TransferFundsApiFields {
  const { fromAccount, toAccount, amount, agreement, instant, memo, transferUuid, date, frequency } = values;
  return {
    amount,
    from_account_id: fromAccount,
    to_account_id: toAccount,
    agreement,
    instant,
    ...(transferUuid && { transfer_uuid: transferUuid }),
    memo,
    ...(isScheduled(values) && {
      recurring_rule: generateRecurrenceRuleString(getFrequencyLabel(frequency), date && replacePastDate(date)),
    }),
  };
}
