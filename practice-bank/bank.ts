import { createInstitution } from './areas/institution/records.ts';
import { createMembers } from './areas/members/records.ts';
import { createTokens } from './areas/tokens/records.ts';

/** Everything that one bank remembers. Each area adds what it owns. */
export function createBank() {
  return {
    institution: createInstitution(),
    members: createMembers(),
    tokens: createTokens(),
  };
}

export type Bank = ReturnType<typeof createBank>;
