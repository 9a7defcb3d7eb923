import { bytesToBase64 } from '@/platform/base64';
import { sha256Base64 } from '@/platform/digests';
import { randomBytes } from '@/platform/secureRandom';

const VERIFIER_BYTES = 32;

function toBase64Url(base64: string): string {
  return base64.replaceAll('+', '-').replaceAll('/', '_').replaceAll('=', '');
}

interface PkcePair {
  /** Proves later that a code was asked for from here. */
  verifier: string;
  /** Goes along when the code is asked for. */
  challenge: string;
}

/** Each request for a code needs a pair of its own. */
export function createPkcePair(): PkcePair {
  const verifier = toBase64Url(bytesToBase64(randomBytes(VERIFIER_BYTES)));
  return { verifier, challenge: toBase64Url(sha256Base64(verifier)) };
}
