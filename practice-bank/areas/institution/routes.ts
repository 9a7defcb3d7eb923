import { getPartnerAddress } from '../../partnerPages/servePartnerPages.ts';
import type { Area } from '../../server/area.ts';
import { refuse } from '../../server/refusals.ts';
import { fields, ROUTING_NUMBER } from '../../server/schemas.ts';
import { findInstitutionName } from './records.ts';

export const institution: Area = (api, bank) => {
  api.get('/institution', { config: { access: 'both' } }, async ({ memberId }) => {
    const { publicRecord, privateRecord } = bank.institution;
    const digital_account_opening_url = getPartnerAddress(api, 'account-opening');
    const banking_url = getPartnerAddress(api, 'online-banking');
    return { institution: memberId ? { digital_account_opening_url, banking_url, ...privateRecord } : publicRecord };
  });

  const byNumber = { schema: { params: fields({ routingNumber: ROUTING_NUMBER }) } };
  api.get('/institutions/:routingNumber', byNumber, async ({ params }) => {
    const name = findInstitutionName(params.routingNumber);
    if (!name) {
      throw refuse(404, 'institution_not_found', 'No bank has this routing number.');
    }
    return { institution: { name } };
  });
};
