import type { InstantFeeRecord } from '../../entities/transfers/slice';
import { type Cents, type Dollars, zeroDollars } from '../../utils/money';

/** Returns the fee for an instant transfer of this amount, not rounded to cents. */
export function calculateInstantFee(fees: InstantFeeRecord | undefined, amount: Cents): Dollars {
  const { kind, percent, min, max } = fees ?? {};
  if (kind === 'fixed') {
    return max ?? zeroDollars;
  }
  if (kind !== 'percent' || typeof percent !== 'number' || typeof min !== 'number' || typeof max !== 'number') {
    return zeroDollars;
  }
  // Multiplies before dividing, as the bank does. Otherwise the rounded fee could differ by a cent.
  const fee: Dollars = (percent * amount) / 100;
  if (fee < min) {
    return min;
  }
  return Math.min(fee, max);
}
