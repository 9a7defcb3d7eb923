import type { FastifyReply, FastifyRequest } from 'fastify';
import { type Area, refusal } from '../../server/area.ts';
import { confirmSudo, requireSudo } from '../sudo/routes.ts';
import { CLIENT_ID } from '../tokens/routes.ts';
import { readPublicKey } from './records.ts';

/** The schema of a body that holds these texts and nothing else. */
function texts(...names: string[]) {
  const properties = Object.fromEntries(names.map((name) => [name, { type: 'string', minLength: 1 }]));
  return { schema: { body: { type: 'object', required: names, additionalProperties: false, properties } } };
}

function refuse(reply: FastifyReply, status: number, id: string, message: string): FastifyReply {
  return reply.code(status).send(refusal(id, message));
}

const refuseKey = (reply: FastifyReply) => refuse(reply, 400, 'invalid_public_key', 'That is no public key.');
const refuseDevice = (reply: FastifyReply) =>
  refuse(reply, 404, 'unknown_device', 'This device does not sign for that member.');
const refuseSignature = (reply: FastifyReply) =>
  refuse(reply, 401, 'invalid_signature', 'The signature is not the one of that device.');

const signatureOf = ({ headers }: FastifyRequest) => headers['bio-signature'];

interface Verification {
  nonce: string;
  device_id: string;
}

export const biometrics: Area = (api, bank) => {
  const guarded = { preHandler: requireSudo(bank) };
  const open = { config: { access: 'anyone' } } as const;

  api.get('/biometrics/devices/', async ({ memberId = '' }) => ({
    results: bank.biometrics.list(memberId).map(({ id, deviceId }) => ({ id, device_id: deviceId })),
  }));

  api.post<{ Body: { public_key: string; device_id: string } }>(
    '/biometrics/devices/',
    { ...guarded, ...texts('public_key', 'device_id') },
    async ({ body, memberId = '' }, reply) => {
      const key = readPublicKey(body.public_key);
      if (!key) {
        return refuseKey(reply);
      }
      bank.biometrics.register(memberId, body.device_id, key);
      return reply.code(201).send({});
    },
  );

  api.put<{ Params: { id: string }; Body: { public_key: string } }>(
    '/biometrics/devices/:id/',
    { ...guarded, ...texts('public_key') },
    async ({ body, params, memberId = '' }, reply) => {
      const known = bank.biometrics.list(memberId).find(({ id }) => id === params.id);
      const key = readPublicKey(body.public_key);
      if (!known || !key) {
        return known ? refuseKey(reply) : refuseDevice(reply);
      }
      bank.biometrics.register(memberId, known.deviceId, key);
      return {};
    },
  );

  // The sign-in, before which nobody is known.

  api.post<{ Body: { user_id: string; device_id: string } }>(
    '/biometrics/initialization/',
    { ...open, ...texts('user_id', 'device_id') },
    async ({ body }, reply) => {
      const nonce = bank.biometrics.issueNonce(body.user_id, body.device_id);
      return nonce ? { nonce } : refuseDevice(reply);
    },
  );

  api.post<{ Body: Verification & { user_id: string; client_id: string } }>(
    '/biometrics/verification/',
    { ...open, ...texts('nonce', 'user_id', 'device_id', 'client_id') },
    async (request, reply) => {
      const { nonce, user_id, device_id, client_id } = request.body;
      const member = bank.members.get(user_id);
      if (client_id !== CLIENT_ID) {
        return refuse(reply, 401, 'invalid_client', 'This application is not known here.');
      }
      if (!member || !bank.biometrics.isSigned(nonce, user_id, device_id, signatureOf(request))) {
        return refuseSignature(reply);
      }
      return member.isDisabled
        ? refuse(reply, 403, 'user_disabled', 'Your access has been disabled. Please contact us.')
        : { ...bank.tokens.issue(user_id), user: member.user };
    },
  );

  // The confirmation of a member who is signed in.

  api.post<{ Body: { device_id: string } }>(
    '/sudo/biometrics/initialization/',
    texts('device_id'),
    async ({ body, memberId = '' }, reply) => {
      const nonce = bank.biometrics.issueNonce(memberId, body.device_id);
      return nonce ? { nonce } : refuseDevice(reply);
    },
  );

  api.post<{ Body: Verification }>(
    '/sudo/biometrics/verification/',
    texts('nonce', 'device_id'),
    async (request, reply) => {
      const { nonce, device_id } = request.body;
      if (!bank.biometrics.isSigned(nonce, request.memberId ?? '', device_id, signatureOf(request))) {
        return refuseSignature(reply);
      }
      confirmSudo(request, bank);
      return reply.code(204).send();
    },
  );
};
