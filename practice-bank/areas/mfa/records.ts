import { randomUUID } from 'node:crypto';

/** Verification code for each phone that a member adds. */
export const NEW_PHONE_CODE = '141421';

interface Confirmation {
  memberId: string;
  phoneNumber: string;
}

/** Stores phones that still have to be verified, by the `seed` from the bank's response. */
export function createPhoneConfirmations() {
  const waiting = new Map<string, Confirmation>();
  return {
    begin(confirmation: Confirmation): string {
      const seed = randomUUID();
      waiting.set(seed, confirmation);
      return seed;
    },
    /** True if the code is correct for this member and phone number. The seed then becomes invalid. */
    complete(seed: string, { memberId, phoneNumber }: Confirmation, code: string): boolean {
      const known = waiting.get(seed);
      const isRight = known?.memberId === memberId && known.phoneNumber === phoneNumber && code === NEW_PHONE_CODE;
      return isRight && waiting.delete(seed);
    },
  };
}
