import { type Area, refusal } from '../../server/area.ts';

const QUERY_SCHEMA = {
  type: 'object',
  required: ['account_uuid'],
  additionalProperties: false,
  properties: { account_uuid: { type: 'string', minLength: 1 } },
};

export const wires: Area = (api, bank) => {
  api.get<{ Querystring: { account_uuid: string } }>(
    '/wires',
    { schema: { querystring: QUERY_SCHEMA } },
    async ({ query, memberId }, reply) =>
      bank.accounts.find(memberId, query.account_uuid)
        ? { wires: bank.wires.filter(({ from_account }) => from_account === query.account_uuid) }
        : reply.code(404).send(refusal('account_not_found', 'There is no such account.')),
  );
};
