import type { FastifyRequest } from 'fastify';
import type { Bank } from '../../bank.ts';
import type { Area } from '../../server/area.ts';
import { createHttpError, HttpError } from '../../server/refusals.ts';
import { FILLED, fields } from '../../server/schemas.ts';
import { challenge } from '../members/challenge.ts';

function tokenOf({ headers }: FastifyRequest): string {
  return headers.authorization?.replace('Bearer ', '') ?? '';
}

/** A member without a second factor has nothing to confirm themselves with, and the bank doesn't ask. */
function isConfirmed(request: FastifyRequest, bank: Bank): boolean {
  const hasDevices = Boolean(bank.members.get(request.memberId)?.devices.length);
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
  return async (request: FastifyRequest) => {
    if (!isConfirmed(request, bank)) {
      throw createHttpError(401, 'sudo_authentication_failed', 'Please confirm that it is you.');
    }
  };
}

const ANSWER = {
  ...fields({}, { device_id: FILLED, one_time_password: FILLED }),
  dependencies: { one_time_password: ['device_id'] },
};

export const sudo: Area = (api, bank) => {
  api.get('/sudo', async (request, reply) => {
    if (!isConfirmed(request, bank)) {
      throw createHttpError(404, 'not_found', 'This session has not been confirmed.');
    }
    return reply.code(204).send();
  });

  api.post('/sudo', { schema: { body: ANSWER } }, async (request, reply) => {
    const member = bank.members.get(request.memberId);
    const open = member && challenge(member, request.body);
    if (open) {
      throw new HttpError(401, open);
    }
    confirmSudo(request, bank);
    return reply.code(204).send();
  });
};
