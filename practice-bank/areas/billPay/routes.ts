import type { Area } from '../../server/area.ts';
import { BY_ID, fields, oneOf } from '../../server/schemas.ts';
import { createBillPay } from './records.ts';

export const billPay: Area = (api, bank) => {
  const book = bank.records(createBillPay);

  api.get('/payees/', async ({ memberId }) => {
    const payees = book.payees.list(memberId);
    return { payees, meta: { total: payees.length } };
  });

  const scheduled = fields({ category: oneOf('scheduled') });
  api.get('/payments/', { schema: { querystring: scheduled } }, async ({ memberId }) => {
    const payments = book.payments.list(memberId);
    return { payments, meta: { total: payments.length } };
  });

  api.delete(
    '/payments/:id',
    { config: { right: 'pay bills' }, schema: { params: BY_ID } },
    async ({ params, memberId }) => {
      book.payments.remove(memberId, params.id);
      return {};
    },
  );
};
