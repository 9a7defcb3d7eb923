/*
 * Checks the schedule rows for payments with no rule, a single occurrence, an end by count or
 * date, no start date, and an invalid frequency. The table runs through the time zone helper,
 * because a day formatted in local time could shift to the day before or after.
 */
import { inEachTimeZone } from 'testing/timeZones';
import { translateToEnglish } from 'testing/translateToEnglish';
import { describeSchedule } from './describeSchedule';

/**
 * Starts on January 15, while the payment below is created on January 2, so the expected text
 * reveals which date was used.
 */
const START = 'DTSTART:20250115\nRRULE:';

inEachTimeZone(() => {
  test.each<[string, string | null, ...string[]]>([
    [
      'a payment without a recurrence rule is made once, upon approval',
      null,
      'Payment schedule: One-time payment that processes upon approval',
    ],
    [
      'a payment with a single occurrence has only a date',
      `${START}FREQ=DAILY;COUNT=1`,
      'Scheduled date: January 15, 2025',
    ],
    [
      'a monthly payment with a count ends after that many times',
      `${START}FREQ=MONTHLY;BYMONTHDAY=15;BYSETPOS=-1;COUNT=6`,
      'Payment schedule: Monthly, starting on January 15, 2025',
      'Ends: After 6 times',
    ],
    [
      'a payment on the 1st and 15th with an end date ends on that date',
      `${START}FREQ=MONTHLY;BYMONTHDAY=1,15;UNTIL=20250901`,
      'Payment schedule: 1st and 15th, starting on January 15, 2025',
      'Ends: September 1, 2025',
    ],
    [
      'a recurrence rule without a start date starts on the creation date',
      'RRULE:FREQ=WEEKLY',
      'Payment schedule: Weekly, starting on January 2, 2025',
    ],
    [
      'an invalid recurrence rule is described as "Recurring payment"',
      'RRULE:FREQ=SOMETIMES',
      'Payment schedule: Recurring payment',
    ],
  ])('%s', (_name, recurring_rule, ...expected) => {
    const elements = describeSchedule({ recurring_rule, created_at: '2025-01-02T12:00:00' }, translateToEnglish);
    // Comparing the whole list also catches an extra, missing or misplaced "Ends" row.
    expect(elements.map(({ title, value }) => `${title}: ${value}`)).toEqual(expected);
  });
});
