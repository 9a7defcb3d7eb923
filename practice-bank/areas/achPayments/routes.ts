import type { Area } from '../../server/area.ts';
import { BY_ID, fields, oneOf } from '../../server/schemas.ts';
import { createAchPayments } from './records.ts';

export const achPayments: Area = (api, bank) => {
  const { scheduled, single } = bank.records(createAchPayments);

  const waiting = fields({ state: oneOf('awaiting_approval') });
  api.get('/ach_payments', { schema: { querystring: waiting } }, async ({ memberId }) => ({
    results: single.list(memberId).filter(({ state }) => state === 'awaiting_approval'),
  }));

  const current = fields({ exclude_states: oneOf('schedule_rejected,expired') });
  api.get('/ach_payments/scheduled', { schema: { querystring: current } }, async ({ memberId }) => ({
    results: scheduled.list(memberId).filter((payment) => payment.dual_approval_state !== 'schedule_rejected'),
  }));

  api.delete(
    '/ach_payments/scheduled/:id',
    { config: { right: 'send ACH payments' }, schema: { params: BY_ID } },
    async ({ params, memberId }, reply) => {
      scheduled.remove(memberId, params.id);
      return reply.code(204).send();
    },
  );
};
