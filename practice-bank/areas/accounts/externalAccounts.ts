import type { Cents } from '@/library';
import type { BankAccount, Ledger } from './ledger.ts';

interface ExternalAccount {
  id: string;
  name: string;
  number: string;
  routing: string;
  product: string;
}

/** Amounts that the bank deposits to a new external account, so that the member can verify it. */
export const MICRO_DEPOSITS: Cents[] = [12, 34];

const EXTERNAL_FEATURES = ['transfer_source', 'transfer_destination'];

/** Adds an external account. With `microDeposits`, it stays pending until the member has confirmed their amounts. */
export function link(
  ledger: Ledger,
  memberId: string,
  { id, name, number, routing, product }: ExternalAccount,
  microDeposits?: Cents[],
): BankAccount {
  const isPending = microDeposits !== undefined;
  return ledger.open({
    record: {
      id,
      name,
      // The API returns only the last four digits of an external account number.
      number: number.slice(-4),
      routing,
      source: 'external',
      state: isPending ? 'pending' : 'active',
      verified: !isPending,
      type: 'deposit',
      product: { type: product },
      features: isPending ? [] : EXTERNAL_FEATURES,
    },
    holders: new Map([[memberId, {}]]),
    microDeposits,
    attemptsLeft: isPending ? 3 : undefined,
  });
}

/** Activates the account and returns true if the amounts match the micro-deposits, in any order. */
export function confirm(account: BankAccount, amounts: Cents[]): boolean {
  const write = (list: Cents[] = []) => [...list].sort((one, other) => one - other).join();
  if (!account.microDeposits || write(amounts) !== write(account.microDeposits)) {
    return false;
  }
  Object.assign(account.record, { state: 'active', verified: true, features: EXTERNAL_FEATURES });
  account.microDeposits = undefined;
  return true;
}
