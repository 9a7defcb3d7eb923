/** Throws if all given fields of a response are missing. Some servers confirm a write without returning the record. */
export function assertHasAnyField(...members: unknown[]): void {
  if (members.every((member) => (member ?? undefined) === undefined)) {
    throw new Error('The reply tells nothing of what was written.');
  }
}
