import type { Area } from '../../server/area.ts';

export const institution: Area = (api, bank) => {
  api.get('/institution', { config: { access: 'both' } }, async (request) => {
    const { publicRecord, privateRecord } = bank.institution;
    return { institution: request.memberId ? privateRecord : publicRecord };
  });
};
