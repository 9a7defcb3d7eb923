/*
 * Describes the bank's endpoints for embedded apps and the shapes of their replies. `API` only
 * builds actions; the hooks send them and pass the replies through the matching reader. A code
 * from `findGrant` or `createGrant` belongs to the challenge sent with it.
 */
import { type Action, createRecordReader } from '@/library';

export interface Authorization {
  code: string;
}

export interface SignedApp {
  url: string;
  signed_request?: string;
}

/**
 * Nested in `readAuthorization`, since the code arrives one level down, as in `{ authorization: {
 * code: 'abc' } }`.
 */
const readCode = createRecordReader<Authorization>({ code: 'text' });

export const readAuthorization = createRecordReader<{ authorization: Authorization }>({ authorization: readCode });
export const readSignedApp = createRecordReader<SignedApp>({ url: 'text', 'signed_request?': 'text' });
export const readToken = createRecordReader<{ token: string }>({ token: 'text' });

const METHOD = 'S256';

export const API = {
  /** The bank returns an error response unless the member has already granted access to the app. */
  findGrant: (clientId: string, challenge: string): Action => ({
    url: `apps/authorize?client_id=${clientId}&code_challenge=${challenge}&code_challenge_method=${METHOD}`,
    options: { method: 'GET', disableCaching: true },
  }),
  createGrant: (clientId: string, challenge: string): Action => ({
    url: 'apps/authorize',
    options: {
      method: 'POST',
      payload: { client_id: clientId, code_challenge: challenge, code_challenge_method: METHOD },
    },
  }),
  // The URL is the same on each launch, so a cached reply would repeat an earlier
  // `signed_request`.
  fetchSignedUrl: (clientId: string): Action => ({
    url: `signed_urls/apps/urls/${clientId}`,
    options: { method: 'GET', disableCaching: true },
  }),
  // `verifier` must come from the pair whose challenge was sent to get `code`.
  exchangeCode: (clientId: string, code: string, verifier: string): Action => ({
    url: 'tokens',
    options: {
      method: 'POST',
      payload: {
        code,
        grant_type: 'authorization_code',
        code_verifier: verifier,
        client_id: clientId,
        scope: 'read write',
      },
    },
  }),
};
