import { getPartnerAddress } from '../../partnerPages/servePartnerPages.ts';
import type { Area } from '../../server/area.ts';
import { DAY_MS, writeDay, writeStartOfDay } from '../../server/clock.ts';
import { refuse } from '../../server/refusals.ts';
import { tellRights } from '../../server/rights.ts';
import { fields, ROUTING_NUMBER } from '../../server/schemas.ts';
import { findInstitutionName } from './records.ts';

/** ACH payments of a day leave at nine in the evening, as seconds since 1970. */
function findNextCutoff(now: Date): number {
  const cutoff = Date.parse(writeStartOfDay(writeDay(now))) + 21 * 60 * 60 * 1000;
  return (cutoff > now.getTime() ? cutoff : cutoff + DAY_MS) / 1000;
}

export const institution: Area = (api, bank) => {
  api.get('/institution', { config: { access: 'both' } }, async ({ memberId }) => {
    const { publicRecord, privateRecord } = bank.institution;
    const digital_account_opening_url = getPartnerAddress(api, 'account-opening');
    const banking_url = getPartnerAddress(api, 'online-banking');
    const current = { digital_account_opening_url, banking_url, ach_next_cutoff: findNextCutoff(bank.clock.now()) };
    const rights = tellRights(bank.members.get(memberId)?.user.business_permissions);
    const features = { ...rights, ...privateRecord.features };
    return { institution: memberId ? { ...current, ...privateRecord, features } : publicRecord };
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
