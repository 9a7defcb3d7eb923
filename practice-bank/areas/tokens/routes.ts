/*
 * Issues and revokes access tokens. A client signs in with a username and password, and with a
 * one-time code if the challenge asks for one, or it trades in a refresh token for a new grant.
 * Both ways check the client id first and end in the same check that the member exists and isn't
 * disabled. They return the new tokens along with the user.
 */
import type { Area } from '../../server/area.ts';
import { createHttpError, HttpError } from '../../server/refusals.ts';
import { fields, TEXT } from '../../server/schemas.ts';
import { challenge } from '../members/challenge.ts';
import type { Member } from '../members/records.ts';
import { FULL_SCOPE } from './records.ts';

export const CLIENT_ID = 'quelm-practice';

const TOKEN_REQUEST = fields(
  { grant_type: TEXT, client_id: TEXT },
  {
    scope: TEXT,
    username: TEXT,
    password: TEXT,
    device_id: TEXT,
    one_time_password: TEXT,
    refresh_token: TEXT,
  },
);

function checkClient(clientId: string): void {
  if (clientId !== CLIENT_ID) {
    throw createHttpError(401, 'invalid_client', 'This application is not known here.');
  }
}

/** Throws if the scope is empty or contains an unknown value. */
function parseScope(text = ''): string {
  const known = FULL_SCOPE.split(' ');
  if (!text.split(' ').every((word) => known.includes(word))) {
    throw createHttpError(400, 'invalid_scope', `A token can be made for: ${FULL_SCOPE}`);
  }
  return text;
}

export const tokens: Area = (api, bank) => {
  const access = { config: { access: 'anyone' } } as const;

  // An unknown member gives 401 with the caller's message, a disabled one 403.
  function getEnabled(member: Member | undefined, message: string): Member {
    if (!member) {
      throw createHttpError(401, 'invalid_grant', message);
    }
    if (member.isDisabled) {
      throw createHttpError(403, 'user_disabled', 'Your access has been disabled. Please contact us.');
    }
    return member;
  }

  api.post('/tokens/', { ...access, schema: { body: TOKEN_REQUEST } }, async ({ body }) => {
    // What is left in `answer` is the device id and the one-time code, which are passed on to the
    // challenge.
    const { grant_type, client_id, refresh_token = '', scope, username, password, ...answer } = body;
    checkClient(client_id);
    if (grant_type === 'refresh_token') {
      // The token is spent before the member is checked, so it can't be used again even if the
      // request then fails.
      const grant = bank.tokens.spendRefreshToken(refresh_token);
      const { user } = getEnabled(bank.members.get(grant?.memberId ?? ''), 'Please sign in again.');
      // The new grant takes over the old one's scope; a scope in the request body has no effect
      // here.
      return { ...bank.tokens.issue(user.id, grant?.scope), user };
    }
    if (grant_type !== 'password') {
      throw createHttpError(400, 'unsupported_grant_type', 'This is no request for a token.');
    }
    // Comes before the password check, so a missing or unknown scope gives 400 whatever the
    // credentials are.
    const granted = parseScope(scope);
    // Only the typed name is lower-cased, so stored usernames have to be in lower case to match.
    // Passwords are compared exactly.
    const found = [...bank.members.values()].find(
      (member) => member.user.username === username?.toLowerCase() && member.password === password,
    );
    // The message is the same for a wrong name and a wrong password, so it doesn't tell which
    // usernames exist.
    const member = getEnabled(found, 'The username or password is not right.');
    // Without a `device_id`, the code is sent to the member's first device.
    const open = challenge(member, { device_id: member.devices[0]?.id, ...answer });
    // A result means that the challenge is still open. It becomes the body of the 401, and no
    // token is issued.
    if (open) {
      throw new HttpError(401, open);
    }
    // Set on a password sign-in only; refreshing a token leaves it unchanged.
    member.signedInAt = Date.now();
    return { ...bank.tokens.issue(member.user.id, granted), user: member.user };
  });

  const ending = fields({ client_id: TEXT }, { token: TEXT });
  api.delete('/tokens', { ...access, schema: { body: ending } }, async ({ body }, reply) => {
    checkClient(body.client_id);
    // Removes the whole grant, so its refresh token stops working too. An unknown token also ends
    // in 204.
    bank.tokens.revoke(body.token ?? '');
    return reply.code(204).send();
  });
};
