import { getRequestSigningTime } from '@/library';
import { hmacSha256Base64 } from '@/platform/digests';
import { SIGNATURE_HASH } from './constants';

/** Signs the current time with the secret of the access token, to prove that the request is recent and authentic. */
export function createSignatureHeaders(token: string, secret: string): { Date: string; Signature: string } {
  const date = getRequestSigningTime().toISOString();
  const signature = hmacSha256Base64(secret, `date: ${date}`);
  return {
    Date: date,
    Signature: `keyId="${token}",algorithm="hmac-${SIGNATURE_HASH}",signature="${signature}",headers="date"`,
  };
}

/** Returns the authorisation headers for requests that aren't sent with `fetchApi`, such as those of image views. */
export function getSignedHeaders(token: string, secret: string): Record<string, string> {
  return { ...(secret && createSignatureHeaders(token, secret)), Authorization: `Bearer ${token}` };
}
