import {
  type Action,
  type Cents,
  createIdempotencyKey,
  FREQUENCIES,
  formatUtils,
  generateRecurrenceRuleString,
  getFirstOccurrence,
  getFrequencyLabel,
  modules,
  parseRule,
  TransferSchedule,
} from '@/library';
import type { ScheduledTransfer } from '@/store/slices/scheduledTransfers';

export interface TransferValues {
  amount: Cents;
  sourceAccountId: string;
  destinationAccountId: string;
  /** A key of `FREQUENCIES`. */
  frequency: string;
  /** Date in the format "2024-03-05". */
  date: string;
  memo?: string;
  /** True if the member has changed neither the frequency nor the date of a scheduled transfer. */
  isScheduleKept?: boolean;
}

const getDay = (moment: string) => moment.slice(0, 'yyyy-MM-dd'.length);

/**
 * Returns the number of transfers before the next one. Recurrence rules have no time zone, so their dates are in UTC.
 */
function countPastTransfers(rule: ReturnType<typeof parseRule>, nextDay: string): number {
  const past = rule?.all((day) => getDay(day.toISOString()) < nextDay) ?? [];
  const [before, after] = [past.at(-1), rule?.after(new Date(nextDay), true)];
  const getDistance = (day: Date) => Math.abs(Date.parse(getDay(day.toISOString())) - Date.parse(nextDay));
  // If a holiday has postponed the next transfer, its original date is the last past date, and doesn't count.
  const isPutOff = before !== undefined && (!after || getDistance(before) < getDistance(after));
  return past.length - (isPutOff ? 1 : 0);
}

/**
 * Returns the rule with the next transfer as its start, so that the bank doesn't repeat a transfer that it has made
 * today.
 */
function restartRuleAt(text: string, nextDay: string): string {
  const rule = parseRule(text);
  const start = /DTSTART:\d{8}/;
  const next = rule?.after(new Date(`${nextDay}T00:00:00Z`), true);
  // If a holiday has moved the next transfer, its date doesn't follow the rule and can't be the new start.
  if (!start.test(text) || !next || getDay(next.toISOString()) !== nextDay) {
    return text;
  }
  return text
    .replace(start, `DTSTART:${nextDay.replaceAll('-', '')}`)
    .replace(/COUNT=(\d+)/, (_count, count) => `COUNT=${Number(count) - countPastTransfers(rule, nextDay)}`);
}

/** Returns the rule for a new date or frequency. It keeps the end date, or the remaining number of transfers. */
function updateRecurrenceRule(frequency: string, date: string, text: string, nextDay: string): string {
  const rule = parseRule(text);
  const { count, until } = rule?.options ?? {};
  const lastDay = until && getDay(until.toISOString());
  if (lastDay && getFirstOccurrence(frequency, date) > lastDay) {
    // The first transfer is also the last one.
    return generateRecurrenceRuleString(frequency, date, undefined, 1);
  }
  const remaining = count && Math.max(1, count - countPastTransfers(rule, nextDay));
  return generateRecurrenceRuleString(frequency, date, lastDay, remaining);
}

/**
 * Returns the recurrence rule of an edited transfer, based on the stored rule. Null if the new rule doesn't depend on
 * the stored one.
 */
function getRecurringRule(values: TransferValues, stored?: ScheduledTransfer): string | null {
  const { date, isScheduleKept } = values;
  const frequency = getFrequencyLabel(values.frequency);
  const schedule = stored && TransferSchedule.deserialize(stored, []);
  if (!schedule?.recurring_rule) {
    return null;
  }
  const { recurring_rule, next_transfer_at, is_recurring } = schedule;
  if (isScheduleKept) {
    return next_transfer_at ? restartRuleAt(recurring_rule, getDay(next_transfer_at)) : recurring_rule;
  }
  const canEnd = is_recurring && frequency !== FREQUENCIES.ONCE;
  return canEnd ? updateRecurrenceRule(frequency, date, recurring_rule, getDay(next_transfer_at ?? date)) : null;
}

function buildSchedule(values: TransferValues, stored?: ScheduledTransfer): TransferSchedule {
  return new TransferSchedule({
    amount: formatUtils.currency(values.amount),
    from_account_id: values.sourceAccountId,
    to_account_id: values.destinationAccountId,
    frequency: getFrequencyLabel(values.frequency),
    start_date: values.date,
    memo: values.memo,
    transfer_uuid: stored?.id,
    recurring_rule: getRecurringRule(values, stored),
  });
}

/** Returns the URL and payload of a new transfer, which is either immediate or scheduled. */
export function createTransferPayload(values: TransferValues) {
  const schedule = buildSchedule({ ...values, date: modules.transfers.replacePastDate(values.date) });
  return TransferSchedule.isImmediateOneTimeTransfer(getFrequencyLabel(values.frequency), values.date)
    ? { url: 'transfers', payload: schedule.immediatePayload() }
    : { url: 'transfers/scheduled', payload: schedule.scheduledPayload() };
}

export const API = {
  fetchAll: (): Action => ({ url: 'transfers/scheduled', options: { method: 'GET' } }),
  delete: (id: string): Action => ({ url: 'transfers/scheduled', options: { method: 'DELETE', payload: { id } } }),
  deleteScheduledACHPayment: (id: string): Action => ({
    url: `ach_payments/scheduled/${encodeURIComponent(id)}`,
    options: { method: 'DELETE', isJsonResponse: false },
  }),
  fetchScheduledAchPayments: (): Action => ({
    url: 'ach_payments/scheduled?exclude_states=schedule_rejected,expired',
    options: { method: 'GET' },
  }),
  fetchAwaitingApprovalAchPayments: (): Action => ({
    url: 'ach_payments?state=awaiting_approval',
    options: { method: 'GET' },
  }),
  /** The idempotency key prevents duplicate transfers when the same action is sent again. */
  submit: (values: TransferValues): Action => {
    const { url, payload } = createTransferPayload(values);
    return {
      url,
      options: { method: 'POST', payload, idempotencyKey: createIdempotencyKey() },
    };
  },
  /** The transfer stays scheduled, even if the member changes it to a one-time transfer for today. */
  edit: (values: TransferValues, stored: ScheduledTransfer): Action => ({
    url: 'transfers/scheduled',
    options: { method: 'PUT', payload: buildSchedule(values, stored).scheduledPayload() },
  }),
};
