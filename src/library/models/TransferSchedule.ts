/*
 * Models a transfer between two accounts, or a payment to a company, and converts it between
 * server records, form values, display texts and request payloads. `deserialize` turns a record's
 * cents and recurrence rule into dollars, a frequency and a start date, while a form passes such
 * values straight to the constructor. Amounts stay in dollars until a payload converts them back
 * to cents. `isImmediateOneTimeTransfer` decides both which checks apply and where `submit` sends
 * the transfer. `submit` and `update` don't validate, so `validateTransferAmount` is a separate
 * step before them.
 */
import { type RRule, RRuleSet, rrulestr } from 'rrule';
import type { Features } from '../entities/features/features';
import { apiHttpClient } from '../http/ApiHttpClass';
import { americanDate, type DateValue, handleZone, longMonthDayYear } from '../utils/dates';
import { isoDateToLocal, localIsoDate } from '../utils/localTime';
import { type Cents, centsToDollars, type Dollars } from '../utils/money';
import { currency, dollarsToPennies, parseValueAsFloat } from '../utils/moneyText';
import { FREQUENCIES, generateFrequencyString, generateRecurrenceRuleString } from '../utils/recurrence';
import type { Account } from './Account';
import { hasValue } from './hasValue';
import type { User } from './User';

type Direction = 'outgoing' | 'incoming';

/**
 * When messages refer to a company, `ach_push` is the company's limit and
 * `organization_user_ach_push` is the user's own.
 */
type LimitName = 'ach_push' | 'organization_user_ach_push' | 'ach_pull';

/** The server's record of a scheduled transfer or a scheduled ACH payment. */
interface TransferScheduleRecord {
  /**
   * In cents, possibly as text, unlike the dollars in `TransferScheduleFields`.
   */
  amount?: Cents | string | null;
  from_account_id?: string | null;
  to_account_id?: string | null;
  recurring_rule?: string | null;
  next_transfer_at?: string | null;
  end_date?: string | null;
  memo?: string | null;
  description?: string | null;
  ach_company?: string | null;
  company_name?: string | null;
}

/**
 * `amount` is omitted from the record's fields and declared again because its unit differs.
 */
interface TransferScheduleFields extends Omit<TransferScheduleRecord, 'amount'> {
  /** The id of an existing transfer. Undefined for a new one. */
  transfer_uuid?: string;
  /** Dollars, as a number or as formatted text, such as "$1,234.56". */
  amount?: Dollars | string | null;
  frequency?: string;
  /** The first day, such as "2024-03-05". */
  start_date?: DateValue;
  /**
   * Affects the display texts only. The payloads depend on `frequency` and the rule.
   */
  is_recurring?: boolean;
  /**
   * A missing limit means no check, whereas a limit of 0 rejects any immediate transfer with a
   * positive amount.
   */
  limitsAsFloat?: Partial<Record<LimitName, Dollars>>;
  achUseAvailableBalanceForScheduledPush?: boolean;
  /** Accounts that include the source and the destination. */
  accounts?: readonly Account[];
  /** True if error messages refer to the limits of a company. */
  useBusinessVerbiage?: boolean;
  /**
   * Sent as a header with each write from this object, so repeated calls on the same object carry
   * the same key.
   */
  idempotencyKey?: string;
}

/** Returns undefined if the rule isn't supported. The transfer is then shown without a frequency. */
export function parseRule(text?: string | null): RRule | undefined {
  // `rrulestr` throws on text that it can't parse. Catching that here lets one unreadable record
  // still be displayed.
  try {
    const rule = text ? rrulestr(text) : undefined;
    // A rule with an excluded date is parsed as an `RRuleSet`, whose own options are empty.
    return rule instanceof RRuleSet ? rule.rrules()[0] : rule;
  } catch {
    return undefined;
  }
}

function formatDollars(amount: Dollars, hasSign = false): string {
  return currency(amount, { hasDecimal: true, hasSign });
}

/**
 * Fields are read-only, so a changed transfer is a new object.
 */
export class TransferSchedule {
  readonly transfer_uuid?: string;
  /**
   * Can be formatted text, so calculations go through `#amountInDollars`.
   */
  readonly amount?: Dollars | string | null;
  readonly from_account_id?: string | null;
  readonly to_account_id?: string | null;
  readonly frequency?: string;
  readonly start_date?: DateValue;
  readonly next_transfer_at: string | null;
  readonly end_date: string | null;
  readonly is_recurring: boolean;
  readonly memo?: string | null;
  readonly description?: string | null;
  readonly limits_as_float: Partial<Record<LimitName, Dollars>>;
  readonly ach_use_available_balance_for_scheduled_push: boolean;
  readonly accounts: readonly Account[];
  readonly useBusinessVerbiage: boolean;
  readonly idempotencyKey?: string;
  readonly ach_company?: string | null;
  /** The rule in the server's record, which is sent back unchanged. Null for a new transfer. */
  readonly recurring_rule: string | null;

  constructor(fields: TransferScheduleFields) {
    this.transfer_uuid = fields.transfer_uuid;
    this.amount = fields.amount;
    this.from_account_id = fields.from_account_id;
    this.to_account_id = fields.to_account_id;
    this.frequency = fields.frequency;
    this.start_date = fields.start_date;
    this.next_transfer_at = fields.next_transfer_at ?? null;
    this.end_date = fields.end_date ?? null;
    this.is_recurring = fields.is_recurring ?? false;
    this.memo = fields.memo;
    this.description = fields.description;
    this.limits_as_float = fields.limitsAsFloat ?? {};
    this.ach_use_available_balance_for_scheduled_push = fields.achUseAvailableBalanceForScheduledPush ?? false;
    this.accounts = fields.accounts ?? [];
    this.useBusinessVerbiage = fields.useBusinessVerbiage ?? false;
    this.idempotencyKey = fields.idempotencyKey;
    // Either name marks the transfer as a payment to a company, which changes the wording and
    // enables the end date.
    this.ach_company = fields.ach_company ?? fields.company_name;
    this.recurring_rule = fields.recurring_rule ?? null;
  }

  /**
   * True for a one-time transfer today, which isn't scheduled. Past days count as today, because midnight may have
   * passed since the form was filled in.
   */
  static isImmediateOneTimeTransfer(frequency?: string | null, startDay?: DateValue): boolean {
    // Either test is enough: the start has already passed, or it falls on the current day. The
    // frequency must be "Once" as well, so a monthly transfer that starts today is still
    // scheduled.
    const isPast = handleZone(startDay).instant.getTime() < Date.now();
    return frequency === FREQUENCIES.ONCE && (isPast || americanDate(startDay) === americanDate(new Date()));
  }

  /**
   * The record is spread first so that the converted values replace the raw ones: 123450 cents
   * become 1234.5 dollars. The rule's text is kept alongside the values derived from it. A rule
   * with COUNT=1 runs once, so it doesn't count as recurring, and neither does a missing or
   * unreadable rule.
   */
  static deserialize(record: TransferScheduleRecord, accounts: readonly Account[]): TransferSchedule {
    const rule = parseRule(record.recurring_rule);
    return new TransferSchedule({
      ...record,
      amount: hasValue(record.amount) ? centsToDollars(Number(record.amount)) : null,
      frequency: rule ? generateFrequencyString(rule) : '',
      start_date: rule ? isoDateToLocal(rule.options.dtstart) : '',
      is_recurring: rule !== undefined && rule.options.count !== 1,
      memo: record.memo ?? '',
      accounts,
    });
  }

  /**
   * Undefined if the id isn't among the given accounts, which validation and `isEditable` treat as
   * an unknown account.
   */
  sourceAccount(): Account | undefined {
    return this.accounts.find(({ id }) => id === this.from_account_id);
  }

  destinationAccount(): Account | undefined {
    return this.accounts.find(({ id }) => id === this.to_account_id);
  }

  /**
   * Accepts numbers and formatted text alike, so "$1,234.56" gives 1234.56.
   */
  #amountInDollars(): Dollars {
    return parseValueAsFloat(this.amount);
  }

  /** Returns the first error message, or null if the transfer is valid. */
  validateTransferAmount(): string | null {
    // The accounts come first because the later checks need them to tell a pull, a push and an
    // internal transfer apart.
    const [source, destination] = [this.sourceAccount(), this.destinationAccount()];
    if (!source || !destination) {
      return 'Please select valid source and destination accounts.';
    }
    // Both 0 and NaN are falsy, so this rejects a zero amount as well as one that can't be read as
    // a number.
    if (!this.#amountInDollars()) {
      return 'Please enter a valid transfer amount.';
    }
    if (!this.frequency) {
      return 'Please select a transfer frequency.';
    }
    if (!this.start_date) {
      return 'Please select a transfer date.';
    }
    // Worked out once and handed to the validators, which are more lenient with scheduled
    // transfers.
    const isImmediate = TransferSchedule.isImmediateOneTimeTransfer(this.frequency, this.start_date);
    // An external source makes the transfer a pull, whatever the destination is.
    if (source.isExternal()) {
      return this.validateACHPullTransfer(isImmediate);
    }
    return destination.isExternal()
      ? this.validateACHPushTransfer(source, isImmediate)
      : this.validateInternalTransfer(source, isImmediate);
  }

  /**
   * A scheduled transfer may exceed the current balance, since the money isn't moved until later.
   */
  validateInternalTransfer(source: Account | undefined, isImmediate: boolean): string | null {
    return isImmediate ? this.validateTransferAmountDoesNotExceedAvailableBalance(source) : null;
  }

  validateTransferAmountDoesNotExceedAvailableBalance(source?: Account): string | null {
    if (!source) {
      return 'Please specify a source account.';
    }
    // The comparison is strict, so the whole balance can be transferred: with $500.00 available,
    // 500 passes and 500.01 doesn't.
    return this.#amountInDollars() > source.transferableBalanceAsFloat()
      ? "Transfer amount cannot exceed source account's available balance."
      : null;
  }

  #describeExcess(direction: 'pull' | 'push', limit: Dollars, isOfCompany: boolean): string {
    const owner = isOfCompany ? "your company's" : 'your';
    return `This amount exceeds ${owner} remaining external transfer ${direction} limit of ${formatDollars(limit)}.`;
  }

  /**
   * An amount equal to the limit is accepted. The balance of the external source isn't checked,
   * and scheduled pulls aren't checked at all.
   */
  validateACHPullTransfer(isImmediate: boolean): string | null {
    const limit = this.limits_as_float.ach_pull;
    return limit !== undefined && isImmediate && this.#amountInDollars() > limit
      ? this.#describeExcess('pull', limit, this.useBusinessVerbiage)
      : null;
  }

  /** Returns an error message or null. If there is no limit, the balance isn't checked either. */
  validateACHPushTransfer(source: Account | undefined, isImmediate: boolean): string | null {
    const { ach_push, organization_user_ach_push } = this.limits_as_float;
    // Missing limits have to be removed first, because `Math.min` returns NaN if an argument is
    // undefined.
    const limits = [ach_push, organization_user_ach_push].filter((limit) => limit !== undefined);
    // The lower limit applies, so 500 and 300 give 300. With no limits this is Infinity, but the
    // next check returns before it is used.
    const limit = Math.min(...limits);
    if (limits.length === 0) {
      return null;
    }
    if (isImmediate && this.#amountInDollars() > limit) {
      // The company is named only if its limit is the one that applies. With 200 for the company
      // and 300 for the user, the message refers to the company's $200.00. If both are equal, it
      // also names the company.
      return this.#describeExcess('push', limit, this.useBusinessVerbiage && limit === ach_push);
    }
    // Reached by an immediate push within its limit and by a scheduled push of any amount. The
    // scheduled one is compared with the balance only if the flag asks for it.
    return isImmediate || this.ach_use_available_balance_for_scheduled_push
      ? this.validateTransferAmountDoesNotExceedAvailableBalance(source)
      : null;
  }

  /**
   * Also the base of `scheduledPayload`, so a field added here is sent for both kinds. An empty
   * memo is left out, and `transfer_uuid` is present only for an existing transfer.
   */
  immediatePayload() {
    const { from_account_id, to_account_id, memo, transfer_uuid } = this;
    return {
      amount: dollarsToPennies(this.#amountInDollars()),
      from_account_id,
      to_account_id,
      agreement: true,
      ...(memo && { memo }),
      ...(transfer_uuid && { transfer_uuid }),
    };
  }

  scheduledPayload() {
    // An existing rule takes precedence because it can hold details that this model doesn't keep,
    // such as excluded dates. Changing `frequency` or `start_date` therefore has no effect on the
    // payload while `recurring_rule` is set.
    return { ...this.immediatePayload(), recurring_rule: this.recurring_rule ?? this.#writeRule() };
  }

  /**
   * Needed only if there is no rule from a record. A one-time transfer for today or earlier gets a
   * daily rule that starts today and has a count of 1, so it runs once.
   */
  #writeRule(): string {
    // Only text is passed on as the start day. `deserialize` produces a date object just when the
    // record has a rule, and then this method isn't called.
    const startDay = typeof this.start_date === 'string' ? this.start_date : undefined;
    // A scheduled transfer whose date is changed to today stays a scheduled transfer, so it still needs a rule.
    return TransferSchedule.isImmediateOneTimeTransfer(this.frequency, startDay)
      ? generateRecurrenceRuleString(FREQUENCIES.DAILY, localIsoDate().toISOString(), null, 1)
      : generateRecurrenceRuleString(this.frequency, startDay);
  }

  /** @deprecated Use `usePaymentRequest`, which prevents duplicate payments. */
  submit(): Promise<unknown> {
    // An immediate transfer is sent without a recurrence rule, and any other transfer goes to the
    // scheduled endpoint with one.
    return TransferSchedule.isImmediateOneTimeTransfer(this.frequency, this.start_date)
      ? this.#write('POST', 'transfers', this.immediatePayload())
      : this.#write('POST', 'transfers/scheduled', this.scheduledPayload());
  }

  /** @deprecated Use `usePaymentRequest`, which prevents duplicate payments. */
  update(): Promise<unknown> {
    // Stays on the scheduled endpoint even if the new date is today. The path has no id, so the
    // transfer is identified by `transfer_uuid` in the payload.
    return this.#write('PUT', 'transfers/scheduled', this.scheduledPayload());
  }

  #write(method: 'POST' | 'PUT', path: string, payload: object): Promise<unknown> {
    const headers = this.idempotencyKey ? { 'Idempotency-Key': this.idempotencyKey } : undefined;
    return apiHttpClient.fetch(path, { method, headers }, payload);
  }

  /** Returns the direction and the other account's name, as seen from the given account. */
  getTransferDirectionInformation({ id }: { id: string }): { direction: Direction; otherAccountName?: string } {
    // Any account other than the source counts as the receiving side, so the caller should pass
    // one of the transfer's own accounts. The name is undefined if the other account isn't in
    // `accounts`.
    return id === this.from_account_id
      ? { direction: 'outgoing', otherAccountName: this.destinationAccount()?.getName() }
      : { direction: 'incoming', otherAccountName: this.sourceAccount()?.getName() };
  }

  getAmountText(direction: string): string {
    // The stored amount has no direction. The sign is added here, so 1234.5 gives "+$1,234.50" for
    // incoming and "-$1,234.50" for outgoing, and any other direction gives an empty text.
    const amount = this.#amountInDollars();
    if (direction === 'incoming') {
      return formatDollars(amount, true);
    }
    return direction === 'outgoing' ? formatDollars(-amount, true) : '';
  }

  getNextTransferDate(): string {
    return longMonthDayYear(this.next_transfer_at);
  }

  /** Returns the date of the last payment. Only ACH payments to companies show this date. */
  getTransferEndDate(): string {
    const rule = this.ach_company ? parseRule(this.recurring_rule) : undefined;
    // Occurrences are listed only for a rule with a count above 1 or an until date, because
    // `all()` on an open-ended rule would generate a huge number of dates. Three monthly runs from
    // March 5 give May 5.
    const last = rule && ((rule.options.count ?? 0) > 1 || rule.options.until) ? rule.all().at(-1) : undefined;
    // The rrule library expresses calendar days in UTC, so the day is moved to local time before
    // formatting. Otherwise it could show as the day before.
    return last ? longMonthDayYear(isoDateToLocal(last)) : '';
  }

  displayData(account: { id: string }) {
    const { direction, otherAccountName } = this.getTransferDirectionInformation(account);
    return {
      direction,
      otherAccountName,
      frequency: this.frequency,
      isRecurring: this.is_recurring,
      defaultDescription: this.description,
      amount: this.getAmountText(direction),
      nextTransferDate: this.getNextTransferDate(),
    };
  }

  displayForAccount(account: { id: string }) {
    const { direction, otherAccountName } = this.getTransferDirectionInformation(account);
    const [nextDate, endDate] = [this.getNextTransferDate(), this.getTransferEndDate()];
    const kind = this.ach_company ? 'payment' : 'transfer';
    const way = direction === 'outgoing' ? 'to' : 'from';
    // The labels "Next" and "Ends" appear only for a recurring transfer, and a one-time transfer
    // shows the bare date. Without a known other account, as in a payment to a company, the
    // record's own description is used and the amount is shown as outgoing.
    return {
      frequency: this.frequency,
      next: this.is_recurring ? `Next ${kind}: ${nextDate}` : nextDate,
      endDateText: this.is_recurring && endDate ? `Ends: ${endDate}` : endDate,
      description: otherAccountName ? `Transfer ${way} ${otherAccountName}` : this.description,
      amount: this.getAmountText(otherAccountName ? direction : 'outgoing'),
    };
  }

  /**
   * An unknown account is undefined and so doesn't count as internal, which makes the transfer
   * depend on the 'ach' feature.
   */
  isInternalTransfer(): boolean {
    const accounts = [this.sourceAccount(), this.destinationAccount()];
    return accounts.every((account) => account?.isInternal());
  }

  transferFeatureToCheck(): 'internal_transfers' | 'ach' {
    return this.isInternalTransfer() ? 'internal_transfers' : 'ach';
  }

  #isAllowed(features: Features): boolean {
    return Boolean(features[this.transferFeatureToCheck()]);
  }

  isEditable(features: Features): boolean {
    // Checked separately because a transfer with an unknown account would otherwise be judged by
    // the 'ach' feature alone.
    const areAccountsKnown = Boolean(this.sourceAccount() && this.destinationAccount());
    return areAccountsKnown && Boolean(features.edit_scheduled_transfers) && this.#isAllowed(features);
  }

  /**
   * Less strict than `isEditable`: either condition is enough, and neither
   * `edit_scheduled_transfers` nor known accounts are required.
   */
  isDeletable(features: Features, user: User): boolean {
    return user.isPersonalUserOrBusinessAdmin() || this.#isAllowed(features);
  }
}
