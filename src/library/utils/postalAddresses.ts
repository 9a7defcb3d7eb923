import type { AddressRecord } from '../entities/user/user';

/** Finds a post-office box in a street line. */
export const PO_BOX_REGEX =
  /\b(?:!?(p\.?\s*[o0]b?\.?)|pos(t|tal)\s+(office|box)|(pobox\s*[0-9]*)|box$|(box\s*?#?[0-9]*$))(\s+)?(?:box|[0-9]*)?\b/i;

/** A second line may well end in a box of another kind. */
const PO_BOX_IN_SECOND_LINE = /\b(?:!?(p\.?\s*o\.?)|pos(t|tal)\s+office)(\s+)?(?:box|[0-9]*)?\b/i;

/** The fault of a street line, if it has one. */
export function validateStreetAddress(street: string | null | undefined, isPoBoxAllowed = false): string | undefined {
  if (!street) {
    return 'Must be filled in';
  }
  return !isPoBoxAllowed && PO_BOX_REGEX.test(street) ? 'Address must not be a P.O. Box' : undefined;
}

export function validateStreetAddressTwo(line: string | null | undefined, isPoBoxAllowed = false): string | undefined {
  return !isPoBoxAllowed && PO_BOX_IN_SECOND_LINE.test(line ?? '') ? 'Line 2 must not be a P.O. Box' : undefined;
}

/** Puts the hyphen into nine digits: "05401-1234". Codes of other lengths, and those from abroad, stay as they are. */
export function formatZipCode(text: string | null | undefined): string {
  return (text ?? '').replace(/^(\d{5})(\d{4})$/, '$1-$2');
}

/** The address on one line: "12 Main St, Apt 4, Springfield, IL 62701". */
export function formatAddress(address: AddressRecord | null | undefined): string {
  const { street_address, street_address_2, city, region_code, postal_code } = address ?? {};
  // Some servers fill an empty line with blanks.
  const join = (parts: (string | null | undefined)[], separator: string) =>
    parts.filter((part) => part?.trim()).join(separator);
  return join([street_address, street_address_2, city, join([region_code, formatZipCode(postal_code)], ' ')], ', ');
}
