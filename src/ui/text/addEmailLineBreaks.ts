/** Allows line breaks before "." and "@", because a URL or email address can be longer than a line. */
export function addEmailLineBreaks(address: string): string {
  return address.replace(/[.@]/g, '\u200b$&');
}
