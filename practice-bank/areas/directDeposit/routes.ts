/*
 * Serves two ways to set up a direct deposit. One route opens a partner session and returns its
 * URL as a token. The other checks the chosen account and the share of the wages, then turns them
 * into a one-page PDF letter, returned as a data URL. Nothing about the letter is stored, so each
 * request creates it anew.
 */
import type { Cents } from '@/library';
import { getPartnerUrl } from '../../partnerPages/servePartnerPages.ts';
import { createPartnerSessions } from '../../partnerPages/sessions.ts';
import type { Area } from '../../server/area.ts';
import { createFieldError } from '../../server/refusals.ts';
import { FILLED, fields, ID, oneOf, type Schema, TEXT } from '../../server/schemas.ts';
import type { BankAccount } from '../accounts/ledger.ts';
import { createPdf } from '../documents/createPdf.ts';

/**
 * Zero has to pass here, because the same body also serves `whole` and `percentage`. The handler
 * refuses it for `cents`.
 */
const ANY_CENTS: Schema<Cents> = { type: 'integer', minimum: 0 };

const ENROLLMENT = fields({
  account_id: ID,
  employer: FILLED,
  allocation_method: oneOf('whole', 'percentage', 'cents'),
  value_percent: TEXT,
  value_cents: ANY_CENTS,
});

/** Creates a letter that asks an employer to pay wages into the account. */
function createLetterPdf({ record }: BankAccount, employer: string, share: string): Buffer {
  const lines = [
    `To the payroll department of ${employer}`,
    `Please pay ${share} by direct deposit into this account:`,
    'Maple River Credit Union',
    `Routing number ${record.routing}`,
    `Account number ${record.number}`,
  ];
  return createPdf([
    [
      { text: 'Direct deposit', x: 54, y: 80, size: 22, isBold: true },
      ...lines.map((text, index) => ({ text, x: 54, y: 130 + index * 26, size: 14 })),
    ],
  ]);
}

/** Sets up direct deposits, through the partner Pinwheel or with a letter to the employer. */
export const directDeposit: Area = (api, bank) => {
  const sessions = bank.records(createPartnerSessions);

  // The application's mock of the Pinwheel SDK expects a URL as its token.
  api.post('/direct_deposit/pinwheel_token/', { schema: { body: fields({}) } }, async ({ memberId }) => ({
    token: `${getPartnerUrl(api, 'pinwheel')}?session=${sessions.open(memberId, 'pinwheel')}`,
  }));

  api.post('/direct_deposit/enrollment_document/', { schema: { body: ENROLLMENT } }, async ({ body, memberId }) => {
    const account = bank.accounts.find(memberId, body.account_id);
    // Without this list, no account is eligible and every request ends in the field error below.
    const types = bank.institution.privateRecord.direct_deposit_eligible_product_types ?? [];
    if (!account || !types.includes(account.record.product?.type ?? '')) {
      throw createFieldError('account_id', 'This account can’t be paid into.');
    }
    const percent = Number(body.value_percent);
    // The negated range also catches NaN: “abc” becomes NaN, for which both comparisons are false.
    // Writing `percent < 1 || percent > 100` instead would let it through.
    if (body.allocation_method === 'percentage' && !(percent >= 1 && percent <= 100)) {
      throw createFieldError('value_percent', 'Between 1 and 100.');
    }
    if (body.allocation_method === 'cents' && body.value_cents === 0) {
      throw createFieldError('value_cents', 'At least a cent.');
    }
    // All three texts are built, but only the chosen one is used, so `percent` may be NaN here for
    // the other methods. The keys must match the values of `allocation_method`. For `cents`, 2550
    // becomes “$25.50 of each paycheck”.
    const shares = {
      whole: 'my entire paycheck',
      percentage: `${percent} % of each paycheck`,
      cents: `$${(body.value_cents / 100).toFixed(2)} of each paycheck`,
    };
    const letter = createLetterPdf(account, body.employer, shares[body.allocation_method]);
    return { data: `data:application/pdf;base64,${letter.toString('base64')}` };
  });
};
