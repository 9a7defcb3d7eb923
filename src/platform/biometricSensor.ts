import {
  authenticateWithOptions,
  BiometricStrength,
  createKeys,
  getKeyAttributes,
  isSensorAvailable,
  signWithOptions,
} from '@sbaiahmed1/react-native-biometrics';
import { Linking, Platform } from 'react-native';
import { getApplicationState, subscribeToApplicationState } from './applicationState';
import type { BiometricSensor, BiometryType } from './biometricSensor.types';

const TYPES: readonly string[] = ['FaceID', 'TouchID', 'Biometrics'] satisfies BiometryType[];

/** Error message (Android) and codes (iOS) for a key pair invalidated by a newly enrolled face or fingerprint. */
const INVALIDATED = /permanently invalidated|KEY_NOT_FOUND|BIOMETRY_CURRENT_SET_CHANGED/;

/** Error codes of a prompt that the member or the system cancelled, or that didn't recognise the member. */
const NOT_RECOGNISED = /^(USER|SYSTEM)_|^AUTHENTICATION_FAILED$/;

/** Base64 header of a 2048-bit RSA public key. iOS omits the header, but the bank requires it. */
const KEY_HEADER = 'MIIBIjANBgkqhkiG9w0BAQEFAAOCAQ8A';

const SECURITY_SETTINGS = 'android.settings.SECURITY_SETTINGS';

/** Maximum time between the return from the background and the result of a biometric prompt. */
const RESPONSE_TIMEOUT_MS = 1000;

/**
 * Rejects if the prompt has no result after the application has returned from the background. Android neither shows nor
 * rejects a prompt that is requested while the member leaves the application.
 */
async function rejectIfUnansweredInForeground<Answer>(answer: Promise<Answer>): Promise<Answer> {
  let wasAway = getApplicationState() === 'background';
  let unsubscribe = () => {};
  const silence = new Promise<never>((_resolve, reject) => {
    unsubscribe = subscribeToApplicationState((state) => {
      wasAway ||= state === 'background';
      if (wasAway && state === 'active') {
        setTimeout(() => reject(new Error('The biometric prompt did not respond.')), RESPONSE_TIMEOUT_MS);
      }
    });
  });
  return Promise.race([answer, silence]).finally(unsubscribe);
}

function isBiometryType(type?: string): type is BiometryType {
  return TYPES.includes(type ?? '');
}

export const biometricSensor: BiometricSensor = {
  notEnrolledErrors: ['BIOMETRY_NOT_ENROLLED', 'BiometricErrorNoneEnrolled'],
  readState: async () => {
    try {
      const { available, biometryType, error, errorCode = error, fallbackUsed } = await isSensorAvailable();
      if (fallbackUsed) {
        return { available: false, error: 'The sensor is not secure enough to protect a key.' };
      }
      return { available, biometryType: isBiometryType(biometryType) ? biometryType : undefined, error: errorCode };
    } catch (error) {
      return { available: false, error: String(error) };
    }
  },
  prompt: async (title) => {
    try {
      const options = { title, subtitle: '', disableDeviceFallback: true, biometricStrength: BiometricStrength.Strong };
      return await rejectIfUnansweredInForeground(authenticateWithOptions(options));
    } catch (error) {
      const { code = '' } = error as { code?: string };
      if (NOT_RECOGNISED.test(code)) {
        return { success: false, error: code };
      }
      throw error;
    }
  },
  hasKeys: async () => {
    try {
      return (await getKeyAttributes()).exists;
    } catch {
      return false;
    }
  },
  createKeys: async () => {
    // On iOS, `Strong` binds the key pair to the currently enrolled faces and fingerprints.
    const { publicKey } = await createKeys(undefined, 'rsa2048', BiometricStrength.Strong);
    return publicKey.startsWith(KEY_HEADER) ? publicKey : KEY_HEADER + publicKey;
  },
  sign: async (promptTitle, data) => {
    const options = { promptTitle, promptSubtitle: '', data, disableDeviceFallback: true };
    const { signature, error = '', errorCode = '' } = await rejectIfUnansweredInForeground(signWithOptions(options));
    if (signature || NOT_RECOGNISED.test(errorCode)) {
      return { signature };
    }
    if (INVALIDATED.test(`${errorCode} ${error}`)) {
      return { isKeyInvalidated: true };
    }
    throw new Error(`${errorCode}: ${error}`);
  },
  openSettings: async () => {
    // iOS can only open the settings of this application, not those of Face ID and Touch ID.
    const opening = Platform.OS === 'android' ? Linking.sendIntent(SECURITY_SETTINGS) : Linking.openSettings();
    await opening.catch(() => Linking.openSettings());
  },
};
