import { bytesToBase64 } from '@/platform/base64';
import { sha256Base64 } from '@/platform/digests';
import { randomBytes } from '@/platform/secureRandom';

const VERIFIER_BYTES = 32;

function toUrlAlphabet(base64: string): string {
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
  const verifier = toUrlAlphabet(bytesToBase64(randomBytes(VERIFIER_BYTES)));
  return { verifier, challenge: toUrlAlphabet(sha256Base64(verifier)) };
}
