/*
 * Serves the bank's own profile and looks up bank names by routing number. For a member, the
 * profile joins the private record with partner links, the next ACH cutoff and business rights.
 * Without a member, the reply is the public record alone.
 */
import { getPartnerUrl } from '../../partnerPages/servePartnerPages.ts';
import type { Area } from '../../server/area.ts';
import { DAY_MS, formatDay, formatStartOfDay } from '../../server/clock.ts';
import { createHttpError } from '../../server/refusals.ts';
import { toPermissionMap } from '../../server/rights.ts';
import { fields, ROUTING_NUMBER } from '../../server/schemas.ts';
import { findInstitutionName } from './records.ts';

/** Returns the next cutoff for ACH payments, 9 p.m. in the bank's time zone, in seconds since 1970. */
function findNextCutoff(now: Date): number {
  const cutoff = Date.parse(formatStartOfDay(formatDay(now))) + 21 * 60 * 60 * 1000;
  // At 20:00 the cutoff still lies ahead and is returned; at exactly 21:00 or later, one day is
  // added. Dividing by 1000 turns milliseconds into seconds.
  return (cutoff > now.getTime() ? cutoff : cutoff + DAY_MS) / 1000;
}

export const institution: Area = (api, bank) => {
  api.get('/institution', { config: { access: 'both' } }, async ({ memberId }) => {
    const { publicRecord, privateRecord } = bank.institution;
    const digital_account_opening_url = getPartnerUrl(api, 'account-opening');
    const banking_url = getPartnerUrl(api, 'online-banking');
    const current = { digital_account_opening_url, banking_url, ach_next_cutoff: findNextCutoff(bank.clock.now()) };
    const rights = toPermissionMap(bank.members.get(memberId)?.user.business_permissions);
    // The bank's own features come last, so they win over a right of the same name.
    const features = { ...rights, ...privateRecord.features };
    return { institution: memberId ? { ...current, ...privateRecord, features } : publicRecord };
  });

  const byNumber = { schema: { params: fields({ routingNumber: ROUTING_NUMBER }) } };
  api.get('/institutions/:routingNumber', byNumber, async ({ params }) => {
    const name = findInstitutionName(params.routingNumber);
    if (!name) {
      throw createHttpError(404, 'institution_not_found', 'No bank has this routing number.');
    }
    return { institution: { name } };
  });
};
