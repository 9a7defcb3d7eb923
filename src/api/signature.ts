import { getSigningTime } from '@/library';
import { hmacSha256Base64 } from '@/platform/digests';
import { SIGNATURE_HASH } from './constants';

/** Proves to the server that the request was made just now by the holder of the token's signing secret. */
export function createSignatureHeaders(token: string, secret: string): { Date: string; Signature: string } {
  const date = getSigningTime().toISOString();
  const signature = hmacSha256Base64(secret, `date: ${date}`);
  return {
    Date: date,
    Signature: `keyId="${token}",algorithm="hmac-${SIGNATURE_HASH}",signature="${signature}",headers="date"`,
  };
}

/** The authorisation headers for a request that something else sends, such as an image view. Without a secret it isn't signed. */
export function getSignedHeaders(token: string, secret: string): Record<string, string> {
  return { ...(secret && createSignatureHeaders(token, secret)), Authorization: `Bearer ${token}` };
}
