/*
 * Returns the requesting member's own user record as a one-element list.
 */
import type { Area } from '../../server/area.ts';

export const members: Area = (api, bank) => {
  api.get('/me/', async (request) => ({ users: [bank.members.get(request.memberId)?.user] }));
};
