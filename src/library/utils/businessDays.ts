const DAY_MS = 24 * 60 * 60 * 1000;

/**
 * The last day on which a payment can leave to arrive on its day: 2024-03-14 for two business days before Monday,
 * 2024-03-18. Weekends and holidays don't count, and the day of arrival itself may be any.
 */
export function countBackBusinessDays(arrival: string, count: number, holidays: readonly string[]): string {
  // Days have no time zone, and in UTC no clock change moves them.
  let time = Date.parse(`${arrival}T00:00:00Z`);
  const getDay = () => new Date(time).toISOString().slice(0, 'yyyy-MM-dd'.length);
  for (let left = count; left > 0; ) {
    time -= DAY_MS;
    const isWeekend = [0, 6].includes(new Date(time).getUTCDay());
    left -= isWeekend || holidays.includes(getDay()) ? 0 : 1;
  }
  return getDay();
}
