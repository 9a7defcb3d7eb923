import { randomBytes } from 'node:crypto';

const LIFETIME_SECONDS = 36000;

/** OAuth scopes that the bank's own application requests. */
export const FULL_SCOPE = 'openid read write write:preferences read:profile';

export interface Grant {
  memberId: string;
  accessToken: string;
  /** Key for signing requests with this access token. */
  secret: string;
  refreshToken: string;
  expiresAt: number;
  /** OAuth scopes, separated by spaces. */
  scope: string;
}

export function createTokens() {
  const grants = new Set<Grant>();
  const find = (matches: (grant: Grant) => boolean) => [...grants].find(matches);
  const withdraw = (matches: (grant: Grant) => boolean) => {
    const grant = find(matches);
    if (grant) {
      grants.delete(grant);
    }
    return grant;
  };
  const newToken = () => randomBytes(24).toString('base64url');
  return {
    issue(memberId: string, scope = FULL_SCOPE) {
      const grant: Grant = {
        memberId,
        accessToken: newToken(),
        secret: newToken(),
        refreshToken: newToken(),
        expiresAt: Date.now() + LIFETIME_SECONDS * 1000,
        scope,
      };
      grants.add(grant);
      return {
        token_type: 'Bearer',
        access_token: grant.accessToken,
        secret: grant.secret,
        refresh_token: grant.refreshToken,
        expires_in: LIFETIME_SECONDS,
      };
    },
    findByAccessToken: (token: string) => find((grant) => grant.accessToken === token && grant.expiresAt > Date.now()),
    /** Invalidates a refresh token and returns its grant. Each refresh token can be used once. */
    spendRefreshToken(token: string): Grant | undefined {
      return withdraw((grant) => grant.refreshToken === token);
    },
    revoke(accessToken: string): void {
      withdraw((grant) => grant.accessToken === accessToken);
    },
  };
}
