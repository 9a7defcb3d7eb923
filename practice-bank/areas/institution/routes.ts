import { type Area, refusal } from '../../server/area.ts';
import { findInstitutionName } from './records.ts';

export const institution: Area = (api, bank) => {
  api.get('/institution', { config: { access: 'both' } }, async (request) => {
    const { publicRecord, privateRecord } = bank.institution;
    return { institution: request.memberId ? privateRecord : publicRecord };
  });

  const schema = {
    params: { type: 'object', properties: { routingNumber: { type: 'string', pattern: '^[0-9]{9}$' } } },
  };
  api.get<{ Params: { routingNumber: string } }>(
    '/institutions/:routingNumber',
    { schema },
    async ({ params }, reply) => {
      const name = findInstitutionName(params.routingNumber);
      return name
        ? { institution: { name } }
        : reply.code(404).send(refusal('institution_not_found', 'No bank has this routing number.'));
    },
  );
};
