/*
 * Lets members register devices that hold a private key, and accepts a device's signature for
 * signing in or for re-authentication. Both uses take two requests: initialization issues a nonce,
 * and verification checks the signature of that nonce, which arrives in a header. All routes share
 * one book of registrations and nonces. Registering or changing a key passes the sudo check first,
 * while the sign-in routes are open to anyone and so take the member's id from the body.
 */
import type { FastifyRequest } from 'fastify';
import type { Area } from '../../server/area.ts';
import { createHttpError } from '../../server/refusals.ts';
import { BY_ID, FILLED, fields } from '../../server/schemas.ts';
import { confirmSudo, requireSudo } from '../sudo/routes.ts';
import { CLIENT_ID } from '../tokens/routes.ts';
import { createBiometrics, readPublicKey } from './records.ts';

function parseKey(text: string) {
  const key = readPublicKey(text);
  if (!key) {
    throw createHttpError(400, 'invalid_public_key', 'That is no public key.');
  }
  return key;
}

const createUnknownDeviceError = () =>
  createHttpError(404, 'unknown_device', 'This device does not sign for that member.');

/**
 * Node gives header names in lower case. Without the header this is undefined, which isSigned
 * converts to text that doesn't verify, so the request ends in the 401 below.
 */
const signatureOf = ({ headers }: FastifyRequest) => headers['bio-signature'];

const VERIFICATION = { nonce: FILLED, device_id: FILLED };

export const biometrics: Area = (api, bank) => {
  const book = bank.records(createBiometrics);
  const guarded = { preHandler: requireSudo(bank) };
  const open = { config: { access: 'anyone' } } as const;

  function issueNonce(memberId: string, deviceId: string) {
    const nonce = book.issueNonce(memberId, deviceId);
    if (!nonce) {
      throw createUnknownDeviceError();
    }
    return { nonce };
  }

  // Uses up the nonce even if the check fails, because isSigned deletes it first. After a failure
  // the device must request a new one.
  function checkSignature(request: FastifyRequest, nonce: string, memberId: string, deviceId: string): void {
    if (!book.isSigned(nonce, memberId, deviceId, signatureOf(request))) {
      throw createHttpError(401, 'invalid_signature', 'The signature is not the one of that device.');
    }
  }

  api.get('/biometrics/devices/', async ({ memberId }) => ({
    results: book.list(memberId).map(({ id, deviceId }) => ({ id, device_id: deviceId })),
  }));

  api.post(
    '/biometrics/devices/',
    { ...guarded, schema: { body: fields({ public_key: FILLED, device_id: FILLED }) } },
    async ({ body, memberId }, reply) => {
      // parseKey runs before register, so an invalid key throws and leaves an existing
      // registration unchanged.
      book.register(memberId, body.device_id, parseKey(body.public_key));
      return reply.code(201).send({});
    },
  );

  api.put(
    '/biometrics/devices/:id/',
    { ...guarded, schema: { params: BY_ID, body: fields({ public_key: FILLED }) } },
    async ({ body, params, memberId }) => {
      // Only the member's own registrations are searched, so the id of another member's device
      // gives the same 404 as an unknown id.
      const known = book.list(memberId).find(({ id }) => id === params.id);
      if (!known) {
        throw createUnknownDeviceError();
      }
      // The entry is found by member and device and changed in place. It keeps its id, and nonces
      // that were already issued are checked against the new key.
      book.register(memberId, known.deviceId, parseKey(body.public_key));
      return {};
    },
  );

  // Routes for signing in. They require no access token.

  api.post(
    '/biometrics/initialization/',
    { ...open, schema: { body: fields({ user_id: FILLED, device_id: FILLED }) } },
    async ({ body }) => issueNonce(body.user_id, body.device_id),
  );

  api.post(
    '/biometrics/verification/',
    { ...open, schema: { body: fields({ ...VERIFICATION, user_id: FILLED, client_id: FILLED }) } },
    async (request) => {
      const { nonce, user_id, device_id, client_id } = request.body;
      if (client_id !== CLIENT_ID) {
        throw createHttpError(401, 'invalid_client', 'This application is not known here.');
      }
      // The signature comes first, so a caller who can't sign gets a 401 and doesn't learn whether
      // the member is disabled.
      checkSignature(request, nonce, user_id, device_id);
      const member = bank.members.get(user_id);
      if (!member || member.isDisabled) {
        throw createHttpError(403, 'user_disabled', 'Your access has been disabled. Please contact us.');
      }
      return { ...bank.tokens.issue(user_id), user: member.user };
    },
  );

  // Routes for the re-authentication of a signed-in member.

  api.post(
    '/sudo/biometrics/initialization/',
    { schema: { body: fields({ device_id: FILLED }) } },
    async ({ body, memberId }) => issueNonce(memberId, body.device_id),
  );

  api.post('/sudo/biometrics/verification/', { schema: { body: fields(VERIFICATION) } }, async (request, reply) => {
    const { nonce, device_id } = request.body;
    checkSignature(request, nonce, request.memberId, device_id);
    // Reached only if checkSignature hasn't thrown.
    confirmSudo(request, bank);
    return reply.code(204).send();
  });
};
