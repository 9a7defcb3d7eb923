/** Returns the current time, shifted so that `toISOString()` contains the device's local date and time. */
export function localIsoDate(): Date {
  const now = new Date();
  return new Date(now.getTime() - now.getTimezoneOffset() * 60_000);
}

/** Returns a date whose local date and time equal the UTC date and time of `iso`. */
export function isoDateToLocal(iso: string | Date): Date {
  const utc = new Date(iso);
  return new Date(
    utc.getUTCFullYear(),
    utc.getUTCMonth(),
    utc.getUTCDate(),
    utc.getUTCHours(),
    utc.getUTCMinutes(),
    utc.getUTCSeconds(),
    utc.getUTCMilliseconds(),
  );
}

/** Removes the time: "2024-03-01T10:15:00Z" becomes "2024-03-01". */
export function isoDateStr(text: string): string {
  return text.replace(/T\d{2}:\d{2}:\d{2}.*/s, '');
}

/** Removes the UTC offset, so that the time is parsed in the device's time zone. */
export function isoTimeStrWithoutTimezone(text: string): string {
  const offset = /[+-]\d{2}:\d{2}/;
  return text.replace(offset.test(text) ? offset : /Z$/, '');
}

export function isSameDay(one: Date, other: Date): boolean {
  return one.toDateString() === other.toDateString();
}
