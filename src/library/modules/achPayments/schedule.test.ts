/*
 * Checks the recurrence rule, the number of payments and the first payment date that follow from a
 * start date, a repetition and the bank's cutoff. The clock is frozen at 10 p.m. on January 30,
 * 2026 in the device's time zone, and the cutoffs are chosen relative to that moment. Since the
 * cases depend on local dates, the whole suite is passed to `inEachTimeZone`.
 */
import { inEachTimeZone } from 'testing/timeZones';
import type { ACHPaymentFormValues } from './form';
import { calculateTotalPayments, createRecurringRule, findFirstPaymentDay } from './schedule';

type Repetition = ACHPaymentFormValues['recurringRule'];

/** Repetition that was filled in and then disabled, so its other fields must be ignored. */
const ONCE: Repetition = { isVisible: false, frequency: 'Weekly', ends: 'on', untilDate: '2026-03-31', count: '12' };
/**
 * The count of 3 has an effect only if `ends` is "after".
 */
const repeat = (frequency: string, ends: Repetition['ends'] = 'never', untilDate = ''): Repetition => ({
  isVisible: true,
  frequency,
  ends,
  untilDate,
  count: '3',
});

/** Returns a time in January 2026 in the device's time zone. */
const readClock = (day: number, hour: number) => new Date(2026, 0, day, hour).getTime();

type Clock = Parameters<typeof readClock>;
/**
 * With the clock at 22:00 on the 30th, this cutoff is one hour ahead. `TOMORROW` means that
 * today's cutoff has passed, and `YESTERDAY` is a stored value that is out of date.
 */
const TONIGHT: Clock = [30, 23];
const TOMORROW: Clock = [31, 21];
const YESTERDAY: Clock = [29, 21];

interface Expected {
  /** Undefined if the payment is made immediately. */
  rule?: string;
  /** Number of payments. */
  total?: number;
}

inEachTimeZone(() => {
  // Late in the evening, when the date in UTC can differ from the device's date.
  beforeEach(() => {
    jest.useFakeTimers({ now: readClock(30, 22) });
  });
  afterEach(() => jest.useRealTimers());

  // The totals include both the first day and the end date. Every two weeks from January 30 gives
  // January 30, February 13 and February 27, so 3 payments. The 1st and 15th from January 31 give
  // February 1, February 15 and March 1.
  test.each<[string, cutoff: Clock | undefined, Repetition, start: string, Expected]>([
    ['for the day of the cutoff has no recurrence rule', TONIGHT, ONCE, '2026-01-30', {}],
    ['for tomorrow has no recurrence rule if today’s cutoff has passed', TOMORROW, ONCE, '2026-01-31', {}],
    ['for today has no recurrence rule if today’s cutoff has passed', TOMORROW, ONCE, '2026-01-30', {}],
    ['for today has no recurrence rule if the stored cutoff is outdated', YESTERDAY, ONCE, '2026-01-30', {}],
    ['for today has no recurrence rule if the cutoff is unknown', undefined, ONCE, '2026-01-30', {}],
    [
      'for a later date has a recurrence rule with a single payment',
      TONIGHT,
      ONCE,
      '2026-01-31',
      { rule: 'FREQ=DAILY;COUNT=1' },
    ],
    [
      'that repeats daily starts on the day of the cutoff',
      TONIGHT,
      repeat('Daily'),
      '2026-01-30',
      { rule: 'FREQ=DAILY;INTERVAL=1' },
    ],
    [
      'with a limited number of repetitions ends after that number',
      TONIGHT,
      repeat('Weekly', 'after'),
      '2026-01-30',
      { rule: 'FREQ=WEEKLY;INTERVAL=1;COUNT=3', total: 3 },
    ],
    [
      'with an end date ends by that date',
      TONIGHT,
      repeat('Every two weeks', 'on', '2026-02-27'),
      '2026-01-30',
      { rule: 'FREQ=WEEKLY;INTERVAL=2;UNTIL=20260227', total: 3 },
    ],
    [
      'on the 1st and 15th is still made on the end date',
      TONIGHT,
      repeat('1st and 15th', 'on', '2026-03-01'),
      '2026-01-31',
      { rule: 'FREQ=MONTHLY;BYMONTHDAY=1,15;UNTIL=20260301', total: 3 },
    ],
    [
      'that repeats monthly from the 31st is made on the last day of shorter months',
      TONIGHT,
      repeat('Monthly', 'on', '2026-02-28'),
      '2026-01-31',
      { rule: 'FREQ=MONTHLY;BYMONTHDAY=28,29,30,31;BYSETPOS=-1;UNTIL=20260228', total: 2 },
    ],
    [
      'that repeats yearly ends after the chosen number of payments',
      TONIGHT,
      repeat('Yearly', 'after'),
      '2026-02-15',
      { rule: 'FREQ=YEARLY;INTERVAL=1;COUNT=3', total: 3 },
    ],
  ])('a payment %s', (_name, cutoff, recurringRule, startDate, { rule, total }) => {
    const values = { startDate, recurringRule };
    const start = `DTSTART:${startDate.replaceAll('-', '')}\nRRULE:`;
    // The cutoff is passed in seconds, while `readClock` returns milliseconds. Without an expected
    // rule, `rule && start + rule` is undefined, which is also the result for an immediate
    // payment.
    expect(createRecurringRule(values, cutoff && readClock(...cutoff) / 1000)).toBe(rule && start + rule);
    // No cutoff is passed here, so the first possible day is January 30 in each row.
    expect(calculateTotalPayments(values)).toBe(total);
  });

  test.each([
    ['on the 1st and 15th is first made on the next of these dates', '1st and 15th', '2026-01-30', '2026-02-01'],
    ['with a past start date starts today', 'Weekly', '2026-01-29', '2026-01-30'],
  ])('a repeated payment %s', (_name, frequency, startDate, firstDay) => {
    const values = { startDate, recurringRule: repeat(frequency) };
    // The rule starts on January 30 in both rows, even if the first payment is only due on
    // February 1.
    expect(createRecurringRule(values)).toMatch('DTSTART:20260130\n');
    expect(findFirstPaymentDay(values)).toBe(firstDay);
  });

  test('the number of payments excludes a start date whose cutoff has passed', () => {
    const values = { startDate: '2026-01-30', recurringRule: repeat('Daily', 'on', '2026-02-01') };
    // The cutoff moves the start to January 31, which leaves January 31 and February 1. Counting
    // from January 30 would give 3.
    expect(calculateTotalPayments(values, readClock(...TOMORROW) / 1000)).toBe(2);
  });
});
