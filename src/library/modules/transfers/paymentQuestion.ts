import { createContext } from 'react';
import type { JournalEntry } from '../../entities/transfers/paymentJournal';
import type { Cents } from '../../utils/money';

export interface DuplicateQuestion {
  amountCents: Cents;
  /** Earlier payments with the same amount and recipient that may have been made, latest first. */
  doubts: readonly JournalEntry[];
  /** True if the bank books a retry only once. Otherwise the member has to check the payment history first. */
  canRepeat: boolean;
  /** Earlier payment with the same data as the new one, if it can be retried. */
  same?: JournalEntry;
}

/**
 * Asks whether the new payment is a retry. Resolves to the earlier payment as `again`, to an empty object for a new
 * payment, or to undefined to send nothing.
 */
export type AskAboutDuplicate = (question: DuplicateQuestion) => Promise<{ again?: JournalEntry } | undefined>;

/** By default, a payment with the same data counts as a retry, without asking the member. */
export const DuplicatePaymentPromptContext = createContext<AskAboutDuplicate>(async ({ same }) => ({ again: same }));
