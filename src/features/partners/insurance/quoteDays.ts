const DAY_LENGTH = 'yyyy-MM-dd'.length;

/** Returns the date in UTC, which the insurer uses regardless of the device's time zone. */
export function toDay(time: string | number): string {
  return new Date(time).toISOString().slice(0, DAY_LENGTH);
}

/** Returns noon UTC in Unix seconds, which is the same date in all American time zones. */
export function toTimestamp(day: string): number {
  return Date.parse(`${day}T12:00:00Z`) / 1000;
}
