/*
 * Converts recipient details between the snake_case records of the server and the values that the
 * forms hold. Missing or null fields become empty strings on the way to a form, so a stored record
 * and a form's values can be compared directly. The functions keep no state, which lets the form
 * hooks use them for such comparisons as well as for filling and sending forms.
 */
import type { ACHDestinationValues, AccountType, RecipientProfileValues, WireDestinationValues } from './forms';
import type { ACHDestination, FedwireDestination, RecipientRecord } from './slice';

export function transformRecipientApiFieldsToFormFields(recipient: RecipientRecord): RecipientProfileValues {
  return { name: recipient.name ?? '', nickname: recipient.nickname ?? '', type: recipient.type ?? '' };
}

/**
 * Splits a label into the two fields that are sent. `getAccountType` searches the same table in
 * the other direction, so both conversions stay in step.
 */
const SENT_TYPES: Record<AccountType, Required<Pick<ACHDestination, 'account_type' | 'account_purpose'>>> = {
  'Personal savings': { account_type: 'savings', account_purpose: 'personal' },
  'Personal checking': { account_type: 'checking', account_purpose: 'personal' },
  'Business savings': { account_type: 'savings', account_purpose: 'business' },
  'Business checking': { account_type: 'checking', account_purpose: 'business' },
};

const ACCOUNT_TYPES = Object.keys(SENT_TYPES) as AccountType[];

/** Every `account_type` except "checking" counts as savings. */
function getAccountType({ account_type, account_purpose }: ACHDestination): AccountType | '' {
  const isChecking = account_type === 'checking';
  // With `savings` and `business`, "Personal savings" fails on the purpose and "Business savings"
  // is the first match. A missing purpose matches no entry, which leaves the account type empty in
  // the form.
  const isMeant = (type: AccountType) =>
    SENT_TYPES[type].account_purpose === account_purpose &&
    (SENT_TYPES[type].account_type === 'checking') === isChecking;
  return ACCOUNT_TYPES.find(isMeant) ?? '';
}

export function transformACHApiFieldsToFormFields(destination: ACHDestination): ACHDestinationValues {
  return {
    accountNumber: destination.account_number ?? '',
    routingNumber: destination.routing_number ?? '',
    accountType: getAccountType(destination),
  };
}

export function transformACHFormFieldsToApiFields(
  { accountNumber, routingNumber, accountType }: ACHDestinationValues,
  recipient: string,
) {
  // An empty account type stays an empty string here. Spreading it adds nothing, so the payload
  // then has neither `account_type` nor `account_purpose`.
  const type = accountType && SENT_TYPES[accountType];
  return { account_number: accountNumber, routing_number: routingNumber, ...type, recipient };
}

export function transformWireApiFieldsToFormFields({
  account_number,
  routing_number,
  address,
}: FedwireDestination): WireDestinationValues {
  return {
    accountNumber: account_number ?? '',
    routingNumber: routing_number ?? '',
    address: {
      streetAddress: address?.street_address ?? '',
      streetAddress2: address?.street_address_2 ?? '',
      city: address?.city ?? '',
      regionCode: address?.region_code ?? '',
      postalCode: address?.postal_code ?? '',
    },
  };
}

/** The country is always the United States, because wires can only be sent to US banks. */
export function transformWireFormFieldsToApiFields(
  { accountNumber, routingNumber, address }: WireDestinationValues,
  recipient: string,
) {
  return {
    account_number: accountNumber,
    routing_number: routingNumber,
    address: {
      street_address: address.streetAddress,
      street_address_2: address.streetAddress2,
      city: address.city,
      region_code: address.regionCode,
      postal_code: address.postalCode,
      country_code: 'US',
    },
    recipient,
  };
}
