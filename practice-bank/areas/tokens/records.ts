import { randomBytes } from 'node:crypto';

const LIFETIME_SECONDS = 36000;

interface Grant {
  memberId: string;
  accessToken: string;
  /** Signs the requests made with the access token. */
  secret: string;
  refreshToken: string;
  expiresAt: number;
}

/** The tokens that the bank has given out. */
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
    issue(memberId: string) {
      const grant: Grant = {
        memberId,
        accessToken: newToken(),
        secret: newToken(),
        refreshToken: newToken(),
        expiresAt: Date.now() + LIFETIME_SECONDS * 1000,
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
    /** A refresh token serves once: whoever uses it gets a new one. */
    spendRefreshToken(token: string): string | undefined {
      return withdraw((grant) => grant.refreshToken === token)?.memberId;
    },
    revoke(accessToken: string): void {
      withdraw((grant) => grant.accessToken === accessToken);
    },
  };
}
