const DAY_MS = 24 * 60 * 60 * 1000;

/**
 * Returns the last date on which a payment can be sent to arrive on time: 2024-03-14 if it takes two business days to
 * arrive on Monday, 2024-03-18. The arrival date can be a weekend or holiday.
 */
export function countBackBusinessDays(arrival: string, count: number, holidays: readonly string[]): string {
  // Calculated in UTC, because it has no daylight saving time.
  let time = Date.parse(`${arrival}T00:00:00Z`);
  const getDay = () => new Date(time).toISOString().slice(0, 'yyyy-MM-dd'.length);
  for (let left = count; left > 0; ) {
    time -= DAY_MS;
    const isWeekend = [0, 6].includes(new Date(time).getUTCDay());
    left -= isWeekend || holidays.includes(getDay()) ? 0 : 1;
  }
  return getDay();
}
