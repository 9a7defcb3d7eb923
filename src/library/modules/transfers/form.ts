import { addDays } from 'date-fns/addDays';
import { format } from 'date-fns/format';
import { boolean, number, object, string } from 'yup';
import { createForm } from '../../forms/createForm';
import { TransferSchedule } from '../../models/TransferSchedule';
import { type Cents, zeroCents } from '../../utils/money';
import { FREQUENCIES, generateRecurrenceRuleString, getFrequencyLabel } from '../../utils/recurrence';

export interface TransferFundsFormValues {
  /** Ids of accounts. */
  fromAccount: string;
  toAccount: string;
  amount: Cents;
  agreement: boolean;
  /** What the member chose. It counts only while the destination is known to take instant transfers. */
  instant: boolean;
  memo: string;
  transferUuid?: string;
  /** 2024-03-05 */
  date?: string;
  /** "ONCE" or its text, "Once". */
  frequency?: string;
}

/** What the server takes. */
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

/** An instant transfer is made now, whatever date and frequency the form still holds. */
export function isScheduled({ instant, date, frequency }: Timing): boolean {
  return !instant && Boolean(date) && !TransferSchedule.isImmediateOneTimeTransfer(getFrequencyLabel(frequency), date);
}

/**
 * The first day that a form offers. The bank's calendar may be a day ahead of the phone's, and what is monthly from a day that
 * has passed there begins in a month. So what repeats begins tomorrow at the earliest.
 */
export function getFirstScheduleDay(frequency?: string): string {
  const isRepeated = getFrequencyLabel(frequency) !== FREQUENCIES.ONCE;
  return format(addDays(new Date(), isRepeated ? 1 : 0), 'yyyy-MM-dd');
}

/** Since the form was filled in, midnight may have passed. What is monthly from today on would then begin in a month. */
export function getEarliestTransferDay(date: string): string {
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
      recurring_rule: generateRecurrenceRuleString(getFrequencyLabel(frequency), date && getEarliestTransferDay(date)),
    }),
  };
}
