import { randomUUID } from 'node:crypto';

/** The members whom the bank has let into a partner's site. Each session is for one site. */
export function createPartnerSessions() {
  const sessions = new Map<string, { memberId: string; site: string }>();
  return {
    open(memberId: string, site: string): string {
      const id = randomUUID();
      sessions.set(id, { memberId, site });
      return id;
    },
    /** Empty for a session that there isn't, or that is for another site. */
    findMember(id: string | undefined, site: string): string {
      const session = sessions.get(id ?? '');
      return session?.site === site ? session.memberId : '';
    },
  };
}
