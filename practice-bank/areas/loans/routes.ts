/*
 * Lets members pay loans, either from another account or with a stored funding method. Both
 * payment routes accept only a target that `getLoan` recognises as the member's own loan. The
 * first hands the payment to the bank's transfers, while the second books it on the loan directly.
 * Routes below `/users/:id` also require that id to be the caller's.
 */
import type { Area } from '../../server/area.ts';
import { createHttpError, createPaymentError } from '../../server/refusals.ts';
import { BY_ID, CENTS, fields, ID, IGNORE_WARNINGS, oneOf } from '../../server/schemas.ts';
import { recordLoanPayment } from '../accounts/ledger.ts';
import { createFundingMethods } from './records.ts';

export const loans: Area = (api, bank) => {
  const funding = bank.records(createFundingMethods);

  function getLoan(memberId: string, id: string) {
    const account = bank.accounts.getOwn(memberId, id);
    // Loan details alone are not enough: the account must also be of type `credit`, otherwise no
    // payment reaches it.
    if (!account.record.loan_details || account.record.type !== 'credit') {
      throw createPaymentError('no_loan', `${account.record.name} is no loan.`);
    }
    return account;
  }

  const internal = fields(
    { from_account: ID, to_account: ID, amount: CENTS, payment_type: oneOf('principal', 'default') },
    { ignore_warnings: IGNORE_WARNINGS },
  );
  api.post(
    '/internal_loan_payments/',
    { config: { right: 'send money' }, schema: { body: internal } },
    async ({ body, memberId }) => {
      const { from_account: from_account_id, to_account, payment_type, ...payment } = body;
      const { record } = getLoan(memberId, to_account);
      // The body has no `agreement` field, so it is set here. The remaining `payment` holds the
      // amount and, if sent, `ignore_warnings`.
      const { id } = bank.transfers.make(memberId, {
        ...payment,
        from_account_id,
        to_account_id: record.id,
        agreement: true,
        isPrincipal: payment_type === 'principal',
      });
      return { loan_payment: { id, payment_type } };
    },
  );

  function checkMember(memberId: string, id: string): void {
    // Records are read by the request's `memberId`, not by the id in the path, so a path that
    // names somebody else is refused rather than ignored.
    if (id !== memberId) {
      throw createHttpError(403, 'forbidden', 'Those are the cards of somebody else.');
    }
  }

  api.get('/users/:id/funding', { schema: { params: BY_ID } }, async ({ params, memberId }) => {
    checkMember(memberId, params.id);
    return { funding_methods: funding.list(memberId) };
  });

  const oneMethod = { schema: { params: fields({ id: ID, fundingId: ID }) } };
  api.get('/users/:id/funding/:fundingId', oneMethod, async ({ params, memberId }) => {
    checkMember(memberId, params.id);
    return { funding_method: funding.get(memberId, params.fundingId) };
  });

  const byCard = fields(
    { amount: CENTS, userfunding_uuid: ID, account_uuid: ID },
    { ignore_warnings: IGNORE_WARNINGS },
  );
  api.post(
    '/users/:id/payment',
    { config: { right: 'send money' }, schema: { params: BY_ID, body: byCard } },
    async ({ params, body, memberId }) => {
      checkMember(memberId, params.id);
      // Both lookups run before anything is booked, so a target that is no loan leaves no trace of
      // a payment.
      const { description } = funding.get(memberId, body.userfunding_uuid);
      const loan = getLoan(memberId, body.account_uuid);
      const { id } = bank.accounts.book(loan, { amount: body.amount, description: `Payment with ${description}` });
      recordLoanPayment(loan, body.amount, bank.clock.now());
      return { payment: { id } };
    },
  );
};
