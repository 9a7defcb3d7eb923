/*
 * Turns a payment's recurrence rule into translated rows for the details page, or into just a
 * start date and frequency. Both functions parse the rule text and read its days in UTC.
 */
import type { Translate } from '@/l10n';
import { type ACHPaymentRecord, formatUtils, generateFrequencyString, parseRule } from '@/library';
import type { Element } from './ElementRow';

/** Recurrence rules store their dates in UTC, so the device's time zone must not change the day. */
function toIsoDay(day: Date): string {
  // Keeps the first 10 characters, so 2025-01-15T00:00:00.000Z becomes 2025-01-15.
  return day.toISOString().slice(0, 'yyyy-MM-dd'.length);
}

const formatDay = (day: Date) => formatUtils.longMonthDayYear(toIsoDay(day));

/** Returns the start date and frequency of a recurring payment. */
export function getStartAndFrequency(recurringRule?: string | null): { date?: string; frequency?: string } {
  // If no rule can be parsed, both results are missing.
  const rule = parseRule(recurringRule);
  const { dtstart } = rule?.origOptions ?? {};
  return {
    date: dtstart ? formatUtils.americanDate(toIsoDay(dtstart)) : undefined,
    frequency: rule && generateFrequencyString(rule),
  };
}

export function describeSchedule(
  { recurring_rule, created_at }: Pick<ACHPaymentRecord, 'recurring_rule' | 'created_at'>,
  t: Translate,
  translateFrequency = (frequency: string) => frequency,
): Element[] {
  const title = t('header-payment-schedule', 'Payment schedule');
  if (!recurring_rule) {
    const value = t('dual-approval-drawer-one-time-payment', 'One-time payment that processes upon approval');
    return [{ title, value }];
  }
  const rule = parseRule(recurring_rule);
  if (!rule) {
    return [{ title, value: t('schedule-unknown-human-description', 'Recurring payment') }];
  }
  const { dtstart, count, until } = rule.origOptions;
  // `origOptions` holds only what the rule states. For `RRULE:FREQ=WEEKLY`, `dtstart` is therefore
  // unset and the creation date stands in.
  const startingOn = dtstart ? formatDay(dtstart) : formatUtils.longMonthDayYear(created_at);
  // Must come before the frequency text, or `FREQ=DAILY;COUNT=1` would read as a daily payment.
  if (count === 1) {
    const value = t('schedule-once-start-human-description', startingOn, { startingOn });
    return [{ title: t('header-payment-scheduled-date', 'Scheduled date'), value }];
  }
  const frequency = translateFrequency(generateFrequencyString(rule));
  const description = t('schedule-start-human-description', `${frequency}, starting on ${startingOn}`, {
    frequency,
    startingOn,
  });
  const endTitle = t('header-ends', 'Ends');
  // `UNTIL=20250901` gives "September 1, 2025" in every time zone.
  const lastDay = until && formatDay(until);
  // Both kinds of end share a translation key, and the end by date passes a count of 0. A rule
  // with neither gets no "Ends" row.
  return [
    { title, value: description },
    ...(count ? [{ title: endTitle, value: t('schedule-ends-until', `After ${count} times`, { count }) }] : []),
    ...(lastDay ? [{ title: endTitle, value: t('schedule-ends-until', lastDay, { count: 0, until: lastDay }) }] : []),
  ];
}
