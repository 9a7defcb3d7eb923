/*
 * Holds a postal address with empty text as the default for its parts, and turns it into one line
 * of text, a request body or a validation error. Edits go through `updateAddress`, which merges
 * into a new object and leaves the current one unchanged. Validation is a separate step that
 * callers must run themselves.
 */
import type { AddressRecord } from '../entities/user/user';
import { formatZipCode } from '../utils/postalAddresses';

/**
 * The order decides which field `validate` names first. `street_address_2` and `type` are
 * optional.
 */
const REQUIRED_FIELDS = ['street_address', 'city', 'region_code', 'postal_code', 'country_code'] as const;

export class Address {
  static readonly PRIMARY = 'primary';
  static readonly MAILING = 'mailing';
  static readonly COUNTRIES = { US: 'US' } as const;

  street_address = '';
  street_address_2 = '';
  city = '';
  region_code = '';
  postal_code = '';
  country_code: string = Address.COUNTRIES.US;
  type?: AddressRecord['type'];

  constructor(fields: AddressRecord = {}) {
    Object.assign(this, fields);
  }

  /** Returns the address with the changes, or null if `changes` is null. */
  static updateAddress(current: AddressRecord = {}, changes: AddressRecord | null = {}): Address | null {
    // Null passes through, and undefined gives a copy without changes.
    return changes && new Address({ ...current, ...changes });
  }

  isPrimary(): boolean {
    return this.type === Address.PRIMARY;
  }

  isMailing(): boolean {
    return this.type === Address.MAILING;
  }

  toString(): string {
    const { street_address, street_address_2, city, region_code, postal_code, country_code } = this;
    const street = [street_address, street_address_2].filter(Boolean).join(' ');
    // The country is shown only together with a street. City "Austin" and region "TX" alone begin
    // "Austin, TX", without a country.
    const parts = [
      street_address && `${street},`,
      city && `${city},`,
      region_code,
      formatZipCode(postal_code),
      street_address && country_code,
    ];
    return parts.filter(Boolean).join(' ');
  }

  /** Returns only the fields that the server accepts. */
  toJSON(): AddressRecord {
    // The constructor copies any extra fields too, so they are dropped here. `JSON.stringify`
    // calls this method by itself.
    const { street_address, street_address_2, city, region_code, postal_code, country_code, type } = this;
    return { street_address, street_address_2, city, region_code, postal_code, country_code, type };
  }

  /** Throws an error that names the first empty required field. */
  validate(): void {
    const missing = REQUIRED_FIELDS.find((field) => !this[field]);
    if (missing) {
      throw new Error(`Address field ${missing} is required`);
    }
  }
}
