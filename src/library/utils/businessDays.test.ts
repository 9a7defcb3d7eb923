import { inEachTimeZone } from 'testing/timeZones';
import { countBackBusinessDays } from './businessDays';

inEachTimeZone(() => {
  test.each<[string, arrival: string, count: number, holidays: string[], sent: string]>([
    ['over a weekend', '2024-03-18', 2, [], '2024-03-14'],
    ['over a holiday', '2024-07-08', 3, ['2024-07-04'], '2024-07-02'],
    ['over a holiday on a weekend, which is no day more', '2026-07-06', 1, ['2026-07-04'], '2026-07-03'],
    ['on a holiday, when nothing is on its way', '2024-07-04', 0, ['2024-07-04'], '2024-07-04'],
    ['over the end of February', '2024-03-01', 2, [], '2024-02-28'],
    ['over the turn of the year', '2027-01-04', 2, ['2027-01-01'], '2026-12-30'],
    ['when clocks go forward', '2024-03-11', 1, [], '2024-03-08'],
    ['when clocks go back', '2024-11-04', 1, [], '2024-11-01'],
  ])('a payment leaves in time %s', (_name, arrival, count, holidays, sent) => {
    expect(countBackBusinessDays(arrival, count, holidays)).toBe(sent);
  });
});
