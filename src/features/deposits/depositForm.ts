import { object } from 'yup';
import { type Cents, zeroCents } from '@/library';
import { validation } from '@/ui/forms';

/** What the bank wants the member to know before it takes the check. */
export interface Warning {
  code: string;
  description?: string;
}

export interface DepositFormValues {
  amount: Cents;
  /** Of the account that the money goes to. */
  accountId: string;
  /** The photos, as base64 text. */
  front: string;
  back: string;
}

export const initialValues: DepositFormValues = { amount: zeroCents, accountId: '', front: '', back: '' };

export const ValidationSchema = object({
  amount: validation.money.positiveAmount,
  accountId: validation.required,
  front: validation.required,
  back: validation.required,
});

/** A form as it was submitted. */
export interface FilledDeposit extends DepositFormValues {
  /** The name of the account. */
  displayAccount: string;
  /** What the bank has warned of, and the member accepts. */
  warnings: readonly Warning[];
  /** Stays the same until the member changes a value. */
  idempotencyKey: string;
}
