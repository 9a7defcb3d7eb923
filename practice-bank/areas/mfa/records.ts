import { randomUUID } from 'node:crypto';

/** What the bank sends to every phone that a member adds. */
export const NEW_PHONE_CODE = '141421';

interface Confirmation {
  memberId: string;
  phoneNumber: string;
}

/** The phones that wait for their code, each known by the seed that the member's application was given. */
export function createPhoneConfirmations() {
  const waiting = new Map<string, Confirmation>();
  return {
    begin(confirmation: Confirmation): string {
      const seed = randomUUID();
      waiting.set(seed, confirmation);
      return seed;
    },
    /** Whether the code is right for this member and number. A seed serves once. */
    complete(seed: string, { memberId, phoneNumber }: Confirmation, code: string): boolean {
      const known = waiting.get(seed);
      const isRight = known?.memberId === memberId && known.phoneNumber === phoneNumber && code === NEW_PHONE_CODE;
      return isRight && waiting.delete(seed);
    },
  };
}
