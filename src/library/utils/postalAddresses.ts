import type { AddressRecord } from '../entities/user/user';

/** Matches a P.O. box in the first line of an address. */
export const PO_BOX_REGEX =
  /\b(?:!?(p\.?\s*[o0]b?\.?)|pos(t|tal)\s+(office|box)|(pobox\s*[0-9]*)|box$|(box\s*?#?[0-9]*$))(\s+)?(?:box|[0-9]*)?\b/i;

/** Doesn't match "Box" alone, because in the second line of an address, this may not be a P.O. box. */
const PO_BOX_IN_SECOND_LINE = /\b(?:!?(p\.?\s*o\.?)|pos(t|tal)\s+office)(\s+)?(?:box|[0-9]*)?\b/i;

export function validateStreetAddress(street: string | null | undefined, isPoBoxAllowed = false): string | undefined {
  if (!street) {
    return 'Must be filled in';
  }
  return !isPoBoxAllowed && PO_BOX_REGEX.test(street) ? 'Address must not be a P.O. Box' : undefined;
}

export function validateStreetAddressTwo(line: string | null | undefined, isPoBoxAllowed = false): string | undefined {
  return !isPoBoxAllowed && PO_BOX_IN_SECOND_LINE.test(line ?? '') ? 'Line 2 must not be a P.O. Box' : undefined;
}

/** Formats nine digits as "05401-1234". Other postal codes are returned unchanged. */
export function formatZipCode(text: string | null | undefined): string {
  return (text ?? '').replace(/^(\d{5})(\d{4})$/, '$1-$2');
}

/** Returns the address on one line: "12 Main St, Apt 4, Springfield, IL 62701". */
export function formatAddress(address: AddressRecord | null | undefined): string {
  const { street_address, street_address_2, city, region_code, postal_code } = address ?? {};
  // Some servers send spaces for an empty address line.
  const join = (parts: (string | null | undefined)[], separator: string) =>
    parts.filter((part) => part?.trim()).join(separator);
  return join([street_address, street_address_2, city, join([region_code, formatZipCode(postal_code)], ' ')], ', ');
}
