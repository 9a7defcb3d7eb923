import { Linking, Platform } from 'react-native';
import ReactNativeBiometrics from 'react-native-biometrics';
import { readApplicationState, subscribeToApplicationState } from './applicationState';
import type { BiometricSensor } from './biometricSensor.types';

const sensor = new ReactNativeBiometrics({ allowDeviceCredentials: false });

/** Android's words for a pair that a new face or finger has made worthless, and those of iOS for one that is gone. */
const INVALIDATED = /permanently invalidated|item not found/i;

const SECURITY_SETTINGS = 'android.settings.SECURITY_SETTINGS';

/** What a system takes at most to say that it has closed its prompt. */
const LAST_WORD_MS = 1000;

/**
 * Android shows no prompt, and never answers, when it is asked while the member is leaving the application. No prompt
 * outlasts their absence, so one without an answer has failed once they are back.
 */
async function untilReturn<Answer>(answer: Promise<Answer>): Promise<Answer> {
  let wasAway = readApplicationState() === 'background';
  let unsubscribe = () => {};
  const silence = new Promise<never>((_resolve, reject) => {
    unsubscribe = subscribeToApplicationState((state) => {
      wasAway ||= state === 'background';
      if (wasAway && state === 'active') {
        setTimeout(() => reject(new Error('The system gave no answer.')), LAST_WORD_MS);
      }
    });
  });
  return Promise.race([answer, silence]).finally(unsubscribe);
}

export const biometricSensor: BiometricSensor = {
  notEnrolledErrors: Platform.OS === 'ios' ? ['-7'] : ['BIOMETRIC_ERROR_NONE_ENROLLED'],
  readState: async () => {
    try {
      return await sensor.isSensorAvailable();
    } catch (error) {
      return { available: false, error: String(error) };
    }
  },
  prompt: (promptMessage) => untilReturn(sensor.simplePrompt({ promptMessage })),
  hasKeys: async () => {
    try {
      return (await sensor.biometricKeysExist()).keysExist;
    } catch {
      return false;
    }
  },
  createKeys: async () => (await sensor.createKeys()).publicKey,
  sign: async (promptMessage, payload) => {
    try {
      const { success, signature } = await untilReturn(sensor.createSignature({ promptMessage, payload }));
      return success ? { signature } : {};
    } catch (error) {
      if (INVALIDATED.test(String(error))) {
        return { isKeyInvalidated: true };
      }
      throw error;
    }
  },
  openSettings: async () => {
    // An iPhone lets nobody open the page for faces and fingers, only the one of this application.
    const opening = Platform.OS === 'android' ? Linking.sendIntent(SECURITY_SETTINGS) : Linking.openSettings();
    await opening.catch(() => Linking.openSettings());
  },
};
