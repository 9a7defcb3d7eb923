import type { FastifyReply } from 'fastify';
import type { Bank } from '../../bank.ts';
import { type Area, refusal } from '../../server/area.ts';
import { challenge } from '../members/challenge.ts';
import type { Member } from '../members/records.ts';

export const CLIENT_ID = 'quelm-practice';

interface TokenRequest {
  grant_type: 'password' | 'refresh_token';
  client_id: string;
  username?: string;
  password?: string;
  device_id?: string;
  one_time_password?: string;
  refresh_token?: string;
}

function refuse(reply: FastifyReply, status: number, id: string, message: string): FastifyReply {
  return reply.code(status).send(refusal(id, message));
}

function findByPassword({ username, password }: TokenRequest, bank: Bank): Member | undefined {
  return [...bank.members.values()].find(
    ({ user, password: known }) => user.username === username?.toLowerCase() && known === password,
  );
}

export const tokens: Area = (api, bank) => {
  const access = { config: { access: 'anyone' } } as const;

  api.post<{ Body?: TokenRequest | null }>('/tokens/', access, async ({ body }, reply) => {
    if (!body || !['password', 'refresh_token'].includes(body.grant_type)) {
      return refuse(reply, 400, 'unsupported_grant_type', 'This is no request for a token.');
    }
    if (body.client_id !== CLIENT_ID) {
      return refuse(reply, 401, 'invalid_client', 'This application is not known here.');
    }
    const isRefresh = body.grant_type === 'refresh_token';
    const member = isRefresh
      ? bank.members.get(bank.tokens.spendRefreshToken(body.refresh_token ?? '') ?? '')
      : findByPassword(body, bank);
    if (!member) {
      const message = isRefresh ? 'Please sign in again.' : 'The username or password is not right.';
      return refuse(reply, 401, 'invalid_grant', message);
    }
    if (member.isDisabled) {
      return refuse(reply, 403, 'user_disabled', 'Your access has been disabled. Please contact us.');
    }
    // Who names no device gets a code on their first.
    const open = isRefresh ? undefined : challenge(member, { device_id: member.devices[0]?.id, ...body });
    return open ? reply.code(401).send(open) : { ...bank.tokens.issue(member.user.id), user: member.user };
  });

  api.delete<{ Body?: { token?: string; client_id?: string } | null }>('/tokens', access, async ({ body }, reply) => {
    if (body?.client_id !== CLIENT_ID) {
      return refuse(reply, 401, 'invalid_client', 'This application is not known here.');
    }
    bank.tokens.revoke(body.token ?? '');
    return reply.code(204).send();
  });
};
