import { createAccounts } from './areas/accounts/records.ts';
import { createAchPayments } from './areas/achPayments/records.ts';
import { createBillPay } from './areas/billPay/records.ts';
import { createBiometrics } from './areas/biometrics/records.ts';
import { createCards } from './areas/cards/records.ts';
import { createInstitution } from './areas/institution/records.ts';
import { createLimits } from './areas/limits/records.ts';
import { createMembers } from './areas/members/records.ts';
import { createPhoneConfirmations } from './areas/mfa/records.ts';
import { createOrganizations } from './areas/organizations/records.ts';
import { createSudo } from './areas/sudo/records.ts';
import { createTokens } from './areas/tokens/records.ts';
import { createTransfers } from './areas/transfers/records.ts';
import { createWires } from './areas/wires/records.ts';
import { createClock } from './server/clock.ts';

/** Everything that one bank remembers. Each area adds what it owns. */
export function createBank() {
  const clock = createClock();
  const accounts = createAccounts(clock);
  const limits = createLimits(clock);
  return {
    accounts,
    achPayments: createAchPayments(clock),
    billPay: createBillPay(clock),
    biometrics: createBiometrics(),
    cards: createCards(),
    clock,
    institution: createInstitution(),
    limits,
    members: createMembers(),
    organizations: createOrganizations(),
    phoneConfirmations: createPhoneConfirmations(),
    sudo: createSudo(),
    tokens: createTokens(),
    transfers: createTransfers(accounts, limits, clock),
    wires: createWires(),
  };
}

export type Bank = ReturnType<typeof createBank>;
