/** For a write whose reply is stored: throws when that has none of these members. Some servers only say that it is done. */
export function assertHasContent(...members: unknown[]): void {
  if (members.every((member) => (member ?? undefined) === undefined)) {
    throw new Error('The reply tells nothing of what was written.');
  }
}
