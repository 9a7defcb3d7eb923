import { inEachTimeZone } from 'testing/timeZones';
import { translateToEnglish } from 'testing/translateToEnglish';
import { describeSchedule } from './describeSchedule';

const START = 'DTSTART:20250115\nRRULE:';

inEachTimeZone(() => {
  test.each<[string, string | null, ...string[]]>([
    ['once, upon approval', null, 'Payment schedule: One-time payment that processes upon approval'],
    ['once, on a day', `${START}FREQ=DAILY;COUNT=1`, 'Scheduled date: January 15, 2025'],
    [
      'monthly, six times',
      `${START}FREQ=MONTHLY;BYMONTHDAY=15;BYSETPOS=-1;COUNT=6`,
      'Payment schedule: Monthly, starting on January 15, 2025',
      'Ends: After 6 times',
    ],
    [
      'on the 1st and 15th until a day',
      `${START}FREQ=MONTHLY;BYMONTHDAY=1,15;UNTIL=20250901`,
      'Payment schedule: 1st and 15th, starting on January 15, 2025',
      'Ends: September 1, 2025',
    ],
    ['without a first day', 'RRULE:FREQ=WEEKLY', 'Payment schedule: Weekly, starting on January 2, 2025'],
    ['in a way that nobody can read', 'RRULE:FREQ=SOMETIMES', 'Payment schedule: Recurring payment'],
  ])('a payment made %s', (_name, recurring_rule, ...expected) => {
    const elements = describeSchedule({ recurring_rule, created_at: '2025-01-02T12:00:00' }, translateToEnglish);
    expect(elements.map(({ title, value }) => `${title}: ${value}`)).toEqual(expected);
  });
});
