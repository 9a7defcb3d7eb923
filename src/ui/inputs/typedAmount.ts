import { type Cents, currencyToCents } from '@/library';
import { toLatinDigits } from './typedText';

/** Above this amount, rounding errors would change the cents in the formatted text. */
const LARGEST_AMOUNT: Cents = 2 ** 46 * 100;

/**
 * Parses an edited amount like a cash register: all its digits form the new number of cents, or of dollars. Returns
 * undefined above the largest amount.
 */
export function parseTypedAmount(text: string, isInDollars = false): Cents | undefined {
  const typed = toLatinDigits(text);
  const amount = currencyToCents(isInDollars ? `${typed}.00` : typed);
  return amount <= LARGEST_AMOUNT ? amount : undefined;
}
