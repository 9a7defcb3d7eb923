import { createHash, randomUUID } from 'node:crypto';

interface AppCode {
  memberId: string;
  clientId: string;
  challenge: string;
}

/** The institution's own page for cards. Whoever pays with one has allowed it. */
export const CARD_APP = 'add-a-card';

/** Which embedded applications may read a member's records, and the codes with which they prove it. */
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
    /** A code serves once, and only whoever asked for it. */
    spendCode(id: string, clientId: string, verifier: string): AppCode | undefined {
      const code = codes.get(id);
      const challenge = createHash('sha256').update(verifier).digest('base64url');
      const isRight = code?.clientId === clientId && code.challenge === challenge;
      codes.delete(id);
      return isRight ? code : undefined;
    },
  };
}
