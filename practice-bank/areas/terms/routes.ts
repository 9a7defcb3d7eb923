/*
 * Records that the member has accepted the terms; an unknown member gets the same 204.
 */
import type { Area } from '../../server/area.ts';

export const terms: Area = (api, bank) => {
  api.post('/terms/', async ({ memberId }, reply) => {
    const member = bank.members.get(memberId);
    if (member) {
      member.user.has_accepted_latest_terms = true;
    }
    return reply.code(204).send();
  });
};
