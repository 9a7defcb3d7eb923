import { object } from 'yup';
import { GEO_COUNTRIES, GEO_STATES } from '@/constants/geography';
import { validation } from '@/ui/forms';
import type { DropdownItem } from '@/ui/inputs/choices/Dropdown';
import { getMask } from '@/ui/inputs/masks';

/** Values of a form that contains an AddressFormPart. */
export interface AddressFormValues {
  streetAddress: string;
  streetAddress2: string;
  city: string;
  /** Two-letter code, such as "VT". */
  state: string;
  zipCode: string;
  country: string;
}

/** Validation rules of the address fields, for the schema of the form that contains them. */
export const AddressSchema = object({
  streetAddress: validation.contact.streetAddress,
  streetAddress2: validation.notRequired,
  city: validation.contact.city,
  state: validation.contact.stateCode,
  zipCode: validation.contact.zipCode,
  country: validation.contact.countryAlpha2,
});

const LONGEST_STATE = 15;

/** Shortens a long name: "District of Columbia (DC)" becomes "District of Col... (DC)". */
export function truncateStateName(name: string): string {
  const [, words = '', code] = name.match(/^(.*) (\S+)$/) ?? [];
  return words.length > LONGEST_STATE ? `${words.slice(0, LONGEST_STATE)}... ${code}` : name;
}

/** Returns the dropdown items for all states. With `isNarrow`, the field shows only the code of the selected state. */
export function listStates(isNarrow: boolean, testIDPrefix: string): DropdownItem<string>[] {
  return GEO_STATES.map(({ code, name }) => ({
    value: code,
    label: name,
    truncatedLabel: isNarrow ? code : truncateStateName(name),
    verboseLabel: name,
    testID: `${testIDPrefix}state-${code}`,
  }));
}

export function listCountries(testIDPrefix: string): DropdownItem<string>[] {
  return GEO_COUNTRIES.map(({ code }) => ({ value: code, label: code, testID: `${testIDPrefix}country-${code}` }));
}

/** Returns the digits of a US zip code. The server may send it with a hyphen. */
export const sanitizeZipCode = getMask('zipCode').sanitizeText;

/** Sets the country to US, which has all listed states. Clears a zip code with letters, which the field would hide. */
export function withUsCountry(address: AddressFormValues): AddressFormValues {
  return address.country === 'US'
    ? address
    : { ...address, country: 'US', zipCode: /^\d{5}(-?\d{4})?$/.test(address.zipCode) ? address.zipCode : '' };
}

/** Returns the address on one line: "8 Sugarhouse Lane Apt 4 Maple River, VT 05401-1234, US". */
export function formatAddressText(address: AddressFormValues): string {
  const { streetAddress, streetAddress2, city, state, country } = address;
  const zipCode = country === 'US' ? getMask('zipCode').formatted(sanitizeZipCode(address.zipCode)) : address.zipCode;
  return [[streetAddress, streetAddress2, city], [state, zipCode], [country]]
    .map((group) => group.filter((part) => part.trim()).join(' '))
    .filter(Boolean)
    .join(', ');
}
