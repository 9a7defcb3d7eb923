/*
 * Checks each API request before its handler runs, and stores the id of the signed-in member on
 * the request. The route's configuration decides how much is checked: the API version applies to
 * every known route, while credentials and rights are skipped where anonymous access is allowed.
 * Otherwise the access token leads to a grant, whose secret verifies the signature and whose scope
 * and member then limit what the request may do. A failed check throws an HTTP error, which ends
 * the request.
 */
import { createHmac, timingSafeEqual } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { Grant } from '../areas/tokens/records.ts';
import type { Bank } from '../bank.ts';
import { createHttpError, createPaymentError } from './refusals.ts';
import { isAllowed, movesMoney } from './rights.ts';

const API_VERSION = '0016';
const CLOCK_TOLERANCE_MS = 5 * 60 * 1000;
/**
 * Accepts only lowercase UUIDs of version 4, which have a 4 at the start of the third group.
 */
const KEY = /^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/;
const SIGNATURE = /^keyId="([^"]+)",algorithm="hmac-sha256",signature="([^"]+)",headers="date"$/;

function isSameText(one: string, other: string): boolean {
  const [oneBytes, otherBytes] = [Buffer.from(one), Buffer.from(other)];
  // `timingSafeEqual` throws if the lengths differ, so they are compared first, in bytes rather
  // than characters.
  return oneBytes.length === otherBytes.length && timingSafeEqual(oneBytes, otherBytes);
}

/** True if `date` is the current time, in exactly the ISO format that the application signs. */
function isNow(date: string, { clock }: Bank): boolean {
  // `Date.parse` also reads other formats, such as that of `toUTCString`, so the format needs its
  // own check.
  const isExact = /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$/.test(date);
  return isExact && clock.isNow(Date.parse(date), CLOCK_TOLERANCE_MS);
}

const refuseCredentials = (fault: string) => createHttpError(401, 'invalid_credentials', fault);

/** Returns the grant of the request's access token. Throws if the token, date or signature is invalid. */
function identify({ headers }: FastifyRequest, bank: Bank): Grant {
  const token = headers.authorization?.match(/^Bearer (.+)$/)?.[1];
  if (!token) {
    throw refuseCredentials('There is no bearer token.');
  }
  const grant = bank.tokens.findByAccessToken(token);
  if (!grant) {
    throw refuseCredentials('The access token is unknown or has expired.');
  }
  const date = headers.date ?? '';
  if (!isNow(date, bank)) {
    throw refuseCredentials(`The date "${date}" is not the current time.`);
  }
  // Without a match, `keyId` is undefined and therefore differs from the token, which rejects the
  // request.
  const [, keyId, signature = ''] = String(headers.signature ?? '').match(SIGNATURE) ?? [];
  const expected = createHmac('sha256', grant.secret).update(`date: ${date}`).digest('base64');
  if (keyId !== token || !isSameText(signature, expected)) {
    throw refuseCredentials('The signature is missing or wrong.');
  }
  return grant;
}

/** Throws if the token's scope or the member's permissions are insufficient, or a payment has no idempotency key. */
function checkRights(request: FastifyRequest, { memberId, scope }: Grant, bank: Bank): void {
  const { method, headers, routeOptions } = request;
  const { right: asked } = routeOptions.config;
  const right = typeof asked === 'function' ? asked(request) : asked;
  const isRead = method === 'GET' || method === 'HEAD';
  const member = bank.members.get(memberId);
  // Checked on each request, so a token that was issued earlier stops working once its member is
  // disabled.
  if (member?.isDisabled) {
    throw createHttpError(403, 'user_disabled', 'Your access has been disabled. Please contact us.');
  }
  // Compares whole words of the scope: `openid read` permits a GET, but not a POST.
  if (!scope.split(' ').includes(isRead ? 'read' : 'write')) {
    throw createHttpError(403, 'insufficient_scope', `The token was made for: ${scope}`);
  }
  if (right && !isAllowed(member?.user.business_permissions, right, isRead)) {
    throw createHttpError(403, 'permission_denied', `Your role does not allow you to ${right}.`);
  }
  // A missing header becomes the text "undefined", which doesn't match the pattern either.
  if (method === 'POST' && movesMoney(right) && !KEY.test(String(headers['idempotency-key']))) {
    throw createPaymentError('missing_key', 'A payment needs an idempotency key: a random UUID of version 4.');
  }
}

/** Rejects requests with an unsupported API version, invalid credentials or insufficient permissions. */
export function checkRequests(api: FastifyInstance, bank: Bank): void {
  api.decorateRequest('memberId', '');
  // Fastify runs this hook after parsing the body and before validating it. A `right` function can
  // therefore read the body, and invalid credentials are reported before invalid fields.
  api.addHook('preValidation', async (request) => {
    if (request.is404) {
      return;
    }
    const { access = 'member', apiVersion = API_VERSION } = request.routeOptions.config;
    if (![apiVersion].flat().includes(String(request.headers['api-version']))) {
      throw createHttpError(400, 'unsupported_api_version', `This URL requires API-Version ${apiVersion}.`);
    }
    // One of the two headers is enough to require full verification, so on a route with `both`, an
    // expired token gives a 401 instead of the anonymous answer.
    const isAnonymous = !request.headers.authorization && !request.headers.signature;
    if (access === 'anyone' || (access === 'both' && isAnonymous)) {
      return;
    }
    const grant = identify(request, bank);
    request.memberId = grant.memberId;
    checkRights(request, grant, bank);
  });
}
