/** Now, moved so that its UTC text shows the phone's own clock: the first ten characters are today's local date. */
export function localIsoDate(): Date {
  const now = new Date();
  return new Date(now.getTime() - now.getTimezoneOffset() * 60_000);
}

/** Moves a moment so that the phone's clock reads what UTC read, by the offset that holds on that day. */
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

/** Leaves the date of 2024-03-01T10:15:00Z. */
export function isoDateStr(text: string): string {
  return text.replace(/T\d{2}:\d{2}:\d{2}.*/s, '');
}

/** Takes the offset off a time, which is then read as the phone's own. */
export function isoTimeStrWithoutTimezone(text: string): string {
  const offset = /[+-]\d{2}:\d{2}/;
  return text.replace(offset.test(text) ? offset : /Z$/, '');
}

export function isSameDay(one: Date, other: Date): boolean {
  return one.toDateString() === other.toDateString();
}
