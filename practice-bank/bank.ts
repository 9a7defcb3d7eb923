import { createAccounts } from './areas/accounts/records.ts';
import { createCards } from './areas/cards/records.ts';
import { createInstitution } from './areas/institution/records.ts';
import { createMembers } from './areas/members/records.ts';
import { createOrganizations } from './areas/organizations/records.ts';
import { createTokens } from './areas/tokens/records.ts';
import { createWires } from './areas/wires/records.ts';

/** Everything that one bank remembers. Each area adds what it owns. */
export function createBank() {
  return {
    accounts: createAccounts(),
    cards: createCards(),
    institution: createInstitution(),
    members: createMembers(),
    organizations: createOrganizations(),
    tokens: createTokens(),
    wires: createWires(),
  };
}

export type Bank = ReturnType<typeof createBank>;
