import type { Area } from '../../server/area.ts';
import { PAGE, paginate } from '../../server/pages.ts';
import { createPaymentError, requireAcceptedWarning } from '../../server/refusals.ts';
import { BY_ID, CENTS, fields, ID, IGNORE_WARNINGS, type Schema } from '../../server/schemas.ts';
import { createDeposits } from './records.ts';

/** A PNG or JPEG image in base64, recognised by its first characters. */
const PHOTO: Schema<string> = { type: 'string', pattern: '^(iVBORw0KGgo|/9j/)[A-Za-z0-9+/]+={0,2}$' };

/** Maximum size of a request with two high-resolution photos. */
const MOST_BYTES = 32 * 1024 * 1024;

/** Amount in cents above which a deposit returns a warning. */
const LARGE_CHECK = 100000;

export const deposits: Area = (api, bank) => {
  const book = bank.records(createDeposits);
  const config = { right: 'deposit checks' } as const;

  // The bank has no timer, so each request first releases the amounts of checks that have cleared.
  api.addHook('onRequest', async () => book.postDue());

  api.get('/deposits/', { config, schema: { querystring: fields({}, PAGE) } }, async ({ query, memberId }) => {
    const all = book.listNewestFirst(memberId);
    const page = paginate(all, query, 10).map(({ front: _front, back: _back, ...deposit }) => deposit);
    return { deposits: page, meta: { total: all.length } };
  });

  api.get('/deposits/:id/', { config, schema: { params: BY_ID } }, async ({ params, memberId }) => ({
    deposit: book.get(memberId, params.id),
  }));

  const check = fields(
    { account_id: ID, amount: CENTS, front: PHOTO, back: PHOTO },
    { ignore_warnings: IGNORE_WARNINGS },
  );
  api.post('/deposits/', { bodyLimit: MOST_BYTES, config, schema: { body: check } }, async ({ body, memberId }) => {
    const { account_id, amount, ignore_warnings } = body;
    if (!bank.accounts.getOwn(memberId, account_id).record.features?.includes('deposit_destination')) {
      throw createPaymentError('invalid_account', 'Checks can’t be deposited to this account.');
    }
    bank.limits.check(memberId, 'rdc', amount);
    if (amount > LARGE_CHECK) {
      const description = 'This is a large check. Please make sure that you have entered its amount.';
      // For deposits, the application sends back only the codes of confirmed warnings.
      const accepted = ignore_warnings?.map(({ code }) => ({ code, description }));
      requireAcceptedWarning(accepted, 'large_check', description);
    }
    const { id, state } = book.make(memberId, body);
    return { deposit: { id, amount, state } };
  });
};
