import { randomUUID } from 'node:crypto';

/** Each session is valid for a single partner site. */
export function createPartnerSessions() {
  const sessions = new Map<string, { memberId: string; site: string }>();
  return {
    open(memberId: string, site: string): string {
      const id = randomUUID();
      sessions.set(id, { memberId, site });
      return id;
    },
    /** Returns an empty string if the session is unknown or belongs to another site. */
    findMember(id: string | undefined, site: string): string {
      const session = sessions.get(id ?? '');
      return session?.site === site ? session.memberId : '';
    },
  };
}
