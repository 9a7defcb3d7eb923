import { type AnyObjectSchema, number, object, string } from 'yup';
import { createForm } from '../../forms/createForm';
import { type Cents, zeroCents } from '../../utils/money';

/** Dates have the format "2024-03-05" and are in the device's time zone. */
export interface ACHPaymentFormValues {
  fromAccount: string;
  amount: Cents;
  /** Standard Entry Class (SEC) code, such as "CCD". */
  secCode: string;
  /** Message to the recipient. */
  description: string;
  /** Company entry description, displayed by the recipient's bank. */
  entryDesc: string;
  /** Internal note that only the business can see. */
  memo: string;
  /** If empty, the payment is made on the first possible date. */
  startDate: string;
  /** If `isVisible` is false, the payment doesn't repeat. */
  recurringRule: {
    isVisible: boolean;
    /** Label from `FREQUENCIES`, such as "Every two weeks". */
    frequency: string;
    ends: '' | 'never' | 'on' | 'after';
    untilDate: string;
    /** Number of payments, with at most two digits. */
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

/** Used if payments can't be scheduled. The form then has a single screen. */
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

/** Schema for the first of two screens. `findAmountError` returns an empty string for a valid amount. */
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

/** Schema for the second of two screens. It omits the first screen's fields, whose errors couldn't be displayed. */
export const achScheduledAdditionalDetailsSchema = object({
  secCode,
  memo: string().max(MAX_MEMO_LENGTH),
  entryDesc: string().max(MAX_ENTRY_DESC_LENGTH),
});

export const ACHPaymentForm = createForm({ initialValues, validationSchema: achPaymentBaseSchema });
