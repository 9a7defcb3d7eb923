/*
 * Models one bank account as the app uses it, on top of a server record or another `Account`. The
 * constructor normalizes the record once, and the other methods answer from those fields: names,
 * product group, transfer rules, headlines and loan payoff. Balances are held as formatted text,
 * so the arithmetic methods parse that text back to dollars, while payoff calculations use the raw
 * cents kept beside it. `balances` is the field that `updateBalances` replaces later. The methods
 * that write to the server send a request and leave the object as it is, so callers must load the
 * new state themselves.
 */
import { apiHttpClient } from '../http/ApiHttpClass';
import { createIdempotencyKey } from '../requests/idempotency';
import { americanDate } from '../utils/dates';
import { type Cents, centsToDollars, type Dollars, dollarsToCents } from '../utils/money';
import { dollarsToPennies, penniesToDollars } from '../utils/moneyText';
import { type AccountBalances, type AccountRecord, AccountType, ProductType } from './AccountRecord';
import { type AccountFormatters, describeAccount, formatAccountMetadata } from './accountDetails';
import { Balances } from './Balances';
import { formatNumber } from './formatNumber';
import { hasValue } from './hasValue';
import { calculateLoanPayoff, canCalculatePayoff, getPreviousPayment } from './loanPayoff';
import {
  ACCOUNT_PRODUCT_GROUP,
  type AccountGroupName,
  EXTERNAL_PRODUCT,
  FAVORITES_GROUP,
  findProductGroup,
  PRODUCT_GROUPS,
} from './productGroups';
import { User, type UserFields } from './User';

/** An amount or date at the top of the account screen. `type` selects its translated title. */
interface HeadlineItem {
  type: 'available-balance' | 'current-balance' | 'default' | 'minimum-payment' | 'next-payment' | 'maturity-date';
  title: string;
  value: string;
  nextPaymentDate?: string;
}

interface LoanDetails extends Omit<NonNullable<AccountRecord['loan_details']>, 'minimum_payment'> {
  /** Dollars as text, such as "25.5". The server's record has cents. */
  minimum_payment?: string | null;
}

/** The constructor's fields: a record of the server, or the properties of another `Account`. */
type AccountFields = Omit<AccountRecord, 'balances' | 'loan_details' | 'users'> & {
  account_type?: AccountType;
  product_type?: string;
  balances?: Balances | AccountBalances;
  loan_details?: LoanDetails | AccountRecord['loan_details'];
  users?: UserFields[];
  selected?: unknown;
};

/**
 * The element type includes undefined so that `includes` accepts a missing `product_type`, which
 * then gives false.
 */
const PRODUCTS_PAYABLE_BY_CARD: (string | undefined)[] = [ProductType.Mortgage, ProductType.Lease, ProductType.Loan];
/**
 * Needs at least two asterisks before the digits and matches only at the end. It removes "**6789"
 * from "Savings **6789" and the whole "**6789=**01" from "Loan **6789=**01", but leaves "Savings
 * 6789" alone.
 */
const TRAILING_MASKED_NUMBER = /(\*{2,}[0-9]{2,})?([-=])?\*{2,}[0-9]{2,}$/;

/**
 * The type of the value tells its unit: a number is in cents and is converted, so 2550 becomes
 * "25.5". Text comes from another `Account` and is already in dollars, so it passes through and
 * copying an account doesn't convert twice.
 */
function readLoanDetails(details: AccountFields['loan_details']): LoanDetails {
  const { minimum_payment: payment, ...others } = details ?? {};
  return { ...others, minimum_payment: typeof payment === 'number' ? String(penniesToDollars(payment)) : payment };
}

/**
 * Drops currency signs and thousands separators but keeps the minus sign, so "$1,234.56" gives
 * 1234.56 and "-$25.10" gives -25.1. An empty text parses to NaN, which becomes 0, so a missing
 * balance counts as zero.
 */
function parseDollars(text: string): Dollars {
  return Number.parseFloat(text.replace(/[^\d.-]/g, '')) || 0;
}

/**
 * Unlike `parseDollars`, this also strips a minus sign, so a typed amount loses its sign before
 * the conversion.
 */
function parseCents(typedDollars: string): Cents {
  return dollarsToPennies(typedDollars.replace(/[^\d.]/g, ''));
}

export class Account {
  static readonly PRODUCT_GROUPS = PRODUCT_GROUPS;

  readonly id!: string;
  readonly name?: string;
  readonly nickname?: string | null;
  readonly number?: string;
  readonly routing?: string;
  readonly check_micr?: string;
  readonly source?: string;
  readonly state?: string;
  readonly verified?: boolean;
  readonly account_type?: AccountType;
  readonly product_type?: string;
  readonly product?: AccountRecord['product'];
  readonly favorited: boolean;
  readonly hidden: boolean;
  readonly users: User[];
  readonly features: string[];
  readonly loan_details: LoanDetails;
  readonly metadata: NonNullable<AccountRecord['metadata']>;
  balances = new Balances();
  /** Permission that gives a role access to this account. Only set in the role editor. */
  selected?: unknown;

  /**
   * `balances` is taken out of the fields so that `Object.assign` can't put the server's plain
   * object where a `Balances` is expected. The assignments after it replace the copied values with
   * normalized ones, so they must stay below it.
   */
  constructor({ balances, ...fields }: AccountFields) {
    Object.assign(this, fields);
    // A server record has `type`, while another `Account` already has `account_type`. Reading both
    // lets either serve as input. The next line does the same for the product.
    this.account_type = fields.account_type ?? fields.type;
    this.product_type = fields.product_type ?? fields.product?.type ?? undefined;
    // Only the institution's own accounts can be favourites.
    this.favorited = this.isInternal() && Boolean(fields.favorited);
    this.hidden = Boolean(fields.hidden);
    this.users = (fields.users ?? []).map((user) => new User(user));
    this.features = fields.features ?? [];
    this.loan_details = readLoanDetails(fields.loan_details);
    // The copy turns missing metadata into an empty object, so lookups such as
    // `metadata.loan_amortized?.value` give undefined instead of throwing.
    this.metadata = { ...fields.metadata };
    // Must run after `id` is assigned, because `updateBalances` compares ids. If an account is
    // copied with a new id, balances that carry the old id are ignored and the copy keeps its
    // empty `Balances`.
    if (balances) {
      this.updateBalances(balances);
    }
  }

  static deserialize(record: AccountRecord): Account {
    return new Account(record);
  }

  /**
   * Null means that there was no list or an empty one, for example before accounts are loaded.
   * Undefined means that the list has no account with this id.
   */
  static getAccountFromId(
    id: string | null | undefined,
    accounts?: readonly Account[] | null,
  ): Account | null | undefined {
    return accounts?.length ? accounts.find((account) => account.id === id) : null;
  }

  /**
   * The order of the ids matters: a credit account counts only as the first one, and a certificate
   * of deposit only as the second. An id that isn't in the list makes its condition false, so two
   * unknown ids give "Transfer".
   */
  static getTransactionType(firstId: string, secondId: string, accounts: Account[]): 'Payment' | 'Transfer' {
    const isPayment =
      Account.getAccountFromId(firstId, accounts)?.isCredit() ||
      Account.getAccountFromId(secondId, accounts)?.product_type === ProductType.CertificateOfDeposit;
    return isPayment ? 'Payment' : 'Transfer';
  }

  /** Returns the total balance of the deposit accounts, or the total debt if all accounts are credit accounts. */
  static sumBalancesForAccounts(accounts: Account[]): Dollars {
    if (accounts.some((account) => account.isExternal())) {
      throw new Error('must be internal accounts');
    }
    // `every` is true for an empty list, which then adds up to 0. In a mixed list, the filter
    // below leaves out the credit accounts, so debt isn't subtracted from the deposits.
    const isAllCredit = accounts.every((account) => account.isCredit());
    // Adds whole cents, because sums of fractional dollars collect rounding errors. Deposits of
    // $10.10 and $20.20 give 1010 + 2020 = 3030 cents, which is 30.3 dollars. The amounts come
    // from the primary balance, not the available one.
    const total: Cents = accounts
      .filter((account) => isAllCredit || account.isDeposit())
      .reduce((sum, account) => sum + dollarsToCents(account.primaryBalanceAsFloat()), 0);
    return centsToDollars(total);
  }

  getName(): string {
    // Uses `||` so that an empty nickname also falls back to the institution's name.
    return this.nickname || this.name || '';
  }

  /** Returns the last four digits, such as "6789". A number with a suffix is shortened to "89=01". */
  static maskNumber(number = ''): string {
    // "123456789=01" splits into "123456789" and "01", which gives "89=01". A base of four
    // characters or fewer is returned whole with its suffix, so "1234=01" stays as it is.
    const [base = '', suffix] = number.split('=');
    if (base.length <= 4) {
      return number;
    }
    return suffix === undefined ? base.slice(-4) : `${base.slice(-2)}=${suffix}`;
  }

  getMaskedNumber(): string {
    return Account.maskNumber(this.number);
  }

  getNameWithoutMaskedAccountNumber(): string {
    return (this.name ?? '').replace(TRAILING_MASKED_NUMBER, '').trim();
  }

  getShortDescription(isSpaced = true): string {
    // External accounts show only their name. Empty parts are filtered out, so an account without
    // a number gives "Savings" and not "Savings - ".
    const parts = this.isExternal() ? [this.getName()] : [this.getName(), this.getMaskedNumber()];
    return parts.filter(Boolean).join(isSpaced ? ' - ' : '-');
  }

  getDescription(isLedgerUsedForCredit = false): string {
    // A credit account shows its ledger balance only if the caller asks for it. An empty balance
    // is left out together with its parentheses.
    const balance = isLedgerUsedForCredit && this.isCredit() ? this.balances.ledger : this.balances.available;
    return balance ? `${this.getShortDescription()} (${balance})` : this.getShortDescription();
  }

  serialize() {
    // The server receives the nickname under the key `name`, so the institution's own name isn't
    // sent.
    return { id: this.id, name: this.nickname, favorited: this.favorited };
  }

  isInternal(): boolean {
    return this.source === 'institution';
  }

  isExternal(): boolean {
    // A missing `source` also counts as external.
    return !this.isInternal();
  }

  isCredit(): boolean {
    return this.account_type === AccountType.Credit;
  }

  isDeposit(): boolean {
    // Defined as "not credit", so debit accounts and accounts without a type count as deposit
    // accounts too.
    return !this.isCredit();
  }

  isCD(): boolean {
    return findProductGroup(this.product_type) === ACCOUNT_PRODUCT_GROUP.CD;
  }

  isChecking(): boolean {
    return findProductGroup(this.product_type) === ACCOUNT_PRODUCT_GROUP.CHECKING;
  }

  isInternalLoan(): boolean {
    return this.isInternal() && findProductGroup(this.product_type) === ACCOUNT_PRODUCT_GROUP.LOAN;
  }

  isPayableByCard(): boolean {
    return this.isInternal() && PRODUCTS_PAYABLE_BY_CARD.includes(this.product_type);
  }

  isValidBillpaySource(): boolean {
    return this.isInternal() && this.isChecking();
  }

  isAmortizedLoan(): boolean {
    return this.metadata.loan_amortized?.value === 'yes';
  }

  getGroupName(): AccountGroupName {
    return this.favorited ? FAVORITES_GROUP : this.getProductGroup();
  }

  /** Returns the group of the account's product, even if the account is a favourite. */
  getProductGroup(): AccountGroupName {
    // An external account is grouped as external whatever its product is, so its `product_type`
    // isn't looked up here.
    return findProductGroup(this.isExternal() ? EXTERNAL_PRODUCT : this.product_type);
  }

  isValidTransferSource(): boolean {
    // A "zero_balance" feature excludes the account as a source even if it also has
    // "transfer_source".
    return this.features.includes('transfer_source') && !this.features.includes('zero_balance');
  }

  isValidTransferDestination(): boolean {
    return this.features.includes('transfer_destination');
  }

  isValidAchTransferSource(): boolean {
    return this.features.includes('ach_source');
  }

  isValidAchTransferDestination(): boolean {
    return this.features.includes('ach_destination');
  }

  isValidInternalOrExternalTransferSource(isExternalAllowed: boolean): boolean {
    return this.isValidTransferSource() && (isExternalAllowed || this.isInternal());
  }

  isValidInternalOrExternalTransferDestination(isExternalAllowed: boolean): boolean {
    return this.isValidTransferDestination() && (isExternalAllowed || this.isInternal());
  }

  /**
   * Without a source, this tells whether the account can be offered at all. With an external
   * source, the account must be internal and have "ach_destination", so two external accounts
   * can't be combined. With an internal source, an external account needs a source with
   * "ach_source", and "transfer_destination" is required in any case.
   */
  isValidTransferDestinationForSource(
    source: Account | null | undefined,
    isAchAllowed: boolean,
    areInternalTransfersAllowed = true,
    areLoansAllowed = true,
  ): boolean {
    if (!areLoansAllowed && this.isInternalLoan()) {
      return false;
    }
    if (!source) {
      return this.isValidTransferDestination() || (isAchAllowed && this.isValidAchTransferDestination());
    }
    if (source.id === this.id) {
      return false;
    }
    if (source.isExternal()) {
      return this.isInternal() && this.isValidAchTransferDestination();
    }
    if (!areInternalTransfersAllowed && this.isInternal()) {
      return false;
    }
    // The source is internal from here on. For an external account, the first part tests the
    // source's "ach_source" feature and the second part tests this account's own feature.
    return (source.isValidAchTransferSource() || this.isInternal()) && this.isValidTransferDestination();
  }

  /**
   * Mirrors `isValidTransferDestinationForSource` with the roles swapped, so a changed rule
   * usually needs a change in both. It has no options for loans or ACH: without a destination,
   * only "transfer_source" accounts without "zero_balance" qualify.
   */
  isValidTransferSourceForDestination(
    destination: Account | null | undefined,
    areInternalTransfersAllowed = true,
  ): boolean {
    if (!destination) {
      return this.isValidTransferSource();
    }
    if (destination.id === this.id) {
      return false;
    }
    if (destination.isExternal()) {
      return this.isInternal() && this.isValidAchTransferSource();
    }
    if (!areInternalTransfersAllowed && this.isInternal()) {
      return false;
    }
    return (destination.isValidAchTransferDestination() || this.isInternal()) && this.isValidTransferSource();
  }

  availableBalanceAsFloat(): Dollars {
    return parseDollars(this.balances.available);
  }

  ledgerBalanceAsFloat(): Dollars {
    return parseDollars(this.balances.ledger);
  }

  primaryBalanceAsFloat(): Dollars {
    return parseDollars(this.balances.primary);
  }

  transferableBalanceAsFloat(): Dollars {
    const value = this.metadata.transferable_balance?.value;
    // An amount in the metadata takes precedence over the available balance. It is parsed as
    // dollars, not cents.
    return hasValue(value) ? Number.parseFloat(String(value)) : this.availableBalanceAsFloat();
  }

  /** Ignores the balances of another account. */
  updateBalances(balances: Balances | AccountBalances): void {
    // Balances without an `account_id` are accepted, because nothing contradicts that they belong
    // here.
    if (balances.account_id && balances.account_id !== this.id) {
      return;
    }
    // A `Balances` object is kept as it is and so shared with the caller. A server object is
    // converted, with the account's id added last so that it replaces a missing one.
    this.balances =
      balances instanceof Balances ? balances : Balances.deserialize({ ...balances, account_id: this.id });
  }

  getBalanceHeadline(): HeadlineItem[] {
    const { available, ledger } = this.balances;
    const group = this.getProductGroup();
    if (group === ACCOUNT_PRODUCT_GROUP.CHECKING || group === ACCOUNT_PRODUCT_GROUP.SAVINGS) {
      return [{ type: 'available-balance', title: 'Available balance', value: available }];
    }
    // Reached by accounts outside the checking and savings groups, which show the ledger balance.
    // A certificate of type "deposit" is titled "Current balance", while a plain loan of type
    // "credit" gets "Balance".
    const isCurrent =
      this.account_type === AccountType.Deposit ||
      this.product_type === ProductType.CreditCard ||
      this.product_type === ProductType.Mortgage;
    return isCurrent
      ? [{ type: 'current-balance', title: 'Current balance', value: ledger }]
      : [{ type: 'default', title: 'Balance', value: ledger }];
  }

  getPaymentHeadlines(): HeadlineItem[] {
    const { minimum_payment, next_payment_at } = this.loan_details;
    if (!hasValue(minimum_payment)) {
      return [];
    }
    const isCard = this.product_type === ProductType.CreditCard;
    const nextPaymentDate = americanDate(next_payment_at);
    // Without a due date, the second entry is falsy and the filter below drops it, which leaves a
    // title such as "Next payment".
    const words = [isCard ? 'Minimum payment' : 'Next payment', nextPaymentDate && `(due ${nextPaymentDate})`];
    return [
      {
        type: isCard ? 'minimum-payment' : 'next-payment',
        title: words.filter(Boolean).join(' '),
        value: formatNumber(minimum_payment),
        nextPaymentDate,
      },
    ];
  }

  getMiscHeadlines(): HeadlineItem[] {
    // Reads the formatted metadata instead of `metadata`, so that the headline shows the date as
    // the account details do.
    const maturity = this.formattedMetadata().maturity_date?.value;
    return maturity ? [{ type: 'maturity-date', title: 'Maturity date', value: maturity }] : [];
  }

  displayHeadlineData(): HeadlineItem[] {
    // The order is the display order. There is exactly one balance item, followed by at most one
    // payment and one maturity date.
    return [...this.getBalanceHeadline(), ...this.getPaymentHeadlines(), ...this.getMiscHeadlines()];
  }

  getHeadlineStats(): Omit<HeadlineItem, 'type'>[] {
    return this.displayHeadlineData().map(({ type, ...item }) => item);
  }

  formattedMetadata(formatters?: AccountFormatters) {
    return formatAccountMetadata(this, formatters);
  }

  accountDetails(formatters?: AccountFormatters) {
    return describeAccount(this, formatters);
  }

  getPreviousPaymentDateValue() {
    return getPreviousPayment(this.metadata);
  }

  canCalculateLoanPayoff(features: Record<string, unknown>): boolean {
    const { loan_details, metadata, balances, product_type } = this;
    // Only the product type "loan" qualifies, so mortgages and leases are excluded even though
    // they can be paid by card.
    const isOffered = product_type === ProductType.Loan && !features.hide_loan_calculator;
    return isOffered && canCalculatePayoff({ loan_details, metadata, balances: balances.raw });
  }

  /** Returns the amount in cents that pays off the loan on the given date, such as "2024-05-01". */
  calculatePayoffInfo(payoffDate: string) {
    const { loan_details, metadata, balances } = this;
    // The units differ: `balances.raw` is in cents, while `minimum_payment` in `loan_details` is
    // dollars as text.
    const payoff = calculateLoanPayoff({ loan_details, metadata, balances: balances.raw }, payoffDate);
    return { total: payoff.total, interest: payoff.interest, principal: payoff.principle, payoffDate };
  }

  /**
   * `amount` is in dollars if it is text, and in cents if it is a number.
   * @deprecated Use `usePaymentRequest`, which prevents duplicate payments.
   */
  stopCheckPayment(payload: { amount?: string | Cents }) {
    const { amount } = payload;
    // Spreading false adds nothing, so an amount in cents or a missing one stays as it is in
    // `payload`. The converted amount must come after `payload` to replace the typed text:
    // "$25.50" is sent as 2550.
    return this.#write('POST', '/stops', {
      ...payload,
      ...(typeof amount === 'string' && { amount: parseCents(amount) }),
    });
  }

  /**
   * For a retry, pass the idempotency key of the first attempt, so that only one check is issued.
   * @deprecated Use `usePaymentRequest`, which prevents duplicate payments.
   */
  withdrawCashiersCheck(payload: { amount: string }, idempotencyKey = createIdempotencyKey()) {
    // The default key is created anew for each call, so two calls without a key count as two
    // separate withdrawals.
    const body = { ...payload, amount: parseCents(payload.amount) };
    return this.#write('POST', '/withdrawals', body, { 'Idempotency-Key': idempotencyKey });
  }

  /** @deprecated Use `useStoredRequest`. */
  toggleFavorited() {
    // Sends the opposite of the value in this object, which doesn't change afterwards. A second
    // call on the same object therefore sends the same value again.
    return this.#write('PUT', '', { favorited: !this.favorited });
  }

  /** @deprecated Use `useStoredRequest`. */
  toggleHidden() {
    return this.#write('PUT', '', { hidden: !this.hidden });
  }

  /** @deprecated Use `useStoredRequest`. */
  static addExternalAccount(payload: object) {
    // `agreement` comes last, so it overrides a value in `payload`.
    return apiHttpClient.fetch('accounts', { method: 'POST' }, { ...payload, agreement: true });
  }

  /**
   * An empty `path` addresses the account itself, and others, such as "/stops", address a resource
   * below it.
   */
  #write(method: 'POST' | 'PUT', path: string, payload: object, headers?: Record<string, string>) {
    return apiHttpClient.fetch(`accounts/${this.id}${path}`, { method, headers }, payload);
  }
}
