import type { Area } from '../../server/area.ts';

const QUERY_SCHEMA = {
  type: 'object',
  additionalProperties: false,
  properties: { type: { type: 'string', minLength: 1 } },
};

export const limits: Area = (api, bank) => {
  for (const path of ['/limits', '/limits/']) {
    api.get<{ Querystring: { type?: string } }>(
      path,
      { schema: { querystring: QUERY_SCHEMA } },
      async ({ query, memberId = '' }) => ({ limits: bank.limits.describe(memberId, query.type) }),
    );
  }
};
