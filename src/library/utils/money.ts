// A plain number fits either unit, but an amount that is known to be in one can't be used as the other.
export type Cents = number & { readonly unit?: 'cents' };
export type Dollars = number & { readonly unit?: 'dollars' };

/** The value as a whole number of cents; halves go up. */
export function cents(value: unknown): Cents {
  return Math.round(Number(value));
}

export function dollars(value: unknown): Dollars {
  return Number(value);
}

export function centsToDollars(amount: Cents): Dollars {
  return amount / 100;
}

export function dollarsToCents(amount: Dollars): Cents {
  return cents(amount * 100);
}

/** Leaves the digits of a typed amount. */
export function sanitizeTextCurrency(text: string): string {
  return text.replace(/\D/g, '');
}

/** Reads "$12.34" as 1234. A text without decimals is read the same way. */
export function currencyToCents(text: string): Cents {
  return Number(sanitizeTextCurrency(text));
}

export const zeroCents: Cents = 0;
export const zeroDollars: Dollars = 0;
