import { type Area, refusal } from '../../server/area.ts';

const NO_QUERY = { type: 'object', additionalProperties: false };

const SCHEDULED_QUERY = {
  type: 'object',
  required: ['category'],
  additionalProperties: false,
  properties: { category: { const: 'scheduled' } },
};

export const billPay: Area = (api, { billPay: book }) => {
  api.get('/payees/', { schema: { querystring: NO_QUERY } }, async (request) => {
    const payees = book.payees.flatMap(({ memberId, ...payee }) => (memberId === request.memberId ? payee : []));
    return { payees, meta: { total: payees.length } };
  });

  api.get('/payments/', { schema: { querystring: SCHEDULED_QUERY } }, async (request) => {
    const payments = [...book.payments.values()].flatMap(({ memberId, ...payment }) =>
      memberId === request.memberId ? payment : [],
    );
    return { payments, meta: { total: payments.length } };
  });

  api.delete<{ Params: { id: string } }>('/payments/:id', async ({ params, memberId }, reply) =>
    book.payments.get(params.id)?.memberId === memberId && book.payments.delete(params.id)
      ? {}
      : reply.code(404).send(refusal('payment_not_found', 'There is no such payment.')),
  );
};
