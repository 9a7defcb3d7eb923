import { type Area, refusal } from '../../server/area.ts';
import { WIRE_RECIPIENT, WIRE_TEMPLATE } from './records.ts';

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

  const serveOwners = (path: string, results: object[]) =>
    api.get(path, async ({ memberId }) => ({
      results: bank.accounts.find(memberId, WIRE_TEMPLATE.source_account) ? results : [],
    }));
  serveOwners('/wire_recipients/', [WIRE_RECIPIENT]);
  serveOwners('/fedwire_templates/', [WIRE_TEMPLATE]);
  serveOwners('/recipients/', [{ id: 'recipient-mill', name: 'Winooski Mill', type: 'business' }]);
};
