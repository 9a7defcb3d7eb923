import cardValidator from 'card-validator';

/** Text of each field, formatted for display. */
export interface CardTexts {
  number: string;
  /** Such as "04/27". */
  expiry: string;
  cvc: string;
}

/** "incomplete" means that the value can become valid with more digits. */
type FieldStatus = 'valid' | 'incomplete' | 'invalid';

export interface CardFormValue {
  /** True if all fields are valid. The card may still be declined. */
  valid: boolean;
  /** `type` is the brand of the card, or undefined until the first digits identify it. */
  values: CardTexts & { type?: string };
  status: Record<keyof CardTexts, FieldStatus>;
}

/** Number of digits on most cards. A few brands have longer numbers. */
const USUAL_LENGTH = 16;

type Verification = ReturnType<typeof cardValidator.cvv>;

const ANY_BRAND = { type: undefined, gaps: [4, 8, 12], lengths: [USUAL_LENGTH], code: { size: 3 } };

const digitsOf = (text: string) => text.replace(/\D/g, '');

function formatCardNumber(digits: string, gaps: readonly number[]): string {
  return [0, ...gaps]
    .map((start, index) => digits.slice(start, gaps[index]))
    .filter(Boolean)
    .join(' ');
}

/** Formats an expiration date as MM/YY. Accepts months without a leading zero, and four-digit years from autofill. */
function formatExpiry(text: string): string {
  const digits = digitsOf(text)
    .replace(/^[2-9]$/, '0$&')
    .replace(/^(\d\d)20(\d\d)$/, '$1$2')
    .slice(0, 4);
  return digits.length > 2 ? `${digits.slice(0, 2)}/${digits.slice(2)}` : digits;
}

/** A complete value is either valid or invalid, even if the validator would accept more digits. */
function getStatus({ isValid, isPotentiallyValid }: Verification, isWhole: boolean): FieldStatus {
  if (isValid) {
    return 'valid';
  }
  return isPotentiallyValid && !isWhole ? 'incomplete' : 'invalid';
}

/** Formats the typed values as they appear on a card, and validates them. */
export function validateCard(typed: CardTexts): CardFormValue {
  const { type, gaps, lengths, code } = cardValidator.number(digitsOf(typed.number)).card ?? ANY_BRAND;
  const digits = digitsOf(typed.number).slice(0, Math.max(...lengths));
  const expiry = formatExpiry(typed.expiry);
  const cvc = digitsOf(typed.cvc).slice(0, code.size);
  const status = {
    number: getStatus(cardValidator.number(digits), digits.length >= USUAL_LENGTH),
    expiry: getStatus(cardValidator.expirationDate(expiry), expiry.length === 'MM/YY'.length),
    cvc: getStatus(cardValidator.cvv(cvc, code.size), cvc.length === code.size),
  };
  return {
    valid: Object.values(status).every((each) => each === 'valid'),
    values: { number: formatCardNumber(digits, gaps), expiry, cvc, type },
    status,
  };
}

export const NO_CARD = validateCard({ number: '', expiry: '', cvc: '' });
