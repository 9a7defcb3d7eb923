/*
 * Answers a member's request for payment limits, either for all types or for the one in the `type`
 * query field.
 */
import type { Area } from '../../server/area.ts';
import { FILLED, fields } from '../../server/schemas.ts';

export const limits: Area = (api, bank) => {
  const schema = { querystring: fields({}, { type: FILLED }) };
  for (const path of ['/limits', '/limits/']) {
    api.get(path, { schema }, async ({ query, memberId }) => ({ limits: bank.limits.describe(memberId, query.type) }));
  }
};
