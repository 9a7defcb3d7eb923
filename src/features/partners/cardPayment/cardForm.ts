import cardValidator from 'card-validator';

/** What the member typed, as it is shown. */
export interface CardTexts {
  number: string;
  /** "04/27" */
  expiry: string;
  cvc: string;
}

/** "incomplete" can still become valid. */
type FieldStatus = 'valid' | 'incomplete' | 'invalid';

export interface CardFormValue {
  /** The whole card can be charged, as far as anybody can tell from its digits. */
  valid: boolean;
  /** The type is the card's brand, once its first digits tell it. */
  values: CardTexts & { type?: string };
  status: Record<keyof CardTexts, FieldStatus>;
}

/** Few cards have more digits. */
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

/** No month begins with a digit from 2 to 9. Phones fill in whole years. */
function formatExpiry(text: string): string {
  const digits = digitsOf(text)
    .replace(/^[2-9]$/, '0$&')
    .replace(/^(\d\d)20(\d\d)$/, '$1$2')
    .slice(0, 4);
  return digits.length > 2 ? `${digits.slice(0, 2)}/${digits.slice(2)}` : digits;
}

/** What is whole can't become valid any more, though longer numbers and years may begin like it. */
function getStatus({ isValid, isPotentiallyValid }: Verification, isWhole: boolean): FieldStatus {
  if (isValid) {
    return 'valid';
  }
  return isPotentiallyValid && !isWhole ? 'incomplete' : 'invalid';
}

/** Puts what was typed into the form that it has on a card, and judges it. */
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
