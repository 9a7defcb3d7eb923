/*
 * Checks how dates are written and how ages are counted. The English formats and the ages run
 * through `inEachTimeZone`, because a date with a UTC offset must show the same day on every
 * device. The Spanish cases change the locale that all date formats share, so they come last and
 * set it back to English when they end.
 */
import { inEachTimeZone } from 'testing/timeZones';
import { getAge } from './ages';
import { formatUtils } from './formatUtils';

/**
 * `getAge` calculates in UTC, so this is 5 March for it in every time zone.
 */
const AT_NOON = '2024-03-05T12:00:00Z';

afterEach(() => jest.useRealTimers());

inEachTimeZone(() => {
  // The time 23:59 at -05:00 is 04:59 on 1 April in UTC, and applying its own offset of -300
  // minutes brings back 31 March. The reversed range is sorted first, then the day in "March 9,
  // 2024" is replaced by "5-9".
  test.each([
    ['a calendar day', formatUtils.americanDate('2024-03-05'), '3/5/2024'],
    ['a leap day', formatUtils.americanDate('2024-02-29'), '2/29/2024'],
    ['the last day of a year', formatUtils.americanDatePadded('2024-12-31'), '12/31/2024'],
    [
      'a time just before midnight in another time zone',
      formatUtils.americanDate('2024-03-31T23:59:00-05:00'),
      '3/31/2024',
    ],
    ['midnight in another time zone', formatUtils.americanDate('2024-04-01T00:00:00+10:00'), '4/1/2024'],
    ['midnight in UTC', formatUtils.americanDate('2024-04-01T00:00:00.000Z'), '4/1/2024'],
    [
      'a time that doesn’t exist in New York because of daylight saving time',
      formatUtils.time('2024-03-10T02:30:00Z'),
      '2:30 am',
    ],
    ['a short date', formatUtils.shortDate('2004-03-05'), '3/5/04'],
    ['a long date', formatUtils.longMonthDayYear('2024-03-05'), 'March 5, 2024'],
    ['a date with its time', formatUtils.shortMonthDayYearTime('2024-03-05T21:41:00+0530'), 'Mar 5, 2024, 9:41 pm'],
    ['a date object', formatUtils.americanDate(new Date(2024, 2, 5)), '3/5/2024'],
    ['null', formatUtils.americanDate(null), ''],
    ['an invalid date', formatUtils.longMonthDay('soon'), ''],
    ['a reversed date range within a month', formatUtils.dateRange('2024-03-09', '2024-03-05'), 'March 5-9, 2024'],
    ['a date range of a single day', formatUtils.dateRange('2024-03-05', '2024-03-05'), 'March 5, 2024'],
    ['a date range within a year', formatUtils.dateRange('2024-03-05', '2024-04-09'), 'March 5 - April 9, 2024'],
    [
      'a date range across two years',
      formatUtils.dateRange('2024-12-31', '2025-01-01'),
      'December 31, 2024 - January 1, 2025',
    ],
  ])('%s is formatted as "%s"', (_name, text, expected) => {
    expect(text).toBe(expected);
  });

  // For the birth date 1994-03-06, the years differ by 30, but the 5th is before the 6th in the
  // same month, so one year is subtracted.
  test.each([
    ['on the day before the birthday', '1994-03-06', 29],
    ['on the birthday', '1994-03-05', 30],
    ['in the month before the birthday', '1994-04-01', 29],
  ])('the age %s, with the birth date %s, is %d', (_name, dateOfBirth, age) => {
    jest.useFakeTimers({ now: new Date(AT_NOON) });
    expect(getAge(dateOfBirth)).toBe(age);
  });
});

describe('translated dates', () => {
  beforeAll(() => formatUtils.setDateL10n({ bundles: [{ locales: ['es'] }] }));
  // Without bundles, the locale becomes "en", not undefined as it was at the start, when the
  // device's locale applied.
  afterAll(() => formatUtils.setDateL10n({ bundles: [] }));

  // The rows contain functions instead of finished texts, because the table is built before
  // `beforeAll` sets the locale, and the texts would still be in English.
  test.each([
    ['a long date starts with the day', formatUtils.longMonthDayYear, '5 de marzo de 2024'],
    ['a month name is translated', () => formatUtils.longMonthName(11), 'diciembre'],
    ['a date with its time uses the 24-hour clock', formatUtils.shortMonthDayYearTime, '5 mar 2024, 21:41'],
    ['a date that contains only numbers in English has a month name', formatUtils.americanDate, '5 mar 2024'],
    ['a date for an input has the same format as in English', formatUtils.americanDatePadded, '03/05/2024'],
    [
      'a date range starts with the days',
      (date: string) => formatUtils.dateRange('2024-03-02', date),
      '2-5 de marzo de 2024',
    ],
  ])('in Spanish, %s', (_name, write, expected) => {
    // The same time is passed to each function. The month name ignores it, and the date range uses
    // it as its end.
    expect(write('2024-03-05T21:41:00Z')).toBe(expected);
  });
});
