/*
 * Runs the OAuth authorization code flow for embedded applications. A member's consent is recorded
 * once, after which `/apps/authorize` hands out codes without asking again. The application then
 * trades its code and verifier for an access token at `/tokens`.
 */
import type { Area } from '../../server/area.ts';
import { createHttpError } from '../../server/refusals.ts';
import { FILLED, fields, oneOf, type Schema } from '../../server/schemas.ts';
import { createAppGrants } from './records.ts';

/** SHA-256 hash of the code verifier, in base64url without padding. */
const CHALLENGE: Schema<string> = { type: 'string', pattern: '^[\\w-]{43}$' };

const ASKED = fields({ client_id: FILLED, code_challenge: CHALLENGE, code_challenge_method: oneOf('S256') });

/** Lets members authorise embedded applications of partners, with OAuth and PKCE. */
export const embeddedApps: Area = (api, bank) => {
  const grants = bank.records(createAppGrants);

  function checkApp(clientId: string): void {
    // An institution without a list of applications refuses them all.
    if (!bank.institution.privateRecord.apps?.some(({ client_id }) => client_id === clientId)) {
      throw createHttpError(404, 'app_not_found', 'There is no such application.');
    }
  }
  // The code remembers the member, the application and the challenge, because the later exchange
  // has no signed-in member to take them from.
  const authorize = (memberId: string, { client_id: clientId, code_challenge: challenge }: Record<string, string>) => ({
    authorization: { code: grants.createCode({ memberId, clientId: clientId ?? '', challenge: challenge ?? '' }) },
  });

  // Without the member's consent, the response is an empty object, because browsers log errors to the console.
  api.get('/apps/authorize', { schema: { querystring: ASKED } }, async ({ query, memberId }) =>
    grants.isGranted(memberId, query.client_id) ? authorize(memberId, query) : {},
  );

  api.post('/apps/authorize', { schema: { body: ASKED } }, async ({ body, memberId }) => {
    // Has to come before `grant`, or consent would be stored for an application that the
    // institution doesn't list.
    checkApp(body.client_id);
    grants.grant(memberId, body.client_id);
    return authorize(memberId, body);
  });

  const exchange = fields({
    code: FILLED,
    grant_type: oneOf('authorization_code'),
    code_verifier: FILLED,
    client_id: FILLED,
    scope: FILLED,
  });
  // Open to anyone, since the code and its verifier stand in for a login.
  api.post('/tokens', { config: { access: 'anyone' }, schema: { body: exchange } }, async ({ body }) => {
    // Spends the code even if the client id or verifier is wrong, so a failed attempt can't be
    // repeated with the same code.
    const code = grants.spendCode(body.code, body.client_id, body.code_verifier);
    if (!code) {
      throw createHttpError(401, 'invalid_grant', 'This code is not good, or no longer.');
    }
    return { token: bank.tokens.issue(code.memberId, body.scope).access_token };
  });
};
