/**
 * Names a transfer by what the member reviewed of it, for `Action.reviewed`. One that is made at once has no day, so that it
 * is the same after midnight. The same may have been planned for its day before that day came. Nor does the first possible
 * day count where the form has chosen it: it moves on by itself.
 */
export function nameTransfer(
  details: object,
  { date, ...timing }: { date?: string; [choice: string]: unknown },
  isPlanned: boolean,
  isFirstDay = false,
): object[] {
  const planned = { ...details, ...timing, date };
  if (!isPlanned) {
    return [details, planned];
  }
  return isFirstDay ? [{ ...details, ...timing, begins: 'as soon as possible' }, planned] : [planned];
}
