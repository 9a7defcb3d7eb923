import { type Cents, cents, centsToDollars, type Dollars, dollars, dollarsToCents } from './money';

interface CurrencyOptions {
  /** The symbol before the digits, "$" unless told otherwise. */
  currency?: string;
  absoluteValue?: boolean;
  /** The amount is in dollars already. */
  hasDecimal?: boolean;
  /** Writes "+" before an amount that isn't negative. */
  hasSign?: boolean;
  /** Leaves the cents away, without rounding. */
  truncate?: boolean;
}

/** What servers and forms give for an amount. */
type Amount = Cents | Dollars | string | null | undefined;

/** Writes cents as "$1,234.56". What isn't a number gives no text. */
export function currency(amount: Amount, options: CurrencyOptions = {}): string {
  const { currency: symbol = '$', absoluteValue, hasDecimal, hasSign, truncate } = options;
  const value = hasDecimal ? dollars(amount) : centsToDollars(Number(amount));
  if (Number.isNaN(value)) {
    return '';
  }
  const positive = Math.abs(value);
  const digits = truncate ? String(Math.trunc(positive)) : positive.toFixed(2);
  const isMinusShown = value < 0 && !absoluteValue;
  const sign = isMinusShown ? '-' : value >= 0 && hasSign ? '+' : '';
  return sign + symbol + digits.replace(/\B(?=(\d{3})+(?!\d))/g, ',');
}

/** Reads a number of dollars, or a typed amount such as "$1,234.56". */
export function dollarsToPennies(amount: Amount): Cents {
  return dollarsToCents(dollars(typeof amount === 'string' ? amount.replace(/[$,]/g, '') : amount));
}

export function penniesToDollars(amount: Amount): Dollars {
  return centsToDollars(cents(amount));
}

/** Writes the fraction 0.0525 as "5.25%". */
export function percent(fraction: number | string): string {
  return `${(Number(fraction) * 100).toFixed(2)}%`;
}

/** Reads the number at the very start of a text, after an optional "$". A comma ends it. */
export function parseCurrency(text: string): Dollars {
  return Number.parseFloat(/^\$?([\d.]+)/.exec(text)?.[1] ?? '');
}

/** Reads the digits and dots of a value as a number; 0 when there are none. A minus sign is dropped. */
export function parseValueAsFloat(value: string | number | null | undefined): number {
  return typeof value === 'number' ? value || 0 : Number.parseFloat((value ?? '').replace(/[^\d.]/g, '')) || 0;
}
