/*
 * Defines the values, initial state and validation rules of the forms for a recipient's profile,
 * ACH account and wire account. The rules are assembled from small shared schemas, so both account
 * forms check numbers in the same way. Yup schemas are immutable, so adding a rule to a shared one
 * returns a new schema and leaves the other forms unaffected.
 */
import { object, string } from 'yup';
import { createForm } from '../../forms/createForm';
import { PO_BOX_REGEX } from '../../utils/postalAddresses';
import { abaRoutingNumberIsValid } from '../../utils/routingNumbers';

/** Each string is both the form value and the visible label. */
export const ACCOUNT_TYPE_OPTIONS = {
  PERSONAL_SAVINGS: 'Personal savings',
  PERSONAL_CHECKING: 'Personal checking',
  BUSINESS_SAVINGS: 'Business savings',
  BUSINESS_CHECKING: 'Business checking',
} as const;

/**
 * Derived from the options, so a label added there also has to get an entry in `SENT_TYPES` before
 * the code compiles.
 */
export type AccountType = (typeof ACCOUNT_TYPE_OPTIONS)[keyof typeof ACCOUNT_TYPE_OPTIONS];

/**
 * An empty `type` means that nothing is chosen yet. The schema rejects it, because `required`
 * doesn't accept empty strings.
 */
export interface RecipientProfileValues {
  name: string;
  nickname: string;
  type: 'person' | 'business' | '';
}

export interface ACHDestinationValues {
  accountNumber: string;
  routingNumber: string;
  accountType: AccountType | '';
}

export interface WireDestinationValues {
  accountNumber: string;
  routingNumber: string;
  address: { streetAddress: string; streetAddress2: string; city: string; regionCode: string; postalCode: string };
}

/**
 * The limit is inclusive: a nickname of 20 characters passes, and one of 21 fails. Empty text
 * passes unless `required` is added, which keeps the nickname and the second address line
 * optional.
 */
const atMost = (length: number) => string().max(length, `Limit is ${length} characters`);
const required = string().required('Required');

const accountNumber = atMost(34).required('Required');
const routingNumber = required.test(
  'routing number',
  'Please enter a valid 9-digit routing number.',
  // An empty field already shows "Required".
  (text) => !text || abaRoutingNumberIsValid(text),
);

export const RecipientProfileForm = createForm<RecipientProfileValues>({
  initialValues: { name: '', nickname: '', type: '' },
  validationSchema: object({ name: atMost(35).required('Required'), nickname: atMost(20), type: required }),
});

export const ACHDestinationForm = createForm<ACHDestinationValues>({
  initialValues: { accountNumber: '', routingNumber: '', accountType: '' },
  validationSchema: object({ accountNumber, routingNumber, accountType: required }),
});

const streetAddress = atMost(35).required('Required');

/**
 * Only the rule for the street varies, so the variant without PO boxes can't drift from the normal
 * one in its other fields.
 */
const createWireSchema = (street: typeof streetAddress) =>
  object({
    accountNumber,
    routingNumber,
    address: object({
      streetAddress: street,
      streetAddress2: atMost(35),
      city: atMost(17).required('Required'),
      regionCode: required,
      postalCode: atMost(10).required('Required'),
    }),
  });

export const WireDestinationForm = createForm<WireDestinationValues>({
  initialValues: {
    accountNumber: '',
    routingNumber: '',
    address: { streetAddress: '', streetAddress2: '', city: '', regionCode: '', postalCode: '' },
  },
  validationSchema: createWireSchema(streetAddress),
});

/**
 * Keeps the length limit and the "Required" rule of the normal street address. An empty street
 * passes the added test and is left to "Required".
 */
export const getValidationSchemaNoPoBox = () =>
  createWireSchema(
    streetAddress.test('no PO box', 'Address must not be a P.O. Box', (street = '') => !PO_BOX_REGEX.test(street)),
  );
