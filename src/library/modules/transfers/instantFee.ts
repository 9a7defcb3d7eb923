import type { InstantFeeRecord } from '../../entities/transfers/slice';
import { type Cents, centsToDollars, type Dollars, zeroDollars } from '../../utils/money';

/** What an instant transfer of this amount costs. It isn't rounded before it is written. */
export function calculateInstantFee(fees: InstantFeeRecord | undefined, amount: Cents): Dollars {
  const { kind, percent, min, max } = fees ?? {};
  if (kind === 'fixed') {
    return max ?? zeroDollars;
  }
  if (kind !== 'percent' || typeof percent !== 'number' || typeof min !== 'number' || typeof max !== 'number') {
    return zeroDollars;
  }
  const fee: Dollars = percent * centsToDollars(amount);
  if (fee < min) {
    return min;
  }
  return Math.min(fee, max);
}
