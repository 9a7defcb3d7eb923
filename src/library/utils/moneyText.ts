import { type Cents, cents, centsToDollars, type Dollars, dollars, dollarsToCents } from './money';

interface CurrencyOptions {
  /** Currency symbol. Default: "$". */
  currency?: string;
  absoluteValue?: boolean;
  /** True if the amount is in dollars instead of cents. */
  hasDecimal?: boolean;
  /** Adds "+" to amounts that aren't negative. */
  hasSign?: boolean;
  /** Omits the cents without rounding. */
  truncate?: boolean;
}

/** Amount as received from the server or a form. */
type Amount = Cents | Dollars | string | null | undefined;

/** Formats cents as "$1,234.56". Returns an empty string if the amount isn't a number. */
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

/** Converts dollars, or a text such as "$1,234.56", to cents. */
export function dollarsToPennies(amount: Amount): Cents {
  return dollarsToCents(dollars(typeof amount === 'string' ? amount.replace(/[$,]/g, '') : amount));
}

export function penniesToDollars(amount: Amount): Dollars {
  return centsToDollars(cents(amount));
}

/** Formats 0.0525 as "5.25%". */
export function percent(fraction: number | string): string {
  return `${(Number(fraction) * 100).toFixed(2)}%`;
}

/** Parses the number at the start of a text such as "$12.34". Stops at a comma, so "$1,234" returns 1. */
export function parseCurrency(text: string): Dollars {
  return Number.parseFloat(/^\$?([\d.]+)/.exec(text)?.[1] ?? '');
}

/** Ignores all characters except digits and dots, including a minus sign. Returns 0 if there are no digits. */
export function parseValueAsFloat(value: string | number | null | undefined): number {
  return typeof value === 'number' ? value || 0 : Number.parseFloat((value ?? '').replace(/[^\d.]/g, '')) || 0;
}
