/*
 * Checks the date helpers, the week grid, the localized names and the rules for allowed days.
 * Tests that could depend on the phone's time zone run inside `inEachTimeZone`. The `isDayAllowed`
 * cases run once outside it, with fixed day strings.
 */
import { inEachTimeZone } from 'testing/timeZones';
import { isDayAllowed, listWeeks } from './calendarMonth';
import { createCalendarNames } from './calendarNames';
import * as days from './days';

// `jest.setSystemTime` works only with fake timers.
jest.useFakeTimers();

inEachTimeZone(() => {
  // The months in the arrays count from zero, as in the `Date` constructor: [2024, 1, 28, 23, 59]
  // is February 28.
  test.each([
    ['late in the evening', [2024, 1, 28, 23, 59], '2024-02-28', '2024-02-29'],
    ['at midnight on a leap day', [2024, 1, 29, 0, 0], '2024-02-29', '2024-03-01'],
    ['on the evening before daylight saving time starts', [2024, 2, 9, 23, 30], '2024-03-09', '2024-03-10'],
    ['in the hour that is repeated when daylight saving time ends', [2024, 10, 3, 1, 30], '2024-11-03', '2024-11-04'],
  ] as const)(
    'today() and tomorrow() return the local dates %s',
    (_name, [year, month, day, hours, minutes], today, tomorrow) => {
      // This constructor reads its arguments as local time, so the clock shows the same date and
      // hour in whichever zone the test runs.
      jest.setSystemTime(new Date(year, month, day, hours, minutes));
      expect([days.today(), days.tomorrow()]).toEqual([today, tomorrow]);
    },
  );

  test('date calculations are correct across short months, leap years and daylight saving time', () => {
    expect(days.add('2024-01-31', 1, 'M')).toBe('2024-02-29');
    expect(days.add('2024-03-31', -1, 'M')).toBe('2024-02-29');
    // The step crosses March 10, which has only 23 hours where daylight saving time starts that
    // day. Adding 48 hours instead of two calendar days could miss the expected date.
    expect(days.add('2024-03-09', 2, 'd')).toBe('2024-03-11');
    expect([days.endOf('2023-02'), days.endOf('2024-12')]).toEqual(['2023-02-28', '2024-12-31']);
    expect(days.mToD('2024-03-17')).toBe('2024-03-01');
    // March 8 is a Friday, so the filter leaves Saturday and Sunday. The end is excluded, which is
    // why equal start and end dates yield nothing below.
    expect([...days.dateRange('2024-03-08', '2024-03-12', days.isWeekend)]).toEqual(['2024-03-09', '2024-03-10']);
    expect([...days.dateRange('2024-03-08', '2024-03-08')]).toEqual([]);
  });

  test('listWeeks returns six weeks, with each day of the month under its weekday', () => {
    const weeks = listWeeks('2024-03');
    // March 2024 starts on a Friday, so five blanks come first. With 31 days that fills 36 of the
    // 42 cells, and the 31st lands alone in the sixth row.
    expect(weeks.map((week) => week.map((day) => day?.slice(-2) ?? '--').join(' '))).toEqual([
      '-- -- -- -- -- 01 02',
      '03 04 05 06 07 08 09',
      '10 11 12 13 14 15 16',
      '17 18 19 20 21 22 23',
      '24 25 26 27 28 29 30',
      '31 -- -- -- -- -- --',
    ]);
  });

  test('date names are in the member’s language, or in English if the language is not supported', () => {
    const inLanguage = (locale: string) => createCalendarNames([{ locales: [locale] }]);
    const names = inLanguage('es-MX');
    // Index 1 is Monday, because the week starts on Sunday. Weekday names are cut to two
    // characters.
    expect([names.nameMonth('2024-03-01'), names.weekdays[1]]).toEqual(['marzo de 2024', 'lu']);
    expect(inLanguage('de').nameDay('2024-03-01')).toBe('Friday, March 1');
  });
});

test.each([
  ['2024-03-07', false, 'a day before minDate'],
  ['2024-03-08', true, 'minDate'],
  ['2024-03-09', false, 'a Saturday with disallowWeekends'],
  ['2024-03-11', false, 'a disabled date'],
  ['2024-03-12', true, 'maxDate'],
  ['2024-03-13', false, 'a day after maxDate'],
])('isDayAllowed(%s) returns %s for %s', (day, expected) => {
  // The range runs from Friday to Tuesday and includes both ends. March 11 is a Monday inside it,
  // so only `disabledDates` can reject that day.
  const rules = { minDate: '2024-03-08', maxDate: '2024-03-12', disabledDates: ['2024-03-11'], disallowWeekends: true };
  expect(isDayAllowed(day, rules)).toBe(expected);
});
