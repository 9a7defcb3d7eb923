import { type AnyObjectSchema, number, object, string } from 'yup';
import { createForm } from '../../forms/createForm';
import { type Cents, zeroCents } from '../../utils/money';

/** Days are texts such as "2024-03-05", on the phone's own calendar. */
export interface ACHPaymentFormValues {
  /** The id of an account. */
  fromAccount: string;
  amount: Cents;
  /** The kind of payment, such as "CCD". */
  secCode: string;
  /** What the recipient reads. */
  description: string;
  /** What the recipient's bank shows beside the payment. */
  entryDesc: string;
  /** What only the business itself reads. */
  memo: string;
  /** Empty for the first day on which the bank can pay. */
  startDate: string;
  /** While the payment doesn't repeat, the rest of it means nothing. */
  recurringRule: {
    isVisible: boolean;
    /** Its text, such as "Every two weeks". */
    frequency: string;
    ends: '' | 'never' | 'on' | 'after';
    untilDate: string;
    /** At most two digits. */
    count: string;
  };
}

export const MAX_DESCRIPTION_LENGTH = 140;
export const MAX_MEMO_LENGTH = 128;
export const MAX_ENTRY_DESC_LENGTH = 10;

const initialValues: ACHPaymentFormValues = {
  fromAccount: '',
  amount: zeroCents,
  secCode: '',
  description: '',
  entryDesc: '',
  memo: '',
  startDate: '',
  recurringRule: { isVisible: false, frequency: '', ends: '', untilDate: '', count: '12' },
};

const NO_NUMBER = 'Please enter a number.';

const secCode = string().required('Required');
const description = string().max(MAX_DESCRIPTION_LENGTH);
const fromAccount = string().required('Required');
const amount = number()
  .typeError(NO_NUMBER)
  .integer(NO_NUMBER)
  .positive('Please enter a positive amount.')
  .required('Required');

/** Of a payment that is made as soon as possible, and filled in on one screen. */
export const achPaymentBaseSchema = object({ fromAccount, amount, description, secCode });

const END = ['isVisible', 'ends'];

const recurringRule = object({
  frequency: string().when('isVisible', ([isVisible], frequency) =>
    isVisible ? frequency.required('Select how often you want to repeat this payment.') : frequency,
  ),
  untilDate: string().when(END, ([isVisible, ends], day) =>
    isVisible && ends === 'on' ? day.required('Required') : day,
  ),
  count: string().when(END, ([isVisible, ends], count) =>
    isVisible && ends === 'after' ? count.required('Required').matches(/^\d{1,2}$/, 'Exceeding max of 99') : count,
  ),
});

/** Of the first of two screens. What speaks against the amount is found in the form's values. */
export function getAchScheduledPaymentDetailsSchema(
  findAmountError: (values: ACHPaymentFormValues) => string,
): AnyObjectSchema {
  return object({
    fromAccount,
    description,
    amount: amount.test('test-amount-limits', (_amount, { parent, createError }) => {
      const message = findAmountError(parent);
      return message === '' || createError({ message });
    }),
    recurringRule,
  });
}

/** Of the second of two screens, which shows no error of the first one. */
export const achScheduledAdditionalDetailsSchema = object({
  secCode,
  memo: string().max(MAX_MEMO_LENGTH),
  entryDesc: string().max(MAX_ENTRY_DESC_LENGTH),
});

export const ACHPaymentForm = createForm({ initialValues, validationSchema: achPaymentBaseSchema });
