import type { Cents } from '@/library';
import type { BankAccount, Ledger } from './ledger.ts';

interface ExternalAccount {
  id: string;
  name: string;
  number: string;
  routing: string;
  product: string;
}

/** What the bank sends to every account that a member links by its number. */
export const MICRO_DEPOSITS: Cents[] = [12, 34];

const EXTERNAL_FEATURES = ['transfer_source', 'transfer_destination'];

/** Takes up an account at another institution. With micro-deposits it waits until the member has confirmed them. */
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
      // The bank never tells the whole number of an account elsewhere.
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

/** True when these are the amounts of the deposits, in whichever order. The account can then be used. */
export function confirm(account: BankAccount, amounts: Cents[]): boolean {
  const write = (list: Cents[] = []) => [...list].sort((one, other) => one - other).join();
  if (!account.microDeposits || write(amounts) !== write(account.microDeposits)) {
    return false;
  }
  Object.assign(account.record, { state: 'active', verified: true, features: EXTERNAL_FEATURES });
  account.microDeposits = undefined;
  return true;
}
