import type { FastifyRequest } from 'fastify';
import type { Bank } from '../../bank.ts';
import type { Area } from '../../server/area.ts';
import { createHttpError, HttpError } from '../../server/refusals.ts';
import { FILLED, fields } from '../../server/schemas.ts';
import { challenge } from '../members/challenge.ts';

function tokenOf({ headers }: FastifyRequest): string {
  return headers.authorization?.replace('Bearer ', '') ?? '';
}

/** True if the member has recently re-authenticated. Members without a two-factor device don't have to. */
function isConfirmed(request: FastifyRequest, bank: Bank): boolean {
  const hasDevices = Boolean(bank.members.get(request.memberId)?.devices.length);
  return !hasDevices || bank.sudo.isConfirmed(tokenOf(request));
}

/** Marks the session of this request as re-authenticated for the next five minutes. */
export function confirmSudo(request: FastifyRequest, bank: Bank): void {
  bank.sudo.confirm(tokenOf(request));
}

/**
 * Returns a hook that requires a recent re-authentication: `api.post('/wires', { preHandler: requireSudo(bank) }, …)`.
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
