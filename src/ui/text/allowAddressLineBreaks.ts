/** Allows line breaks before "." and "@", because a URL or email address can be longer than a line. */
export function allowAddressLineBreaks(address: string): string {
  return address.replace(/[.@]/g, '\u200b$&');
}
