import {
  type Action,
  type Cents,
  createIdempotencyKey,
  FREQUENCIES,
  formatUtils,
  generateRecurrenceRuleString,
  modules,
  readRule,
  TransferSchedule,
} from '@/library';
import type { ScheduledTransfer } from '@/store/slices/scheduledTransfers';

/** What a filled-in transfer form tells. */
export interface TransferValues {
  amount: Cents;
  sourceAccountId: string;
  destinationAccountId: string;
  /** The English name, such as "Monthly", in every language: it is part of the request. */
  displayFrequency: string;
  /** 2024-03-05 */
  date: string;
  memo?: string;
  /** The member has touched neither the frequency nor the date of a planned transfer. */
  isScheduleKept?: boolean;
}

const getDay = (moment: string) => moment.slice(0, 'yyyy-MM-dd'.length);

/** The rule for another day or frequency. What is left of a limited number of transfers stays limited. */
function changeRule(frequency: string, date: string, text: string, nextDay: string): string {
  const rule = readRule(text);
  const { count, until } = rule?.options ?? {};
  // Rules know no time zone: their days are those of UTC.
  const countMade = () => rule?.all((day) => getDay(day.toISOString()) < nextDay).length ?? 0;
  return generateRecurrenceRuleString(frequency, date, until?.toISOString(), count && Math.max(1, count - countMade()));
}

/** A schedule that the member left as it was goes back as it came. Another one ends when it would have ended. */
function getKeptRule(values: TransferValues, stored?: ScheduledTransfer): string | null {
  const { displayFrequency, date, isScheduleKept } = values;
  const schedule = stored && TransferSchedule.deserialize(stored, []);
  if (!schedule?.recurring_rule) {
    return null;
  }
  const { recurring_rule, next_transfer_at, is_recurring } = schedule;
  if (isScheduleKept) {
    return recurring_rule;
  }
  const canEnd = is_recurring && displayFrequency !== FREQUENCIES.ONCE;
  return canEnd ? changeRule(displayFrequency, date, recurring_rule, getDay(next_transfer_at ?? date)) : null;
}

function buildSchedule(values: TransferValues, stored?: ScheduledTransfer, transferId?: string): TransferSchedule {
  return new TransferSchedule({
    amount: formatUtils.currency(values.amount),
    from_account_id: values.sourceAccountId,
    to_account_id: values.destinationAccountId,
    frequency: values.displayFrequency,
    start_date: values.date,
    memo: values.memo,
    transfer_uuid: transferId,
    recurring_rule: getKeptRule(values, stored),
  });
}

/** The address and the body of a new transfer, which is made at once or planned. */
export function createTransferPayload(values: TransferValues) {
  const schedule = buildSchedule({ ...values, date: modules.transfers.findPossibleDay(values.date) });
  return TransferSchedule.isImmediateOneTimeTransfer(values.displayFrequency, values.date)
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
    const { displayFrequency, date } = values;
    return {
      url,
      options: { method: 'POST', payload, idempotencyKey: createIdempotencyKey() },
      reviewed: modules.transfers.nameTransfer(
        buildSchedule(values).immediatePayload(),
        { displayFrequency, date },
        url === 'transfers/scheduled',
        modules.transfers.isFirstPossibleDay({ frequency: displayFrequency, date }),
      ),
    };
  },
  /** A planned transfer stays one, also when it is now to be made once, today. */
  edit: (values: TransferValues, id: string, stored?: ScheduledTransfer): Action => ({
    url: 'transfers/scheduled',
    options: { method: 'PUT', payload: buildSchedule(values, stored, id).scheduledPayload() },
  }),
};
