/*
 * Checks `countBackBusinessDays` around weekends, holidays, the ends of months and years, and
 * clock changes, through `inEachTimeZone`, because the result must not depend on the device's time
 * zone.
 */
import { inEachTimeZone } from 'testing/timeZones';
import { countBackBusinessDays } from './businessDays';

inEachTimeZone(() => {
  // Counting back three days from Monday, 2024-07-08: Sunday and Saturday are skipped, Friday is
  // the first, the holiday on Thursday is skipped, Wednesday is the second and Tuesday,
  // 2024-07-02, the third.
  test.each<[string, arrival: string, count: number, holidays: string[], sent: string]>([
    ['skips a weekend', '2024-03-18', 2, [], '2024-03-14'],
    ['skips a holiday', '2024-07-08', 3, ['2024-07-04'], '2024-07-02'],
    ['skips a holiday on a weekend only once', '2026-07-06', 1, ['2026-07-04'], '2026-07-03'],
    ['is the arrival date if the payment takes no business days', '2024-07-04', 0, ['2024-07-04'], '2024-07-04'],
    ['can be in the previous month', '2024-03-01', 2, [], '2024-02-28'],
    ['can be in the previous year', '2027-01-04', 2, ['2027-01-01'], '2026-12-30'],
    ['is correct when daylight saving time starts', '2024-03-11', 1, [], '2024-03-08'],
    ['is correct when daylight saving time ends', '2024-11-04', 1, [], '2024-11-01'],
  ])('the last date to send a payment %s', (_name, arrival, count, holidays, sent) => {
    expect(countBackBusinessDays(arrival, count, holidays)).toBe(sent);
  });
});
