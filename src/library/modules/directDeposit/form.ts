import { type AnySchema, mixed, number, object, string } from 'yup';
import { createForm } from '../../forms/createForm';
import { type Cents, zeroCents } from '../../utils/money';

export interface DirectDepositEnrollment {
  /** Receives the deposits. */
  accountId: string;
  employer: string;
  /** How much of each paycheck goes there. */
  allocationMethod: 'whole' | 'percentage' | 'cents';
  /** As it was typed. Only for "percentage". */
  valuePercent: string;
  /** Only for "cents". */
  valueCents: Cents;
}

const initialValues: DirectDepositEnrollment = {
  accountId: '',
  employer: '',
  allocationMethod: 'whole',
  valuePercent: '100',
  valueCents: zeroCents,
};

/** What is no number counts as 0. */
function castInputToNumber(_value: unknown, typed: unknown): number | null {
  return typed === null ? null : Number(typed) || 0;
}

/** The form hands over an emptied field as one that isn't there. */
const TYPED_NUMBER = number().nullable().transform(castInputToNumber).default(0);

const PERCENT = TYPED_NUMBER.required('Percentage required')
  .min(1, 'Percentage cannot be less than 1%')
  .max(100, 'Percentage cannot exceed 100%');

const AMOUNT = TYPED_NUMBER.required('Dollar amount required').min(1, 'Dollar amount cannot be less than $0.01');

/** A field that the chosen method doesn't show may hold anything, since nobody could correct it. */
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
