/*
 * Simulates the biometric sensor with real RSA keys from Node. `createKeys` puts the private key
 * into the phone memory and `signWithOptions` signs with it, so signatures can be verified with
 * the returned public key. Signing and authentication both take the prompt's result from the
 * sensor's `outcome`.
 */
import { generateKeyPairSync, sign } from 'node:crypto';
import { getPhoneMemory } from '../../phoneMemory';

export const BiometricStrength = { Strong: 'strong' };

/** Returns the error code of a biometric prompt, or undefined if the member was recognised. */
async function ask(): Promise<string | undefined> {
  const { outcome } = getPhoneMemory().sensor;
  if (outcome === 'unanswered') {
    // Never settles, so the caller keeps waiting as if the prompt were still open.
    return new Promise(() => {});
  }
  return { recognised: undefined, cancelled: 'USER_CANCEL', 'locked out': 'BIOMETRIC_LOCKOUT' }[outcome];
}

export async function isSensorAvailable() {
  const { error, ...state } = getPhoneMemory().sensor.state;
  return { ...state, errorCode: error };
}

export async function authenticateWithOptions() {
  const code = await ask();
  if (code) {
    // Rejects with the code as a property of the error, whereas `signWithOptions` resolves with
    // `success: false`.
    throw Object.assign(new Error('Authentication failed'), { code });
  }
  return { success: true };
}

export async function getKeyAttributes() {
  return { exists: Boolean(getPhoneMemory().sensor.privateKey) };
}

/** Returns the public key in PKCS #1 format, as on iOS. */
export async function createKeys() {
  const { privateKey, publicKey } = generateKeyPairSync('rsa', { modulusLength: 2048 });
  Object.assign(getPhoneMemory().sensor, { privateKey, isKeyInvalidated: false });
  return { publicKey: publicKey.export({ type: 'pkcs1', format: 'der' }).toString('base64') };
}

export async function signWithOptions({ data }: { data: string }) {
  const { privateKey, isKeyInvalidated } = getPhoneMemory().sensor;
  // Checked before the prompt, so a missing or invalidated key fails whatever the `outcome` is.
  if (!privateKey || isKeyInvalidated) {
    return { success: false, errorCode: 'BIOMETRY_CURRENT_SET_CHANGED' };
  }
  const errorCode = await ask();
  return errorCode
    ? { success: false, errorCode }
    : { success: true, signature: sign('sha256', Buffer.from(data), privateKey).toString('base64') };
}
