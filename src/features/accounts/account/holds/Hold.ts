import { formatUtils } from '@/library';
import type { HoldRecord } from '@/store/slices/accountHolds';

const NO_DESCRIPTION = 'Temporary hold';
const NO_EXPIRATION = 'N/A';

type HoldFields = Pick<Hold, 'id' | 'description' | 'expiration' | 'amount'>;

/** Amount that the bank temporarily blocks on an account, formatted for display. */
export class Hold {
  readonly id: HoldRecord['id'];
  readonly description: string;
  readonly expiration: string;
  readonly amount: string;

  constructor({ id, description, expiration, amount }: HoldFields) {
    this.id = id;
    this.description = description;
    this.expiration = expiration;
    this.amount = amount;
  }

  static deserialize({ id, description, expires_at, amount }: HoldRecord): Hold {
    return new Hold({
      id,
      description: description || NO_DESCRIPTION,
      expiration: expires_at ? formatUtils.americanDate(expires_at) : NO_EXPIRATION,
      amount: amount ? formatUtils.currency(amount) : '',
    });
  }

  /** Returns the texts to display. English placeholders become undefined, so that the caller can translate them. */
  displayData() {
    const { amount, expiration, description } = this;
    return {
      amount,
      expiration: expiration === NO_EXPIRATION ? undefined : expiration,
      description: description.toLowerCase() === NO_DESCRIPTION.toLowerCase() ? undefined : description,
    };
  }
}
