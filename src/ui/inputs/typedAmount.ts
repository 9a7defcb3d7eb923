import { type Cents, currencyToCents } from '@/library';
import { toLatinDigits } from './typedText';

/** Above it, the text of an amount could no longer show every cent. */
const LARGEST_AMOUNT: Cents = 2 ** 46 * 100;

/**
 * Reads an edited amount like a till: its digits, wherever they stand, are the new number of cents, or of dollars.
 * Gives nothing for a digit too many.
 */
export function parseTypedAmount(text: string, isInDollars = false): Cents | undefined {
  const typed = toLatinDigits(text);
  const amount = currencyToCents(isInDollars ? `${typed}.00` : typed);
  return amount <= LARGEST_AMOUNT ? amount : undefined;
}
