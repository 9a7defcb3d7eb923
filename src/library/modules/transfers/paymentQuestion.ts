import { createContext } from 'react';
import type { JournalEntry } from '../../entities/transfers/paymentJournal';
import type { Cents } from '../../utils/money';

export interface DuplicateQuestion {
  amountCents: Cents;
  /** Payments of this amount to the same receiver that may have been made, the latest first. */
  doubts: readonly JournalEntry[];
  /** Whether the bank books each of them only once when it is sent again. Otherwise its member has to look for it first. */
  canRepeat: boolean;
  /** The one that says the same as the new one, if it can be repeated. */
  same?: JournalEntry;
}

/** Gives the earlier payment that is sent again, if it is one, or nothing when none of it is to leave. */
export type AskAboutDuplicate = (question: DuplicateQuestion) => Promise<{ again?: JournalEntry } | undefined>;

/** Where nobody can ask the member, what says the same is the same payment. */
export const DuplicateQuestionContext = createContext<AskAboutDuplicate>(async ({ same }) => ({ again: same }));
