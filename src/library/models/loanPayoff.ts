import { differenceInDays } from 'date-fns/differenceInDays';
import { parseISO } from 'date-fns/parseISO';
import type { Cents } from '../utils/money';
import type { AccountRecord, MetadataEntry } from './AccountRecord';

type Metadata = Record<string, MetadataEntry>;

interface LoanFigures {
  balances?: AccountRecord['balances'];
  loan_details?: { interest_rate?: number | null };
  metadata?: Metadata;
}

/** Returns the date or time of the last payment, from which interest accrues. */
export function getPreviousPayment(metadata: Metadata = {}): MetadataEntry['value'] {
  // Older servers send `previous_payment_at` instead.
  return metadata.previous_payment_date?.value || metadata.previous_payment_at?.value;
}

/** True if the payoff amount can be calculated, which requires daily interest and the date of the last payment. */
export function canCalculatePayoff({ balances, loan_details, metadata = {} }: LoanFigures): boolean {
  const { interest_type, interest_days } = metadata;
  const isKnown = Number.isFinite(loan_details?.interest_rate) && Number.isFinite(balances?.ledger);
  const isDaily = String(interest_type?.value) === '365' && Number.parseInt(String(interest_days?.value), 10) > 0;
  return isKnown && isDaily && Boolean(getPreviousPayment(metadata));
}

/**
 * Returns the amount in cents that pays off a loan on the day `target`, such as "2024-05-01". Interest is compounded
 * daily since the last payment. `total` isn't rounded to whole cents.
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
