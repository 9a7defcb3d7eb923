import { differenceInDays } from 'date-fns/differenceInDays';
import { parseISO } from 'date-fns/parseISO';
import type { Cents } from '../utils/money';
import type { AccountRecord, MetadataEntry } from './AccountRecord';

type Metadata = Record<string, MetadataEntry>;

/** What the payoff is worked out from. */
interface LoanFigures {
  balances?: AccountRecord['balances'];
  loan_details?: { interest_rate?: number | null };
  metadata?: Metadata;
}

/** The day, or the moment, from which interest accrues. */
export function getPreviousPayment(metadata: Metadata = {}): MetadataEntry['value'] {
  // Older servers send it under the second name.
  return metadata.previous_payment_date?.value || metadata.previous_payment_at?.value;
}

/** The payoff of a loan can be worked out only from interest that is counted by the day, and from the last payment on. */
export function canCalculatePayoff({ balances, loan_details, metadata = {} }: LoanFigures): boolean {
  const { interest_type, interest_days } = metadata;
  const isKnown = Number.isFinite(loan_details?.interest_rate) && Number.isFinite(balances?.ledger);
  const isDaily = String(interest_type?.value) === '365' && Number.parseInt(String(interest_days?.value), 10) > 0;
  return isKnown && isDaily && Boolean(getPreviousPayment(metadata));
}

/**
 * What pays a loan off on the day `target`, a text such as "2024-05-01". Interest is compounded for each whole day since
 * the last payment. `total` keeps its fraction of a cent; it is rounded when it is drawn.
 */
export function calculateLoanPayoff({ balances, loan_details, metadata = {} }: LoanFigures, target: string) {
  const principle: Cents = balances?.ledger ?? 0;
  const daysInYear = Number.parseInt(String(metadata.interest_days?.value), 10);
  const dailyFactor = 1 + Number(loan_details?.interest_rate) / daysInYear;
  const dayCount = differenceInDays(parseISO(target), parseISO(String(getPreviousPayment(metadata))));
  let total: Cents = principle;
  for (let day = 0; day < dayCount; day += 1) {
    total *= dailyFactor;
  }
  const interest: Cents = Math.round(total - principle);
  return { total, principle, interest, target };
}

export type LoanPayoff = ReturnType<typeof calculateLoanPayoff>;
