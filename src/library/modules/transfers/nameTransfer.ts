/**
 * Names a transfer by what the member reviewed of it, for `Action.reviewed`. One that is made at once has no day, so that it
 * is the same after midnight. The same may have been planned for its day before that day came.
 */
export function nameTransfer(details: object, timing: object, isPlanned: boolean): object[] {
  const planned = { ...details, ...timing };
  return isPlanned ? [planned] : [details, planned];
}
