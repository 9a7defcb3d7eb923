/** Large texts make a web or e-mail address longer than a line. It then breaks where a reader pauses. */
export function addEmailLineBreaks(address: string): string {
  return address.replace(/[.@]/g, '\u200b$&');
}
