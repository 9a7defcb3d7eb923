/** Throws if all given fields of a response are missing. Some servers confirm a write without returning the record. */
export function assertHasAnyField(...members: unknown[]): void {
  if (members.every((member) => (member ?? undefined) === undefined)) {
    throw new Error('The response contains none of the expected fields.');
  }
}
