import { inEachTimeZone } from 'testing/timeZones';
import type { ACHPaymentFormValues } from './form';
import { calculateTotalPayments, createRecurringRule, findFirstPaymentDay } from './schedule';

type Repetition = ACHPaymentFormValues['recurringRule'];

/** Filled in, and then switched off. */
const ONCE: Repetition = { isVisible: false, frequency: 'Weekly', ends: 'on', untilDate: '2026-03-31', count: '12' };
const repeat = (frequency: string, ends: Repetition['ends'] = 'never', untilDate = ''): Repetition => ({
  isVisible: true,
  frequency,
  ends,
  untilDate,
  count: '3',
});

/** On the phone's own clock, in January. */
const readClock = (day: number, hour: number) => new Date(2026, 0, day, hour).getTime();

type Clock = Parameters<typeof readClock>;
const TONIGHT: Clock = [30, 23];
const TOMORROW: Clock = [31, 21];
const YESTERDAY: Clock = [29, 21];

interface Expected {
  /** Nothing for what is made at once. */
  rule?: string;
  /** How many payments. */
  total?: number;
}

inEachTimeZone(() => {
  // Late in the evening, when the day of UTC is not everybody's.
  beforeEach(() => {
    jest.useFakeTimers({ now: readClock(30, 22) });
  });
  afterEach(() => jest.useRealTimers());

  test.each<[string, cutoff: Clock | undefined, Repetition, start: string, Expected]>([
    ['once, on the day of the cutoff', TONIGHT, ONCE, '2026-01-30', {}],
    ['once, as soon as possible after the cutoff of today', TOMORROW, ONCE, '2026-01-31', {}],
    ['once, for a day whose cutoff has passed since', TOMORROW, ONCE, '2026-01-30', {}],
    ['once, while only an old cutoff is known', YESTERDAY, ONCE, '2026-01-30', {}],
    ['once, while no cutoff is known', undefined, ONCE, '2026-01-30', {}],
    ['once, later', TONIGHT, ONCE, '2026-01-31', { rule: 'FREQ=DAILY;COUNT=1' }],
    ['repeated from the day of the cutoff', TONIGHT, repeat('Daily'), '2026-01-30', { rule: 'FREQ=DAILY;INTERVAL=1' }],
    [
      'a number of times',
      TONIGHT,
      repeat('Weekly', 'after'),
      '2026-01-30',
      { rule: 'FREQ=WEEKLY;INTERVAL=1;COUNT=3', total: 3 },
    ],
    [
      'until a day',
      TONIGHT,
      repeat('Every two weeks', 'on', '2026-02-27'),
      '2026-01-30',
      { rule: 'FREQ=WEEKLY;INTERVAL=2;UNTIL=20260227', total: 3 },
    ],
    [
      'on the 1st and the 15th, until one of them',
      TONIGHT,
      repeat('1st and 15th', 'on', '2026-03-01'),
      '2026-01-31',
      { rule: 'FREQ=MONTHLY;BYMONTHDAY=1,15;UNTIL=20260301', total: 3 },
    ],
    [
      'at the end of each month, until that of a short one',
      TONIGHT,
      repeat('Monthly', 'on', '2026-02-28'),
      '2026-01-31',
      { rule: 'FREQ=MONTHLY;BYMONTHDAY=28,29,30,31;BYSETPOS=-1;UNTIL=20260228', total: 2 },
    ],
    [
      'each year',
      TONIGHT,
      repeat('Yearly', 'after'),
      '2026-02-15',
      { rule: 'FREQ=YEARLY;INTERVAL=1;COUNT=3', total: 3 },
    ],
  ])('%s', (_name, cutoff, recurringRule, startDate, { rule, total }) => {
    const values = { startDate, recurringRule };
    const start = `DTSTART:${startDate.replaceAll('-', '')}\nRRULE:`;
    expect(createRecurringRule(values, cutoff && readClock(...cutoff) / 1000)).toBe(rule && start + rule);
    expect(calculateTotalPayments(values)).toBe(total);
  });

  test.each([
    ['begins on the first of its days', '1st and 15th', '2026-01-30', '2026-02-01'],
    ['misses no payment because midnight has passed since', 'Weekly', '2026-01-29', '2026-01-30'],
  ])('what repeats %s', (_name, frequency, startDate, firstDay) => {
    const values = { startDate, recurringRule: repeat(frequency) };
    expect(createRecurringRule(values)).toMatch('DTSTART:20260130\n');
    expect(findFirstPaymentDay(values)).toBe(firstDay);
  });

  test('a day on which the bank can’t pay any more isn’t counted', () => {
    const values = { startDate: '2026-01-30', recurringRule: repeat('Daily', 'on', '2026-02-01') };
    expect(calculateTotalPayments(values, readClock(...TOMORROW) / 1000)).toBe(2);
  });
});
