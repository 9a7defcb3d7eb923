import { type AnySchema, mixed, number, object, string } from 'yup';
import { createForm } from '../../forms/createForm';
import { type Cents, zeroCents } from '../../utils/money';

export interface DirectDepositEnrollment {
  /** Account that receives the deposits. */
  accountId: string;
  employer: string;
  /** Deposits the whole paycheck, a percentage or a fixed amount. */
  allocationMethod: 'whole' | 'percentage' | 'cents';
  /** Text as entered. Used only if `allocationMethod` is "percentage". */
  valuePercent: string;
  /** Used only if `allocationMethod` is "cents". */
  valueCents: Cents;
}

const initialValues: DirectDepositEnrollment = {
  accountId: '',
  employer: '',
  allocationMethod: 'whole',
  valuePercent: '100',
  valueCents: zeroCents,
};

/** Returns 0 for text that isn't a number. */
function castInputToNumber(_value: unknown, typed: unknown): number | null {
  return typed === null ? null : Number(typed) || 0;
}

/** An empty field is undefined during validation. It then counts as 0, which is below the minimum. */
const TYPED_NUMBER = number().nullable().transform(castInputToNumber).default(0);

const PERCENT = TYPED_NUMBER.required('Percentage required')
  .min(1, 'Percentage cannot be less than 1%')
  .max(100, 'Percentage cannot exceed 100%');

const AMOUNT = TYPED_NUMBER.required('Dollar amount required').min(1, 'Dollar amount cannot be less than $0.01');

/** Validates a field only if its allocation method is selected. The fields of other methods are hidden. */
const whenChosen = (method: DirectDepositEnrollment['allocationMethod'], rule: AnySchema) =>
  mixed().when('allocationMethod', ([chosen], anything) => (chosen === method ? rule : anything));

export const directDepositValidationSchema = object({
  accountId: string().required('Account required'),
  employer: string().required('Employer name required'),
  allocationMethod: string().required(),
  valuePercent: whenChosen('percentage', PERCENT),
  valueCents: whenChosen('cents', AMOUNT),
});

export const directDepositEnrollmentForm = createForm({
  initialValues,
  validationSchema: directDepositValidationSchema,
});
