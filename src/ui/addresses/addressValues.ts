import { object } from 'yup';
import { GEO_COUNTRIES, GEO_STATES } from '@/constants/geography';
import { validation } from '@/ui/forms';
import type { DropdownItem } from '@/ui/inputs/choices/Dropdown';
import { getMask } from '@/ui/inputs/masks';

/** What a form holds that the address part is put into. */
export interface AddressFormValues {
  streetAddress: string;
  streetAddress2: string;
  city: string;
  /** Two letters, as is the country. */
  state: string;
  zipCode: string;
  country: string;
}

/** The rules of the address part's fields, for the schema of the form around it. */
export const AddressSchema = object({
  streetAddress: validation.contact.streetAddress,
  streetAddress2: validation.notRequired,
  city: validation.contact.city,
  state: validation.contact.stateCode,
  zipCode: validation.contact.zipCode,
  country: validation.contact.countryAlpha2,
});

const LONGEST_STATE = 15;

/** "District of Columbia (DC)" becomes "District of Col... (DC)". */
export function truncateStateName(name: string): string {
  const [, words = '', code] = name.match(/^(.*) (\S+)$/) ?? [];
  return words.length > LONGEST_STATE ? `${words.slice(0, LONGEST_STATE)}... ${code}` : name;
}

/** They are listed by their names. The chosen one may have room for no more than its code. */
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

/** The digits of an American zip code. Servers keep some with their hyphen. */
export const sanitizeZipCode = getMask('zipCode').sanitizeText;

/** Every state that can be chosen is American. A zip code that isn't would be shown as another one than it is. */
export function withUsCountry(address: AddressFormValues): AddressFormValues {
  return address.country === 'US'
    ? address
    : { ...address, country: 'US', zipCode: /^\d{5}(-?\d{4})?$/.test(address.zipCode) ? address.zipCode : '' };
}

/** The address on one line: "8 Sugarhouse Lane Apt 4 Maple River, VT 05401-1234, US". */
export function formatAddressText(address: AddressFormValues): string {
  const { streetAddress, streetAddress2, city, state, country } = address;
  const zipCode = country === 'US' ? getMask('zipCode').formatted(sanitizeZipCode(address.zipCode)) : address.zipCode;
  return [[streetAddress, streetAddress2, city], [state, zipCode], [country]]
    .map((group) => group.filter((part) => part.trim()).join(' '))
    .filter(Boolean)
    .join(', ');
}
