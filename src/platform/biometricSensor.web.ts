/*
 * Simulates a biometric sensor in the browser with a real RSA key pair, which is kept in an object
 * store under one fixed key. The `sensor` entry in `localStorage` is read again at each step, so a
 * simulated error takes effect without a reload. `createKeys` must run before `sign` can return a
 * signature.
 */
import { bytesToBase64 } from './base64';
import type { BiometricSensor } from './biometricSensor.types';
import { openObjectStore, toPromise } from './browserDatabase';

const KEY_PAIR = 'biometric-key-pair';
const ALGORITHM = { name: 'RSASSA-PKCS1-v1_5', hash: 'SHA-256' };

/**
 * Errors of the simulated sensor, which otherwise recognises every user. Set one with `localStorage.sensor =
 * 'cancelled'`, for instance. Creating a new key pair resets "keyInvalidated".
 */
type SimulatedError = 'none' | 'cancelled' | 'lockedOut' | 'keyInvalidated';

function isErrorSimulated(trouble: SimulatedError): boolean {
  return localStorage.getItem('sensor') === trouble;
}

async function readKeyPair(): Promise<CryptoKeyPair | undefined> {
  return toPromise((await openObjectStore()).get(KEY_PAIR));
}

/** Returns false if the prompt is cancelled. */
function simulatePrompt(): boolean {
  if (isErrorSimulated('lockedOut')) {
    throw new Error('Too many attempts. Try again later.');
  }
  return !isErrorSimulated('cancelled');
}

export const biometricSensor: BiometricSensor = {
  notEnrolledErrors: [],
  // Without a `sensor` entry the sensor is available; only the stored text "none" removes it.
  readState: async () =>
    isErrorSimulated('none')
      ? { available: false, error: 'There is no sensor.' }
      : { available: true, biometryType: 'Biometrics' },
  prompt: async () => (simulatePrompt() ? { success: true } : { success: false, error: 'User cancellation' }),
  hasKeys: async () => Boolean(await readKeyPair()),
  createKeys: async () => {
    // The bytes 1, 0, 1 are the usual public exponent 65537.
    const size = { modulusLength: 2048, publicExponent: new Uint8Array([1, 0, 1]) };
    // `false` makes the private key non-extractable: it can sign, but not be exported. The public
    // key can still be exported below.
    const pair = await crypto.subtle.generateKey({ ...ALGORITHM, ...size }, false, ['sign', 'verify']);
    await toPromise((await openObjectStore()).put(pair, KEY_PAIR));
    if (isErrorSimulated('keyInvalidated')) {
      localStorage.removeItem('sensor');
    }
    return bytesToBase64(new Uint8Array(await crypto.subtle.exportKey('spki', pair.publicKey)));
  },
  sign: async (_message, text) => {
    const pair = await readKeyPair();
    // Checked before the prompt, so a missing key pair is reported as invalidated without asking
    // the user.
    if (!pair || isErrorSimulated('keyInvalidated')) {
      return { isKeyInvalidated: true };
    }
    // A cancelled prompt gives a result without a signature, while a simulated lockout makes
    // `sign` reject.
    if (!simulatePrompt()) {
      return {};
    }
    const signature = await crypto.subtle.sign(ALGORITHM, pair.privateKey, new TextEncoder().encode(text));
    return { signature: bytesToBase64(new Uint8Array(signature)) };
  },
  openSettings: async () => {},
};
