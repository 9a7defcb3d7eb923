import type { ACHPaymentRecord, entities } from '@/library';
import type { Bank } from '../../bank.ts';
import { DAY_MS, formatDay, formatStartOfDay, formatTime } from '../../server/clock.ts';
import { createRecords } from '../../server/records.ts';
import { getBalances } from '../accounts/ledger.ts';
import { ORGANISATION } from '../members/records.ts';
import { findNextDay } from '../transfers/schedule.ts';

interface ACHPayment extends ACHPaymentRecord {
  ach_company?: string;
  description?: string;
  company_id?: string;
}

const COMPANY: entities.achCompanies.ACHCompanyRecord = {
  id: 'company-birch',
  company_name: ORGANISATION.org_name,
  company_id: '1036214498',
};

export const ACH_PAYMENT_LIMIT = 'unverified_ach_push';

const ENDED = { next_transfer_at: null, state: 'expired' };

/** Stores the companies in whose name a business can send ACH payments. */
export function createAchCompanies(bank: Bank) {
  return createRecords(bank, 'company', { [ORGANISATION.org_uuid]: [COMPANY] });
}

export function createAchPayments(bank: Bank) {
  const now = bank.clock.now();
  const next = formatDay(new Date(now.getTime() + 5 * DAY_MS));
  const nextMonth = formatDay(new Date(now.getTime() + 30 * DAY_MS));
  const payment = { institution_account: 'birch-operating', recipient: 'recipient-mill', created_at: formatTime(now) };
  const scheduled: ACHPayment[] = [
    {
      ...payment,
      id: 'ach-scheduled-mill',
      amount: 24000,
      recurring_rule: `DTSTART:${next.replaceAll('-', '')}\nRRULE:FREQ=WEEKLY;INTERVAL=1;UNTIL=20301231`,
      next_transfer_at: formatStartOfDay(next),
      state: 'active',
      ach_company: 'Birch & Sons',
    },
    {
      ...payment,
      id: 'ach-scheduled-printer',
      recipient: 'recipient-printer',
      amount: 18500,
      memo: 'Price lists',
      recurring_rule: `DTSTART:${nextMonth.replaceAll('-', '')}\nRRULE:FREQ=MONTHLY;INTERVAL=1;COUNT=6`,
      next_transfer_at: formatStartOfDay(nextMonth),
      dual_approval_state: 'schedule_awaiting_approval',
      ach_company: 'Birch & Sons',
    },
  ];
  const single: ACHPayment = {
    ...payment,
    id: 'ach-mill',
    amount: 31250,
    std_ent_cls_code: 'CCD',
    entry_desc: 'SUPPLIES',
    memo: 'Sawdust briquettes',
    state: 'awaiting_approval',
    company_id: 'company-birch',
  };
  const plans = createRecords(bank, 'payment', { 'birch-operating': scheduled });

  /** Id of the member who scheduled each payment, by payment id. The payment counts against this member's limit. */
  const planners = new Map(scheduled.map(({ id }) => [id, 'member-bruno']));

  function count({ id, amount, next_transfer_at }: ACHPayment, sign: 1 | -1): void {
    const planner = planners.get(id);
    if (planner && next_transfer_at) {
      bank.limits.use(planner, ACH_PAYMENT_LIMIT, sign * amount, new Date(next_transfer_at));
    }
  }
  for (const payment of scheduled) {
    count(payment, 1);
  }

  /** Books a scheduled payment. Returns false without an approval or sufficient funds. */
  function make({ dual_approval_state: approval, institution_account, amount }: ACHPayment, at: Date): boolean {
    const account = bank.accounts.get(institution_account);
    const isApproved = !approval || approval === 'schedule_approved';
    if (!account || !isApproved || amount > (getBalances(account).available ?? 0)) {
      return false;
    }
    bank.accounts.book(account, { amount: -amount, description: 'ACH payment', at });
    return true;
  }

  return {
    scheduled: plans,
    single: createRecords(bank, 'payment', { 'birch-operating': [single] }),

    /** Makes all scheduled payments that are due, once for each date. */
    carryOutDue(): void {
      const today = formatDay(bank.clock.now());
      for (const payment of plans.listAll()) {
        // A payment that awaits approval can still be approved on its date, so the date is only skipped a day later.
        const isWaiting = payment.dual_approval_state === 'schedule_awaiting_approval';
        const last = isWaiting ? formatDay(new Date(bank.clock.now().getTime() - DAY_MS)) : today;
        while (payment.next_transfer_at && payment.next_transfer_at.slice(0, last.length) <= last) {
          if (!make(payment, new Date(payment.next_transfer_at))) {
            count(payment, -1);
          }
          const following = formatDay(new Date(Date.parse(payment.next_transfer_at) + DAY_MS));
          const day = findNextDay(payment.recurring_rule ?? '', following);
          Object.assign(payment, day ? { next_transfer_at: formatStartOfDay(day) } : ENDED);
          count(payment, 1);
        }
      }
    },

    /** Counts a new scheduled payment against the limit of the member who scheduled it. */
    startCounting(memberId: string, payment: ACHPayment): void {
      planners.set(payment.id, memberId);
      count(payment, 1);
    },

    stopCounting(payment: ACHPayment): void {
      count(payment, -1);
      planners.delete(payment.id);
    },

    /** If the first date of a schedule has passed, moves its start to the next date, and returns this date. */
    restartIfLate(payment: ACHPayment): string | undefined {
      const { recurring_rule, next_transfer_at } = payment;
      const first = findNextDay(recurring_rule ?? '', '1970-01-01');
      const next = next_transfer_at?.slice(0, 'yyyy-MM-dd'.length);
      if (!first || !next || first >= next) {
        return undefined;
      }
      payment.recurring_rule = recurring_rule?.replace(/^DTSTART:\d+/, `DTSTART:${next.replaceAll('-', '')}`);
      return next;
    },
  };
}
