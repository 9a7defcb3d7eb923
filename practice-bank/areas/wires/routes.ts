import type { Area } from '../../server/area.ts';
import { fields, ID } from '../../server/schemas.ts';
import { createWires, RECIPIENTS, WIRE_RECIPIENT, WIRE_TEMPLATE } from './records.ts';

export const wires: Area = (api, bank) => {
  const sent = bank.records(createWires);

  const ofAccount = fields({ account_uuid: ID });
  api.get('/wires', { schema: { querystring: ofAccount } }, async ({ query, memberId }) => {
    const { record } = bank.accounts.getOwn(memberId, query.account_uuid);
    return { wires: sent.list(memberId).filter(({ from_account }) => from_account === record.id) };
  });

  const serveOwners = (path: string, results: object[]) =>
    api.get(path, async ({ memberId }) => ({
      results: bank.accounts.find(memberId, WIRE_TEMPLATE.source_account) ? results : [],
    }));
  serveOwners('/wire_recipients/', [WIRE_RECIPIENT]);
  serveOwners('/fedwire_templates/', [WIRE_TEMPLATE]);
  serveOwners('/recipients/', RECIPIENTS);
};
