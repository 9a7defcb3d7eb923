import { mixed, number, string } from 'yup';
import { abaRoutingNumberIsValid, PO_BOX_REGEX } from '@/library';

// An empty text reaches these rules as an absent value.

const requiredText = (message = 'Required') => string().required(message);
const requiredMatch = (pattern: RegExp, message: string) => requiredText().matches(pattern, message);

const phoneNumber = requiredText().test('phone', 'Enter a ten-digit phone number', (text) =>
  /^(\+?1)?\d{10}$/.test(text?.replace(/[\s().-]/g, '') ?? ''),
);
const streetAddress = requiredText();

/** The rules of the fields that forms ask for. Each can be narrowed: `contact.name.max(35, 'Limit is 35 characters')`. */
export const validation = {
  required: requiredText(),
  notRequired: mixed().notRequired(),
  labeledRequired: requiredText,
  money: {
    /** In cents. */
    positiveAmount: number().typeError('Enter an amount').required('Enter an amount').positive('Enter an amount'),
  },
  numbers: {
    // An equals sign parts the number of a share from that of its account.
    accountNumber: requiredMatch(/^\d[\d=]{3,16}$/, 'Enter a valid account number'),
    /** Of an account here. The first members have the shortest numbers. */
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
    /** Other countries than that of the form's `country` field "US" have codes of their own. */
    zipCode: requiredText().when('country', {
      is: (country?: string) => !country || country === 'US',
      // biome-ignore lint/suspicious/noThenProperty: the name that the schema library wants
      then: (rule) => rule.matches(/^\d{5}(-?\d{4})?$/, 'Enter a valid zip code'),
    }),
    countryAlpha2: requiredMatch(/^[A-Z]{2}$/, 'Choose a country'),
  },
  secure: {
    password: requiredText(),
    // Codes that a member has printed out may hold letters.
    otp: requiredText('Enter the code'),
    mfa: requiredText('Enter the code'),
  },
};
