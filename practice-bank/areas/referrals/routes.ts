/*
 * Builds a referral code from the member's first name: Ada gets `ADA-RIVER`.
 */
import type { Area } from '../../server/area.ts';

export const referrals: Area = (api, bank) => {
  api.get('/referral_code/', async ({ memberId }) => ({
    referral_code: `${bank.members.get(memberId)?.user.first_name}-river`.toUpperCase(),
  }));
};
