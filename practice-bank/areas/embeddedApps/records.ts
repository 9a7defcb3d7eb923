import { createHash, randomUUID } from 'node:crypto';

interface AppCode {
  memberId: string;
  clientId: string;
  challenge: string;
}

/** Client id of the institution's own page for adding cards. It doesn't need the member's consent. */
export const CARD_APP = 'add-a-card';

/** Stores which embedded applications a member has authorised, and their OAuth authorization codes. */
export function createAppGrants() {
  const granted = new Set<string>();
  const codes = new Map<string, AppCode>();
  return {
    isGranted: (memberId: string, clientId: string) => clientId === CARD_APP || granted.has(`${memberId} ${clientId}`),
    grant(memberId: string, clientId: string): void {
      granted.add(`${memberId} ${clientId}`);
    },
    createCode(code: AppCode): string {
      const id = randomUUID();
      codes.set(id, code);
      return id;
    },
    findCode: (id: string) => codes.get(id),
    /** Returns undefined if the code was used before or requested by another application. */
    spendCode(id: string, clientId: string, verifier: string): AppCode | undefined {
      const code = codes.get(id);
      const challenge = createHash('sha256').update(verifier).digest('base64url');
      const isRight = code?.clientId === clientId && code.challenge === challenge;
      codes.delete(id);
      return isRight ? code : undefined;
    },
  };
}
