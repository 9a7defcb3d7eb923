import { createAccounts } from './areas/accounts/records.ts';
import { createInstitution } from './areas/institution/records.ts';
import { createLimits } from './areas/limits/records.ts';
import { createMembers } from './areas/members/records.ts';
import { createSudo } from './areas/sudo/records.ts';
import { createTokens } from './areas/tokens/records.ts';
import { createTransfers } from './areas/transfers/records.ts';
import { createClock } from './server/clock.ts';

/** What every area may need. */
function createFoundations() {
  const clock = createClock();
  const accounts = createAccounts(clock);
  const limits = createLimits(clock);
  const members = createMembers();
  return {
    accounts,
    clock,
    institution: createInstitution(),
    limits,
    members,
    sudo: createSudo(),
    tokens: createTokens(),
    transfers: createTransfers(accounts, limits, members, clock),
  };
}

/** Everything that one bank remembers. */
export interface Bank extends ReturnType<typeof createFoundations> {
  /**
   * What a single area remembers: `const cards = bank.records(createCards)`. It is made when first asked for, and every
   * area that asks gets the same.
   */
  records<Records>(create: (bank: Bank) => Records): Records;
}

export function createBank(): Bank {
  const made = new Map<unknown, unknown>();
  const bank: Bank = {
    ...createFoundations(),
    records<Records>(create: (bank: Bank) => Records) {
      if (!made.has(create)) {
        made.set(create, create(bank));
      }
      return made.get(create) as Records;
    },
  };
  return bank;
}
