import { randomUUID } from 'node:crypto';
import type { Cents } from '@/library';
import type { ScheduledTransfer } from '@/store/slices/scheduledTransfers';
import { type Clock, DAY_MS, formatDay, formatStartOfDay } from '../../server/clock.ts';
import { formatDollars } from '../../server/money.ts';
import { createHttpError, createPaymentError, HttpError, requireAcceptedWarning } from '../../server/refusals.ts';
import { checkMayPay } from '../../server/rights.ts';
import {
  type BankAccount,
  checkFunds,
  getBalances,
  getName,
  type Ledger,
  recordLoanPayment,
} from '../accounts/ledger.ts';
import type { createLimits, LimitType } from '../limits/records.ts';
import type { Member } from '../members/records.ts';
import { getInstantFee, isAccepted } from './instant.ts';
import { findNextDay } from './schedule.ts';

export interface TransferRequest {
  amount: Cents;
  from_account_id: string;
  to_account_id: string;
  agreement: true;
  memo?: string;
  instant?: boolean;
  transfer_uuid?: string;
  ignore_warnings?: { code: string }[];
  /** True if the transfer only repays principal. The loan's next regular payment is still due. */
  isPrincipal?: boolean;
}

interface ScheduledRequest extends TransferRequest {
  recurring_rule: string;
}

export interface MadeTransfer extends Pick<TransferRequest, 'amount' | 'from_account_id' | 'to_account_id' | 'memo'> {
  id: string;
  at: string;
  /** Id of an instant payment at the receiving bank. Undefined for other transfers. */
  payment_identification?: string;
}

interface InstantPayment {
  transfer: MadeTransfer;
  state: string;
  /** Final state that the receiving bank will report. */
  outcome: string;
}

interface Plan {
  memberId: string;
  request: ScheduledRequest;
  record: ScheduledTransfer;
  /** Time of the next transfer. Infinity if the schedule has ended. */
  dueMs: number;
}

/** Remaining balance below which a transfer returns a warning. */
const LOW_BALANCE: Cents = 10000;

function isExternal({ record }: BankAccount): boolean {
  return record.source !== 'institution';
}

function getLimitType({ instant }: TransferRequest, from: BankAccount, to: BankAccount): LimitType | undefined {
  if (isExternal(from)) {
    return 'ach_pull';
  }
  if (isExternal(to)) {
    return instant ? 'fednow_send' : 'ach_push';
  }
  return undefined;
}

function maskNumber({ record }: BankAccount): string {
  return `**${record.number?.slice(-4)}`;
}

function getTotal({ amount, instant }: Pick<TransferRequest, 'amount' | 'instant'>): Cents {
  return amount + (instant ? getInstantFee(amount) : 0);
}

export function createTransfers(
  ledger: Ledger,
  limits: ReturnType<typeof createLimits>,
  members: Map<string, Member>,
  clock: Clock,
) {
  const openOwn = (id: string, name: string) =>
    ledger.open({ record: { id, name, source: 'institution', type: 'deposit' }, holders: new Map() });
  /** The bank's internal account for transfers to and from other banks. */
  const clearing = openOwn('clearing', 'Clearing with other banks');
  const fees = openOwn('fees', 'Fees');

  const made: MadeTransfer[] = [];
  const plans = new Map<string, Plan>();
  let planCount = 7000;
  const payments = new Map<string, InstantPayment>();
  let nextOutcome = 'posted';

  const placeOf = (account: BankAccount) => (isExternal(account) ? clearing : account);

  /** Returns both accounts. Throws if a transfer between them isn't possible or exceeds a limit. */
  function findAccounts(memberId: string, request: TransferRequest): [BankAccount, BankAccount] {
    const from = ledger.find(memberId, request.from_account_id);
    const to = ledger.find(memberId, request.to_account_id);
    const canPay = from?.record.features?.includes('transfer_source');
    const canReceive = to?.record.features?.includes('transfer_destination');
    if (!from || !to || from === to || (isExternal(from) && isExternal(to)) || !canPay || !canReceive) {
      throw createPaymentError('invalid_accounts', 'Money cannot be moved between these accounts.');
    }
    const limitType = getLimitType(request, from, to);
    if (limitType) {
      limits.check(memberId, limitType, request.amount);
    }
    return [from, to];
  }

  /** Like `findAccounts`, but throws without permission to pay. Existing scheduled transfers don't need it. */
  function findPayableAccounts(memberId: string, request: TransferRequest): [BankAccount, BankAccount] {
    const accounts = findAccounts(memberId, request);
    checkMayPay(members.get(memberId), accounts[0]);
    return accounts;
  }

  function checkAmount(memberId: string, { amount, instant }: TransferRequest, from: BankAccount, to: BankAccount) {
    if (instant && !isExternal(to)) {
      throw createPaymentError('not_instant', 'Only a transfer to another bank can be instant.');
    }
    checkFunds(from, getTotal({ amount, instant }), memberId);
    if (instant && !isAccepted(amount, to.record.routing)) {
      throw createPaymentError('instant_rejected', 'Instant transfer was rejected.');
    }
  }

  function warnOfLowBalance(memberId: string, request: TransferRequest, from: BankAccount): void {
    const left = (getBalances(from).available ?? Number.POSITIVE_INFINITY) - getTotal(request);
    if (left < LOW_BALANCE) {
      requireAcceptedWarning(
        request.ignore_warnings,
        'low_balance',
        `This leaves ${formatDollars(left)} in ${getName(from, memberId)}.`,
      );
    }
  }

  function carryOut(memberId: string, request: TransferRequest, from: BankAccount, to: BankAccount, at: Date) {
    const { amount, from_account_id, to_account_id, memo, instant } = request;
    const limitType = getLimitType(request, from, to);
    if (limitType) {
      limits.use(memberId, limitType, amount);
    }
    // All holders of a shared account see its transactions, so the descriptions don't contain one member's nicknames.
    const nameFor = ({ holders }: BankAccount, named: BankAccount) =>
      getName(named, holders.size > 1 ? undefined : memberId);
    const descriptions: [string, string] = [`Transfer to ${nameFor(from, to)}`, `Transfer from ${nameFor(to, from)}`];
    ledger.move({ from: placeOf(from), to: placeOf(to), amount, descriptions, note: memo || undefined, at });
    if (!request.isPrincipal) {
      recordLoanPayment(to, amount, at);
    }
    const transfer: MadeTransfer = {
      id: randomUUID(),
      amount,
      from_account_id,
      to_account_id,
      memo,
      at: at.toISOString(),
    };
    if (instant) {
      const text = 'Instant transfer fee';
      ledger.move({ from, to: fees, amount: getInstantFee(amount), descriptions: [text, text], at });
      const number = String(payments.size + 1).padStart(7, '0');
      transfer.payment_identification = `${formatDay(at).replaceAll('-', '')}${from.record.routing}${number}`;
      payments.set(transfer.payment_identification, { transfer, state: 'awaiting_response', outcome: nextOutcome });
      nextOutcome = 'posted';
    }
    made.push(transfer);
    return transfer;
  }

  function make(memberId: string, request: TransferRequest): MadeTransfer {
    const accounts = findPayableAccounts(memberId, request);
    checkAmount(memberId, request, ...accounts);
    warnOfLowBalance(memberId, request, accounts[0]);
    return carryOut(memberId, request, ...accounts, clock.now());
  }

  /** Makes a scheduled transfer. Errors and warnings are ignored, because no member is waiting for a response. */
  function makeDue({ memberId, request }: Plan, at: Date): void {
    try {
      const accounts = findAccounts(memberId, request);
      checkAmount(memberId, request, ...accounts);
      carryOut(memberId, request, ...accounts, at);
    } catch (error) {
      if (!(error instanceof HttpError)) {
        throw error;
      }
    }
  }

  /** True if the member scheduled the transfer or has access to its source account. */
  const isTold = (memberId: string, plan: Plan) =>
    plan.memberId === memberId || Boolean(ledger.find(memberId, plan.request.from_account_id));

  /** Returns a scheduled transfer that can be changed. Throws a 404 error if it has expired. */
  function getPlan(memberId: string, id: string): Plan {
    const plan = plans.get(id);
    if (!plan || !isTold(memberId, plan) || plan.record.state === 'expired') {
      throw createHttpError(404, 'transfer_not_found', 'There is no such transfer.');
    }
    return plan;
  }

  function giveBack({ transfer }: InstantPayment): void {
    const from = ledger.get(transfer.from_account_id);
    if (from) {
      const text = 'Instant transfer returned';
      const descriptions: [string, string] = [text, text];
      ledger.move({ from: clearing, to: from, amount: transfer.amount, descriptions });
      ledger.move({ from: fees, to: from, amount: getInstantFee(transfer.amount), descriptions });
    }
  }

  /** Returns the transfer that has been due longest. This runs on every request, so it must be fast. */
  function findDue(): Plan | undefined {
    let due: Plan | undefined;
    for (const plan of plans.values()) {
      due = plan.dueMs <= (due?.dueMs ?? clock.now().getTime()) ? plan : due;
    }
    return due;
  }

  return {
    /** Completed transfers, oldest first. */
    made,
    make,

    /** Schedules a transfer, or replaces the one with the id `transfer_uuid`. */
    schedule(memberId: string, request: ScheduledRequest): ScheduledTransfer {
      const { transfer_uuid, amount, from_account_id, to_account_id, memo = '', recurring_rule } = request;
      const accounts = findPayableAccounts(memberId, request);
      const day = findNextDay(recurring_rule, formatDay(clock.now()));
      if (!day) {
        throw createPaymentError('invalid_schedule', 'This schedule has no day to come.');
      }
      if (transfer_uuid) {
        getPlan(memberId, transfer_uuid);
      }
      planCount += 1;
      const id = transfer_uuid ?? String(planCount);
      const next_transfer_at = formatStartOfDay(day);
      const record = {
        id,
        from_account_id,
        to_account_id,
        amount,
        memo,
        recurring_rule,
        next_transfer_at,
        description: accounts.map(maskNumber).join(' to '),
        state: 'active',
      };
      plans.set(id, { memberId, request, record, dueMs: Date.parse(next_transfer_at) });
      return record;
    },

    findScheduled: (memberId: string) =>
      [...plans.values()].filter((plan) => isTold(memberId, plan)).map(({ record }) => record),

    cancel(memberId: string, id: string): void {
      getPlan(memberId, id);
      plans.delete(id);
    },

    /** Cancels the member's scheduled transfers for an account that they can no longer access. */
    cancelFor(memberId: string, accountId: string): void {
      for (const [id, { memberId: owner, request }] of plans) {
        if (owner === memberId && [request.from_account_id, request.to_account_id].includes(accountId)) {
          plans.delete(id);
        }
      }
    },

    /** Makes all scheduled transfers that are due. A rejected transfer isn't retried before its next date. */
    carryOutDue(): void {
      for (let due = findDue(); due; due = findDue()) {
        // Overdue transfers are booked on their own date. Today's transfers are booked now, after all existing entries.
        const dueAt = new Date(due.dueMs);
        const at = formatDay(dueAt) < formatDay(clock.now()) ? dueAt : clock.now();
        makeDue(due, at);
        const day = findNextDay(due.request.recurring_rule, formatDay(new Date(due.dueMs + DAY_MS)));
        const next_transfer_at = day && formatStartOfDay(day);
        due.dueMs = next_transfer_at ? Date.parse(next_transfer_at) : Number.POSITIVE_INFINITY;
        due.record = { ...due.record, ...(next_transfer_at ? { next_transfer_at } : { state: 'expired' }) };
      }
    },

    /** Sets the final state of the next instant payment. */
    expectOutcome(outcome: string): void {
      nextOutcome = outcome;
    },

    /** Returns the state of an instant payment: `awaiting_response` in the first call, and later the final state. */
    follow(memberId: string, paymentIdentification: string): { state: string } {
      const payment = payments.get(paymentIdentification);
      if (!payment || !ledger.find(memberId, payment.transfer.from_account_id)) {
        throw createHttpError(404, 'payment_not_found', 'There is no such payment.');
      }
      const { state, outcome } = payment;
      if (state !== outcome) {
        payment.state = outcome;
        if (outcome === 'rejected') {
          giveBack(payment);
        }
      }
      return { state };
    },
  };
}
