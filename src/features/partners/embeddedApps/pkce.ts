import { bytesToBase64 } from '@/platform/base64';
import { sha256Base64 } from '@/platform/digests';
import { randomBytes } from '@/platform/secureRandom';

const VERIFIER_BYTES = 32;

function toBase64Url(base64: string): string {
  return base64.replaceAll('+', '-').replaceAll('/', '_').replaceAll('=', '');
}

interface PkcePair {
  /** Secret for the token request. Proves that the same client requested the authorization code. */
  verifier: string;
  /** Hash of the verifier, sent with the authorization request. */
  challenge: string;
}

/** Creates a PKCE pair. Each authorization request needs a new one. */
export function createPkcePair(): PkcePair {
  const verifier = toBase64Url(bytesToBase64(randomBytes(VERIFIER_BYTES)));
  return { verifier, challenge: toBase64Url(sha256Base64(verifier)) };
}
