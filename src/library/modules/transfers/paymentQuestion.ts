import { createContext } from 'react';
import type { JournalEntry } from '../../entities/transfers/paymentJournal';
import type { Cents } from '../../utils/money';

export interface PaymentQuestion {
  amountCents: Cents;
  /** Payments of this amount that may have been made, the latest first. */
  doubts: readonly JournalEntry[];
  /** The one that says the same as the new one. */
  same?: JournalEntry;
}

/** Gives the earlier payment that the member means, if it is one, or nothing when they want none of it to leave. */
export type AskAboutPayment = (question: PaymentQuestion) => Promise<{ meant?: JournalEntry } | undefined>;

/** Where nobody can ask the member, what says the same is the same payment. */
export const PaymentQuestionContext = createContext<AskAboutPayment>(async ({ same }) => ({ meant: same }));
