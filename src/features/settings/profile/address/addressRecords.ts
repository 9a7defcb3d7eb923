/*
 * Converts addresses between the bank's records and the values of the form, and compares them in
 * the form's shape.
 */
import isEqual from 'fast-deep-equal';
import type { AddressRecord } from '@/library';
import type { AddressFormValues } from '@/ui/addresses/addressValues';

/** Default country, because the form has no country field. */
const HOME = 'US';

/**
 * Missing parts become empty strings. An empty country code also becomes "US", because `||`
 * replaces it.
 */
export function toAddressFormValues(address: AddressRecord = {}): AddressFormValues {
  return {
    streetAddress: address.street_address ?? '',
    streetAddress2: address.street_address_2 ?? '',
    city: address.city ?? '',
    state: address.region_code ?? '',
    zipCode: address.postal_code ?? '',
    country: address.country_code || HOME,
  };
}

/** True if both addresses are equal, regardless of their `type`. */
export function isSameAddress(one?: AddressRecord, other?: AddressRecord): boolean {
  // Comparing form values makes a missing second street line equal to an empty one.
  return isEqual(toAddressFormValues(one), toAddressFormValues(other));
}

/**
 * Leaves out `type`, so the sender has to add it.
 */
export function serializeAddress(values: AddressFormValues): AddressRecord {
  return {
    street_address: values.streetAddress,
    street_address_2: values.streetAddress2,
    city: values.city,
    region_code: values.state,
    postal_code: values.zipCode,
    country_code: values.country,
  };
}
