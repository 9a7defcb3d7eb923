import { createHmac, timingSafeEqual } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { Bank } from '../bank.ts';
import { refusal } from './area.ts';

const API_VERSION = '0016';
const CLOCK_TOLERANCE_MS = 5 * 60 * 1000;
const SIGNATURE = /^keyId="([^"]+)",algorithm="hmac-sha256",signature="([^"]+)",headers="date"$/;

function isSameText(one: string, other: string): boolean {
  const [oneBytes, otherBytes] = [Buffer.from(one), Buffer.from(other)];
  return oneBytes.length === otherBytes.length && timingSafeEqual(oneBytes, otherBytes);
}

/** The exact form matters, because the signature is made over this text. */
function isNow(date: string): boolean {
  const isExact = /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$/.test(date);
  return isExact && Math.abs(Date.now() - Date.parse(date)) <= CLOCK_TOLERANCE_MS;
}

/** Finds the member behind a request, or says what is wrong with its credentials. */
function identify({ headers }: FastifyRequest, bank: Bank): { memberId: string } | { fault: string } {
  const token = headers.authorization?.match(/^Bearer (.+)$/)?.[1];
  if (!token) {
    return { fault: 'There is no bearer token.' };
  }
  const grant = bank.tokens.findByAccessToken(token);
  if (!grant) {
    return { fault: 'The access token is unknown or has expired.' };
  }
  const date = headers.date ?? '';
  if (!isNow(date)) {
    return { fault: `The date "${date}" is not now.` };
  }
  const [, keyId, signature = ''] = String(headers.signature ?? '').match(SIGNATURE) ?? [];
  const expected = createHmac('sha256', grant.secret).update(`date: ${date}`).digest('base64');
  if (keyId !== token || !isSameText(signature, expected)) {
    return { fault: 'The signature is missing or wrong.' };
  }
  return { memberId: grant.memberId };
}

/** Refuses requests of another API version, and those that don't prove who sent them. */
export function checkRequests(api: FastifyInstance, bank: Bank): void {
  api.addHook('preValidation', async (request, reply) => {
    if (request.is404) {
      return;
    }
    const { access = 'member', apiVersion = API_VERSION } = request.routeOptions.config;
    if (![apiVersion].flat().includes(String(request.headers['api-version']))) {
      return reply.code(400).send(refusal('unsupported_api_version', `This address speaks API-Version ${apiVersion}.`));
    }
    const isAnonymous = !request.headers.authorization && !request.headers.signature;
    if (access === 'anyone' || (access === 'both' && isAnonymous)) {
      return;
    }
    const identity = identify(request, bank);
    if ('fault' in identity) {
      return reply.code(401).send(refusal('invalid_credentials', identity.fault));
    }
    request.memberId = identity.memberId;
  });
}
