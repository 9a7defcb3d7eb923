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

/** Android's words for a pair that a new face or finger has made worthless, and the codes of iPhones for it. */
const INVALIDATED = /permanently invalidated|KEY_NOT_FOUND|BIOMETRY_CURRENT_SET_CHANGED/;

/** The member, or the system for them, closed the prompt, or it didn't know them. */
const NOT_RECOGNISED = /^(USER|SYSTEM)_|^AUTHENTICATION_FAILED$/;

/** What names the kind of a public key of 2048 bits. An iPhone leaves it out, and the bank can't do without. */
const KEY_HEADER = 'MIIBIjANBgkqhkiG9w0BAQEFAAOCAQ8A';

const SECURITY_SETTINGS = 'android.settings.SECURITY_SETTINGS';

/** What a system takes at most to say that it has closed its prompt. */
const RESPONSE_TIMEOUT_MS = 1000;

/**
 * Android shows no prompt, and never answers, when it is asked while the member is leaving the application. No prompt
 * outlasts their absence, so one without an answer has failed once they are back.
 */
async function rejectIfUnansweredAfterReturn<Answer>(answer: Promise<Answer>): Promise<Answer> {
  let wasAway = getApplicationState() === 'background';
  let unsubscribe = () => {};
  const silence = new Promise<never>((_resolve, reject) => {
    unsubscribe = subscribeToApplicationState((state) => {
      wasAway ||= state === 'background';
      if (wasAway && state === 'active') {
        setTimeout(() => reject(new Error('The system gave no answer.')), RESPONSE_TIMEOUT_MS);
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
        return { available: false, error: 'The sensor is too easy to deceive to guard a key.' };
      }
      return { available, biometryType: isBiometryType(biometryType) ? biometryType : undefined, error: errorCode };
    } catch (error) {
      return { available: false, error: String(error) };
    }
  },
  prompt: async (title) => {
    try {
      const options = { title, subtitle: '', disableDeviceFallback: true, biometricStrength: BiometricStrength.Strong };
      return await rejectIfUnansweredAfterReturn(authenticateWithOptions(options));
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
    // On iPhones, "strong" binds the pair to the faces and fingers that the phone knows now.
    const { publicKey } = await createKeys(undefined, 'rsa2048', BiometricStrength.Strong);
    return publicKey.startsWith(KEY_HEADER) ? publicKey : KEY_HEADER + publicKey;
  },
  sign: async (promptTitle, data) => {
    const options = { promptTitle, promptSubtitle: '', data, disableDeviceFallback: true };
    const { signature, error = '', errorCode = '' } = await rejectIfUnansweredAfterReturn(signWithOptions(options));
    if (signature || NOT_RECOGNISED.test(errorCode)) {
      return { signature };
    }
    if (INVALIDATED.test(`${errorCode} ${error}`)) {
      return { isKeyInvalidated: true };
    }
    throw new Error(`${errorCode}: ${error}`);
  },
  openSettings: async () => {
    // An iPhone lets nobody open the page for faces and fingers, only the one of this application.
    const opening = Platform.OS === 'android' ? Linking.sendIntent(SECURITY_SETTINGS) : Linking.openSettings();
    await opening.catch(() => Linking.openSettings());
  },
};
