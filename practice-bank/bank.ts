import { createAccounts } from './areas/accounts/records.ts';
import { createInstitution } from './areas/institution/records.ts';
import { createLimits } from './areas/limits/records.ts';
import { createMembers } from './areas/members/records.ts';
import { createSudo } from './areas/sudo/records.ts';
import { createTokens } from './areas/tokens/records.ts';
import { createTransfers } from './areas/transfers/records.ts';
import { createClock } from './server/clock.ts';

/** Creates the state that several areas share. */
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

/** The in-memory state of one practice bank. */
export interface Bank extends ReturnType<typeof createFoundations> {
  /** Returns the state of one area, such as `bank.records(createCards)`. Only the first call creates it. */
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
