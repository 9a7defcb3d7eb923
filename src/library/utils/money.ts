// A plain number can be assigned to both types, but `Cents` can't be assigned to `Dollars`, or vice versa.
export type Cents = number & { readonly unit?: 'cents' };
export type Dollars = number & { readonly unit?: 'dollars' };

/** Rounds to whole cents. Half a cent is rounded up. */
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

export function sanitizeTextCurrency(text: string): string {
  return text.replace(/\D/g, '');
}

/** Returns 1234 for "$12.34". All characters except digits are ignored, so "$12" is 12 cents. */
export function currencyToCents(text: string): Cents {
  return Number(sanitizeTextCurrency(text));
}

export const zeroCents: Cents = 0;
export const zeroDollars: Dollars = 0;
