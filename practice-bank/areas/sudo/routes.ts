import type { FastifyReply, FastifyRequest } from 'fastify';
import type { Bank } from '../../bank.ts';
import { type Area, refusal } from '../../server/area.ts';
import { type ChallengeAnswer, challenge } from '../members/challenge.ts';

function tokenOf({ headers }: FastifyRequest): string {
  return headers.authorization?.replace('Bearer ', '') ?? '';
}

/** A member without a second factor has nothing to confirm themselves with, and the bank doesn't ask. */
function isConfirmed(request: FastifyRequest, bank: Bank): boolean {
  const hasDevices = Boolean(bank.members.get(request.memberId ?? '')?.devices.length);
  return !hasDevices || bank.sudo.isConfirmed(tokenOf(request));
}

/** From here on the bank takes guarded writes from the sign-in that this request belongs to. */
export function confirmSudo(request: FastifyRequest, bank: Bank): void {
  bank.sudo.confirm(tokenOf(request));
}

/**
 * Guards a write that the bank takes only from a member who has just confirmed who they are:
 * `api.post('/wires', { preHandler: requireSudo(bank) }, …)`.
 */
export function requireSudo(bank: Bank) {
  return async (request: FastifyRequest, reply: FastifyReply) => {
    if (!isConfirmed(request, bank)) {
      return reply.code(401).send(refusal('sudo_authentication_failed', 'Please confirm that it is you.'));
    }
  };
}

const TEXT = { type: 'string', minLength: 1 };

const ANSWER_SCHEMA = {
  type: 'object',
  additionalProperties: false,
  properties: { device_id: TEXT, one_time_password: TEXT },
  dependencies: { one_time_password: ['device_id'] },
};

export const sudo: Area = (api, bank) => {
  api.get('/sudo', async (request, reply) =>
    isConfirmed(request, bank)
      ? reply.code(204).send()
      : reply.code(404).send(refusal('not_found', 'This session has not been confirmed.')),
  );

  api.post<{ Body: ChallengeAnswer }>('/sudo', { schema: { body: ANSWER_SCHEMA } }, async (request, reply) => {
    const member = bank.members.get(request.memberId ?? '');
    const open = member && challenge(member, request.body);
    if (open) {
      return reply.code(401).send(open);
    }
    confirmSudo(request, bank);
    return reply.code(204).send();
  });
};
