/*
 * Simulates a biometric prompt and signing key with the sensor data in the phone memory. Failures
 * take two forms: a lockout or an unusable key rejects, while a cancelled prompt resolves with
 * `success: false` and a text. `createSignature` needs a stored key, which `createKeys` provides.
 */
import { generateKeyPairSync, sign } from 'node:crypto';
import { getPhoneMemory } from '../phoneMemory';

/** Fails in the system's own words. */
async function ask(): Promise<{ success: boolean; error?: string }> {
  const { outcome } = getPhoneMemory().sensor;
  if (outcome === 'locked out') {
    throw new Error('Too many attempts. Try again later.');
  }
  if (outcome === 'unanswered') {
    return new Promise(() => {});
  }
  return outcome === 'recognised' ? { success: true } : { success: false, error: 'User cancellation' };
}

export default class ReactNativeBiometrics {
  async isSensorAvailable() {
    return getPhoneMemory().sensor.state;
  }

  async simplePrompt() {
    return ask();
  }

  async biometricKeysExist() {
    return { keysExist: Boolean(getPhoneMemory().sensor.privateKey) };
  }

  async createKeys() {
    const { privateKey, publicKey } = generateKeyPairSync('rsa', { modulusLength: 2048 });
    // Replaces an earlier key and clears its invalidation, so signing works again.
    Object.assign(getPhoneMemory().sensor, { privateKey, isKeyInvalidated: false });
    // SPKI wraps the key with its algorithm, so a verifier must not read it as PKCS #1.
    return { publicKey: publicKey.export({ type: 'spki', format: 'der' }).toString('base64') };
  }

  async createSignature({ payload }: { payload: string }) {
    const { privateKey, isKeyInvalidated } = getPhoneMemory().sensor;
    if (!privateKey || isKeyInvalidated) {
      throw new Error('Error generating signature: Key permanently invalidated');
    }
    const result = await ask();
    // A cancelled prompt passes through without a signature; a lockout has already thrown in
    // `ask`.
    return result.success
      ? { ...result, signature: sign('sha256', Buffer.from(payload), privateKey).toString('base64') }
      : result;
  }
}
