/*
 * Pairs each balance of an account as display text with the raw amounts it came from.
 * `deserialize` formats the server's cents once, and the display methods wrap the text with titles
 * and descriptions for the screen. The object isn't changed afterwards: new amounts need a new
 * `Balances`, which is handed to the account.
 */
import { formatUtils } from '../utils/formatUtils';
import type { AccountBalances } from './AccountRecord';

interface BalancesFields {
  account_id?: string;
  available?: string;
  ledger?: string;
  primary?: string;
  raw?: AccountBalances;
}

interface BalanceItem {
  title: string;
  value: string;
  description: string;
}

/** The balances of an account as formatted text, such as "$1,234.56". A missing balance is an empty text. */
export class Balances {
  readonly account_id?: string;
  readonly available: string;
  readonly ledger: string;
  readonly primary: string;
  /** The balances before formatting, in cents. */
  readonly raw: AccountBalances;

  /**
   * The defaults give a usable object with empty texts when called without arguments, as an
   * account needs before its balances are known.
   */
  constructor({ account_id, available = '', ledger = '', primary = '', raw = {} }: BalancesFields = {}) {
    this.account_id = account_id;
    this.available = available;
    this.ledger = ledger;
    this.primary = primary;
    this.raw = raw;
  }

  static deserialize(raw: AccountBalances): Balances {
    // `currency` formats null as $0.00, but undefined as an empty text.
    const write = (amount: AccountBalances['ledger']) => formatUtils.currency(amount ?? undefined);
    // Zero isn't treated as missing, because `??` replaces only null and undefined. `raw` is the
    // same object that was passed in, so changing it later would make it disagree with the texts.
    return new Balances({
      account_id: raw.account_id,
      available: write(raw.available),
      ledger: write(raw.ledger),
      primary: write(raw.primary),
      raw,
    });
  }

  updateAccount(account: { updateBalances(balances: Balances): void }): void {
    // The account decides whether to accept the balances. An `Account` ignores them if
    // `account_id` names another account.
    account.updateBalances(this);
  }

  displayAvailableBalance(): BalanceItem {
    return {
      title: 'Available balance',
      value: this.available,
      description:
        'Your immediately available funds to use, including any pending transactions or temporary holds on your account.',
    };
  }

  displayCurrentBalance(): BalanceItem {
    return {
      title: 'Current balance',
      value: this.ledger,
      description: 'The total amount of funds in your account, not including temporary holds or pending transactions.',
    };
  }

  displayBreakdown(): BalanceItem[] {
    return [this.displayAvailableBalance(), this.displayCurrentBalance()];
  }

  /** Like `displayBreakdown`, with a `type` that selects the translated texts. */
  displayBreakdownData(): (BalanceItem & { type: 'available' | 'current' })[] {
    return [
      { ...this.displayAvailableBalance(), type: 'available' },
      { ...this.displayCurrentBalance(), type: 'current' },
    ];
  }
}
