const DAY_LENGTH = 'yyyy-MM-dd'.length;

/** The insurer's days are those of UTC, whatever clock the phone goes by. */
export function toDay(time: string | number): string {
  return new Date(time).toISOString().slice(0, DAY_LENGTH);
}

/** In seconds since 1970. At noon it is the same day in all of America. */
export function toTimestamp(day: string): number {
  return Date.parse(`${day}T12:00:00Z`) / 1000;
}
