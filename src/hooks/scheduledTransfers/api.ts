import {
  type Action,
  type Cents,
  createIdempotencyKey,
  FREQUENCIES,
  formatUtils,
  generateRecurrenceRuleString,
  getFirstDay,
  getFrequencyLabel,
  modules,
  parseRule,
  TransferSchedule,
} from '@/library';
import type { ScheduledTransfer } from '@/store/slices/scheduledTransfers';

/** What a filled-in transfer form tells. */
export interface TransferValues {
  amount: Cents;
  sourceAccountId: string;
  destinationAccountId: string;
  /** A key of `FREQUENCIES`. */
  frequency: string;
  /** 2024-03-05 */
  date: string;
  memo?: string;
  /** The member has touched neither the frequency nor the date of a planned transfer. */
  isScheduleKept?: boolean;
}

const getDay = (moment: string) => moment.slice(0, 'yyyy-MM-dd'.length);

/** How many transfers a rule has made before the next one. Rules know no time zone: their days are those of UTC. */
function countPastTransfers(rule: ReturnType<typeof parseRule>, nextDay: string): number {
  const past = rule?.all((day) => getDay(day.toISOString()) < nextDay) ?? [];
  const [before, after] = [past.at(-1), rule?.after(new Date(nextDay), true)];
  const getDistance = (day: Date) => Math.abs(Date.parse(getDay(day.toISOString())) - Date.parse(nextDay));
  // The next transfer may be the last of these, which a holiday has put off.
  const isPutOff = before !== undefined && (!after || getDistance(before) < getDistance(after));
  return past.length - (isPutOff ? 1 : 0);
}

/** The same days from the next one on: a bank that reads the rule anew must not make today's transfer again. */
function restartRuleAt(text: string, nextDay: string): string {
  const rule = parseRule(text);
  const start = /DTSTART:\d{8}/;
  const next = rule?.after(new Date(`${nextDay}T00:00:00Z`), true);
  // A bank may move the transfer of a holiday, but not those after it.
  if (!start.test(text) || !next || getDay(next.toISOString()) !== nextDay) {
    return text;
  }
  return text
    .replace(start, `DTSTART:${nextDay.replaceAll('-', '')}`)
    .replace(/COUNT=(\d+)/, (_count, count) => `COUNT=${Number(count) - countPastTransfers(rule, nextDay)}`);
}

/**
 * The rule for another day or frequency. What is left of a limited number of transfers stays limited, and one that begins
 * only after its last day has none any more.
 */
function updateRecurrenceRule(frequency: string, date: string, text: string, nextDay: string): string {
  const rule = parseRule(text);
  const { count, until } = rule?.options ?? {};
  const lastDay = until && getDay(until.toISOString());
  const hasEnd = lastDay && getFirstDay(frequency, date) <= lastDay;
  return generateRecurrenceRuleString(
    frequency,
    date,
    hasEnd ? lastDay : undefined,
    count && Math.max(1, count - countPastTransfers(rule, nextDay)),
  );
}

/** A schedule that the member left as it was goes on. Another one ends when it would have ended. */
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

/** The address and the body of a new transfer, which is made at once or planned. */
export function createTransferPayload(values: TransferValues) {
  const schedule = buildSchedule({ ...values, date: modules.transfers.getEarliestTransferDay(values.date) });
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
  /** However often the action is sent, the bank books it once. */
  submit: (values: TransferValues): Action => {
    const { url, payload } = createTransferPayload(values);
    return {
      url,
      options: { method: 'POST', payload, idempotencyKey: createIdempotencyKey() },
    };
  },
  /** A planned transfer stays one, also when it is now to be made once, today. */
  edit: (values: TransferValues, stored: ScheduledTransfer): Action => ({
    url: 'transfers/scheduled',
    options: { method: 'PUT', payload: buildSchedule(values, stored).scheduledPayload() },
  }),
};
