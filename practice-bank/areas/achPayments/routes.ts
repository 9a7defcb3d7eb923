import { type Area, refusal } from '../../server/area.ts';

function onlyQuery(name: string, value: string) {
  const properties = { [name]: { const: value } };
  return { schema: { querystring: { type: 'object', required: [name], additionalProperties: false, properties } } };
}

export const achPayments: Area = (api, { accounts, achPayments: book }) => {
  const isOwn = (memberId?: string) => (payment: { institution_account: string }) =>
    Boolean(accounts.find(memberId, payment.institution_account));

  api.get('/ach_payments', onlyQuery('state', 'awaiting_approval'), async ({ memberId }) => ({
    results: book.awaitingApproval.filter(isOwn(memberId)),
  }));

  api.get(
    '/ach_payments/scheduled',
    onlyQuery('exclude_states', 'schedule_rejected,expired'),
    async ({ memberId }) => ({ results: book.scheduled.filter(isOwn(memberId)) }),
  );

  api.delete<{ Params: { id: string } }>('/ach_payments/scheduled/:id', async ({ params, memberId }, reply) => {
    const index = book.scheduled.findIndex((payment) => payment.id === params.id && isOwn(memberId)(payment));
    if (index < 0) {
      return reply.code(404).send(refusal('payment_not_found', 'There is no such payment.'));
    }
    book.scheduled.splice(index, 1);
    return reply.code(204).send();
  });
};
