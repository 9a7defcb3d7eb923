import { object } from 'yup';
import { type Cents, zeroCents } from '@/library';
import { validation } from '@/ui/forms';

/** Warning from the bank, which the member must accept before the deposit. */
export interface Warning {
  code: string;
  description?: string;
}

export interface DepositFormValues {
  amount: Cents;
  /** Id of the destination account. */
  accountId: string;
  /** Photos of both sides of the check, as Base64 strings. */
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

export interface FilledDeposit extends DepositFormValues {
  /** Name of the destination account. */
  displayAccount: string;
  /** Warnings from the bank that the member has accepted. */
  warnings: readonly Warning[];
  /** Stays the same for each retry, until the member changes a value. */
  idempotencyKey: string;
}
