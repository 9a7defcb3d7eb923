import { mixed, number, string } from 'yup';
import { abaRoutingNumberIsValid, PO_BOX_REGEX } from '@/library';

// The form passes empty strings to these rules as undefined.

const requiredText = (message = 'Required') => string().required(message);
const requiredMatch = (pattern: RegExp, message: string) => requiredText().matches(pattern, message);

const phoneNumber = requiredText().test('phone', 'Enter a ten-digit phone number', (text) =>
  /^(\+?1)?\d{10}$/.test(text?.replace(/[\s().-]/g, '') ?? ''),
);
const streetAddress = requiredText();

/** Validation rules for common fields. A form can extend them: `contact.name.max(35, 'Limit is 35 characters')`. */
export const validation = {
  required: requiredText(),
  notRequired: mixed().notRequired(),
  labeledRequired: requiredText,
  money: {
    /** An amount in cents. */
    positiveAmount: number().typeError('Enter an amount').required('Enter an amount').positive('Enter an amount'),
  },
  numbers: {
    // An equals sign separates the account number from the number of a share (a sub-account).
    accountNumber: requiredMatch(/^\d[\d=]{3,16}$/, 'Enter a valid account number'),
    /** Number of an account at this institution. The oldest numbers have only one digit. */
    memberNumber: requiredMatch(/^\d[\d=]{0,16}$/, 'Enter a valid account number'),
    routingNumber: requiredText().test('routing', 'Enter a valid routing number', abaRoutingNumberIsValid),
    checkNumber: requiredMatch(/^\d{1,10}$/, 'Enter a valid check number'),
    phoneNumber,
  },
  contact: {
    name: requiredText(),
    firstName: requiredText(),
    lastName: requiredText(),
    fullName: requiredText(),
    nickname: requiredText(),
    emailAddress: requiredMatch(/^[^\s@]+@[^\s@]+\.[^\s@]+$/, 'Enter a valid email address'),
    phoneNumber,
    username: requiredMatch(/^[\w.-]{6,32}$/, 'Use 6 to 32 letters, digits, dots, dashes or underscores'),
    streetAddress,
    streetAddressDisallowPoBox: streetAddress.test(
      'no PO box',
      'Enter a street address, not a PO box',
      (text) => !text || text.search(PO_BOX_REGEX) === -1,
    ),
    city: requiredText(),
    stateCode: requiredMatch(/^[A-Z]{2}$/, 'Choose a state'),
    /** The format is only checked if the form's `country` field is empty or "US". */
    zipCode: requiredText().when('country', {
      is: (country?: string) => !country || country === 'US',
      // biome-ignore lint/suspicious/noThenProperty: yup requires this name
      then: (rule) => rule.matches(/^\d{5}(-?\d{4})?$/, 'Enter a valid zip code'),
    }),
    countryAlpha2: requiredMatch(/^[A-Z]{2}$/, 'Choose a country'),
  },
  secure: {
    password: requiredText(),
    // No pattern, because printed backup codes can contain letters.
    otp: requiredText('Enter the code'),
    mfa: requiredText('Enter the code'),
  },
};
