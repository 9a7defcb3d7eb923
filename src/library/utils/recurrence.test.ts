/*
 * Checks payment schedules in two directions: form values to rule text, and rule text to a label,
 * payment days or a payment count. Expected days are plain "yyyy-MM-dd" strings, and the clock is
 * fixed before each test because a single payment is handled differently when it starts today.
 */
import { rrulestr } from 'rrule';
import { inEachTimeZone } from 'testing/timeZones';
import {
  FREQUENCIES,
  generateFrequencyString,
  generateRecurrenceRuleString,
  getFirstOccurrence,
  getTotalCountFromRecurrenceString,
} from './recurrence';

type Schedule = Parameters<typeof generateRecurrenceRuleString>;

/**
 * Parses a generated rule again, so that label and payment days come from the text itself.
 */
function readRule(text: string) {
  const rule = rrulestr(text);
  // `all` stops as soon as the callback returns false, here at index 4, which leaves four days.
  // The schedules read here can have no end, so the limit keeps the list short.
  return { name: generateFrequencyString(rule), days: rule.all((_day, index) => index < 4).map(dayOf) };
}

/**
 * `rrulestr` yields UTC dates, so the day must be read in UTC. Local getters would return the
 * previous day west of Greenwich.
 */
const dayOf = (date: Date) => date.toISOString().slice(0, 10);

// Month 2 is March, so "today" is 2024-03-05 in local time. Rows that expect a payment today
// depend on this date.
beforeEach(() => {
  // Late in the evening, when the server's date can differ from the device's date.
  jest.useFakeTimers({ now: new Date(2024, 2, 5, 23, 30) });
});

afterEach(() => jest.useRealTimers());

inEachTimeZone(() => {
  test.each<[string, Schedule, string]>([
    ['a single payment today has no recurrence rule', ['Once', '2024-03-05', '2024-03-19', 3], ''],
    [
      'a single payment tomorrow has a recurrence rule with a count of 1',
      ['Once', '2024-03-06'],
      'DTSTART:20240306\nRRULE:FREQ=DAILY;COUNT=1',
    ],
    [
      'the recurrence rule of a weekly payment contains its end date',
      ['Weekly', '2024-03-05', '2024-03-19'],
      'DTSTART:20240305\nRRULE:FREQ=WEEKLY;INTERVAL=1;UNTIL=20240319',
    ],
    [
      'the recurrence rule of a daily payment contains its count',
      ['Daily', '2024-03-05', null, '5'],
      'DTSTART:20240305\nRRULE:FREQ=DAILY;INTERVAL=1;COUNT=5',
    ],
    [
      'the recurrence rule omits a count of 0',
      ['Daily', '2024-03-05', null, 0],
      'DTSTART:20240305\nRRULE:FREQ=DAILY;INTERVAL=1',
    ],
    ['a payment without a frequency has no recurrence rule', ['', '2024-03-05', '2024-03-19'], ''],
    ['a payment without a start date has no recurrence rule', ['Daily', undefined], ''],
  ])('%s', (_name, schedule, text) => {
    expect(generateRecurrenceRuleString(...schedule)).toBe(text);
  });

  // For a start on the 31st, the rule lists days 28 to 31 and position -1 picks the last one that
  // exists: 29 February, then 30 April. "1st and 15th" from 29 February skips the start date and
  // begins on 1 March.
  test.each([
    ['Monthly', '2024-01-15', ['2024-01-15', '2024-02-15', '2024-03-15', '2024-04-15']],
    ['Monthly', '2024-01-31', ['2024-01-31', '2024-02-29', '2024-03-31', '2024-04-30']],
    ['Monthly', '2023-01-29', ['2023-01-29', '2023-02-28', '2023-03-29', '2023-04-29']],
    ['1st and 15th', '2024-02-29', ['2024-03-01', '2024-03-15', '2024-04-01', '2024-04-15']],
    ['Every two weeks', '2024-02-29', ['2024-02-29', '2024-03-14', '2024-03-28', '2024-04-11']],
  ])('payments with the frequency "%s" from %s on are made on %j', (name, start, days) => {
    expect(readRule(generateRecurrenceRuleString(name, start))).toEqual({ name, days });
    expect(getFirstOccurrence(name, start)).toBe(days[0]);
  });
});

// The start date differs from the fixed today, because "Once" would otherwise give an empty text
// that can't be parsed. Day 31 also gives the monthly rule its longest list of days.
test.each(Object.values(FREQUENCIES))(
  'the recurrence rule of the frequency "%s" is labelled with the same frequency',
  (name) => {
    expect(readRule(generateRecurrenceRuleString(name, '2024-03-31')).name).toBe(name);
  },
);

// These rules include forms that `generateRecurrenceRuleString` doesn't produce. Days may be
// unsorted: 20,5 becomes "5th and 20th". A list ending in 31 reads "last day", but one ending in
// 30 reads "30th".
test.each([
  ['FREQ=WEEKLY;COUNT=1', 'Once'],
  ['FREQ=MONTHLY;BYMONTHDAY=20,5;BYSETPOS=1,-1', '5th and 20th'],
  ['FREQ=MONTHLY;BYMONTHDAY=15,28,29,30,31;BYSETPOS=1,-1', '15th and last day'],
  ['FREQ=MONTHLY;BYMONTHDAY=12,28,29,30;BYSETPOS=1,-1', '12th and 30th'],
  ['FREQ=MONTHLY;BYMONTHDAY=3,-1;BYSETPOS=1,-1', '3rd and last day'],
  ['FREQ=WEEKLY;INTERVAL=3', 'Every 3 weeks'],
  ['FREQ=DAILY;INTERVAL=2', 'Every 2 days'],
  ['FREQ=MONTHLY;BYMONTH=1,4,7,10', 'Every January, April, July and October'],
  [
    'FREQ=MONTHLY;BYMONTH=1,4,7,10;BYMONTHDAY=28,29,30,31;BYSETPOS=-1',
    'Every January, April, July and October on the 31st',
  ],
  ['FREQ=MONTHLY;BYMONTHDAY=13;BYDAY=FR', 'Every month on Friday the 13th'],
  ['FREQ=WEEKLY;BYDAY=TU,FR', 'Every week on Tuesday, Friday'],
  ['FREQ=WEEKLY;INTERVAL=2;BYDAY=TU,FR', 'Every 2 weeks on Tuesday, Friday'],
  ['FREQ=DAILY;BYDAY=MO,TU,WE,TH,FR', 'Every weekday'],
  ['FREQ=YEARLY;BYMONTHDAY=5', 'Every month on the 5th'],
  ['FREQ=YEARLY;BYMONTHDAY=-1', 'Every month on the last'],
  ['FREQ=WEEKLY;BYDAY=TU,FR;BYSETPOS=1,2', 'Every week on Tuesday, Friday'],
  ['FREQ=YEARLY;BYMONTH=1,7', 'Every January and July'],
  ['FREQ=MONTHLY;BYMONTHDAY=31', 'Monthly'],
  ['FREQ=MONTHLY;BYMONTH=1,2,3,4,5,6,7,8,9,10,11,12', 'Monthly'],
  ['FREQ=MONTHLY;BYDAY=FR;BYSETPOS=-1', 'Monthly'],
  ['FREQ=MONTHLY;BYMONTHDAY=13,14,15;BYDAY=MO,TU,WE,TH,FR;BYSETPOS=-1', 'Monthly'],
  ['FREQ=WEEKLY;BYDAY=MO', 'Weekly'],
  ['FREQ=WEEKLY;BYDAY=MO,TU,WE,TH,FR;BYSETPOS=1', 'Weekly'],
  ['FREQ=DAILY;BYDAY=MO,TU,WE,TH,FR,SA,SU', 'Daily'],
  ['FREQ=YEARLY;BYMONTH=5;BYMONTHDAY=1', 'Yearly'],
  ['FREQ=YEARLY;BYDAY=1MO', 'Yearly'],
])('the recurrence rule %s has the label "%s"', (rule, name) => {
  // `rrulestr` takes an omitted weekday or day of the month from DTSTART, here a Tuesday.
  expect(generateFrequencyString(rrulestr(`DTSTART:20240305\nRRULE:${rule}`))).toBe(name);
});

// The end date counts: 5, 12 and 19 March make 3. A single payment today has no rule text, so its
// 1 comes from a separate branch.
test.each<[string, Schedule, number]>([
  ['includes a payment on the end date', ['Weekly', '2024-03-05', '2024-03-19'], 3],
  ['equals the count of the schedule', ['Monthly', '2024-01-31', null, 12], 12],
  ['is 1 for a single payment today', ['Once', '2024-03-05'], 1],
  ['is infinite without an end date', ['Daily', '2024-03-05'], Number.POSITIVE_INFINITY],
])('the number of payments %s', (_name, schedule, total) => {
  expect(getTotalCountFromRecurrenceString(...schedule)).toBe(total);
});
