import type { InstantFeeRecord } from '../../entities/transfers/slice';
import { type Cents, type Dollars, zeroDollars } from '../../utils/money';

/** What an instant transfer of this amount costs. It isn't rounded before it is written. */
export function calculateInstantFee(fees: InstantFeeRecord | undefined, amount: Cents): Dollars {
  const { kind, percent, min, max } = fees ?? {};
  if (kind === 'fixed') {
    return max ?? zeroDollars;
  }
  if (kind !== 'percent' || typeof percent !== 'number' || typeof min !== 'number' || typeof max !== 'number') {
    return zeroDollars;
  }
  // In the bank's own order: another one differs by a cent in some amounts.
  const fee: Dollars = (percent * amount) / 100;
  if (fee < min) {
    return min;
  }
  return Math.min(fee, max);
}
